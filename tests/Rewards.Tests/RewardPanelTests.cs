/*
 * Checks how granted rewards are shown: the panel that presents them, the icons that fly to the
 * counters, and the occasions when showing has to wait. Open grants the rewards and brings up the
 * panel, Press moves it on, and Land waits until the icons have arrived. The wallet is filled when
 * the reward is opened, while the counter on the screen catches up only as icons arrive, so the
 * tests look at both. Texts are matched whole: with an x in front it is the panel's amount,
 * without it a counter or a tile.
 */
using System.Numerics;
using Brimvale.Common.Analytics;
using Brimvale.Common.BubblePopups;
using Brimvale.Common.Campaign;
using Brimvale.Common.Currencies;
using Brimvale.Common.GameFlow;
using Brimvale.Common.MainMenu;
using Brimvale.Common.PanelService;
using Brimvale.Common.PlayerLevel;
using Brimvale.Common.Rewards;
using Brimvale.Core.Constants;
using Brimvale.Engine.Audio;
using Brimvale.Engine.Injection;
using Brimvale.Engine.Input;
using Brimvale.Engine.Templates;
using Brimvale.Launcher.GameFlow.Signals;
using Brimvale.UI.Common.RewardsDisplay;

namespace Brimvale.Rewards.Tests;

public sealed class RewardPanelTests : IDisposable
{
    readonly TestGame _game = new TestGame().AtHome();
    /// <summary>
    /// Counts the callbacks of closed panels, so a test sees a panel that closes too early as well
    /// as one that reports twice.
    /// </summary>
    int _timesClosed;

    IRewardsService Rewards => _game.Get<IRewardsService>();
    IRewardIconsService Icons => _game.Get<IRewardIconsService>();
    List<string> Texts => [.. _game.Player.VisibleTexts];

    /// <summary>
    /// Logged errors fail each of the tests, even where the test itself does not look for them.
    /// </summary>
    public void Dispose()
    {
        _game.ThrowOnErrors();
        _game.Dispose();
    }

    [Fact]
    public void ARewardIsGrantedAtOnceAndCountedAsItsIconsArrive()
    {
        var heard = new SoundRecorder();
        _game.World.Audio.Output = heard;
        Open(Rewards.CreateDiamondsReward(700), Rewards.CreateDiamondsReward(77));
        Assert.Equal(777, _game.Get<IDiamondsService>().GetAmount());
        Assert.Contains("x777", Texts);
        Assert.DoesNotContain("777", Texts);

        var onTheWay = new List<BigInteger>();
        // The handler is added before the press because the icons start to fly when the panel
        // closes. It notes what is still on the way after each arrival: the first of ten icons
        // brings 77 of the 777 and leaves 700, the last leaves 0.
        Icons.OnRewardIconCollected += kind => onTheWay.Add(Icons.GetAmountOnTheWay(kind));
        Press("next");
        Assert.Equal(1, _timesClosed);
        Assert.DoesNotContain("777", Texts);

        Land();
        Assert.Equal((10, 700, 0), (onTheWay.Count, (int)onTheWay[0], (int)onTheWay[^1]));
        Assert.Contains("777", Texts);
        Assert.Contains(heard.Names, name => name.StartsWith("claim-burst"));
        Assert.Contains(heard.Names, name => name.StartsWith("diamond"));
    }

    [Fact]
    public void EachRewardWaitsForATapAndTheSummaryShowsAll()
    {
        Open(Rewards.CreateCoinsReward(11), Rewards.CreateDiamondsReward(22), Rewards.CreateHeroTokensReward(33));
        Press("next");
        // Ten seconds without a tap must not move the panel on from the second reward.
        _game.World.Run(10);
        Assert.Contains("x22", Texts);

        Press("skip");
        Assert.Superset(new HashSet<string> { "11", "22", "33" }, Texts.ToHashSet());
        Assert.Equal(0, _timesClosed);

        Press("continue");
        Assert.Equal(1, _timesClosed);
    }

    [Fact]
    public void EscapeSkipsAndThenCloses()
    {
        Open(Rewards.CreateCoinsReward(11), Rewards.CreateDiamondsReward(22));
        // The first press only skips to the summary, so nothing has closed yet. The second one
        // closes it.
        foreach (var closed in new[] { 0, 1 })
        {
            _game.World.Input.Feed(InputEvent.Back());
            _game.World.Run(0.5f);
            Assert.Equal(closed, _timesClosed);
        }
    }

    [Fact]
    public void NothingToShowEndsAtOnce()
    {
        // Both ways with nothing to show must still call back, or whoever waits for the end would
        // wait forever. Hence the count of 2.
        Open();
        _game.Get<IPanelService>().Open<IRewardPanel>(new UIRewardPanelData([], () => _timesClosed++));
        _game.World.Run(1);
        Assert.Equal(2, _timesClosed);
    }

    [Fact]
    public void APanelThatIsTornDownLeavesNoCounterShort()
    {
        Open(Rewards.CreateCoinsReward(555));
        // The panel goes away before its icons have flown. The coins must not stay counted as on
        // the way, since the counter would then show too little.
        _game.Get<IPanelService>().Dispose();
        Land();
        Assert.Equal(0, Icons.GetAmountOnTheWay(ERewardType.Coins));
    }

    [Fact]
    public void StarsLeftByABattleFillTheLevelWhenTheHubLetsThemFly()
    {
        var stars = Rewards.CreateBlueStarsReward(20).Claim(EAnalyticsPlacementType.battle, EAnalyticsRewardSourceType.gameplay)[0];
        Icons.AddPendingRewards([new RewardIconData(stars, new Vector2(540, 1300))]);
        // Three seconds pass and the level still reads 0 of 8, so the icons really wait for the
        // signal.
        _game.World.Run(3);
        Assert.Contains("0 / 8", Texts);

        _game.Get<SignalBus>().Fire(new RunShowRewardIconsSequenceSignal());
        Land();

        Assert.Empty(Icons.PendingRewards);
        // Of the 20 stars 2 are left over, so 18 went into levels that were filled on the way, the
        // first of which took 8.
        Assert.Contains("2 / 13", Texts);

        Press("profile");
        Assert.True(_game.Get<IPanelService>().IsTopPanelOfType(typeof(IUIPlayerPowerPanel)));
    }

    [Fact]
    public void WhatComesWhilePendingRewardsAreShownWaitsForTheNextTurn()
    {
        var pending = _game.Get<IPendingRewardsService>();
        pending.AddPendingRewards([Rewards.CreateCoinsReward(5).GetPreview()]);
        pending.AddPendingRewards([Rewards.CreateCoinsReward(6).GetPreview()]);
        var trigger = _game.Get<IReadOnlyList<IMainMenuTrigger>>().Single(step => step.Step == EMainMenuStep.ShowPendingRewards);
        // The sequence is stepped by hand. The first step opens the panel with 5 and 6 stacked to
        // 11, and the next one finds it closed and ends.
        var showing = trigger.TriggerSequence();
        showing.MoveNext();
        _game.World.Run(0.5f);
        Assert.Contains("x11", Texts);

        pending.AddPendingRewards([Rewards.CreateCoinsReward(7).GetPreview()]);
        Press("next");

        Assert.False(showing.MoveNext());
        // The 7 came after the panel had taken its rewards. It must neither be shown with them nor
        // be cleared away with them.
        Assert.Equal(7, ((IAmountRewardInfo)Assert.Single(pending.GetPendingRewards())).GetAmount());
    }

    [Fact]
    public void WhatAServerGrantsDuringABattleIsShownAtHome()
    {
        _game.Get<IGameFlowService>().GoToBattleSceneLoader();
        // One reward comes while the battle is loading and one during the battle. Both are paid at
        // once, but the panel waits and shows them together as 77 at home.
        Rewards.OpenReward(Rewards.CreateDiamondsReward(7), EAnalyticsPlacementType.mail);
        _game.ArriveAt(ScenesNames.BATTLE);
        Open(Rewards.CreateDiamondsReward(70));
        Assert.Equal((77, false), (_game.Get<IDiamondsService>().GetAmount(), _game.Get<IPanelService>().IsOpen<IRewardPanel>()));

        _game.Get<IMainChapterService>().SetIsChapterLevelInProgress(false);
        _game.Get<IGameFlowService>().GoToMainMenuFromBattle();
        _game.ArriveAt(ScenesNames.MAIN_MENU);
        _game.RunUntil(() => Texts.Contains("x77"));
    }

    [Fact]
    public void ARewardKeepsItsOwnAmountWhenItIsShownTogetherWithOthers()
    {
        IReward[] letters = [Rewards.CreateDiamondsReward(20), Rewards.CreateDiamondsReward(50)];
        Open(letters);
        Assert.Contains("x70", Texts);
        // Stacking for the panel must not write the sum of 70 into the caller's own rewards.
        Assert.Equal([20, 50], letters.Select(letter => (int)((IAmountRewardInfo)letter.GetPreview()).GetAmount()));
    }

    [Fact]
    public void ABubbleShowsRewardsAsTiles()
    {
        _game.Get<IBubblePopupsService>().ShowRewardsPreviewBubble([Rewards.CreateCoinsReward(1500).GetPreview()], new Vector2(540, 900));
        _game.World.Run(0.5f);
        Assert.Contains("1.5K", Texts);
    }

    [Fact]
    public void BonusStarsWaitAndThenCountUp()
    {
        var template = _game.Get<ContentCatalog>().Template("purple-stars-bonus-tile");
        var tile = _game.Get<IInstantiator>().Instantiate<UIPurpleStarAmountRewardDisplay>(template, _game.Player.Find("play").Object);
        var written = new HashSet<string>();

        tile.Display(Rewards.CreatePurpleStarsReward(3).GetPreview());
        _game.World.Run(0.7f);
        Assert.DoesNotContain("+1", Texts);
        // The world is stepped frame by frame because each number stands only briefly. The set
        // must hold exactly these three, so a skipped number or another text with a plus sign
        // fails the test.
        for (var frame = 0; frame < 90; frame++)
        {
            _game.World.Step();
            written.UnionWith(Texts.Where(text => text.StartsWith('+')));
        }

        Assert.Equal(["+1", "+2", "+3"], written);
    }

    void Open(params IReward[] rewards)
    {
        Rewards.OpenRewards(rewards, EAnalyticsPlacementType.battle, () => _timesClosed++);
        _game.World.Run(0.5f);
    }

    void Press(string button)
    {
        _game.Player.Press(button);
        _game.World.Run(0.5f);
    }

    /// <summary>
    /// The further 2.5 seconds let the counters finish after the last icon has arrived.
    /// </summary>
    void Land()
    {
        _game.RunUntil(() => !Icons.InRewardFlow());
        _game.World.Run(2.5f);
    }
}
