/*
 * Checks how the game tells time: local and server midnight, active days, ticks, play time, the
 * first launch and the version of a save. The test of visits in several zones builds
 * PlayersMidnight directly; the others start a Device and move its World by hand, so hours pass
 * without waiting. Step(0) gives the game a frame in which no time passes, and starting the Device
 * again stands for a restart with its saves kept. The two tests that connect to the server's host
 * compare with a tolerance, because real time runs on there.
 */
using Brimvale.Common.GameVersion;
using Brimvale.Common.Time;
using Brimvale.Engine.Storage;
using Brimvale.Features.Time;

namespace Brimvale.Saves.Tests;

public sealed class ClockTests(ServerFixture server) : IClassFixture<ServerFixture>
{
    static readonly DateTimeOffset Evening = new(2030, 3, 4, 21, 59, 0, TimeSpan.Zero);

    [Fact]
    public void LocalAndServerMidnightComeApartAndOnlyTheServersCountsADay()
    {
        var zone = TimeZoneInfo.CreateCustomTimeZone("east", TimeSpan.FromHours(2), null, null);
        using var device = new Device { StartsAt = Evening, Zone = zone }.Start();
        var (clock, days) = (device.Get<IDateTimeService>(), device.Get<ITrackingActiveDaysService>());
        device.World.Step(0);
        var heard = new List<string>();
        clock.OnDateChanged += () => heard.Add($"local {days.GetAmountOfActiveDays()}");
        clock.OnServerDateChanged += () => heard.Add($"server {days.GetAmountOfActiveDays()}");

        // Local midnight in this zone comes after 1 minute and the server's, in UTC, after 121, so
        // 180 minutes reach one of each.
        for (var minute = 0; minute < 180; minute++) device.World.Step(60);
        Assert.Equal(["local 1", "server 2"], heard);
    }

    // Between two machines, or two systems on one, and on a journey over the date line.
    [Theory]
    [InlineData(24, 10, -8, 10, -8, 10)]
    [InlineData(31, 9, -8, -8)]
    [InlineData(31, -8, 9, 9)]
    public void EachVisitFindsALaterDayInWhateverTimeZoneTheGameIsStarted(int hoursBetween, params int[] zones)
    {
        using var world = new World(new MemoryLog());
        // The visits share these settings, so a later one finds what an earlier one has stored.
        StoredSettings settings = new(world.Log);
        // With 24 hours between visits, zone 10 shows 22:59 at the first, and zone -8 shows 04:59
        // of the next day at the second. ToList makes the visits once and in order; a lazy
        // sequence would make them again for each reading below.
        var days = zones.Select((hours, visit) =>
        {
            var zone = TimeZoneInfo.CreateCustomTimeZone("away", TimeSpan.FromHours(hours), null, null);
            var device = new SteppedTimeProvider(world.Clock, Evening.AddHours(-9 + visit * hoursBetween), zone);
            return new PlayersMidnight(settings, device).GetLocalNow().Date;
        }).ToList();
        // A date that comes twice shortens the left side, and one that goes back changes its
        // order, so both fail.
        Assert.Equal(days.Distinct().Order(), days);
    }

    [Fact]
    public void TheServersTimeRunsOnWhileTheWindowIsMinimised()
    {
        using var device = new Device().Start();
        var clock = device.Get<IDateTimeService>();
        device.Until(() => clock.ServerTimeAvailable);
        var before = clock.ServerNow;

        ((SteppedTimeProvider)device.Get<TimeProvider>()).Skip(TimeSpan.FromHours(5));
        // No time passes in this step, so the five hours must show exactly.
        device.World.Step(0);

        Assert.Equal(before.AddHours(5), clock.ServerNow);
    }

    [Fact]
    public void AfterTheDeviceHasSleptTheServerIsAskedWhatDayItIs()
    {
        using var device = new Device { StartsAt = Evening }.Start();
        device.World.Run(2);
        ((SteppedTimeProvider)device.Get<TimeProvider>()).Sleep(TimeSpan.FromHours(9));
        device.World.Run(2);

        // Nine hours after 21:59 it is 06:59, one midnight later, which makes the second active
        // day.
        Assert.Equal(Evening.AddHours(9).Date, device.Get<IDateTimeService>().ServerNow.Date);
        Assert.Equal(2, device.Get<ITrackingActiveDaysService>().GetAmountOfActiveDays());
    }

    [Fact]
    public void SettingTheClockIsNoWayIntoTomorrow()
    {
        using var device = new Device(server.Host).Start();
        var clock = device.Get<IDateTimeService>();
        device.Until(() => clock.ServerTimeAvailable);
        var before = clock.ServerNow;

        ((SteppedTimeProvider)device.Get<TimeProvider>()).Sleep(TimeSpan.FromDays(1));
        // The pause is in real time, so that the server's answer can arrive between the steps.
        for (var second = 0; second < 5; second++, Thread.Sleep(50)) device.World.Step(1);

        Assert.Equal(before, clock.ServerNow, TimeSpan.FromMinutes(1));
    }

    [Fact]
    public void SecondsTickInRealTimeWithoutCatchingUp()
    {
        using var device = new Device().Start();
        var ticks = 0;
        device.Get<IDateTimeService>().OnSecondTick += () => ticks++;
        device.World.Clock.TimeScale = 0;
        device.World.Run(3.5f);
        device.World.Step(10);
        // Three ticks come from the 3.5 seconds and one from the step of 10, whose other seconds
        // are dropped.
        Assert.Equal(4, ticks);
    }

    [Fact]
    public void PlayTimeAndTheDevelopersOffsetOutlastARestart()
    {
        using var device = new Device { StartsAt = Evening }.Start();
        device.World.Step(61.5f);
        device.Get<IDateTimeService>().AddDay();
        device.Get<IDateTimeService>().AddHours(0.5f);

        var clock = device.Start().Get<IDateTimeService>();
        // The 61.5 seconds are told as 61 whole ones. The restart begins at StartsAt again, so Now
        // shows the offset of 24 and 0.5 hours without the time played.
        Assert.Equal((61, Evening.DateTime.AddHours(24.5)), (clock.GetPlaytime(), clock.Now));
        clock.ResetOffset();
        Assert.Equal(Evening.DateTime, device.Start().Get<IDateTimeService>().ServerNow);
    }

    [Fact]
    public void AWrongDeviceClockFoolsNeitherServerTimeNorTheFirstLaunch()
    {
        using var device = new Device(server.Host) { StartsAt = Evening.AddYears(20) };
        device.Line.State = ELine.Gone;
        var firstLaunch = device.Start().Get<IFirstLaunchTimeProvider>();
        firstLaunch.RecordFirstLaunchTimeIfNeeded();
        Assert.False(firstLaunch.IsFirstLaunchTimeAvailable());

        device.Line.State = ELine.Sound;
        device.Until(firstLaunch.IsFirstLaunchTimeAvailable, stepSeconds: 1);
        Assert.Equal(DateTime.UtcNow, firstLaunch.GetFirstLaunchTime(), TimeSpan.FromHours(1));

        var again = device.Start().Get<IFirstLaunchTimeProvider>();
        // A second recording must not replace the time that was stored.
        again.RecordFirstLaunchTimeIfNeeded();
        Assert.Equal(firstLaunch.GetFirstLaunchTime(), again.GetFirstLaunchTime());
    }

    [Fact]
    public void OnlyASaveOfAnotherVersionCountsAsAnUpdate()
    {
        using var device = new Device().Start();
        var updates = 0;
        device.Get<IGameVersionService>().SubscribeToGameVersionChanged(() => updates++);
        Assert.Equal((0, device.World.Application.Version), (updates, device.Get<IStoredSettings>().GetString("FirstInstalledVersion")));

        device.Get<IGameVersionMigrationTarget>().SetGameVersion(new Version(0, 9));
        device.Start().Get<IGameVersionService>().SubscribeToGameVersionChanged(() => updates++);
        // The start before this one met the version 0.9 and counted; this one finds the save
        // brought up to date and adds nothing.
        device.Start().Get<IGameVersionService>().SubscribeToGameVersionChanged(() => updates++);
        Assert.Equal(1, updates);
    }
}
