/*
 * Checks the guild boss raid through its client calls, against a test server whose clock the tests
 * set by hand. A test usually moves the clock, founds guilds, reports fights and compares short
 * strings that the helpers at the end make of the answers. State lives in the server, so the calls
 * within a test build on one another and their order matters. Covered are the timing of rounds and
 * tickets, repeated and refused reports, kills at the same moment, changes of guild, and results
 * that wait to be closed.
 */
using BackendHttp;

namespace Brimvale.GameServer.Tests;

/// <summary>
/// xUnit makes a new instance for each test and each data row, so no test sees the guilds, fights
/// or clock of another.
/// </summary>
public sealed class RaidServerTests : IAsyncDisposable
{
    /// <summary>
    /// Start of raid-0. Later rounds begin seven days apart: day 8 falls in raid-1 and day 22 in
    /// raid-3.
    /// </summary>
    static readonly DateTimeOffset FirstStart = new(2026, 1, 6, 0, 0, 0, TimeSpan.Zero);

    /// <summary>
    /// Debug calls are allowed here because some tests reset purchases or create and end rounds;
    /// the last test starts a second server without them.
    /// </summary>
    readonly GuildServer _server = new(allowsDebugCalls: true);

    public ValueTask DisposeAsync() => _server.DisposeAsync();

    // Two at the start, one more every twelve hours, four at most.
    [Theory]
    [InlineData(-12, "PREVIEW raid-0 0 Nova 2 12")]
    [InlineData(0, "ONGOING raid-0 0 Nova 2 12")]
    [InlineData(13, "ONGOING raid-0 0 Nova 3 24")]
    [InlineData(100, "ONGOING raid-0 0 Nova 4 108")]
    [InlineData(144, "PREVIEW raid-1 1 Rexx 2 180")]
    public async Task RoundsAndTicketsComeFromTheClock(int hours, string seen)
    {
        // At hour 13 one ticket has joined the first two, and the next is due at hour 24. At hour
        // 144 raid-1 is already previewed; it starts at hour 168, so its first free ticket comes
        // at 168 + 12 = 180.
        _server.Clock.Now = FirstStart.AddHours(hours);
        var (_, members) = await _server.Found("ann");
        var round = await Sync(members[0]);
        // The next ticket is taken relative to the first start, so that dividing by 3600 gives the
        // hours written in the data rows.
        var (tickets, next) = (round.PlayerData!.AvailableTickets, round.PlayerData.NextFreeTicketUnix - FirstStart.ToUnixTimeSeconds());
        Assert.Equal(seen, $"{Seen(round)} {round.BossId} {round.BoostedHero} {tickets} {next / 3600}");
        // Holds for previews too: level 1 stands at full health, is already in the history, and
        // the only guild ranks first.
        Assert.Equal((1, 100, 1, 1000), (round.BossData!.CurrentBossData!.Index, round.BossData.CurrentBossData.HealthLeft,
            round.BossData.BossesHistory!.Count, round.LeaderboardData!.Guild!.Rank));
    }

    /// <summary>
    /// The expected strings read status, health left, tickets left. A refusal must leave both
    /// numbers as they were, which is why they are checked even where the status alone would tell.
    /// </summary>
    [Fact]
    public async Task AFightCountsOnceAndARefusedOneCostsNothing()
    {
        _server.Clock.Now = FirstStart.AddHours(1);
        var (_, members) = await _server.Found("ann");
        var ann = members[0];
        Assert.Equal("SUCCESS 70 1", await Fight(ann, 1, 30, "Suna"));
        // The same hero, level and damage count as the same report sent again, so it succeeds
        // without a second hit. With damage 31 it is another fight by a hero who has already
        // fought, and is refused.
        Assert.Equal("SUCCESS 70 1", await Fight(ann, 1, 30, "Suna"));
        Assert.Equal("INVALID_REQUEST 70 1", await Fight(ann, 1, 31, "Suna"));
        Assert.Equal("INVALID_REQUEST 70 1", await Fight(ann, 1, 0, "Eiva"));
        Assert.Equal("INVALID_PROGRESS 70 1", await Fight(ann, 2, 30, "Eiva"));
        Assert.Equal("SUCCESS 60 0", await Fight(ann, 1, 10, "Nova"));
        Assert.Equal("NO_TICKETS 60 0", await Fight(ann, 1, 10, "Eiva"));

        // One purchase is allowed until purchases are reset. The two bought tickets explain the 2
        // in the next fight's answer, where Nova is refused because she fought within the day.
        Assert.True((await ann.BossRaidPurchaseTicketAsync(new())).Success);
        Assert.False((await ann.BossRaidPurchaseTicketAsync(new())).Success);
        await ann.BossRaidDebugResetPurchasesAsync(new());
        Assert.True((await ann.BossRaidPurchaseTicketAsync(new())).Success);
        Assert.Equal("INVALID_REQUEST 60 2", await Fight(ann, 1, 11, "Nova"));
        // The free tickets of hours 12 and 24 join the two bought ones, which makes four; Nova's
        // fight leaves three and takes 60 - 11 = 49.
        _server.Clock.Now = FirstStart.AddHours(24);
        ann = await _server.SignIn("ann");
        Assert.Equal("SUCCESS 49 3", await Fight(ann, 1, 11, "Nova"));
        Assert.Equal("SUCCESS 49 3", await Fight(ann, 1, 30, "Suna"));      // whose answer was lost, and whose game was shut down
    }

    /// <summary>
    /// Two hours later the hero is still tired; after twenty-four she could fight again, so only
    /// the key shows that the report is old. Answers are compared by their beginning because the
    /// ticket count differs between the two rows.
    /// </summary>
    [Theory]
    [InlineData(2)]
    [InlineData(24)]
    public async Task AReportWithAKeyCountsOnceHoweverLateItComesAgain(int hours)
    {
        _server.Clock.Now = FirstStart.AddHours(1);
        var (_, members) = await _server.Found("ann");
        Assert.Equal("SUCCESS 70 1", await Fight(members[0], 1, 30, "Nova", "first"));
        _server.Clock.Now += TimeSpan.FromHours(hours);
        var ann = await _server.SignIn("ann");
        Assert.StartsWith("SUCCESS 70", await Fight(ann, 1, 30, "Nova", "first"));
        // A report that names a round other than the current one is turned away, and one that
        // names the current round is taken: 70 - 30 = 40.
        Assert.StartsWith("NO_EVENT 70", await Fight(ann, 1, 30, "Eiva", "second", "raid-9"));
        Assert.StartsWith("SUCCESS 40", await Fight(ann, 1, 30, "Eiva", "third", "raid-0"));

        // Raid-0 has to be closed before raid-1 is shown. The old key then still answers with
        // success, yet the new boss keeps all 100 points.
        _server.Clock.Now = FirstStart.AddDays(8);
        ann = await _server.SignIn("ann");
        await ann.BossRaidEndAsync(new());
        Assert.StartsWith("SUCCESS 100", await Fight(ann, 1, 30, "Nova", "first"));
    }

    /// <summary>
    /// Three members strike the same level with a killing blow at once. One pays a ticket; the
    /// other two keep both of theirs and are shown level 2 at full health.
    /// </summary>
    [Fact]
    public async Task OfTwoWhoKillALevelAtOnceOneIsToldThatItWasDead()
    {
        _server.Clock.Now = FirstStart;
        var (_, members) = await _server.Found("ann", "bob", "cid");
        var fights = await Task.WhenAll(members.Select(member => Fight(member, 1, 100, "Suna")));
        Assert.Equal(["BOSS_ALREADY_DEAD 100 2", "BOSS_ALREADY_DEAD 100 2", "SUCCESS 100 1"], fights.Order());

        // Which member wins is not fixed, so a loser is found by the first letter of the status.
        // Suna can fight again for that member because the refused report did not tire her.
        var loser = members[Array.FindIndex(fights, fight => fight.StartsWith('B'))];
        // 500 points against a level of 100 count as 100, so two levels give a score of 200. Both
        // levels are then dead and no third is open, hence NO_BOSS.
        Assert.Equal("SUCCESS 0 1", await Fight(loser, 2, 500, "Suna"));
        Assert.Equal("NO_BOSS 0 1", await Fight(loser, 2, 1, "Eiva"));
        var round = await Sync(loser);
        var row = round.LeaderboardData!.Guild!;
        Assert.Equal((2, 1, 200), (round.BossData!.CurrentBossData!.Index, row.Rank, row.Score));
        Assert.All(round.BossData.BossesHistory!, level =>
        {
            Assert.Equal(100, level.DamageByPlayer!.Values.Sum());
            // The test does not move the clock between the making of a level and its death, yet
            // the time of death must be the later one.
            Assert.True(level.KilledUnix > level.CreatedUnix);
        });
    }

    /// <summary>
    /// Nova fights on day 3, then the clock goes back to day 1. A rest counted from day 3 would bar
    /// her until day 4; she must be able to fight at once, and after that fight rest as usual.
    /// </summary>
    [Fact]
    public async Task AChampionWhoFoughtWhileTheClockWasAheadRestsNoLongerThanADay()
    {
        _server.Clock.Now = FirstStart.AddDays(3);
        var (_, members) = await _server.Found("ann");
        Assert.StartsWith("SUCCESS", await Fight(members[0], 1, 10, "Nova", "ahead"));
        _server.Clock.Now = FirstStart.AddDays(1);
        var ann = await _server.SignIn("ann");
        Assert.StartsWith("SUCCESS", await Fight(ann, 1, 10, "Nova", "today"));
        Assert.StartsWith("INVALID_REQUEST", await Fight(ann, 1, 10, "Nova", "again"));
    }

    /// <summary>
    /// The number of levels may be raised during a round and reaches guilds that have already
    /// fought. Lowering it takes no level away from a guild that has it.
    /// </summary>
    [Fact]
    public async Task ARoundThatIsFoughtInTakesMoreLevelsAtOnceAndNoFewer()
    {
        _server.Clock.Now = FirstStart;
        var ((_, members), (_, others)) = (await _server.Found("ann"), await _server.Found("bob"));
        // A different hero strikes each level, since one hero could not fight twice in a day. This
        // spends both of ann's tickets.
        for (var level = 1; level <= 2; level++) await Fight(members[0], level, 100, $"hero {level}");
        await Fight(others[0], 1, 40, "Suna");
        Assert.StartsWith("NO_BOSS", await Fight(members[0], 2, 10, "Eiva"));

        _server.PlanRaidLevels(3);
        _server.Clock.Now += TimeSpan.FromMinutes(1);
        var seen = (await others[0].BossRaidSyncAsync(new() { LeaderboardNumScores = new() { MaxTopScores = 5 } })).EventData!;
        // Ann's guild, which had beaten all its levels, now faces level 3, while bob's stays at
        // level 1 with its 100 - 40 = 60 points.
        Assert.Equal([3, 1], seen.LeaderboardData!.TopGuilds!.Select(guild => guild.CurrentBossData!.Index));
        Assert.Equal(60, seen.BossData!.CurrentBossData!.HealthLeft);
        _server.PlanRaidLevels(1);
        // Twelve hours bring ann the ticket she needs. Level 3 still takes her hit although the
        // plan now says one level.
        _server.Clock.Now += TimeSpan.FromHours(12);
        Assert.StartsWith("SUCCESS 90", await Fight(members[0], 3, 10, "Eiva"));
    }

    /// <summary>
    /// Only ann fought in raid-0, so only she has a result to close. Until she does, it hides
    /// raid-3 from her and her fights are refused, even three weeks later.
    /// </summary>
    [Fact]
    public async Task AResultWaitsForItsOwnerAndIsClosedOnce()
    {
        _server.Clock.Now = FirstStart;
        var (oak, members) = await _server.Found("ann", "bob");
        await Fight(members[0], 1, 40, "Suna");
        _server.Clock.Now = FirstStart.AddDays(22);
        var (ann, bob) = (await _server.SignIn("ann"), await _server.SignIn("bob"));
        Assert.Equal("FINISHED raid-0", Seen(await Sync(ann)));
        Assert.Equal("ONGOING raid-3", Seen(await Sync(bob)));
        Assert.StartsWith("NO_EVENT", await Fight(ann, 1, 10, "Eiva"));

        // Without a guild there is no raid but the one that is to be closed.
        await ann.GuildLeaveAsync(new() { GuildId = oak });
        Assert.Equal("FINISHED raid-0", Seen(await Sync(ann)));
        await ann.GuildCreateAsync(GuildServer.New("Elm"));
        var waiting = await Sync(ann);
        // The result still belongs to the guild she fought for, not to the one she has just
        // founded.
        Assert.Equal(("FINISHED raid-0", oak), (Seen(waiting), waiting.LeaderboardData!.Guild!.GuildId));
        Assert.Equal("ONGOING raid-3", Seen((await ann.BossRaidEndAsync(new())).EventData!));
        // Closing again with nothing left to close does no harm and shows the same round.
        Assert.Equal("ONGOING raid-3", Seen((await ann.BossRaidEndAsync(new())).EventData!));

        await ann.GuildLeaveAsync(new() { GuildId = (await ann.GuildSyncAsync(new())).Guild!.Id });
        // The round id is empty here, which leaves the blank at the end of the expected string.
        Assert.Equal("DISABLED ", Seen(await Sync(ann)));
    }

    // A level has 100 points. The first guild beats none, one or two; the second always gets a scratch.
    [Theory]
    [InlineData(2, 0, "oak 2")]
    [InlineData(1, 0, "oak 1")]
    [InlineData(0, 0, "elm 0")]
    [InlineData(1, 1, "elm 1")]
    [InlineData(1, 2, "elm 2")]
    public async Task WhoFoughtForSeveralGuildsIsPaidByTheBestOfThem(int levelsOfFirst, int levelsOfSecond, string payer)
    {
        _server.Clock.Now = FirstStart.AddHours(1);
        var (oak, members) = await _server.Found("ann", "bob");
        var (elm, others) = await _server.Found("cid");
        var (ann, bob) = (members[0], members[1]);
        // Bob hits for both guilds, once before and once after the move, so that either could pay
        // him. His two tickets cover exactly these fights.
        await Fight(bob, 1, 10, "Suna");
        for (var level = 1; level <= levelsOfFirst; level++) await Fight(ann, level, 100, $"hero {level}");

        await ann.GuildKickPlayerAsync(new() { GuildId = oak, UserId = bob.Session!.UserId });
        await bob.GuildSendJoinRequestAsync(new() { GuildId = elm });
        await Fight(bob, 1, 10, "Eiva");
        for (var level = 1; level <= levelsOfSecond; level++) await Fight(others[0], level, 100, $"hero {level}");

        // The last character of the payer is the number of levels owed. More levels win, and in
        // the rows with equal levels the guild he is in now pays.
        Assert.Equal(int.Parse(payer[^1..]), (await Sync(bob)).PlayerData!.OwedLevels);

        // The first guild closes, which takes nothing from anybody but its place.
        if (levelsOfFirst == 2) await ann.GuildLeaveAsync(new() { GuildId = oak });

        _server.Clock.Now = FirstStart.AddDays(8);
        bob = await _server.SignIn("bob");
        var result = await Sync(bob);
        var beaten = result.BossData!.BossesHistory!.Count(level => level.KilledUnix > 0);
        // Ann's damage marks the first guild even when it has closed and lost its place. She has
        // struck nothing in the row without levels, so there the guild on the leaderboard decides.
        var name = result.BossData.BossesHistory!.Exists(level => level.DamageByPlayer!.ContainsKey(ann.Session!.UserId)) ? "oak"
            : result.LeaderboardData!.Guild!.GuildId == elm ? "elm" : "oak";
        Assert.Equal(("FINISHED raid-0", payer), (Seen(result), $"{name} {beaten}"));
        Assert.Contains(result.BossData.BossesHistory!, level => level.DamageByPlayer!.ContainsKey(bob.Session!.UserId));

        // Closed once, whichever guild paid.
        await Fight(bob, 1, 10, "Suna");
        // The guild that did not pay must not come up afterwards as a second result.
        Assert.Equal("ONGOING raid-1", Seen((await bob.BossRaidEndAsync(new())).EventData!));
        Assert.Equal("ONGOING raid-1", Seen(await Sync(bob)));
    }

    /// <summary>
    /// Tired heroes and spent tickets belong to the player, not the guild. Ann meets a fresh boss
    /// of 100 in the new guild but has one ticket left, and Suna may not fight.
    /// </summary>
    [Fact]
    public async Task AHeroIsAsTiredInTheNextGuildAndTheLastRoundCanBeLookedAtAgain()
    {
        _server.Clock.Now = FirstStart;
        var (oak, members) = await _server.Found("ann", "bob");
        var ann = members[0];
        await Fight(ann, 1, 40, "Suna");
        await ann.GuildLeaveAsync(new() { GuildId = oak });
        await ann.GuildCreateAsync(GuildServer.New("Elm"));
        Assert.Equal("INVALID_REQUEST 100 1", await Fight(ann, 1, 10, "Suna"));
        // The new guild's level lists Suna under ann although she has not struck there, so the
        // client can see that the hero is tired.
        Assert.Equal(["Suna"], (await Sync(ann)).BossData!.BossesHistory![0].HeroesByPlayer![ann.Session!.UserId].HeroesIds);

        _server.Clock.Now = FirstStart.AddDays(6);
        var bob = await _server.SignIn("bob");
        Assert.Equal("FINISHED raid-0", Seen((await bob.BossRaidSyncPreviousAsync(new())).EventData!));
        // On day 6 raid-0 is the last round; by day 13 it is no longer offered.
        _server.Clock.Now = FirstStart.AddDays(13);
        bob = await _server.SignIn("bob");
        Assert.Null((await bob.BossRaidSyncPreviousAsync(new())).EventData);
    }

    /// <summary>
    /// A tester's round takes the place of the scheduled one even before it starts. Ending it
    /// brings raid-0 back, and ending that too leaves no raid at all.
    /// </summary>
    [Fact]
    public async Task TestersMakeRoundsOnlyWhereTheyMay()
    {
        _server.Clock.Now = FirstStart;
        var (_, members) = await _server.Found("ann");
        var wish = new BossRaidDebugCreateRoundReq
        {
            DurationSecs = 600,
            StartInSecs = 60,
            BossCount = 3,
            BossHealth = 10_000,
            MaxTickets = 5,
            NextFreeTicketIntervalMinutes = 1,
            PurchasableTicketResetMinutes = 1,
            BossId = "2",
            BoostedHero = "Suna",
        };
        var id = (await members[0].BossRaidDebugCreateRoundAsync(wish)).RoundId;
        Assert.Equal("PREVIEW test-1", Seen(await Sync(members[0])));
        await members[0].BossRaidDebugEndRoundAsync(new() { RoundId = id });
        Assert.Equal("ONGOING raid-0", Seen(await Sync(members[0])));
        await members[0].BossRaidDebugEndRoundAsync(new() { RoundId = "raid-0" });
        Assert.Equal("DISABLED ", Seen(await Sync(members[0])));
        // The other wishes stay as they were accepted above, so the refusal can only come from a
        // boss without health.
        wish.BossHealth = 0;
        await Assert.ThrowsAsync<ApiResponseException>(() => members[0].BossRaidDebugCreateRoundAsync(wish));

        await using var shared = new GuildServer();
        using var anybody = await shared.SignIn("anybody");
        var call = anybody.BossRaidDebugEndRoundAsync(new() { RoundId = "raid-0" });
        var refusal = await Assert.ThrowsAsync<ApiResponseException>(() => call);
        Assert.Equal(403, refusal.StatusCode);
    }

    static string Seen(BossRaidEventData round) => $"{round.State} {round.RoundId}";

    static async Task<BossRaidEventData> Sync(BackendHttpClient player) => (await player.BossRaidSyncAsync(new())).EventData!;

    /// <summary>
    /// Reports one fight and gives status, health left and tickets left in one string. A part the
    /// answer does not carry is left blank. Without a key, the server has only the fight itself to
    /// tell a repeat by.
    /// </summary>
    static async Task<string> Fight(
        BackendHttpClient player, int level, int damage, string hero, string? key = null, string? round = null)
    {
        var answer = await player.BossRaidFightCompletedAsync(
            new() { BossIndex = level, Damage = damage, HeroId = hero, FightKey = key, RoundId = round });
        var (boss, pockets) = (answer.EventData!.BossData?.CurrentBossData, answer.EventData.PlayerData);
        return $"{answer.Status} {boss?.HealthLeft} {pockets?.AvailableTickets}";
    }
}
