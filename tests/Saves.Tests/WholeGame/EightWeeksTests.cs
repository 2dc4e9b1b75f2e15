/*
 * Moves one shared clock through eight weeks while two players visit a real server, then compares
 * everything they were paid with exact totals. Ann claims at once, while Bob leaves prizes to
 * arrive later, so both routes are covered.
 */
using Brimvale.GameServer;

namespace Brimvale.Saves.Tests.WholeGame;

/// <summary>Two players live through four fortnights of all events, and start the game anew for each visit.</summary>
public sealed class EightWeeksTests
{
    static readonly DateTimeOffset FirstMonday = new(2026, 3, 2, 12, 0, 0, TimeSpan.Zero);

    [Fact]
    public async Task EveryPrizeIsPaidOnce()
    {
        using var folder = new TemporaryFolder();
        var clock = new ServerClock { Now = FirstMonday };
        await using var server =
            GameServerHost.Start(new(folder.Path, "key") { LiveFolder = ContentFolder.Locate().PathOf("live"), Time = clock });
        using var ann = new EventRegular(server, clock) { Record = 500, Waves = 7, LeavesPrizesLying = false };
        using var bob = new EventRegular(server, clock) { Record = 300, Waves = 6, LeavesPrizesLying = true };

        // Day 56 is included: it is the Monday after the fourth fortnight, when its last prizes
        // can be claimed.
        for (var day = 0; day <= 8 * 7; day++)
        {
            clock.Now = FirstMonday.AddDays(day);
            if (clock.Now.DayOfWeek is not (DayOfWeek.Monday or DayOfWeek.Thursday or DayOfWeek.Saturday)) continue;
            ann.Visit();
            bob.Visit();
        }

        // Four fortnights hold one chapter race each, eight weeks one ball race and three bounty
        // steps each.
        Dictionary<string, long> both = new() { ["chapter races"] = 4, ["ball races"] = 8, ["bounty steps"] = 8 * 3 };
        Assert.Equal(new(both)
        {
            ["high score diamonds"] = 4 * 80,
            ["waves diamonds"] = 4 * 50,
            ["road diamonds"] = 4 * 20,
            ["rush prizes"] = 4 * EventRegular.RushStages,
            ["special days"] = 2 * 7,
        }, ann.Paid);
        // Bob's road diamonds, 20 a round, arrive with his leaderboard claim, hence 40 + 20 under
        // one name.
        Assert.Equal(new(both)
        {
            ["high score diamonds"] = 4 * 50,
            ["waves diamonds"] = 4 * (40 + 20),
            ["rush prizes by post"] = 4 * EventRegular.RushStages,
            ["special days by post"] = 2 * 7,
        }, bob.Paid);
    }
}
