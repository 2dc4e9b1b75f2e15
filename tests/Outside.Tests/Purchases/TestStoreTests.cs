/*
 * Plays purchases from the sheet to the delivered goods, and checks the diamonds, the store's
 * receipts, the spinner and the waiting popup after each ending. Buy opens the sheet and may press
 * a button on it, then the game's clock is run to the moment in question. A receipt moves from
 * Paid to Finished when its goods are delivered, or to Returned when nobody claims it in time.
 * Reboot starts the game again to show what outlasts a run.
 */
using Brimvale.Common.Ads;
using Brimvale.Common.Costs;
using Brimvale.Common.Data;
using Brimvale.Common.GameFlow;
using Brimvale.Common.Rewards;
using Brimvale.Common.Time;
using Brimvale.Core.Constants;
using Brimvale.Desktop.Outside;
using Zarnok;
using static Brimvale.Outside.Tests.Purchases.Shopping;

namespace Brimvale.Outside.Tests.Purchases;

public sealed class TestStoreTests : IDisposable
{
    readonly TestGame _game = new TestGame().AtHome(chaptersWon: 2);
    readonly long _before;

    /// <summary>
    /// The balance is read after two seconds of play, so diamonds that arrive during the start
    /// don't count in Gained.
    /// </summary>
    public TestStoreTests()
    {
        _game.World.Run(2);
        _before = _game.DiamondsHeld();
    }

    long Gained => _game.DiamondsHeld() - _before;

    public void Dispose()
    {
        _game.ThrowOnErrors();
        _game.Dispose();
    }

    [Fact]
    public void ASlowReaderIsNotToldToWaitAndGetsTheGoodsOnce()
    {
        _game.Buy(Diamonds);
        _game.World.Run(0.1f);
        Assert.False(_game.Player.CanPress("pay"));
        // Twenty seconds is well past the five after which a purchase is said to be waiting, but
        // that time must not count while the player is still reading the sheet.
        _game.World.Run(20);
        Assert.False(_game.ShowsWaitingPopup());
        Assert.Contains(_game.Player.VisibleTexts, words => words.StartsWith("No money changes hands"));

        // The place is remembered so that the second tap lands there even if the button has gone.
        // Only one pack may come of it.
        var button = _game.Player.Find("pay").ScreenRect.Center;
        _game.Player.Tap(button);
        _game.Player.Tap(button);
        _game.World.Run(2);

        Assert.Equal(PlainGoods.Diamonds, Gained);
        Assert.Equal([EReceiptState.Finished], _game.Receipts());
        Assert.True(_game.Get<IIAPService>().IsPurchased(Diamonds));
        Assert.False(_game.ShowsSpinner() || _game.World.Clock.IsHeld);
    }

    [Theory]
    [InlineData("cancel", false)]
    [InlineData("escape", false)]
    [InlineData("its scene goes", false)]
    [InlineData("declined", true)]
    [InlineData("down", true)]
    public void APurchaseThatComesToNothingLeavesNoSpinnerAndCanBeTriedAgain(string ending, bool isExplained)
    {
        // A decline is used up by one purchase, while IsDown lasts until it is set back, which is
        // why only the latter is reset before the second try.
        var store = _game.Get<TestStore>();
        (store.DeclinesNextPurchase, store.IsDown) = (ending == "declined", ending == "down");
        // Only two endings press a button here: "declined" does pay and is then refused by the
        // store. The others leave the sheet to the steps below, or to the store being down.
        _game.Buy(Diamonds, ending switch { "cancel" => "cancel", "declined" => "pay", _ => null });
        if (ending == "escape") _game.Player.Back();
        if (ending == "its scene goes")
        {
            _game.Get<IGameFlowService>().ReloadMainMenu();
            // The reload leads back to the main menu, so the test waits for the sheet to go with
            // the old scene before it waits for the arrival.
            _game.RunUntil(() => _game.World.Find<TestStoreSheet>() == null);
            _game.ArriveAt(ScenesNames.MAIN_MENU);
        }
        _game.World.Run(1);

        Assert.Equal(isExplained, _game.Player.Sees("The till said no. Nothing was bought."));
        Assert.False(_game.ShowsSpinner());
        Assert.Empty(_game.Receipts());
        Assert.Equal(0, Gained);

        store.IsDown = false;
        _game.Buy(Diamonds, "pay");
        Assert.Equal(PlainGoods.Diamonds, Gained);
    }

    [Fact]
    public void PayingLaterSaysSoAfterFiveSecondsAndDeliversAfterAMinute()
    {
        _game.Buy(Diamonds, "later");
        // The waits fall on both sides of each limit: 4.5 and 7 seconds around the popup at five,
        // then 58 and 62 around the delivery after a minute.
        _game.World.Run(4.5f);
        Assert.True(_game.ShowsSpinner() && !_game.ShowsWaitingPopup());
        _game.World.Run(2.5f);
        Assert.True(!_game.ShowsSpinner() && _game.ShowsWaitingPopup());

        _game.World.Run(51);
        Assert.Equal(0, Gained);
        _game.World.Run(4);
        Assert.Equal(PlainGoods.Diamonds, Gained);
        Assert.False(_game.ShowsWaitingPopup());
        Assert.NotEmpty(_game.Get<IPendingRewardsService>().GetPendingRewards());
    }

    [Fact]
    public void APurchaseThatWaitsOutlastsARebootAndIsNotSoldTwice()
    {
        _game.Buy(Diamonds, "later");
        Reboot();
        // No button is named because the first purchase is still waiting. Seventy seconds then see
        // that one through, and a single receipt and a single pack show that nothing was sold
        // twice.
        _game.Buy(Diamonds);
        _game.World.Run(70);

        Assert.Equal(PlainGoods.Diamonds, Gained);
        Assert.Equal([EReceiptState.Finished], _game.Receipts());
    }

    [Fact]
    public void RestoreBringsBackWhatWasBoughtForGoodAndNothingElse()
    {
        // Quiet is bought twice, yet the restore may name it only once.
        foreach (var product in new[] { Quiet, Diamonds, Quiet })
        {
            _game.Buy(product, "pay");
            _game.World.Run(1);
        }
        // This loses the save but not the store's receipts, which are what the restore works from.
        _game.Get<IDataHandler>().ClearData();
        Reboot(chaptersWon: 2);
        Assert.False(_game.Get<IAdsService>().IsPremium() || _game.Get<Pemberkit>().IsPremium());
        // The balance belongs to the new save, so _before and Gained are of no use here.
        var diamonds = _game.DiamondsHeld();

        foreach (var button in new[] { "menu", "settings", "restore" }) _game.Player.PressWhenReady(button);
        _game.World.Run(7);

        Assert.Single(_game.Player.VisibleTexts, "Peace and Quiet");
        Assert.True(_game.Get<IAdsService>().IsPremium() && _game.Get<Pemberkit>().IsPremium());
        Assert.False(_game.Get<IIAPService>().IsPurchased(Diamonds) || _game.ShowsSpinner());
        Assert.Equal(diamonds, _game.DiamondsHeld());
    }

    [Fact]
    public void APaidReceiptThatNobodyAskedForIsDeliveredAtTheNextPurchaseWithoutASheet()
    {
        LeaveAPaidReceipt();
        // No button is passed: the receipt left behind is delivered in place of a new sale, so no
        // sheet has to be answered.
        _game.Buy(Diamonds);
        _game.World.Run(1);

        Assert.Equal(PlainGoods.Diamonds, Gained);
        Assert.Equal([EReceiptState.Finished], _game.Receipts());
        Assert.False(_game.ShowsSpinner());
    }

    [Fact]
    public void AfterThreeDaysItIsTornUpAndThePlayerIsTold()
    {
        LeaveAPaidReceipt();
        // Waiting alone neither delivers nor returns the receipt. Only the skip of three days
        // below turns Paid into Returned.
        _game.World.Run(30);
        Assert.Equal([EReceiptState.Paid], _game.Receipts());

        ((SteppedTimeProvider)_game.Get<TimeProvider>()).Skip(TimeSpan.FromDays(3));
        _game.RunUntil(() => _game.Player.VisibleTexts.Exists(words => words.StartsWith("Pinch of Diamonds could not be delivered")));
        Assert.Equal([EReceiptState.Returned], _game.Receipts());
    }

    /// <summary>
    /// Pays at the store itself, past the game's own shop, so nobody in the game has asked for the
    /// goods and none arrive.
    /// </summary>
    void LeaveAPaidReceipt()
    {
        _game.Get<Pemberkit>().Purchase($"brimvale.{Diamonds}");
        _game.Player.PressWhenReady("pay");
        _game.World.Run(1);
        Assert.Equal(0, Gained);
    }

    /// <summary>
    /// With null the save is played on as it is. A number first brings the player home with that
    /// many chapters won, which a cleared save needs. Waiting for the preloader makes sure the main
    /// menu reached afterwards is that of the new run.
    /// </summary>
    void Reboot(int? chaptersWon = null)
    {
        _game.Get<IGameFlowService>().RebootGame();
        _game.RunUntil(() => _game.Scene == ScenesNames.PRELOADER);
        if (chaptersWon is { } won) _game.AtHome(won);
        _game.ArriveAt(ScenesNames.MAIN_MENU);
        _game.World.Run(2);
    }
}
