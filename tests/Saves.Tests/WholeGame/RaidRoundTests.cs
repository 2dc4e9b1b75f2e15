/*
 * Plays guild raids with whole games against a real server and checks that each fight, ticket and
 * reward counts once, whatever happens to the line, the guild or the other device. Founder starts
 * a player with a new guild and Mate one who joins it; the two share a boss. Asked turns a call
 * with two callbacks into an awaited yes or no, and Fight and Synced are built on it. Tests spoil
 * a machine's Line to lose calls or answers, and move _clock to reach a later raid. Start replaces
 * the running game, so what must outlive it has to be saved first.
 */
using BackendHttp;
using Brimvale.Common.Campaign;
using Brimvale.Common.GameFlow;
using Brimvale.Common.Guild;
using Brimvale.Common.Heroes;
using Brimvale.Common.Mail;
using Brimvale.Common.PanelService;
using Brimvale.Common.Players;
using Brimvale.Common.Rewards;
using Brimvale.Core.Constants;
using Brimvale.Features.Battle.Flow;
using Brimvale.Features.Battle.Units;
using Brimvale.Features.Guilds;
using Brimvale.GameServer;

namespace Brimvale.Saves.Tests.WholeGame;

/// <summary>Whole games of guild mates against the real server, whose clock the test sets.</summary>
public sealed class RaidRoundTests : IAsyncDisposable
{
    /// <summary>In hero tokens, for any fight that counts.</summary>
    const int Pay = 20;

    static readonly DateTimeOffset Thursday = new(2026, 3, 12, 12, 0, 0, TimeSpan.Zero);

    readonly TemporaryFolder _folder = new();
    readonly ServerClock _clock = new() { Now = Thursday };
    readonly GameServerHost _server;

    /// <summary>
    /// The raids come from the live content folder, and the time from _clock.
    /// </summary>
    public RaidRoundTests() =>
        _server = GameServerHost.Start(new(_folder.Path, "key") { LiveFolder = ContentFolder.Locate().PathOf("live"), Time = _clock });

    [Fact]
    public void MatesWearOneBossDownAndOnlyWhatCountsIsPaid()
    {
        using var ann = Founder();
        using var bob = Mate(ann);
        // Later checks count from these two amounts, so they do not depend on what a new player is
        // given.
        var (tickets, tokens) = (Raid(ann).TicketsData.AvailableTickets, Tokens(ann));
        Assert.Equal((EGuildBossRaidState.OnGoing, 1, 1f), (Raid(ann).State, Boss(ann).Index, Boss(ann).HealthLeft));

        // A boss of the first level has 10,000 health, so 2500 leaves 0.75 of it, and Bob's 7500
        // further on finishes it.
        Assert.True(Fight(ann, 1, 2500, "Hald"));
        Assert.Equal((0.75f, tickets - 1, tokens + Pay), (Boss(ann).HealthLeft, Raid(ann).TicketsData.AvailableTickets, Tokens(ann)));
        Assert.Contains("Hald", Raid(ann).LockedHeroIds);
        // Bob's game learns of Ann's damage by fetching the raid.
        Assert.True(Synced(bob));
        Assert.Equal(0.75f, Raid(bob).CurrentBossData.HealthLeft);
        Assert.Single(bob.Get<IGuildBossRaidLeaderboardService>().LocalLeaderboardItems);

        // Bob ends the level while Ann is still fighting on it.
        Assert.True(Fight(bob, 1, 7500, "Hald"));
        // Level 1 is over by now, so the report is refused: Ann keeps her ticket, earns no tokens,
        // and Woodie stays free.
        Assert.False(Fight(ann, 1, 3000, "Woodie"));
        Assert.Equal((2, tickets - 1, tokens + Pay), (Boss(ann).Index, Raid(ann).TicketsData.AvailableTickets, Tokens(ann)));
        Assert.DoesNotContain("Woodie", Raid(ann).LockedHeroIds);
        // Hald has fought in this raid already, and a new level does not free him. The refusal
        // must not unlock him either.
        Assert.False(Fight(ann, 2, 100, "Hald"));
        Assert.Contains("Hald", Raid(ann).LockedHeroIds);

        // Without a scratch the attempt counts, and nothing else.
        Assert.True(Fight(ann, 2, 0, "Woodie"));
        // The count includes refused fights: 2500, 3000, 100 and 0 damage make four attempts, but
        // only the first one took a ticket.
        Assert.Equal((4, tickets - 1), (Service(ann).GetAttemptCount(), Raid(ann).TicketsData.AvailableTickets));

        // Three weeks later the raid is over. Its result has to be fetched and claimed before the
        // next raid shows as OnGoing.
        _clock.Now = Thursday.AddDays(21);
        Assert.True(Synced(ann.Start()));
        Assert.Equal((EGuildBossRaidState.Finished, 1, true),
            (Raid(ann).State, Raid(ann).GetDefeatedBossCount(), ann.Get<IGuildBossRaidLeaderboardService>().HasLocalPlayerParticipated()));
        Assert.True(Asked(ann, (done, failed) => Service(ann).Claim(done, failed, displayErrors: true)));
        Assert.Equal(EGuildBossRaidState.OnGoing, Raid(ann).State);
        Assert.True(Synced(ann.Start()));
        // The claim belongs to the old raid, so the new one must not start out as claimed.
        Assert.Equal((EGuildBossRaidState.OnGoing, false), (Raid(ann).State, Service(ann).IsClaimedLocal()));
        ann.Game.ThrowOnErrors();
    }

    [Theory]
    [InlineData(ELine.Gone)]
    [InlineData(ELine.LosesFightAnswers)]
    public void AFightWithoutAnAnswerIsSentAgainAndCountsOnce(ELine fault)
    {
        using var ann = Founder();
        var tokens = Tokens(ann);
        ann.Line.State = fault;
        // False means here that no answer came. The fight stays on record as unreported and
        // nothing is paid yet.
        Assert.False(Fight(ann, 1, 2500, "Hald"));
        Assert.True(Service(ann).IsFightUnreported());
        Assert.Equal(tokens, Tokens(ann));

        // The unreported fight has to be on the disk, because the next Start reads it from there.
        ann.WaitForFiles();
        ann.Line.State = ELine.Sound;
        ann.Start();
        ann.Until(() => !Service(ann).IsFightUnreported(), stepSeconds: 0.1f);
        // Counted twice, the 2500 would leave 0.5, and the pay would be 40.
        Assert.Equal((0.75f, tokens + Pay), (Raid(ann).CurrentBossData.HealthLeft, Tokens(ann)));
        // The pay must also be shown to the player: either the reward panel is open already, or
        // the one pending reward is that of 20 tokens.
        Assert.True(ann.Get<IPanelService>().IsOpen<IRewardPanel>()
            || ann.Get<IPendingRewardsService>().GetPendingRewards() is [IAmountRewardInfo paid] && paid.GetAmount() == Pay);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void AFightThatAnOlderVersionHadNotReportedCountsOnce(bool isMerged)
    {
        using var ann = Founder();
        var (tokens, round) = (Tokens(ann), Raid(ann).EventID);
        ann.Sync();
        // The laptop saves a change of its own, so that the next start of the first machine has
        // something to merge with the fight in its file.
        if (isMerged)
        {
            using var laptop = ann.Sibling();
            Service(laptop.Start()).SetTutorialShown(true);
            laptop.Sync();
        }
        ann.Game.World.MakeCurrent();
        ann.Line.State = ELine.Gone;
        // The click changes the raid's data while the line is down, so the file holds something
        // that the server has not got.
        Service(ann).IncrementNbRefreshButtonClicked();
        ann.WaitForFiles();
        // Older versions kept unreported fights within the raid's own data. Damage closes the game
        // first and fails if the text to replace is not there.
        ann.Damage(nameof(GuildBossRaidRepositoryData), json => json.Replace("\"UnreportedFights\":[]",
            $$"""  "UnreportedFights": [{ "EventID": "{{round}}", "BossIndex": 1, "Damage": 2500, "HeroID": "Hald" }]"""));

        ann.Line.State = ELine.Sound;
        ann.Start();
        ann.Until(() => !Service(ann).IsFightUnreported(), stepSeconds: 0.1f);
        // The tutorial flag comes from the laptop alone, so it shows that the merge took place and
        // the old fight survived it.
        Assert.Equal((0.75f, tokens + Pay, isMerged), (Raid(ann).CurrentBossData.HealthLeft, Tokens(ann), Service(ann).GetTutorialShown()));
    }

    // A fight that the server has counted and a crash has made the game forget is never paid.
    [Fact]
    public void TheServerHearsOfAFightOnceItIsOnTheDisk()
    {
        using var ann = Founder();
        ann.WaitForFiles();
        // A folder with the name of the temporary file keeps the list of unreported fights from
        // being written.
        var obstacle = Directory.CreateDirectory(
            Path.Combine(
                Path.GetDirectoryName(ann.FileOf(nameof(GuildBossRaidRepositoryData)))!, $"{nameof(UnreportedFightsData)}.data.temp"));
        ann.Game.World.MakeCurrent();
        Service(ann).CompleteFight(1, 2500, "Hald", onSuccess: null, onFailure: null);
        ann.Game.World.Run(20);
        // After 20 seconds no report may have gone out, since the fight is not on the disk yet.
        Assert.Equal(0, ann.Line.Calls.Count(call => call.EndsWith("/fight_completed")));

        // With the obstacle gone the file can be written, and the report has to follow by itself.
        obstacle.Delete();
        ann.Until(() => !Service(ann).IsFightUnreported(), stepSeconds: 0.1f);
        Assert.Equal(0.75f, Raid(ann).CurrentBossData.HealthLeft);
    }

    // He alone may fight every day, so that a second report of the same could be another fight.
    [Theory]
    [InlineData(2)]
    [InlineData(25)]
    public void TheChampionsFightCountsOnceHoweverLateItsAnswerIsAskedFor(int hours)
    {
        // From noon, 2 hours later is still the same day and 25 hours later is the next one, on
        // which the champion may fight again.
        using var ann = Founder();
        var tokens = Tokens(ann);
        ann.Line.State = ELine.LosesFightAnswers;
        Assert.False(Fight(ann, 1, 2500, Raid(ann).BoostedHeroID!));
        ann.WaitForFiles();

        _clock.Now += TimeSpan.FromHours(hours);
        ann.Line.State = ELine.Sound;
        ann.Start();
        ann.Until(() => !Service(ann).IsFightUnreported(), stepSeconds: 0.1f);
        // One fight was counted and paid, and no letter tells of a refusal.
        Assert.Equal((0.75f, tokens + Pay, 0), (Raid(ann).CurrentBossData.HealthLeft, Tokens(ann), Letters(ann).Count));
    }

    [Fact]
    public void AFightThatComesTooLateIsToldAndGivesItsTicketBack()
    {
        using var ann = Founder();
        using var bob = Mate(ann);
        var tickets = Raid(ann).TicketsData.AvailableTickets;
        ann.Line.State = ELine.Gone;
        Assert.False(Fight(ann, 1, 2500, "Hald"));
        // The ticket is taken when the fight ends, before any answer; that is why a refusal has to
        // give it back.
        Assert.Equal(tickets - 1, Raid(ann).TicketsData.AvailableTickets);
        Assert.True(Fight(bob, 1, 10000, "Hald"));

        ann.Line.State = ELine.Sound;
        // The report is refused because Bob has finished the level, and it then leaves the list
        // like one that was counted.
        ann.Until(() => !Service(ann).IsFightUnreported(), stepSeconds: 0.1f);
        Assert.Equal(tickets, Raid(ann).TicketsData.AvailableTickets);
        Assert.DoesNotContain("Hald", Raid(ann).LockedHeroIds);
        Assert.StartsWith("A guild mate finished this level first.", Assert.Single(Letters(ann)).GetDescription());
    }

    [Fact]
    public void WhoIsRemovedBeforeAFightIsReportedHearsOfThatAndNotOfAnEndedRaid()
    {
        using var ann = Founder();
        using var bob = Mate(ann);
        bob.Line.State = ELine.Gone;
        // Bob's report is still waiting when he is removed, so it reaches the server from someone
        // outside the guild.
        Assert.False(Fight(bob, 1, 2500, "Hald"));
        Remove(ann, bob);
        bob.Line.State = ELine.Sound;
        bob.Until(() => !Service(bob).IsFightUnreported(), stepSeconds: 0.1f);
        Assert.StartsWith("You are no longer in the guild", Assert.Single(Letters(bob)).GetDescription());
    }

    [Fact]
    public void AResultThatIsStillOpenTakesItsPromiseBack()
    {
        using var ann = Founder();
        using var bob = Mate(ann);
        EnterFight(ann);
        using (var player = new AutoPlayer(ann.Game)) player.PlayUntil<FightState>(wave: 5);
        ann.Line.State = ELine.Gone;
        ann.Get<ILevelBehaviour>().GotoLoseStateImmediate();
        // The result stays on the screen without an answer. Bob ends the level in the meantime, so
        // the late answer has to change what Ann sees.
        ann.Until(() => ann.Game.Player.Sees("raid.result.unanswered"), stepSeconds: 0.05f);

        Assert.True(Fight(bob, 1, 10000, "Hald"));
        ann.Line.State = ELine.Sound;
        ann.Until(() => ann.Game.Player.Sees("raid.error.already-dead"), stepSeconds: 0.05f);
        Assert.False(ann.Game.Player.Sees("raid.result.unanswered") || ann.Game.Player.Sees("raid.result.alive"));
        // The screen has told her already, so no letter repeats it.
        Assert.Empty(Letters(ann));
    }

    [Fact]
    public void AtTheLastWaveTheBossLacksWhatThisFightAndAMatesHaveTaken()
    {
        using var ann = Founder();
        using var bob = Mate(ann);
        EnterFight(ann);
        using var player = new AutoPlayer(ann.Game);
        player.PlayUntil<FightState>(wave: 5);
        // The damage up to wave 5 is Ann's own and not yet reported; Bob's 2500 is a quarter of
        // the boss.
        var wounds = ann.Get<IGuildBossRaidBattleService>().GetMidWaveDamagesDone();
        Assert.True(Fight(bob, 1, 2500, "Hald"));

        ann.Game.World.MakeCurrent();
        player.PlayUntil<FightState>(wave: 9);
        var boss = ann.Get<UnitsContainer>().EnemyUnits[0].GetAttackable();
        // Without damage of her own the next check would prove only Bob's part.
        Assert.True(wounds > 0);
        Assert.Equal((float)(boss.GetMaxHealth() * 0.75f - wounds), (float)boss.GetHealth(), 0.01f);
    }

    [Fact]
    public void WhoIsRemovedWhileFightingIsNotLedToTheLairAnyMore()
    {
        using var ann = Founder();
        using var bob = Mate(ann);
        EnterFight(bob);
        // Asks the main menu to open the lair after the battle, which must not happen once Bob is
        // out of the guild.
        bob.Get<IGuildBossRaidTransitionService>().SetShouldOpenOnMainMenu(true);
        Remove(ann, bob);

        bob.Game.World.MakeCurrent();
        bob.Get<ILevelBehaviour>().LeaveBattle();
        bob.Until(() => bob.Game.Scene == ScenesNames.MAIN_MENU, stepSeconds: 0.05f);
        // The request has to be used up before the panel is checked; otherwise the check could
        // pass before the menu has got to it.
        bob.Until(() => !bob.Get<IGuildBossRaidTransitionService>().ShouldOpenOnMainMenu(), stepSeconds: 0.05f);
        Assert.False(bob.Get<IGuildService>().HasGuild());
        Assert.False(bob.Get<IPanelService>().IsOpen<IUIGuildBossRaidMainPanel>());
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void AFightThatWasLeftOpenCountsUnlessItsHeroHasFoughtOnTheOtherDevice(bool hasFought)
    {
        using var desk = Founder();
        var tickets = Raid(desk).TicketsData.AvailableTickets;
        EnterFight(desk);
        using (var player = new AutoPlayer(desk.Game)) player.PlayUntil<FightState>(wave: 5);
        using var laptop = desk.GoToAnother();
        // The laptop fetches the raid first and then fights with Yasuhiro, the hero whom
        // EnterFight has chosen on the desk.
        if (hasFought) Assert.True(Synced(laptop) && Fight(laptop, 1, 100, "Yasuhiro"));
        desk.ComeBackFrom(laptop);

        var battle = desk.Get<IGuildBossRaidBattleService>();
        desk.Get<ILevelBehaviour>().GotoLoseStateImmediate();
        desk.Until(() => battle.Outcome?.Report is EGuildBossRaidReport.Counted or EGuildBossRaidReport.Refused, stepSeconds: 0.05f);
        using (var player = new AutoPlayer(desk.Game)) player.GoHome();
        // One ticket is gone in both cases: by the desk's fight if it counts, or else by the
        // laptop's, as a refused fight costs none.
        Assert.Equal((!hasFought, tickets - 1),
            (battle.Outcome!.Report == EGuildBossRaidReport.Counted, Raid(desk).TicketsData.AvailableTickets));
        desk.Game.ThrowOnErrors();
    }

    [Fact]
    public void AFightThatEndsWithTheGameIsAnsweredBeforeItCloses()
    {
        using var ann = Founder();
        using var bob = Mate(ann);
        var tokens = Tokens(ann);
        ann.Game.World.MakeCurrent();
        Service(ann).CompleteFight(1, 2500, "Hald", onSuccess: null, onFailure: null);
        // Nothing waits for the report here, so quitting has to send it and take in the answer.
        ann.Game.QuitAndSend();
        Assert.Equal((false, tokens + Pay), (Service(ann).IsFightUnreported(), Tokens(ann)));
        Assert.True(Synced(bob));
        Assert.Equal(0.75f, Raid(bob).CurrentBossData.HealthLeft);
        // The pay was saved before the game closed, and the start does not add it again.
        Assert.Equal(tokens + Pay, Tokens(ann.Start()));
    }

    [Fact]
    public void WhoHasLeftTheGuildIsPaidForItsRaidOnceByLetter()
    {
        using var ann = Founder();
        using var bob = Mate(ann);
        Assert.True(Fight(bob, 1, 10000, "Hald"));
        Assert.True(Asked(bob, bob.Get<IGuildService>().LeaveGuild));

        _clock.Now = Thursday.AddDays(7);
        // The second visit finds the letter of the first in the saved mailbox, and the server must
        // not cause another.
        for (var visit = 0; visit < 2; visit++)
        {
            bob.Start();
            bob.Until(() => Letters(bob).Count > 0, stepSeconds: 0.05f);
            bob.Until(() => Raid(bob).State == EGuildBossRaidState.Disabled, stepSeconds: 0.05f);
            Assert.NotEmpty(Assert.Single(Letters(bob)).GetRewards()!);
            bob.WaitForFiles();
        }
    }

    [Fact]
    public void AFightWithoutAnAnswerDoesNotCountInTheNextRaid()
    {
        using var ann = Founder();
        ann.Line.State = ELine.Gone;
        Assert.False(Fight(ann, 1, 2500, "Hald"));
        _clock.Now = Thursday.AddDays(7);
        ann.Line.State = ELine.Sound;
        // A week later the next raid runs. The old fight must leave the list without touching the
        // new boss, and a letter tells of it.
        ann.Until(() => !Service(ann).IsFightUnreported(), stepSeconds: 0.1f);
        Assert.Equal((EGuildBossRaidState.OnGoing, 1f), (Raid(ann).State, Boss(ann).HealthLeft));
        Assert.DoesNotContain("Hald", Raid(ann).LockedHeroIds);
        Assert.Single(Letters(ann));
    }

    [Fact]
    public void TheChampionRestsOnEveryDevice()
    {
        using var desk = Founder();
        // With all heroes unlocked the champion is one that the player could choose, so his
        // absence at the end comes from his rest.
        foreach (var hero in desk.Get<IHeroesService>().GetHeroServiceItems()) hero.Unlock();
        desk.Sync();
        using var laptop = desk.Sibling();
        Assert.True(Synced(laptop.Start()));
        Service(laptop).SetTutorialShown(true);
        laptop.Sync();
        desk.Game.World.MakeCurrent();
        Assert.True(Fight(desk, 1, 100, Raid(desk).BoostedHeroID!));
        desk.Sync();

        // The laptop has not heard of the desk's fight when its lair is opened and the button
        // pressed.
        laptop.Game.World.MakeCurrent();
        laptop.Get<IGuildPanelHandler>().OpenGuildBossRaidPanel(laptop.Get<IGuildService>().GetPlayerGuildHandler()!);
        laptop.Until(() => laptop.Game.Player.CanPress("fight"), stepSeconds: 0.05f);
        laptop.Game.Player.Press("fight");
        // A time above MinValue shows that the champion's use on the desk has arrived; the
        // selection may change only after that.
        laptop.Until(() => Service(laptop).GetBoostedHeroLastUseTime() > DateTime.MinValue, stepSeconds: 0.05f);
        laptop.Game.World.Run(1);
        Assert.NotEqual(Raid(laptop).BoostedHeroID, laptop.Get<IGuildBossRaidTransitionService>().GetSelectedHeroID());
    }

    [Fact]
    public void ASpareTicketThatAnotherDeviceTookIsGoneHereToo()
    {
        using var desk = Founder();
        desk.Sync();
        using var laptop = desk.Sibling();
        // The laptop fetches the raid while the spare ticket is still for sale, so its offer is
        // out of date when it tries to buy.
        Assert.True(Synced(laptop.Start()));
        Assert.True(Fight(desk, 1, 100, "Hald"));
        Assert.True(Asked(desk, (done, failed) => Service(desk).PurchaseTicket(done, failed)));
        Assert.False(Asked(laptop, (done, failed) => Service(laptop).PurchaseTicket(done, failed)));
        // The refusal has to correct the laptop's own count as well.
        Assert.Equal(0, Raid(laptop).TicketsData.PurchaseLeft);
    }

    [Fact]
    public void ARaidThatWasPaidOnOneDeviceIsNotPaidOnTheNextBeforeTheServerKnows()
    {
        using var desk = Founder();
        Assert.True(Fight(desk, 1, 2500, "Hald"));
        desk.Sync();
        using var laptop = desk.Sibling();
        _clock.Now = Thursday.AddDays(21);
        Assert.True(Synced(laptop.Start()));
        Assert.True(Synced(desk.Start()));

        // The lair is open here when the other device is paid.
        laptop.Game.World.MakeCurrent();
        var before = Tokens(laptop);
        laptop.Get<IGuildPanelHandler>().OpenGuildBossRaidPanel(laptop.Get<IGuildService>().GetPlayerGuildHandler()!);
        laptop.Until(() => laptop.Game.Player.CanPress("claim"), stepSeconds: 0.05f);
        laptop.Sync();
        desk.Game.World.MakeCurrent();
        desk.Line.State = ELine.Gone;
        // The desk's claim gets no answer from the raid's server call. What the desk has noted of
        // it reaches the laptop through the saves that Sync sends.
        Assert.False(Asked(desk, (done, failed) => Service(desk).Claim(done, failed, displayErrors: false)));
        desk.Line.State = ELine.Sound;
        desk.Sync();

        laptop.Game.World.MakeCurrent();
        laptop.Game.Player.Press("claim");
        // The laptop's claim still leads on to the next raid, but its tokens stay as they were
        // before.
        laptop.Until(() => Raid(laptop).State == EGuildBossRaidState.OnGoing, stepSeconds: 0.05f);
        Assert.Equal(before, Tokens(laptop));
    }

    [Fact]
    public void AFightIsReportedAndTheCampaignsBattleWaits()
    {
        using var ann = Founder();
        // Leaves a campaign battle open at its first wave, which the raid's battle must not
        // overwrite.
        ann.PlayToBoard(wave: 1);
        ann.Get<IGameFlowService>().GoToMainMenuFromBattle();
        ann.Game.ArriveAt(ScenesNames.MAIN_MENU);
        Assert.True(ann.Chapters.IsChapterLevelInProgress());

        EnterFight(ann);
        using (var player = new AutoPlayer(ann.Game)) player.PlayUntil<FightState>(wave: 5);

        var battle = ann.Get<IGuildBossRaidBattleService>();
        // Leaving in the middle ends the fight as well, and the damage done so far is reported.
        ann.Get<ILevelBehaviour>().LeaveBattle();
        ann.Until(() => battle.Outcome?.Report == EGuildBossRaidReport.Counted, stepSeconds: 0.05f);
        // The outcome holds health in points and the raid holds it as a share of the whole, so the
        // points are divided before they are compared.
        Assert.Equal((float)(battle.Outcome!.HealthAfter / battle.Outcome.TotalHealth), Raid(ann).CurrentBossData.HealthLeft, 5);

        ann.Until(() => ann.Game.Scene == ScenesNames.MAIN_MENU, stepSeconds: 0.05f);
        Assert.True(ann.Chapters.IsChapterLevelInProgress());
        Assert.True(ann.Get<IMainChaptersBattleService>().HasBattleToResume());
        ann.Game.ThrowOnErrors();
    }

    public async ValueTask DisposeAsync()
    {
        // The server uses the folder, so it has to stop before the folder is deleted.
        await _server.DisposeAsync();
        _folder.Dispose();
    }

    /// <summary>
    /// The service is looked up at each call, because Start builds a new game and a service kept
    /// from before would belong to the closed one.
    /// </summary>
    static IGuildBossRaidService Service(Machine player) => player.Get<IGuildBossRaidService>();
    static IGuildBossRaidData Raid(Machine player) => Service(player).GetBossRaidData();
    static IGuildBossRaidProgressData Boss(Machine player) => Raid(player).CurrentBossData;
    static int Tokens(Machine player) => player.Get<IHeroTokensService>().GetAmount();
    static void Remove(Machine leader, Machine member)
    {
        var (guilds, id) = (leader.Get<IGuildService>(), member.Get<IUserInfoService>().GetPlayerUserInfo().UserID);
        // The leader's copy of the guild may be older than the member's joining, so it is fetched
        // before the member is removed.
        Assert.True(Asked(leader, (done, failed) => guilds.FetchGuildData(done, failed, displayError: false)));
        Assert.True(Asked(leader, (done, failed) => guilds.GetPlayerGuildHandler()!.GetManagementHandler().KickUser(id, done, failed)));
    }

    static void EnterFight(Machine player)
    {
        player.Game.World.MakeCurrent();
        // The hero has to be set before the scene loads. Yasuhiro is the one whom the other device
        // uses to get in this fight's way.
        player.Get<IGuildBossRaidTransitionService>().SetSelectedHeroID("Yasuhiro");
        player.Get<IGameFlowService>().GoToGuildBossRaidBattleSceneLoader();
        player.Until(() => player.Game.Scene == ScenesNames.GUILD_BOSS_RAID, stepSeconds: 0.05f);
        // The scene's name alone is not enough: a battle can be ended or played only once it has a
        // first state.
        player.Until(() => player.Get<ILevelBehaviour>() is ALevelBehaviour { CurrentState: not null }, stepSeconds: 0.05f);
    }

    /// <summary>
    /// Takes only letters with these two titles, so that other mail does not disturb the counts.
    /// </summary>
    static List<ILetterServiceItem> Letters(Machine player) => player.Get<IMailService>().GetLetters()
        .FindAll(letter => letter.GetTitle() is "Your fight in the raid" or "From your guild's clerk");

    static bool Synced(Machine player) => Asked(player, (done, failed) => Service(player).Fetch(done, failed, displayErrors: false));

    /// <summary>
    /// Reports a result without playing the battle. False stands for a refusal and for a missing
    /// answer alike; IsFightUnreported tells the two apart.
    /// </summary>
    static bool Fight(Machine player, int level, int damage, string hero) =>
        Asked(player, (done, failed) => Service(player).CompleteFight(level, damage, hero, done, failed));

    /// <summary>
    /// Three chapters are won before the guild is made. The raid is fetched last, so that callers
    /// can read the boss at once.
    /// </summary>
    Machine Founder()
    {
        var player = new Machine(_server).Start(chaptersWon: 3);
        Assert.True(Asked(player, (done, failed) =>
            player.Get<IGuildService>().CreateGuild("Oak", "We try.", "teal", "owl", GuildJoiningPolicy.OPEN, 0, done, failed)));
        Assert.True(Synced(player));
        return player;
    }

    Machine Mate(Machine founder)
    {
        var player = new Machine(_server).Start(chaptersWon: 3);
        // The guild's id comes from the founder's game. The guild is open to anyone, so joining
        // needs no consent.
        var guild = founder.Get<IGuildService>().GetUserGuildInfo().GetID();
        Assert.True(Asked(player, (done, failed) => player.Get<IGuildService>().JoinGuild(guild, false, done, failed)));
        Assert.True(Synced(player));
        return player;
    }

    /// <summary>Makes a call and answers whether it succeeded.</summary>
    static bool Asked(Machine player, Action<Action, Action> call)
    {
        // Null means that neither callback has come. The call may answer at once or after some
        // steps; Until ends the test if no answer comes within 300 seconds.
        bool? outcome = null;
        // The call has to begin in the world of the player who makes it, as another game may have
        // been the last to run.
        player.Game.World.MakeCurrent();
        call(() => outcome = true, () => outcome = false);
        player.Until(() => outcome != null, stepSeconds: 0.01f);
        return outcome == true;
    }
}
