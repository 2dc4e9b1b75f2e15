/*
 * Checks that a guild's quests, achievements, daily jar, purchases and perks are counted and paid
 * exactly once when answers are lost, the game restarts or a second device joins in. Founder gives
 * most tests a player with a guild and loaded data; Line.State then breaks the connection, and
 * setting the shared clock moves the server to another day or week. Claims and purchases go
 * through Ask, which calls twice and allows one success at most. Before a restart that must keep
 * local state, tests call WaitForFiles, and afterwards they wait for the data to load again before
 * they read it.
 */
using BackendHttp;
using Brimvale.Common.Battle;
using Brimvale.Common.Currencies;
using Brimvale.Common.GameFlow;
using Brimvale.Common.Guild;
using Brimvale.Common.Heroes;
using Brimvale.Common.Localization;
using Brimvale.Common.Mail;
using Brimvale.Common.Rewards;
using Brimvale.Core.Constants;
using Brimvale.Engine.Injection;
using Brimvale.GameServer;
using Brimvale.Launcher.GameFlow.Signals;
using Zarnok.Backend.Server;

namespace Brimvale.Saves.Tests.WholeGame;

/// <summary>A guild of one, in whole games against the real server, whose clock the test sets.</summary>
public sealed class GuildWorkTests : IAsyncDisposable
{
    /// <summary>
    /// The tests count from here: one day later the same quests can still be claimed, seven days
    /// later there are new ones.
    /// </summary>
    static readonly DateTimeOffset Tuesday = new(2026, 3, 3, 12, 0, 0, TimeSpan.Zero);

    readonly TemporaryFolder _folder = new();
    /// <summary>
    /// The server holds this same object, so setting Now moves its time while it runs. The tests
    /// restart the game after a move.
    /// </summary>
    readonly ServerClock _clock = new() { Now = Tuesday };
    readonly GameServerHost _server;

    public GuildWorkTests() =>
        _server = GameServerHost.Start(new(_folder.Path, "key") { LiveFolder = ContentFolder.Locate().PathOf("live"), Time = _clock });

    [Fact]
    public void ABattleCountsOnceAndWholeAlsoAfterARestartAndWithoutTheGuildEverBeingOpened()
    {
        using var ann = Founder();
        // The battle belongs to a run in which nobody has touched the guild, unlike the run that
        // founded it.
        ann.Start();
        ann.Until(() => Quests(ann).GetEventStatus() == GuildQuestEventStatus.Ongoing, stepSeconds: 0.05f);

        ann.PlayToBoard(1);
        // Taken before the restart. Both the achievement and the quest must end at exactly this
        // number: less would mean that kills were lost in the restart, more that they were told
        // twice.
        var enemies = ann.Get<IBattleStatisticsContainer>().EnemiesKilled;
        Assert.True(enemies > 0);
        ann.Start().PlayToBoard(0);

        // Told while the result is shown, over which the window may be closed.
        ann.EndBattle(isWon: false);
        ann.Until(() => ProgressOf(ann, "enemies") > 0 && QuestOf(ann, GuildTriggerType.KillEnemy).Progress > 0, stepSeconds: 0.05f);
        ann.Get<IGameFlowService>().GoToMainMenuFromBattle();
        ann.Game.ArriveAt(ScenesNames.MAIN_MENU);

        // The next one, of a mode that counts elsewhere, doesn't bring the same enemies again.
        ann.Get<SignalBus>().Fire(new BattleEndedSignal(ann.Get<IBattleStatisticsContainer>()));
        ann.Start();
        ann.Until(() => Achievements(ann).GetAchievements().Count > 0 && Quests(ann).GetQuests().Count > 0, stepSeconds: 0.05f);
        Assert.Equal((enemies, enemies), (ProgressOf(ann, "enemies"), QuestOf(ann, GuildTriggerType.KillEnemy).Progress));
        ann.Game.ThrowOnErrors();
    }

    [Theory]
    [InlineData(ELine.Sound)]
    [InlineData(ELine.LosesClaimAnswers)]
    [InlineData(ELine.Gone)]
    public void AQuestATierAndTheJarArePaidOnceWhateverTheLineDoes(ELine fault)
    {
        using var ann = Founder();
        Report(ann, GuildTriggerType.KillEnemy, 5000);
        ann.Until(() => QuestOf(ann, GuildTriggerType.KillEnemy).State == GuildQuestState.Completed, stepSeconds: 0.05f);
        ann.Until(() => Achievements(ann).HasClaimableRewards(), stepSeconds: 0.05f);
        // A player may contribute once a day, so the second turn is refused until the clock has
        // moved.
        Assert.True(Turn(ann));
        Assert.False(Turn(ann));
        // On the next day the jar filled yesterday can be claimed, and a new turn is open.
        _clock.Now = Tuesday.AddDays(1);
        ann.Start();
        ann.Until(() => Effort(ann).GetEventStage() != null && Achievements(ann).HasClaimableRewards(), stepSeconds: 0.05f);
        Assert.True(Turn(ann));

        foreach (var claim in new Func<Machine, bool>[] { ClaimQuest, ClaimTier, ClaimJar })
        {
            ann.Line.State = fault;
            var first = claim(ann);
            ann.Line.State = ELine.Sound;
            // A claim reports success only on a sound line. With LosesClaimAnswers the server has
            // granted it, but the game must not pay on a guess.
            Assert.Equal(fault == ELine.Sound, first);
        }

        // What was lost on the way is still there after a restart, and what was paid is not.
        ann.WaitForFiles();
        ann.Start();
        ann.Until(() => Effort(ann).GetEventStage() != null && Quests(ann).GetQuests().Count > 0, stepSeconds: 0.05f);
        ann.Until(() => Achievements(ann).GetAchievements().Count > 0, stepSeconds: 0.05f);
        foreach (var claim in new Func<Machine, bool>[] { ClaimQuest, ClaimTier, ClaimJar })
        {
            // The mirror of the first round. After a sound line the claim was paid, so both tries
            // fail here; after a fault the first try pays and the second is refused.
            Assert.Equal(fault != ELine.Sound, claim(ann));
            Assert.False(claim(ann));
        }
    }

    [Theory]
    [InlineData(ELine.Gone)]
    [InlineData(ELine.LosesDeedAnswers)]
    public void DeedsWaitForTheServerThroughAnOutageAndARestart(ELine fault)
    {
        using var ann = Founder();
        ann.Line.State = fault;
        Report(ann, GuildTriggerType.KillEnemy, 100);
        // Leaves the game two minutes to try sending. With LosesDeedAnswers the server may have
        // counted the 100 already, and sending them again must not make 200.
        ann.Game.World.Run(120);
        ann.WaitForFiles();

        // The next run begins without the server, and doesn't know the week's quests.
        ann.Line.State = ELine.Gone;
        ann.Start();
        Report(ann, GuildTriggerType.KillEnemy, 20);
        ann.Game.World.Run(60);

        ann.Line.State = ELine.Sound;
        // The sum is 100 from the first run and 20 from the second, both kept over the outage.
        ann.Until(() => ProgressOf(ann, "enemies") == 120, stepSeconds: 0.1f);
        ann.Until(() => Quests(ann).GetQuests().Count > 0 && QuestOf(ann, GuildTriggerType.KillEnemy).Progress == 120, stepSeconds: 0.1f);
        // Another minute gives a repeated report time to arrive, which would push the totals above
        // 120.
        ann.Game.World.Run(60);
        Assert.Equal((120, 120), (ProgressOf(ann, "enemies"), QuestOf(ann, GuildTriggerType.KillEnemy).Progress));
    }

    [Fact]
    public void AGuildAndATurnWhoseAnswersWereLostAreStillPaidOnce()
    {
        using var ann = new Machine(_server).Start(chaptersWon: 12);
        var diamonds = ann.Get<IDiamondsService>();
        diamonds.SetAmount(1000);
        ann.Line.State = ELine.LosesPurchaseAnswers;
        Assert.False(Found(ann));
        // Without an answer the game doesn't know whether the guild exists, so it charges nothing
        // yet.
        Assert.Equal(1000, diamonds.GetAmount());

        ann.Line.State = ELine.Sound;
        // The repeated call is still refused, yet the 50 diamonds of the guild that was founded
        // after all are taken now.
        Assert.False(Found(ann));
        Assert.Equal(950, diamonds.GetAmount());
        ann.Until(() => Effort(ann).GetEventStage() != null, stepSeconds: 0.05f);

        ann.Line.State = ELine.LosesPurchaseAnswers;
        Assert.False(Turn(ann));
        ann.Line.State = ELine.Sound;
        ann.WaitForFiles();
        // The lost turn costs 5, which leaves 945 after the first restart. The second visit shows
        // that it isn't charged again.
        for (var visit = 0; visit < 2; visit++)
        {
            ann.Start();
            ann.Until(() => Effort(ann).GetEventStage() != null, stepSeconds: 0.05f);
            Assert.Equal(945, ann.Get<IDiamondsService>().GetAmount());
            ann.WaitForFiles();
        }
    }

    [Fact]
    public void WhatAnotherDeviceHasPaidIsNotPaidAgainByTheOneThatFailed()
    {
        using var ann = new Machine(_server).Start(chaptersWon: 12);
        ann.Get<IDiamondsService>().SetAmount(1000);
        ann.Sync();
        using var phone = ann.Sibling();
        phone.Start();
        // Found must come before Turn, since a turn needs a guild. For both, the first device
        // fails without the server and the other one then succeeds.
        foreach (var purchase in new Func<Machine, bool>[] { Found, Turn })
        {
            ann.Line.State = ELine.Gone;
            Assert.False(purchase(ann));
            ann.Line.State = ELine.Sound;
            Assert.True(purchase(phone));
            phone.Until(() => Effort(phone).GetEventStage() != null, stepSeconds: 0.05f);
            phone.Sync();
            ann.WaitForFiles();
            ann.Start();
            ann.Until(() => Effort(ann).GetEventStage() != null, stepSeconds: 0.05f);
        }

        // The guild and the turn are there, but the first device's own attempts failed, so it must
        // not be charged when it finds them after a restart.
        Assert.Equal(1000, ann.Get<IDiamondsService>().GetAmount());
    }

    [Theory]
    [InlineData(ELine.LosesClaimAnswers)]
    [InlineData(ELine.Gone)]
    public void OnlyOneOfTwoDevicesIsPaidForAClaimWhoseAnswerWasLost(ELine fault)
    {
        using var ann = Founder();
        Report(ann, GuildTriggerType.KillEnemy, 5000);
        ann.Until(() => QuestOf(ann, GuildTriggerType.KillEnemy).State == GuildQuestState.Completed, stepSeconds: 0.05f);
        ann.Until(() => Achievements(ann).HasClaimableRewards(), stepSeconds: 0.05f);
        Func<Machine, bool>[] claims = [ClaimQuest, ClaimTier];
        ann.Line.State = fault;
        foreach (var claim in claims) Assert.False(claim(ann));
        ann.Line.State = ELine.Sound;
        ann.Sync();

        using var phone = ann.Sibling();
        phone.Start();
        phone.Until(() => Achievements(phone).GetAchievements().Count > 0 && Quests(phone).GetQuests().Count > 0, stepSeconds: 0.05f);
        // If the line was gone, the server never heard the claims and the phone is paid. If only
        // the answers were lost, the claims already belong to the first device: the phone is
        // refused and the first device gets its payment on the retry.
        foreach (var claim in claims) Assert.Equal(fault == ELine.Gone, claim(phone));
        foreach (var claim in claims) Assert.Equal(fault != ELine.Gone, claim(ann));
    }

    [Theory]
    [InlineData(ELine.LosesClaimAnswers)]
    [InlineData(ELine.Gone)]
    public void WhoLeavesBeforeAClaimWasAnsweredIsPaidByLetterOnce(ELine fault)
    {
        using var ann = Founder();
        Report(ann, GuildTriggerType.KillEnemy, 5000);
        Assert.True(Turn(ann));
        _clock.Now = Tuesday.AddDays(1);
        ann.Start();
        ann.Until(() => Effort(ann).GetEventStage() != null && Achievements(ann).HasClaimableRewards(), stepSeconds: 0.05f);
        Assert.True(Turn(ann));
        // Worked out before leaving, while the achievements can still be read: the coins of all
        // claimable tiers are added to a fixed 40.
        var owed = 40 + Achievements(ann).GetAchievements().Sum(award => award.Tiers
            .Where(tier => tier.Status == GuildAchievementTierStatus.Claimable)
            .Sum(tier => Achievements(ann).GetServerConfigs()![award.AchievementId].Tiers[tier.TierIndex].CoinReward));
        ann.Line.State = fault;
        // The second claim is made only because the first returns false, so when this passes both
        // have been tried and have failed.
        Assert.False(ClaimTier(ann) || ClaimJar(ann));
        ann.Line.State = ELine.Sound;
        ann.Get<IGuildService>().LeaveGuild(null, null);

        // Waits for at least the sum owed, here and after the restart. The exact comparison comes
        // only after 70 more seconds, so that a letter sent twice would show as too much.
        ann.Until(() => SharesOf(ann) >= owed, stepSeconds: 0.05f);
        ann.WaitForFiles();
        ann.Start();
        ann.Until(() => SharesOf(ann) >= owed, stepSeconds: 0.05f);
        ann.Game.World.Run(70);
        Assert.Equal(owed, SharesOf(ann));
        ann.Game.ThrowOnErrors();
    }

    [Fact]
    public void AJarWhoseClaimWasNeverAnsweredOutlastsTheNext()
    {
        using var ann = Founder();
        Assert.True(Turn(ann));
        _clock.Now = Tuesday.AddDays(1);
        ann.Start();
        ann.Until(() => Effort(ann).GetEventStage() != null, stepSeconds: 0.05f);
        Assert.True(Turn(ann));
        ann.Line.State = ELine.LosesClaimAnswers;
        // The jar of the first day was granted, but the game never heard of it.
        Assert.False(ClaimJar(ann));
        ann.Line.State = ELine.Sound;
        ann.WaitForFiles();

        _clock.Now = Tuesday.AddDays(2);
        ann.Start();
        ann.Until(() => Effort(ann).GetEventStage()?.CanClaim() == true, stepSeconds: 0.05f);
        // Two days on, the jar can still be claimed. The current one has no contributors yet, and
        // today's turn is open as usual.
        Assert.True(ClaimJar(ann));
        Assert.Equal(0, Effort(ann).GetEventStage()!.GetContributorCount());
        Assert.True(Turn(ann));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void AWeekLeavesOneLetterAndNewQuests(bool hasLostAClaim)
    {
        using var ann = Founder();
        Report(ann, GuildTriggerType.KillEnemy, 5000);
        ann.Until(() => QuestOf(ann, GuildTriggerType.KillEnemy).State == GuildQuestState.Completed, stepSeconds: 0.05f);
        // A claim that was granted but not answered must lead to the same single letter as a quest
        // that nobody tried to claim.
        if (hasLostAClaim)
        {
            ann.Line.State = ELine.LosesClaimAnswers;
            Assert.False(ClaimQuest(ann));
            ann.Line.State = ELine.Sound;
            ann.WaitForFiles();
        }

        _clock.Now = Tuesday.AddDays(7);
        // The second visit would show a letter that is made again at each start.
        for (var visit = 0; visit < 2; visit++)
        {
            ann.Start();
            ann.Until(() => Quests(ann).GetQuests().Count > 0 && Letters(ann) > 0, stepSeconds: 0.05f);
            Assert.Equal((GuildQuestState.Incomplete, 1), (QuestOf(ann, GuildTriggerType.KillEnemy).State, Letters(ann)));
            ann.WaitForFiles();
        }
    }

    [Fact]
    public void AsSoonAsTheServerIsBackTheQuestsAreThere()
    {
        using var ann = Founder();
        ann.WaitForFiles();
        ann.Line.State = ELine.Gone;
        ann.Start();
        ann.Line.State = ELine.Sound;
        // Fetches at the first moment the session is accepted. The game started without the
        // server, so this request must bring the quests itself.
        ann.Until(() => ann.Get<BackendServer>().IsUserAuthenticated, stepSeconds: 0.05f);
        bool? answer = null;
        Quests(ann).Fetch(() => answer = true, () => answer = false);
        ann.Until(() => answer != null, stepSeconds: 0.05f);
        Assert.True(answer);
        Assert.NotEmpty(Quests(ann).GetQuests());
    }

    [Fact]
    public void PerksAreThereBeforeTheServerAnswersAndFollowTheOwnGuildOnly()
    {
        using var ann = Founder();
        Assert.Equal(1, HealthPerk(ann));

        ann.WaitForFiles();
        ann.Line.State = ELine.Gone;
        ann.Start();
        // Read right after the start and without a server, so the perk has to come from saved
        // data.
        Assert.Equal(1, HealthPerk(ann));

        ann.Line.State = ELine.Sound;
        ann.Start();
        var progression = ann.Get<IGuildProgressionService>();
        // Looking at another guild must not be taken for the own guild rising a level, and the
        // perk must stay that of the own guild.
        progression.OnGuildLevelUp += (_, _) => Assert.Fail("Nobody has risen.");
        progression.SetGuildID("another");
        var isFetched = false;
        progression.Fetch(() => isFetched = true);
        ann.Until(() => isFetched, stepSeconds: 0.05f);
        Assert.Equal(1, HealthPerk(ann));
    }

    [Fact]
    public void WhatAnotherDeviceHasDoneCountsThereOnly()
    {
        using var ann = Founder();
        ann.Sync();
        using var phone = ann.Sibling();
        phone.Start();
        phone.Until(() => Achievements(phone).GetAchievements().Count > 0, stepSeconds: 0.05f);
        phone.Win(phone.Chapters.GetTopCompletedChapter() + 1);
        // Progress is 1 although twelve chapters were won before: only what is won as a guild
        // member counts.
        phone.Until(() => ProgressOf(phone, "chapters") == 1, stepSeconds: 0.05f);
        phone.Sync();

        // Its own change makes the first device notice the other's.
        ann.Game.World.MakeCurrent();
        ann.Chapters.SetTopCompletedWave(7);
        ann.Sync();
        ann.Until(() => ann.Chapters.GetTopCompletedChapter() == phone.Chapters.GetTopCompletedChapter(), stepSeconds: 0.5f);
        var isFetched = false;
        // Gives the first device time to report the chapter it has just taken over from the phone,
        // which would make the progress 2.
        ann.Game.World.Run(3);
        Achievements(ann).Fetch(() => isFetched = true);
        ann.Until(() => isFetched, stepSeconds: 0.05f);
        Assert.Equal(1, ProgressOf(ann, "chapters"));
    }

    public async ValueTask DisposeAsync()
    {
        await _server.DisposeAsync();
        _folder.Dispose();
    }

    /// <summary>
    /// These helpers ask the machine for the service at each call, so that no test goes on using
    /// one from before a restart.
    /// </summary>
    static IGuildQuestService Quests(Machine machine) => machine.Get<IGuildQuestService>();
    static IGuildAchievementService Achievements(Machine machine) => machine.Get<IGuildAchievementService>();
    static IGuildEffortService Effort(Machine machine) => machine.Get<IGuildEffortService>();
    /// <summary>
    /// Throws when no such quest is loaded, so wait until GetQuests has entries before calling it
    /// after a start.
    /// </summary>
    static GuildQuestInfo QuestOf(Machine machine, GuildTriggerType trigger) =>
        Quests(machine).GetQuests().First(quest => quest.Requirement == trigger);

    /// <summary>
    /// Answers 0 also while the achievements aren't loaded; a zero doesn't prove that nothing was
    /// counted.
    /// </summary>
    static long ProgressOf(Machine machine, string achievement) =>
        Achievements(machine).GetAchievements().FirstOrDefault(each => each.AchievementId == achievement)?.Progress ?? 0;

    static int Letters(Machine machine) =>
        machine.Get<IMailService>().GetLetters().Count(letter => letter.GetGUID().StartsWith("guild-quests-ended"));

    /// <summary>The guild tokens in all letters about a share.</summary>
    static long SharesOf(Machine machine) => machine.Get<IMailService>().GetLetters()
        .Where(letter => letter.GetDescription() == machine.Get<ILocalizationService>().GetTranslation("mail.share.text"))
        .SelectMany(letter => letter.GetRewards() ?? []).Sum(reward => (long)((IAmountRewardInfo)reward.GetPreview()).GetAmount());

    /// <summary>
    /// Brings no answer, so callers wait until the progress or state shows the effect.
    /// </summary>
    static void Report(Machine machine, GuildTriggerType trigger, long amount) =>
        machine.Get<IGuildContributionService>().ReportContribution(trigger, amount);

    /// <summary>
    /// Answers 0 when the hero has no such perk, and throws if it is there twice, so a perk applied
    /// double fails the test.
    /// </summary>
    static BigFloat HealthPerk(Machine machine)
    {
        using var hero = (IDisposable)machine.Get<IHeroesService>().GetHeroServiceItems()[0].GetHeroMetaStatsProvider();
        return ((IMetaStatsProvider)hero).GetMetaStatAttributeModifiers()
            .SingleOrDefault(modifier => modifier.Id == "GuildPerk_HpBonus")?.Modifier.Value ?? 0;
    }

    static bool Found(Machine machine) => Ask(machine, (yes, no) =>
        machine.Get<IGuildService>().CreateGuild("Oak", "", "violet", "lion", GuildJoiningPolicy.OPEN, 0, yes, no));

    static bool Turn(Machine machine) => Ask(machine, Effort(machine).Contribute);
    static bool ClaimJar(Machine machine) => Ask(machine, Effort(machine).Claim);
    static bool ClaimTier(Machine machine) => Ask(machine, (yes, no) => Achievements(machine).ClaimTier("enemies", 0, yes, no));
    static bool ClaimQuest(Machine machine) => Ask(machine, (yes, no) => Quests(machine).ClaimQuest("KillEnemy", yes, no));

    /// <summary>With a double click, of which one half at most may succeed.</summary>
    static bool Ask(Machine machine, Action<Action, Action> call)
    {
        // Both calls are made before the world is stepped, so the second doesn't wait for the
        // first one's answer. Then both answers are awaited: true and false give true, two
        // failures give false, and two successes fail the test.
        machine.Game.World.MakeCurrent();
        List<bool> answers = [];
        for (var click = 0; click < 2; click++) call(() => answers.Add(true), () => answers.Add(false));
        machine.Until(() => answers.Count == 2, stepSeconds: 0.05f);
        Assert.NotEqual([true, true], answers);
        return answers.Contains(true);
    }

    /// <summary>
    /// Returns only when quests, achievements and the jar's stage have loaded, so tests can read
    /// them at once. Twelve chapters won are enough for founding a guild here.
    /// </summary>
    Machine Founder()
    {
        var machine = new Machine(_server).Start(chaptersWon: 12);
        Assert.True(Found(machine));
        machine.Until(() => Quests(machine).GetQuests().Count > 0 && Achievements(machine).GetAchievements().Count > 0, stepSeconds: 0.05f);
        machine.Until(() => Effort(machine).GetEventStage() != null, stepSeconds: 0.05f);
        return machine;
    }
}
