/*
 * Follows the offers that open by themselves after a lost battle, on the way home and in the hub.
 * Losses are recorded through the statistics service instead of being played, and Tour presses the
 * named buttons in order. A reward waiting in the season pass is the thing to do that holds the
 * starter offer back, so claiming it is how a test clears the way.
 */
using Brimvale.Common.Battle;
using Brimvale.Common.Campaign;
using Brimvale.Common.Costs;
using Brimvale.Common.GameFlow;
using Brimvale.Common.PanelService;
using Brimvale.Common.Players;
using Brimvale.Common.SeasonPass;
using Brimvale.Common.Tutorial;
using Brimvale.Core.Constants;
using Brimvale.Engine.Interface;
using Brimvale.Screens.Tests.Tours;

namespace Brimvale.Screens.Tests;

/// <summary>The offers that come by themselves, from the end of a battle to the hub.</summary>
public sealed class OfferPopupFlowTests : IDisposable
{
    readonly TestGame _game = new TestGame().InChapter(13);

    InterfaceDriver Player => _game.Player;

    bool ShowsOffer => Player.Sees("buy");

    public void Dispose()
    {
        _game.ThrowOnErrors();
        _game.Dispose();
    }

    [Theory]
    [InlineData("Escape", 0)]
    [InlineData("buy cancel Escape", 0)]
    [InlineData("buy pay", 1)]
    [InlineData("buy later", 0)]
    public void ComfortStandsOnceBetweenTheLossAndHome(string presses, int bought)
    {
        var (closed, paid) = (0, 0);
        _game.Get<IIAPService>().OnPurchaseCompleted += result => paid += result.HasSucceeded ? 1 : 0;
        Lose(times: 4);
        // The panel's last callback counts how often it was left. It must still be 0 while the
        // offer stands, and exactly 1 at the end.
        _game.Get<IPanelService>().Open<ILosePanel>(new LosePanelData(9, 15, 0, [], () => [], () => closed++));

        Tour.GoTo(new("", "continue"), _game);
        _game.World.Snap("offers/comfort-after-a-loss");
        Assert.True(ShowsOffer);
        Assert.Equal(0, closed);
        Tour.GoTo(new("", presses, Seconds: presses.EndsWith("later") ? 7 : 1), _game);
        // Buying or deferring can leave further panels open, so it goes back up to 12 times and
        // stops once the lose panel has closed.
        for (var tries = 0; tries < 12 && closed == 0; tries++) Tour.GoTo(new("", "Escape"), _game);

        Assert.Equal((1, bought), (closed, paid));
        GoHome(withSomethingToDo: false);
        Assert.False(ShowsOffer);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void AfterALossTheStarterPopsUpOnceUnlessThereIsSomethingToDo(bool hasSomethingToDo)
    {
        Lose(times: 1);
        GoHome(hasSomethingToDo);
        _game.World.Snap($"offers/home-after-a-loss-{hasSomethingToDo}");
        Assert.Equal(!hasSomethingToDo, ShowsOffer);

        // Escape is pressed only when an offer is there to be closed. Changing tabs and returning
        // must not bring it up again.
        Tour.GoTo(new("", ShowsOffer ? "Escape heroesTab fightTab" : "heroesTab fightTab"), _game);
        Assert.False(ShowsOffer);
        Assert.True(Player.Sees("play"));

        // Only an offer that was seen keeps the next one waiting.
        Lose(times: 1);
        ClaimFromThePass();
        Tour.GoTo(new("", "heroesTab fightTab", Seconds: 3), _game);
        // The second loss brings the offer only where the first visit held it back. Where it was
        // already seen, it has to wait.
        Assert.Equal(hasSomethingToDo, ShowsOffer);
    }

    void Lose(int times)
    {
        _game.Get<ITutorialService>().SetIsSeasonPassCompleted(true);
        _game.Get<ITutorialService>().SetIsHeroesCompleted(true);
        for (var lost = 0; lost < times; lost++) _game.Get<IPlayerStatisticService>().RegisterLose(13);
    }

    // The first reward is there from the start.
    void ClaimFromThePass() => _game.Get<ISeasonPassService>().ClaimReward(SeasonPassTier.Free, 1);

    /// <summary>
    /// Claims the pass reward first if nothing should be waiting, since the offer is decided on
    /// arrival. The last four seconds give it time to open.
    /// </summary>
    void GoHome(bool withSomethingToDo)
    {
        if (!withSomethingToDo) ClaimFromThePass();
        _game.Get<IMainChapterService>().SetIsChapterLevelInProgress(false);
        _game.Get<IGameFlowService>().GoToMainMenuFromBattle();
        _game.ArriveAt(ScenesNames.MAIN_MENU);
        _game.World.Run(4);
    }
}
