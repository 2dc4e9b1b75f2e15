/*
 * Checks the guild raid through its services and its screen: payment, hero choice, difficulty,
 * notifications, rank and the level-up animation. Each test gets a new instance from xUnit, with a
 * guild and a fetched raid made ready by the constructor. Fights are not played but reported with
 * CompleteFight, and MoveClock brings a raid to its end. Ask waits for the callback of a service
 * call, Open checks that the raid panel has opened, and Tokens reads both balances for comparison.
 */
using BackendHttp;
using Brimvale.Common.Cheats;
using Brimvale.Common.Features.SceneTransition.Service;
using Brimvale.Common.Guild;
using Brimvale.Common.Heroes;
using Brimvale.Common.Localization;
using Brimvale.Common.Rewards;
using Brimvale.UI.Guilds;

namespace Brimvale.Screens.Tests.Guilds;

/// <summary>The raid as its player sees it, against a server of its own.</summary>
public sealed class RaidScreenTests : IDisposable
{
    readonly TestGame _game = new TestGame(bind: GuildTown.Bind).AtHome(20);

    /// <summary>
    /// The order matters: the raid is fetched for a guild, and after the clock has moved a day, so
    /// that it is running. With the tutorial marked as shown, the panel opens without its lesson.
    /// </summary>
    public RaidScreenTests()
    {
        Ask((done, failed) => _game.Get<IGuildService>()
            .CreateGuild("Oaks", "We try.", "teal", "owl", GuildJoiningPolicy.OPEN, 0, done, failed));
        _game.MoveClock(1);
        Ask((done, failed) => Raid.Fetch(done, failed, displayErrors: true));
        Raid.SetTutorialShown(true);
    }

    IGuildBossRaidService Raid => _game.Get<IGuildBossRaidService>();
    string Chosen => _game.Get<IGuildBossRaidTransitionService>().GetSelectedHeroID();

    public void Dispose() => _game.Dispose();

    [Fact]
    public void RewardsArePaidOnceAlsoToThoseWhoClaimAgain()
    {
        Ask((done, failed) => Raid.CompleteFight(1, Raid.GetBossRaidData().BossMaxHealth, "Yasuhiro", done, failed));
        var face = _game.Get<IGuildBossRaidVisualConfig>().GetBossConfig(Raid.GetBossRaidData().BossID).AvatarRewardIconDefinition;
        _game.MoveClock(6);
        Open();
        _game.Player.PressWhenReady("claim");
        _game.World.Run(3);
        Assert.False(_game.Get<IRewardsService>().CreateSpecificAvatarReward(face).IsAvailable());      // they have it now
        var (guildTokens, heroTokens) = Tokens();
        Assert.Equal(20, guildTokens);

        // The panel is still open, and refreshing it after the claim must not pay again; the raid
        // data has already moved on to a preview.
        _game.World.FindAll<UIGuildBossRaidMainPanel>().Single().Refresh();
        _game.World.Run(2);
        Assert.Equal((guildTokens, heroTokens), Tokens());
        Assert.Equal(EGuildBossRaidState.Preview, Raid.GetBossRaidData().State);
        _game.ThrowOnErrors();
    }

    [Fact]
    public void ARaidThatEndsWhileTheLairIsOpenStillPaysForTheGuildOfBefore()
    {
        // This fight is fought for Oaks. The player then leaves and founds Elms, and the claim
        // below must still pay for the former guild.
        Ask((done, failed) => Raid.CompleteFight(1, 100, "Yasuhiro", done, failed));
        Ask((done, failed) => _game.Get<IGuildService>().LeaveGuild(done, failed));
        Ask((done, failed) => _game.Get<IGuildService>()
            .CreateGuild("Elms", "We try.", "teal", "owl", GuildJoiningPolicy.OPEN, 0, done, failed));
        Ask((done, failed) => Raid.Fetch(done, failed, displayErrors: true));
        Open();
        // The clock moves with the panel already open, so the panel has to notice the end by
        // itself.
        _game.MoveClock(6);
        _game.Player.PressWhenReady("claim");
        _game.World.Run(3);
        Assert.Equal(20, Tokens().Guild);
        _game.ThrowOnErrors();
    }

    [Fact]
    public void NewsOfTheRaidKeepsTheChosenHeroUnlessHeHasFought()
    {
        foreach (var hero in _game.Get<IHeroesService>().GetHeroServiceItems()) hero.Unlock();
        Open();
        _game.Player.PressWhenReady("fight");
        _game.World.Run(1);
        var list = _game.World.FindAll<UISelectGuildBossHeroWidget>().Single();
        list.EquipHero("Suna");
        // Fresh data must not reset the choice while Suna can still fight.
        Ask((done, failed) => Raid.Fetch(done, failed, displayErrors: true));
        Assert.Equal("Suna", Chosen);

        Ask((done, failed) => Raid.CompleteFight(1, 100, "Suna", done, failed));
        Assert.NotEqual("Suna", Chosen);
        var next = Chosen;
        // Whoever has fought cannot be chosen again: the call leaves the choice as it was.
        list.EquipHero("Suna");
        Assert.Equal(next, Chosen);
        _game.ThrowOnErrors();
    }

    [Fact]
    public void EveryLevelOfTheRaidIsHarderThanTheOneBefore()
    {
        foreach (var factors in new[] { Raid.Config.GetBossLevelDifficultyHP(), Raid.Config.GetBossLevelDifficultyATK() })
        {
            Assert.Equal(Raid.GetBossRaidData().BossCount, factors.Count);
            // Pairs each factor with its follower: a, b, c gives (a, b) and (b, c). Equal
            // neighbours fail too.
            Assert.All(factors.Zip(factors.Skip(1)), pair => Assert.True(pair.Second > pair.First));
        }
    }

    [Fact]
    public void ABeatenRaidSaysSoAndInvitesNobodyAnyMore()
    {
        var marks = _game.Get<IGuildBossRaidNotificationsService>();
        // The heroes are made fit to fight and the marks are first seen to be on, so that the
        // later check shows the victory turning them off.
        foreach (var hero in _game.Get<IHeroesService>().GetHeroServiceItems())
        {
            hero.Unlock();
            hero.SetLevel(8);
        }
        // A raid with a single boss, running at once, so that one fight at full damage beats all
        // of it. RunUntil waits for it to take the place of the raid fetched before.
        _game.Get<IGuildBossRaidCheatsService>().DebugCreateBossRaidEvent(duration: 3600, startInSecs: 0, bossCountParam: 1,
            initialTickets: 4, nextFreeTicketIntervalMinutes: 60, purchaseTicketsQuantityParam: 1, purchasableTicketResetMinutesParam: 60,
            maxPurchasesWithinIntervalParam: 1, boostedHeroParam: "Nova", maxTickets: 4, bossID: 0);
        _game.RunUntil(() => Raid.GetBossRaidData() is { BossCount: 1, State: EGuildBossRaidState.OnGoing });
        Assert.True(marks.ShouldNotify() && marks.ShouldTriggerOnboarding());

        Ask((done, failed) => Raid.CompleteFight(1, Raid.GetBossRaidData().BossMaxHealth, "Yasuhiro", done, failed));
        Assert.False(marks.ShouldNotify() || marks.ShouldTriggerOnboarding());
        Open();
        _game.World.Run(1);
        Assert.Contains(_game.Get<ILocalizationService>().GetTranslation("raid.beaten"), _game.Player.VisibleTexts);
        Assert.False(_game.Player.CanPress("fight"));
        Assert.DoesNotContain(_game.World.FindAll<UIGuildBossRaidLevelDisplaySubItem>(), badge => badge.IsCurrent);
        _game.World.Snap("raid/beaten");
        _game.Player.PressWhenReady("rewards");
        _game.World.Run(1);
        Assert.Contains(_game.Get<ILocalizationService>().GetTranslation("raid.rewards.earned"), _game.Player.VisibleTexts);
        // With nothing left to beat, the panel must not promise a next reward, neither for 1 nor
        // for 2.
        Assert.DoesNotContain(_game.Get<ILocalizationService>().GetTranslation("raid.rewards.next", 1), _game.Player.VisibleTexts);
        Assert.DoesNotContain(_game.Get<ILocalizationService>().GetTranslation("raid.rewards.next", 2), _game.Player.VisibleTexts);
        _game.ThrowOnErrors();
    }

    [Fact]
    public void AGuildThatHasNotFoughtHasNoRank()
    {
        Open();
        _game.Player.PressWhenReady("guilds");
        _game.World.Run(1);
        Assert.Equal("-", _game.Player.Find<Engine.Interface.Text>("rank").PlainText);
    }

    [Fact]
    public void TheChampionsRestIsNoReasonToCall()
    {
        var marks = _game.Get<IGuildBossRaidNotificationsService>();
        var champion = Raid.GetBossRaidData().BoostedHeroID!;
        var hero = _game.Get<IHeroesService>().GetHeroServiceItem(champion)!;
        hero.Unlock();
        hero.SetLevel(8);
        Assert.True(marks.ShouldNotify());
        // Once the boosted hero, the one this test has made ready, has fought, tickets remain but
        // the mark goes off: tickets alone are no reason to call.
        Ask((done, failed) => Raid.CompleteFight(1, 100, champion, done, failed));
        Assert.Equal((true, false), (Raid.GetBossRaidData().TicketsData.AvailableTickets > 0, marks.ShouldNotify()));
    }

    [Fact]
    public void TheLevelUpWaitsUntilTheOverlayOfTheWayHomeHasGone()
    {
        var (overlays, transition) = (_game.Get<ISceneTransitionService>(), _game.Get<IGuildBossRaidTransitionService>());
        // The flag tells whether the animation has been taken up: it must stay true while the
        // overlay is shown and turn false after it has gone.
        transition.SetShouldPlayBossLevelUpAnimation(true);
        _ = overlays.Show(SceneTransitionType.Default);
        _game.World.Run(1);
        Open();
        _game.World.Run(5);
        Assert.True(transition.GetShouldPlayBossLevelUpAnimation());

        _ = overlays.Hide(SceneTransitionType.Default);
        _game.World.Run(5);
        Assert.False(transition.GetShouldPlayBossLevelUpAnimation());
    }

    (long Guild, int Hero) Tokens() => (_game.Get<IGuildTokensService>().GetAmount(), _game.Get<IHeroTokensService>().GetAmount());

    /// <summary>
    /// The task must have completed by the end of the one second run, so a panel that fails or
    /// hangs is caught here and not at a later press.
    /// </summary>
    void Open()
    {
        _game.World.MakeCurrent();
        var opening = _game.Get<IGuildPanelHandler>().OpenGuildBossRaidPanel(_game.Get<IGuildService>().GetPlayerGuildHandler()!);
        _game.World.Run(1);
        Assert.True(opening.IsCompletedSuccessfully);
    }

    /// <summary>
    /// The variable is null until a callback answers; either answer ends the wait, and only the
    /// first callback passes.
    /// </summary>
    void Ask(Action<Action, Action> call)
    {
        bool? isDone = null;
        _game.World.MakeCurrent();
        call(() => isDone = true, () => isDone = false);
        _game.RunUntil(() => isDone != null);
        Assert.True(isDone);
    }
}
