/*
 * Checks what guild members earn together: weekly quests, the daily jar and the achievement tiers,
 * and above all that each reward reaches each account once, whatever guild it is in, however the
 * clock jumps and whichever answers are lost. The expected numbers follow from the small tables in
 * GuildServer, so a change there has to be worked through here. Add, Claim and Quests at the end
 * work on the quest "Kill" or on a week's list, while Experience reads a guild's total. Several
 * tests have local functions with the same names for jars or tiers, and these hide the shared
 * ones.
 */
using BackendHttp;
using static Brimvale.GameServer.Tests.GuildServer;

namespace Brimvale.GameServer.Tests;

public sealed class GuildProgressTests : IAsyncDisposable
{
    readonly GuildServer _server = new();

    public ValueTask DisposeAsync() => _server.DisposeAsync();

    [Fact]
    public async Task AReachedQuestPaysEachMemberOnceInWhateverGuild()
    {
        var (oak, members) = await _server.Found("ann", "bob");
        var (ann, bob) = (members[0], members[1]);
        // Two heads: 110 x 1.75, to two digits; the league's quest has nobody of its level.
        Assert.Equal("Kill 0/190 INCOMPLETE 150 50, Pack 0/18 INCOMPLETE 50 20, Bonus 0/9 INCOMPLETE 75 40", await Quests(ann, Week));
        // A claim before the target is reached is refused and uses nothing up, since the same
        // claim succeeds further down.
        Assert.Equal(ClaimQuestResult.PROGRESS_INSUFFICIENT, await Claim(ann, oak));
        // Of the 1000 only 190 count: progress stops at the target.
        await Add(bob, oak, 1000);

        var cid = await _server.SignIn("cid");
        await cid.GuildSendJoinRequestAsync(new() { GuildId = oak });
        // Cid joined after the target was reached. He is offered the 50 coins but no experience,
        // so latecomers cannot raise the guild's total.
        Assert.StartsWith("Kill 190/190 COMPLETED 0 50, Pack 0/18", await Quests(cid, Week));
        Assert.Equal(ClaimQuestResult.OK, await Claim(ann, oak));
        Assert.Equal(ClaimQuestResult.ALREADY_CLAIMED, await Claim(ann, oak));
        Assert.Equal(ClaimQuestResult.OK, await Claim(cid, oak));
        // Two claims have been paid, ann's and cid's, and the total is the 150 of one.
        Assert.Equal(150, await Experience(oak));

        await ann.GuildLeaveAsync(new() { GuildId = oak });
        var elm = (await ann.GuildCreateAsync(New("Elm"))).Guild!.Id!;
        await Add(ann, elm, 1000);
        // The quest is reached anew in another guild, but ann has had her pay for it this week.
        // The claim is remembered for the account and not for the guild.
        Assert.Equal(ClaimQuestResult.ALREADY_CLAIMED, await Claim(ann, elm));
        Assert.Equal(0, await Experience(elm));

        // What bob is still owed goes with him, without the experience.
        await bob.GuildLeaveAsync(new() { GuildId = oak });
        await bob.GuildSendJoinRequestAsync(new() { GuildId = elm });
        Assert.Equal(ClaimQuestResult.OK, await Claim(bob, elm));
        Assert.Equal((150, 0), (await Experience(oak), await Experience(elm)));
    }

    [Fact]
    public async Task AnEndedWeekWaitsForItsLetterAndTheNextBringsOtherQuests()
    {
        var (oak, members) = await _server.Found("ann");
        await Add(members[0], oak, 1000);
        var timing = (await members[0].TolvatGuildQuestsSyncAsync(new() { InstanceId = Week })).Data!.TimingData!;
        // Both deltas are now minus the moment in question. The week began twelve hours ago, which
        // gives 43,200, and its end lies ahead, which makes it negative.
        Assert.Equal((12 * 3600, 12 * 3600 - 7 * 86_400), (timing.StartDeltaSeconds, timing.EndDeltaSeconds));
        Assert.Equal(EndResult.EVENT_NOT_OVER, await End(Week));

        _server.Clock.Now += TimeSpan.FromDays(7);
        // The old token has run out after seven days.
        members[0] = await _server.SignIn("ann");
        // After the end a member can no longer claim; the reward comes only through the End call
        // below.
        Assert.Equal(ClaimQuestResult.EVENT_OVER, await Claim(members[0], oak));
        // Only the reached quest of the old week is still shown. With one head, target and
        // experience are at 100 percent: 110 and 300.
        Assert.Equal("Kill 110/110 COMPLETED 300 50", await Quests(members[0], Week));
        // The second entry of QuestWeeks names Pack alone, and the bonus quest is added to it.
        Assert.Equal("Pack 0/10 INCOMPLETE 100 20, Bonus 0/5 INCOMPLETE 150 40", await Quests(members[0], NextWeek));
        // The tuple runs from left to right, so the second call meets a week already settled. It
        // answers OK again but pays nothing: the experience below is 300, not 600. The year-old
        // week was never kept and is refused.
        var ends = (await End(Week), await End(Week), await End("quests-2025-01-06"));
        Assert.Equal((EndResult.OK, EndResult.OK, EndResult.STALE_INSTANCE), ends);
        Assert.Equal(("Kill 110/110 CLAIMED 300 50", 300), (await Quests(members[0], Week), await Experience(oak)));

        async Task<EndResult> End(string week) => (await members[0].TolvatGuildQuestsEndAsync(new() { InstanceId = week })).Result;
    }

    [Fact]
    public async Task AWrongDateTakesNothingFromTheWeekAndPaysNothingTwice()
    {
        var (oak, members) = await _server.Found("ann");
        await Add(members[0], oak, 1000);
        Assert.Equal(ClaimQuestResult.OK, await Claim(members[0], oak));
        var before = await Quests(members[0], Week);

        // 399 days are 57 whole weeks, so the clock lands on Monday 2027-02-08, the first day of
        // the week asked for below.
        _server.Clock.Now += TimeSpan.FromDays(399);
        var ahead = await _server.SignIn("ann");
        await Quests(ahead, "quests-2027-02-08");
        Assert.True((await ahead.GuildEffortContributeAsync(new() { GuildId = oak })).Success);

        _server.Clock.Now -= TimeSpan.FromDays(399);
        var ann = await _server.SignIn("ann");
        // With the clock put right, the visit to 2027 must have left the real week as it was, both
        // its progress and the note that ann was paid.
        Assert.Equal((before, ClaimQuestResult.ALREADY_CLAIMED), (await Quests(ann, Week), await Claim(ann, oak)));

        _server.Clock.Now += TimeSpan.FromDays(1);
        // The turn made in 2027 must not count as the latest one, or ann could not turn the jar
        // for over a year.
        Assert.True((await (await _server.SignIn("ann")).GuildEffortContributeAsync(new() { GuildId = oak })).Success);
    }

    [Fact]
    public async Task ATargetFallsWithThoseWhoSleepAndNeverRises()
    {
        var (oak, members) = await _server.Found("ann", "bob");
        Assert.StartsWith("Kill 0/190", await Quests(members[0], Week));
        var cid = await _server.SignIn("cid");
        await cid.GuildSendJoinRequestAsync(new() { GuildId = oak });
        // Three heads would mean 110 x 2.5 = 275, but a target already shown does not go up when
        // somebody joins.
        Assert.StartsWith("Kill 0/190", await Quests(cid, Week));
        await members[1].GuildLeaveAsync(new() { GuildId = oak });
        await cid.GuildLeaveAsync(new() { GuildId = oak });
        // With ann alone the factor is 1, and the target drops from 190 to 110.
        Assert.StartsWith("Kill 0/110", await Quests(members[0], Week));
    }

    [Fact]
    public async Task TheYear2040IsADateLikeAnother()
    {
        // A signed 32-bit count of seconds ends in January 2038, so a date beyond it shows whether
        // one is still used on the way.
        _server.Clock.Now = new(2040, 5, 1, 12, 0, 0, TimeSpan.Zero);
        var now = _server.Clock.Now.ToUnixTimeSeconds();
        var (oak, members) = await _server.Found("ann");

        var jar = (await members[0].GuildEffortContributeAsync(new() { GuildId = oak })).Data!.Stage!;
        Assert.Equal((now, now), (jar.PlayerLastContributionUnix, jar.Contributors![0].ContributionTime));
        Assert.Equal(now, (await members[0].ServerTimeAsync()).EpochSeconds);

        // All other dates on the wire.
        var dates =
            from type in typeof(BackendHttpClient).Assembly.GetTypes()
            from property in type.GetProperties()
            where property.Name.EndsWith("Unix") || property.Name.EndsWith("UnixSecs") || property.Name.EndsWith("DeltaSeconds")
            select property;
        // Properties are picked by the end of their name, so a new date is covered only if it is
        // named like the others. The type must be exactly long; a nullable one fails too.
        Assert.All(dates, date => Assert.Equal(typeof(long), date.PropertyType));
    }

    [Fact]
    public async Task AJarIsTurnedOnceADayAndOpensOnce()
    {
        var (oak, members) = await _server.Found("ann");
        // A guild of one needs two turns (JarTurns), and the number counts turns and not people:
        // ann fills the jar alone on two days.
        Assert.Equal("True 1/2 ACTIVE", await Turn(members[0]));
        Assert.Equal("False 1/2 ACTIVE", await Turn(members[0]));
        await NextDay();
        Assert.Equal("True 2/2 CLAIMABLE", await Turn(members[0]));

        // Who comes now has no part in it; it waits for ann, however long.
        var bob = await _server.SignIn("bob");
        await bob.GuildSendJoinRequestAsync(new() { GuildId = oak });
        // The full jar has no room for a turn today, and bob sees it as CLAIMED because he has no
        // share in it.
        Assert.Equal("False 2/2 CLAIMED", await Turn(bob));
        await NextDay();
        bob = await _server.SignIn("bob");
        Assert.Equal("True 1/2 ACTIVE", await Turn(bob));
        // A new jar is already being filled by bob, but ann is shown the old one until she has
        // opened it.
        var waiting = (await members[0].GuildEffortSyncAsync(new() { GuildId = oak })).Data!.Stage!;
        Assert.Equal(GuildEffortStageDataState.CLAIMABLE, waiting.State);
        Assert.Equal((true, false), (await Claim(waiting.PlayerStageId), await Claim(waiting.PlayerStageId)));
        // Bob's turn and ann's make two, which fills the second jar on the same day.
        Assert.Equal("True 2/2 CLAIMABLE", await Turn(members[0]));

        async Task NextDay()
        {
            _server.Clock.Now += TimeSpan.FromDays(1);
            // Replaces the client in the list, since Claim and later calls take ann from there and
            // the day-old token would fail.
            members[0] = await _server.SignIn("ann");
        }

        async Task<bool> Claim(int jar) => (await members[0].GuildEffortClaimAsync(new() { GuildId = oak, StageId = jar })).Success;

        async Task<string> Turn(BackendHttpClient player)
        {
            var answer = await player.GuildEffortContributeAsync(new() { GuildId = oak });
            var (stage, target) = (answer.Data!.Stage!, answer.Data.Config!.StageTargetContribution);
            return $"{answer.Success} {stage.Contributors!.Count}/{target} {stage.State}";
        }
    }

    [Fact]
    public async Task ATierPaysAnAccountOnceAndOnlyWhoWasThere()
    {
        var (oak, members) = await _server.Found("ann");
        var ann = members[0];
        await Contribute(ann, oak, 500);
        // MostADay cuts 500 down to 100. That passes the first threshold of 10 but not the second
        // of 150, and the guild gets the first tier's 100 experience without waiting for a claim.
        Assert.Equal(("100 CLAIMABLE LOCKED", 100), (await Tiers(ann, oak), await Experience(oak)));
        // Puts bob's joining clearly after the moment the tier was reached, which is what denies
        // him its reward.
        _server.Clock.Now += TimeSpan.FromSeconds(1);
        var bob = await _server.SignIn("bob");
        await bob.GuildSendJoinRequestAsync(new() { GuildId = oak });
        Assert.Equal((true, false, false), (await Claim(ann, oak), await Claim(ann, oak), await Claim(bob, oak)));
        // The tier reads COMPLETED for bob: reached by the guild, but neither paid to him nor open
        // to him.
        Assert.Equal(("100 CLAIMED LOCKED", "100 COMPLETED LOCKED"), (await Tiers(ann, oak), await Tiers(bob, oak)));

        // The daily limit holds for each player. Ann has used up her 100, yet bob's 50 still count
        // and reach the second tier with him present.
        await Contribute(bob, oak, 50);
        Assert.Equal("150 COMPLETED CLAIMABLE", await Tiers(bob, oak));
        await ann.GuildLeaveAsync(new() { GuildId = oak });
        var elm = (await ann.GuildCreateAsync(New("Elm"))).Guild!.Id!;
        // From noon this passes midnight, so ann may contribute again, while her token, good for a
        // day, still holds.
        _server.Clock.Now += TimeSpan.FromHours(13);
        await Contribute(ann, elm, 50);
        // Elm has passed the threshold of 10, but ann was paid for this tier in oak, so it shows
        // as CLAIMED at once.
        Assert.Equal(("50 CLAIMED LOCKED", false), (await Tiers(ann, elm), await Claim(ann, elm)));

        static Task Contribute(BackendHttpClient player, string guild, long amount) => player.TolvatGuildAchievementsContributeAsync(
            new() { GuildId = guild, ContainerId = Awards, AchievementId = "kills", Amount = amount });

        static async Task<bool> Claim(BackendHttpClient player, string guild) => (await player.TolvatGuildAchievementsClaimTierAsync(
            new() { GuildId = guild, ContainerId = Awards, AchievementId = "kills", TierIndex = 0 })).Success;

        static async Task<string> Tiers(BackendHttpClient player, string guild)
        {
            var shown = await player.TolvatGuildAchievementsSyncAsync(new() { GuildId = guild, ContainerId = Awards });
            var award = Assert.Single(shown.Data!.Achievements!);
            return $"{award.Progress} {string.Join(' ', award.Tiers!.Select(tier => tier.Status))}";
        }
    }

    [Fact]
    public async Task WhoJoinedWhileTheClockWasAheadIsOwedWhatIsReachedAfterwards()
    {
        var right = _server.Clock.Now;
        _server.Clock.Now += TimeSpan.FromDays(20);
        var (oak, _) = await _server.Found("ann");
        // Ann's joining now lies twenty days in the future. Comparing it plainly with the time a
        // tier is reached would make her a latecomer and refuse the claim.
        _server.Clock.Now = right;
        var ann = await _server.SignIn("ann");
        await ann.TolvatGuildAchievementsContributeAsync(
            new() { GuildId = oak, ContainerId = Awards, AchievementId = "kills", Amount = 20 });
        Assert.True((await ann.TolvatGuildAchievementsClaimTierAsync(
            new() { GuildId = oak, ContainerId = Awards, AchievementId = "kills", TierIndex = 0 })).Success);
    }

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    public async Task EachShareOfTheJarComesOnceWhateverEveningsAreMissed(int seed)
    {
        // A fixed seed makes a failing run repeatable. Adding or reordering any draw gives a
        // different story for both seeds.
        var random = new Random(seed);
        string[] names = ["ann", "bob", "cid"];
        var (oak, _) = await _server.Found(names);
        // Mirrors who is in the guild. It must change together with the server's list, because
        // each jar that fills adds one share for every name in it.
        var members = names.ToHashSet();
        var (owed, opened) = (names.ToDictionary(name => name, _ => 0), names.ToDictionary(name => name, _ => 0));
        var unanswered = new Dictionary<string, GuildEffortClaimReq>();
        for (var day = 0; day < 28; day++)
        {
            _server.Clock.Now += TimeSpan.FromDays(1);
            // Each player turns up on about two evenings in three. The filter is lazy, so its
            // draws alternate with those made in the body.
            foreach (var name in names.Where(_ => random.Next(3) > 0))
            {
                var player = await _server.SignIn(name);
                await Open(player, name, random.Next(2) == 0 ? "phone" : "laptop");
                if (random.Next(8) == 0) await LeaveOrReturn(player, name);
                var turn = await player.GuildEffortContributeAsync(new() { GuildId = oak });
                // Only the turn that fills the jar gets here with both conditions true, so each
                // jar is counted once.
                if (turn.Success && turn.Data!.Stage!.State == GuildEffortStageDataState.CLAIMABLE)
                    foreach (var member in members) owed[member]++;
            }
        }

        foreach (var name in names)
        {
            var player = await _server.SignIn(name);
            // The line no longer fails, and both devices come round, so each claim whose answer
            // was lost is asked for again before the count.
            foreach (var device in new[] { "phone", "laptop", "phone" }) await Open(player, name, device, isLineSound: true);
            var letters = (await player.GetPendingGiftsAsync(new())).Data!.Gifts!;
            // Each share of 40 must have come either by opening the jar or by letter: none
            // missing, none twice. The name is in the tuple only so that a failure tells whose sum
            // is wrong.
            Assert.Equal((name, 40 * owed[name]), (name, 40 * opened[name] + letters.Sum(letter => letter.Items!["11"])));
        }

        // An answer that is lost is asked for again, on the device that missed it.
        async Task Open(BackendHttpClient player, string name, string device, bool isLineSound = false)
        {
            // The same request goes out with the same ClaimKey, by which the server can tell a
            // repetition from a second claim. The entry is removed first, so a device has at most
            // one lost claim.
            if (unanswered.Remove(name + device, out var lost) && (await player.GuildEffortClaimAsync(lost)).Success) opened[name]++;
            var jar = (await player.GuildEffortSyncAsync(new() { GuildId = oak })).Data?.Stage;
            if (jar is not { State: GuildEffortStageDataState.CLAIMABLE }) return;
            var claim = new GuildEffortClaimReq { GuildId = oak, StageId = jar.PlayerStageId, ClaimKey = Guid.NewGuid().ToString("N") };
            var answer = await player.GuildEffortClaimAsync(claim);
            // The server has already handled the claim here; only its answer is thrown away. The
            // share is therefore not counted until the repetition succeeds.
            if (!isLineSound && random.Next(3) == 0) unanswered[name + device] = claim;
            else if (answer.Success) opened[name]++;
        }

        async Task LeaveOrReturn(BackendHttpClient player, string name)
        {
            if (members.Remove(name)) await player.GuildLeaveAsync(new() { GuildId = oak });
            else if (members.Add(name)) await player.GuildSendJoinRequestAsync(new() { GuildId = oak });
        }
    }

    [Fact]
    public async Task WhoWasAwayForThreeWeeksFindsAJarAndOneLetter()
    {
        var (oak, _) = await _server.Found("ann", "bob", "cid");
        // Ann and bob fill one jar a day with their two turns, 21 in all, and cid has a share in
        // each.
        for (var day = 0; day < 21; day++)
        {
            _server.Clock.Now += TimeSpan.FromDays(1);
            foreach (var name in new[] { "ann", "bob" })
            {
                var player = await _server.SignIn(name);
                await Open(player);
                await player.GuildEffortContributeAsync(new() { GuildId = oak });
            }
        }

        var cid = await _server.SignIn("cid");
        Assert.Empty((await cid.GetPendingGiftsAsync(new())).Data!.Gifts!);
        await Open(cid);
        // One jar waited for cid and the other 20 come in a single letter: 20 x 40 = 800. It is
        // written only when he opens the jar, as the empty list before shows.
        Assert.Equal(800, Assert.Single((await cid.GetPendingGiftsAsync(new())).Data!.Gifts!).Items!["11"]);

        async Task Open(BackendHttpClient player)
        {
            var jar = (await player.GuildEffortSyncAsync(new() { GuildId = oak })).Data!.Stage!;
            await player.GuildEffortClaimAsync(new() { GuildId = oak, StageId = jar.PlayerStageId });
        }
    }

    // The jar holds 40 and the first tier 10.
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public async Task WhoGoesGetsTheFullJarAndTheReachedTiersByLetterOnce(bool isRemoved)
    {
        var (oak, members) = await _server.Found("ann", "bob");
        var (ann, bob) = (members[0], members[1]);
        // Two turns fill the jar of a guild of two, so both have a full jar waiting, and the 20
        // below reach the first tier.
        foreach (var member in members) await member.GuildEffortContributeAsync(new() { GuildId = oak });
        await ann.TolvatGuildAchievementsContributeAsync(
            new() { GuildId = oak, ContainerId = Awards, AchievementId = "kills", Amount = 20 });

        var jar = (await bob.GuildEffortSyncAsync(new() { GuildId = oak })).Data!.Stage!;
        Assert.Equal(GuildEffortStageDataState.CLAIMABLE, jar.State);
        await Go();
        Assert.Equal("11=50", await Letters(bob));
        // The letter has paid for the jar, so a claim that arrives afterwards must fail.
        Assert.False((await bob.GuildEffortClaimAsync(new() { GuildId = oak, StageId = jar.PlayerStageId, ClaimKey = "late" })).Success);

        // Neither coming back nor going again brings a second one.
        _server.Clock.Now += TimeSpan.FromDays(4);
        (ann, bob) = (await _server.SignIn("ann"), await _server.SignIn("bob"));
        // Four days are more than the three-day ban that follows a kick, so bob can return in both
        // cases.
        Assert.Equal(GuildSendJoinRequestStatus.SUCCESS, (await bob.GuildSendJoinRequestAsync(new() { GuildId = oak })).Status);
        var awards = (await bob.TolvatGuildAchievementsSyncAsync(new() { GuildId = oak, ContainerId = Awards })).Data!;
        Assert.Equal(TolvatGuildAchievementTierStatus.CLAIMED, awards.Achievements![0].Tiers![0].Status);
        await Go();
        Assert.Equal("11=50", await Letters(bob));

        // The last one to go takes theirs along as well.
        await ann.GuildLeaveAsync(new() { GuildId = oak });
        Assert.Equal("11=50", await Letters(ann));

        async Task Go()
        {
            // Reads ann and bob at the time of the call, so the second call uses the clients
            // signed in after the clock was turned.
            if (isRemoved) await ann.GuildKickPlayerAsync(new() { GuildId = oak, UserId = bob.Session!.UserId });
            else await bob.GuildLeaveAsync(new() { GuildId = oak });
        }

        static async Task<string> Letters(BackendHttpClient player)
        {
            var gifts = (await player.GetPendingGiftsAsync(new())).Data!.Gifts!;
            return string.Join(' ', gifts.SelectMany(gift => gift.Items!).Select(item => $"{item.Key}={item.Value}"));
        }
    }

    static async Task Add(BackendHttpClient player, string guild, long amount) => await player.TolvatGuildQuestsContributeAsync(
        new() { GuildId = guild, InstanceId = Week, QuestId = "Kill", Amount = amount });

    static async Task<ClaimQuestResult> Claim(BackendHttpClient player, string guild) =>
        (await player.TolvatGuildQuestsClaimQuestAsync(new() { GuildId = guild, InstanceId = Week, QuestId = "Kill" })).Result;

    static async Task<string> Quests(BackendHttpClient player, string week)
    {
        var shown = (await player.TolvatGuildQuestsSyncAsync(new() { InstanceId = week })).Data!.PlayerData!.Quests!;
        // A quest reads as name, progress/target, state, experience and coins, for example "Kill
        // 0/190 INCOMPLETE 150 50".
        return string.Join(", ", shown.Select(quest => $"{quest.QuestId} {quest.Progress}/{quest.QuestConfig!.Target} {quest.State} "
            + $"{quest.QuestConfig.XpReward} {quest.QuestConfig.CoinReward}"));
    }

    async Task<long> Experience(string guild)
    {
        // A player outside the guild may read its total. Signing in for each call gives a valid
        // token wherever the clock stands and leaves the members' clients alone.
        using var anybody = await _server.SignIn("anybody");
        return (await anybody.TolvatGuildXpActivityAsync(new() { GuildId = guild })).GuildXp;
    }
}
