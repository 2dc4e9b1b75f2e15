/*
 * Checks that what renews daily, the season, the offers and the calendar of events turn over at
 * the right midnight for players west and east of Greenwich. Start builds a game whose
 * TimeProvider has a chosen zone and date and runs on with the game's clock. The tests move that
 * clock to just before and just after a boundary and ask the services what they say. Most run at
 * -8, 5.5 and 13 hours from UTC; the last uses a real zone in which the clocks change.
 */
using Brimvale.Common.Currencies;
using Brimvale.Common.DailyGift;
using Brimvale.Common.LiveEvents;
using Brimvale.Common.Offers;
using Brimvale.Common.PurpleStars;
using Brimvale.Common.SeasonPass;
using Brimvale.Common.Time;
using Brimvale.Common.Tutorial;
using Brimvale.Engine;
using Brimvale.Features.LimitedTimeOffers;

namespace Brimvale.Desktop.Tests;

/// <summary>Far from Greenwich the player's midnight isn't the server's. Each feature keeps to one of them.</summary>
public sealed class TimeZoneTests
{
    /// <summary>
    /// In UTC. It is 04:00 of the same day at -8 and 17:30 at 5.5, but already 01:00 of 11 March at
    /// 13, so the player's date can differ from the start.
    /// </summary>
    static readonly DateTimeOffset Noon = new(2026, 3, 10, 12, 0, 0, TimeSpan.Zero);

    [Theory]
    [InlineData(-8)]
    [InlineData(5.5)]
    [InlineData(13)]
    public void ADayBeginsAtTheMidnightOfItsClockAndNoOther(double hoursFromUtc)
    {
        using var game = Start(hoursFromUtc);
        var (time, pass, packs) = (game.Get<IDateTimeService>(), game.Get<ISeasonPassService>(), game.Get<IPurpleStarsDailyPacksService>());
        var (gifts, diamonds) = (game.Get<IDailyGiftService>(), game.Get<IDiamondsShopService>());
        var days = game.Get<ISpecialDaysEventService>();

        AssertRenewed(EClock.Server, days.HasRewardsToClaim, () => days.ClaimReward(days.GetFirstAvailabelToClaimItemIndex(), free: true));
        AssertRenewed(EClock.Device, () => pass.GetDailyBonusAmount(0) > 0, () => pass.AddXP(1));
        AssertRenewed(EClock.Device, gifts.HasRewardToCollect, () =>
            gifts.SetRewardStatus(gifts.GetFirstUnlockedRewardIndex(), DailyGiftStatus.Claimed));
        // The free diamonds show no flag, only the time of their next reset. They count as fresh
        // when that time has moved past the one noted here, and noting it makes them used.
        var renewal = DateTime.MinValue;
        AssertRenewed(EClock.Device,
            () => diamonds.GetFreeDiamondsResetTime() > renewal, () => renewal = diamonds.GetFreeDiamondsResetTime());
        AssertRenewed(EClock.Server, () => !packs.IsPackOpened(0), () => packs.OpenPack(0));

        // Uses a feature up half an hour after the next midnight of its clock, then looks a minute
        // before and a minute after the following one. Renewal by the other clock would fall
        // between and fail the middle check: at -8 the player's midnight is 08:00 UTC.
        void AssertRenewed(EClock clock, Func<bool> isFresh, Action use)
        {
            var midnight = time.NowBy(clock).Date.AddDays(1);
            MoveTo(midnight.AddMinutes(30));
            for (var uses = 0; isFresh(); uses++)
            {
                // Ends the loop with a failure if using the feature doesn't use it up.
                Assert.True(uses < 20);
                use();
            }

            MoveTo(midnight.AddDays(1).AddMinutes(-1));
            Assert.False(isFresh());
            MoveTo(midnight.AddDays(1).AddMinutes(1));
            Assert.True(isFresh());

            // The distance is taken anew from the present time by the same clock, so calls can
            // follow one another and later features start wherever the last one left the game.
            void MoveTo(DateTime moment) => game.MoveClock((float)(moment - time.NowBy(clock)).TotalDays);
        }
    }

    [Theory]
    [InlineData(-8)]
    [InlineData(5.5)]
    [InlineData(13)]
    public void TheSeasonCountsDoubleFromAMidnightOfThePlayersToItsEnd(double hoursFromUtc)
    {
        using var game = Start(hoursFromUtc);
        var pass = game.Get<ISeasonPassService>();
        var end = pass.GetSeasonEndTime();

        List<(bool, bool)> seen = [];
        // Minutes from the end: -4321 and -4319 lie on either side of three days before it, -1 and
        // 1 on either side of the end itself. Double counting must start at the first boundary and
        // stop at the second, where the season is due to change.
        foreach (var minutes in new[] { -3 * 24 * 60 - 1, -3 * 24 * 60 + 1, -1, 1 })
        {
            game.MoveClockTo(end.AddMinutes(minutes));
            seen.Add((pass.IsSeasonPassFrenzy(), pass.ShouldChangeSeason()));
        }

        Assert.Equal([(false, false), (true, false), (true, false), (false, true)], seen);
    }

    [Theory]
    [InlineData(-8)]
    [InlineData(5.5)]
    [InlineData(13)]
    public void TheDaysOffersAreThoseOfThePlayersWeekday(double hoursFromUtc)
    {
        using var game = Start(hoursFromUtc);
        var (time, offers, seen) = (game.Get<IDateTimeService>(), game.Get<ILimitedTimeOffersService>(), 0);
        for (var day = 0; day < 7; day++)
        {
            game.MoveClockTo(time.Today.AddDays(1).AddMinutes(1));
            var configs = offers.GetOffers().Select(offer => offer.GetOfferConfig()).OfType<LimitedTimeOfferConfig>().ToList();
            Assert.All(configs, config => Assert.Contains(time.Today.DayOfWeek, config.GetLaunchDays()));
            seen += configs.Count;
        }

        // Assert.All passes on an empty list, so without this a week with no offers would look
        // like success.
        Assert.True(seen > 0);
    }

    [Theory]
    [InlineData(-8, 15, false)]
    [InlineData(-8, -9, true)]
    [InlineData(5.5, 5, false)]
    [InlineData(5.5, -1, true)]
    [InlineData(13, 12, false)]
    [InlineData(13, -1, true)]
    public void TheCalendarOfEventsSpeaksOfThePlayersDays(double hoursFromUtc, int hourOfThatDay, bool isTomorrow)
    {
        using var game = Start(hoursFromUtc);
        var race = game.Get<ILiveEventsService>().GetAllLiveEvents().Single(each => each.EventType == LiveEventType.TolvatRace);
        var time = game.Get<IDateTimeService>();
        // Midnight UTC is 16:00, 05:30 and 13:00 by these three clocks. The rows with false stand
        // at 15:01, 05:01 and 12:01, shortly before such a start, when it is still the day before
        // in UTC but already the day of the race for the player. Negative hours reach into the
        // player's day before.
        game.MoveClockTo(time.ToPlayersTime(race.StartTime).Date.AddHours(hourOfThatDay).AddMinutes(1));

        game.Player.PressWhenReady("events");
        game.World.Run(1);
        Assert.Equal(isTomorrow, game.Player.VisibleTexts.Contains("TOMORROW", StringComparer.OrdinalIgnoreCase));
    }

    // In Chile the clock goes from midnight back to eleven, and half a year later on to one.
    [Theory]
    [InlineData(4, 4)]
    [InlineData(9, 5)]
    public void ANightInWhichTheClockIsChangedBringsOneDay(int month, int day)
    {
        var noon = new DateTimeOffset(2026, month, day, 16, 0, 0, TimeSpan.Zero);
        using var game = Start(TimeZoneInfo.FindSystemTimeZoneById("America/Santiago"), noon);
        var (time, gifts, changes) = (game.Get<IDateTimeService>(), game.Get<IDailyGiftService>(), 0);
        var (hour, locked) = (time.Now.Hour, gifts.GetFirstLockedRewardIndex());
        time.OnDateChanged += () => changes++;
        // Forty-eight half hours are one full day. The world runs a little after each, so that the
        // services can notice a new date when it comes.
        for (var halfHour = 0; halfHour < 48; halfHour++)
        {
            ((SteppedTimeProvider)game.Get<TimeProvider>()).Skip(TimeSpan.FromMinutes(30));
            game.World.Run(0.1f);
        }

        // The same moment a day later shows another hour only if the clocks really changed in that
        // night, which the test depends on.
        Assert.NotEqual(hour, time.Now.Hour);
        Assert.Equal((1, locked + 1), (changes, gifts.GetFirstLockedRewardIndex()));
    }

    /// <summary>
    /// The zone has a fixed offset and no summer time. Fractions work, 5.5 becoming 5:30.
    /// </summary>
    static TestGame Start(double hoursFromUtc) =>
        Start(TimeZoneInfo.CreateCustomTimeZone("away", TimeSpan.FromHours(hoursFromUtc), null, null), Noon);

    static TestGame Start(TimeZoneInfo zone, DateTimeOffset date)
    {
        // The provider is bound while the game is being built, so the zone and date hold from the
        // start and not only once the player is at home.
        var game = new TestGame(bind: services => services.Rebind<TimeProvider>()
            .FromInstance(new SteppedTimeProvider(services.Resolve<GameClock>(), date, zone))).AtHome(chaptersWon: 12);
        game.Get<IPurpleStarsDailyPacksService>().SetTotalDailyPackOpened(50);
        game.Get<IPurpleStarsDailyPacksService>().TryToIncrementGamesSinceTrainingPacks();
        game.Get<ITutorialService>().SetIsSeasonPassCompleted(true);
        game.Get<ITutorialService>().SetIsGearCompleted(true);
        game.Get<ITutorialService>().SetIsHeroesCompleted(true);
        return game;
    }
}
