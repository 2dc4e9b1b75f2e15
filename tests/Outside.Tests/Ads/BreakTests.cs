/*
 * Plays the short breaks that stand in for ads, both the rewarded ones a player asks for and the
 * interstitials that come unasked. Requests go through IAdsService, and their answers are
 * collected in _answers in the order they arrive, so a test can tell from one list who was refused
 * at once and who was paid at the end. World.Run drives a break, while the game's own clock stands
 * still. BecomeDue removes the pacing that would otherwise hold back an interstitial.
 */
using Brimvale.Common.Ads;
using Brimvale.Common.Analytics;
using Brimvale.Common.GameConfigs.Configs;
using Brimvale.Common.GameFlow;
using Brimvale.Desktop.Outside;
using Brimvale.Engine.Interface;
using Brimvale.Engine.Storage;
using Brimvale.Features.Battle.Flow;
using Zarnok;

namespace Brimvale.Outside.Tests.Ads;

public sealed class BreakTests : IDisposable
{
    readonly TestGame _game = new();
    readonly List<bool> _answers = [];

    IAdsService Ads => _game.Get<IAdsService>();
    bool IsOnBreak => _game.World.Find<ShortBreak>() != null;

    public void Dispose()
    {
        _game.ThrowOnErrors();
        _game.Dispose();
    }

    [Fact]
    public void ThreeBreaksShowThreePicturesWhileGameTimeStandsStill()
    {
        _game.AtHome(2);
        var pictures = new HashSet<string?>();
        for (var i = 0; i < 3; i++)
        {
            var time = _game.World.Clock.Time;
            Ads.ShowRewardedVideo(_answers.Add, ERewardedVideoTag.FreeCoins);
            // The break must still be running after 2.9 seconds and be answered by 3.9. The
            // picture is read in between, while it is on screen.
            _game.World.Run(2.9f);
            Assert.Equal((i, time), (_answers.Count, _game.World.Clock.Time));
            pictures.Add(_game.Player.Find<Image>("picture").Sprite);
            _game.World.Run(1);
        }

        Assert.Equal([true, true, true], _answers);
        Assert.Equal(3, pictures.Count);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void LeavingGivesNothingAndClosesNothingElse(bool byKey)
    {
        _game.AtHome(2);
        // Opened first, so that the key or button that leaves the break has something beneath it
        // that it could close by mistake.
        foreach (var button in new[] { "menu", "settings" }) _game.Player.PressWhenReady(button);
        Ads.OnAdWatched += _ => Assert.Fail("It was not watched.");
        Ads.ShowRewardedVideo(_answers.Add, ERewardedVideoTag.FreeCoins);
        _game.World.Run(1);
        // A second request during a break is refused at once, so the first false belongs to Revive
        // and the one after leaving to FreeCoins.
        Ads.ShowRewardedVideo(_answers.Add, ERewardedVideoTag.Revive);
        Assert.Equal([false], _answers);

        if (byKey) _game.Player.Back();
        else _game.Player.Press("leave");
        // Longer than a whole break, so a late reward would show up as a third answer.
        _game.World.Run(4);

        Assert.Equal([false, false], _answers);
        Assert.True(_game.Player.CanPress("restore") && Ads.IsRewardedVideoAvailable());
    }

    [Fact]
    public void WithNoneAvailableOnlyASuperPremiumPlayerCanPay()
    {
        _game.AtHome(2).Get<Breaks>().IsNoneAvailable = true;
        var changes = 0;
        Ads.OnPremiumChanged += () => changes++;
        // The same cost is tried twice. It fails while no break is available and succeeds with
        // super premium, which needs none.
        var cost = Ads.CreateRewardedVideoCost(ERewardedVideoTag.Revive);
        cost.TryPurchase(result => _answers.Add(result.HasSucceeded), EAnalyticsPlacementType.shop);
        Ads.SetSuperPremium(true);
        cost.TryPurchase(result => _answers.Add(result.HasSucceeded), EAnalyticsPlacementType.shop);
        Assert.Equal([false, true], _answers);
        Assert.Equal(2, changes);

        // Super premium alone keeps Pemberkit premium, so taking away plain premium has no effect
        // there until super premium goes too.
        Ads.SetPremium(false);
        Assert.True(_game.Get<Pemberkit>().IsPremium());
        Ads.SetSuperPremium(false);
        Assert.False(_game.Get<Pemberkit>().IsPremium());
    }

    [Theory]
    [InlineData(4)]
    [InlineData(5)]
    [InlineData(6)]
    public void NoneComesUnaskedInAChapterWhereTheBattleAsksForThem(int chapter)
    {
        _game.InChapter(chapter);
        // Made due first, for otherwise the lack of a break would prove nothing.
        BecomeDue();
        using var player = new AutoPlayer(_game);
        player.PlayUntil(() => IsOnBreak || player.State is ResultState or ReviveState);

        Assert.False(IsOnBreak);
    }

    [Fact]
    public void SwitchedOnTheyArePacedAndSpareAPremiumPlayer()
    {
        _game.AtHome(2).Get<GameConfig>().AdsConditionConfig.ShowInterstitials = true;
        // The four answers in order: not due yet, shown to the end, refused right after the last
        // one although the least gap is now 0 seconds, and refused for premium even with the
        // conditions ignored.
        Ads.ShowInterstitial(_answers.Add);
        BecomeDue();
        Ads.ShowInterstitial(_answers.Add);
        _game.World.Run(1);
        Assert.True(IsOnBreak && !_game.Player.Sees("leave"));
        _game.World.Run(3);
        Ads.ShowInterstitial(_answers.Add);
        Ads.SetPremium(true);
        Ads.ShowInterstitial(_answers.Add, ignoreConditions: true);

        Assert.Equal([false, true, false, false], _answers);
    }

    [Fact]
    public void TheWayHomeWaitsForTheBreakAfterAResult()
    {
        var config = _game.InChapter(6).Get<GameConfig>();
        (config.AdsConditionConfig.ShowInterstitials, config.EndGameFSConfig.EnableAfterWinScreen) = (true, true);
        using var player = new AutoPlayer(_game);
        player.PlayUntil<FightState>();
        BecomeDue();
        // The event hands over false for a break that earns nothing. Exactly one must have come by
        // the time GoHome returns, so the way home did not overtake it.
        Ads.OnAdWatched += _answers.Add;
        _game.Get<ILevelBehaviour>().GotoWinStateImmediate();
        player.GoHome();

        Assert.Equal([false], _answers);
    }

    [Fact]
    public void ABreakWhoseSceneGoesGivesNothingAndLetsOthersFollow()
    {
        _game.AtHome(2);
        Ads.ShowRewardedVideo(_answers.Add, ERewardedVideoTag.FreeCoins);
        _game.World.Run(0.5f);
        // Reloading the menu half a second in takes the break's scene away. Its caller must still
        // get an answer, or the service would go on counting a break as running.
        _game.Get<IGameFlowService>().ReloadMainMenu();
        _game.RunUntil(() => !IsOnBreak);

        Assert.Equal([false], _answers);
        Assert.True(Ads.IsRewardedVideoAvailable());
    }

    [Fact]
    public void ThePremiumOfAnEarlierBuildIsTakenOver()
    {
        var stored = _game.Get<IStoredSettings>();
        // Written before the game is loaded, since the old key is taken over and removed on the
        // way home.
        stored.SetBool("ads.premium", true);
        _game.AtHome(2);

        Assert.True(Ads.IsPremium());
        Assert.False(stored.HasKey("ads.premium"));
    }

    /// <summary>
    /// Sets the least gap to 0 and reports five finished games, then asserts that the conditions
    /// are met, so that a test never goes on with an interstitial that isn't due.
    /// </summary>
    void BecomeDue()
    {
        _game.Get<PemberkitSettings>().LeastSecondsBetweenAds = 0;
        for (var games = 0; games < 5; games++) _game.Get<Pemberkit>().OnGameFinished(true, 0, "1");
        Assert.True(Ads.AreInterstitialDisplayConditionsMet());
    }
}
