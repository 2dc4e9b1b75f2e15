/*
 * Uses the live debugger as a tester would: firing triggers, resetting, editing an offer's
 * conditions, copying data and evaluating operators. Four tests do so in the sample, through a
 * SampleRun that presses a series of named buttons and tells which texts can be read. The other
 * two use the game, for the page that leads to the debugger and for the offers found there.
 * Controls inside the list of offers are reached through the offer's header label and its rows,
 * and text fields are filled in by Edit.
 */
using Brimvale.Engine;
using Brimvale.Engine.Injection;
using Brimvale.Engine.Input;
using Brimvale.Engine.Interface;
using Zarnok.Debugging;
using Zarnok.Live.Core;
using Zarnok.Live.Debugger;
using Zarnok.Live.Offers;

namespace Brimvale.Screens.Tests.Sample;

public sealed class LiveDebuggerTests
{
    /// <summary>A document of free single offers, each with the given members besides.</summary>
    internal static string Offers(int count, string more = "") =>
        "{items:[{id:'keys',name:'Keys'}],offers:[" + string.Join(',', Enumerable.Range(0, count).Select(index =>
            $"{{id:'o{index}',name:'Offer {index}',type:'1PO',triggers:['Menu'],price:{{type:'FREE'}}," +
            $"reward:{{items:[{{itemId:'keys',quantity:1}}]}},{more}}}")) + "]}";

    [Fact]
    public void ATesterFiresTriggersResetsAndReloads()
    {
        using var sample = new SampleRun();
        // Leaves something to undo: one offer bought and one step of the stairs taken, both of
        // which the reset must take back.
        sample.Press("welcome", "buy", "mill-stairs", "stairs-1/buy", "close", "liveDebugger");
        sample.Look("debugger");
        sample.Press("ShopClosed");
        Assert.Contains("KEYS TODAY", sample.Texts, StringComparer.OrdinalIgnoreCase);
        sample.Press("buy");
        Assert.Contains("Triggered Offers by ShopClosed", sample.Texts);
        sample.Look("debugger-messages");

        sample.Press("resetOffers", "hotReload");
        // The debugger has to be left first, since the offer is pressed on the screen beneath it.
        sample.Game.Player.Back();
        sample.Run(0.5f);
        Assert.True(sample.Game.Player.CanPress("welcome"));
        Assert.Equal(0, sample.Feature<NPO>("mill-stairs").CurrentStep);
        sample.Press("liveDebugger");
        // The messages seen earlier must be gone when the debugger is opened again.
        Assert.False(sample.Sees("messages"));
    }

    [Fact]
    public void ATesterEditsAWindowAndReadsEveryEntry()
    {
        using var sample = new SampleRun();
        sample.Press("mill-stairs", "stairs-1/buy", "close", "liveDebugger");
        Edit(sample, sample.Game.Player.Find<TextField>("timeout"), "2500");
        Assert.Equal(2500, sample.Game.Get<ConfigLoader>().SimulationTimeout);

        // Picked by its place among the active offers, so another order in the sample's offers
        // would open a different one.
        var crown = sample.Game.Player.Find<OffersSubHeader>("active").LiveDebugUis[1].label;
        sample.Game.Player.Press(crown.GetComponentInChildren<Toggle>()!);
        // The rows are looked up only after the opened entry had time to fill.
        sample.Run(0.2f);
        // Searches anew at each call and takes the last row whose first text is the key, in case a
        // key occurs more than once.
        SceneObject Row(string key) => crown.itemsInContent.FindLast(row => row.GetComponentInChildren<Text>()!.Value == key)!;
        var window = sample.Feature<Offer>("crown").GetCondition<TimeConditions>()!;
        foreach (var (key, text) in new[] { ("Duration", "0"), ("End Date", "2026-02-01"), ("Days", "Monday,Noday") })
            Edit(sample, Row(key).GetComponentInChildren<TextField>()!, text);
        // The edits make the window absolute with the typed end. All seven days are still active,
        // so a list with an unknown day in it does not narrow the week to Monday.
        Assert.Equal((ActiveTimeType.Absolute, new DateTime(2026, 2, 1), 7), (window.type, window.end, window.activeDays.Count));
        Row("Re-evaluate").GetComponentInChildren<Button>()!.Press();
        sample.Run(0.5f);
        Assert.Contains(sample.Texts, text => text.StartsWith("Operator TimeConditions\nevaluated to False"));
        sample.Look("debugger-offer");

        var list = sample.Game.Player.Find<ScrollView>("entries");
        // Two passes, because the folds within a fold can be reached only after the outer one was
        // opened.
        for (var depth = 0; depth < 2; depth++) list.GetComponentsInChildren<Foldable>().ForEach(fold => fold.Toggle(true));
        sample.Run(0.1f);
        // The opened folds change the height of the list, so its furthest offset is read only
        // after the game has run.
        list.Offset = list.MaxOffset;
        sample.Run(0.1f);
        sample.Look("debugger-shop");
    }

    [Fact]
    public void ATesterCopiesChecksAnOperatorAndEndsACampaignsRest()
    {
        using var sample = new SampleRun();
        sample.Inventory.AddItem("Diamonds", 40);
        sample.Press("liveDebugger", "ShopClosed", "buy", "offers/copyData");
        Assert.Equal(sample.Kestrova.FeatureClient.payload, sample.Game.World.Device.Clipboard);
        var rota = sample.Kestrova.FeatureClient.GetCampaigns()[0];
        // The same campaign object is asked before and after the reset, so the change must reach
        // the loaded campaign and not just the display.
        Assert.False(rota.CanUse());
        sample.Press("resetCampaigns");
        Assert.True(rota.CanUse());

        var gift = sample.Game.Player.Find<OffersSubHeader>("active").LiveDebugUis[0].label;
        gift.Toggle(true);
        gift.GetComponentInChildren<Button>()!.Press();
        Assert.Contains("PurchaseLimit(0,1)", sample.Game.World.Device.Clipboard);
        // Single demands that exactly one of the rows has a button. Its press evaluates the
        // operator.
        gift.itemsInContent.Select(row => row.GetComponentInChildren<Button>()).OfType<Button>().Single().Press();
        sample.Run(1);
        Assert.Contains(sample.Texts, text => text.StartsWith("Operator PurchaseLimit\nevaluated to True"));
    }

    [Fact]
    public void ThePageWaitsForLiveOperations()
    {
        using var game = new TestGame();
        var page = new CustomDebuggerScreen(game.Get<IInstantiator>().Create<KestrovaDebugger>());
        // Asks the page anew at each call, and Single fails if both or neither of its buttons are
        // visible. The page is made before the game is at home, so it must change over without
        // being built again.
        string Offered() => page.Widgets.OfType<DebugButtonWithInputField>().Single(button => button.IsVisible).Label;
        Assert.Equal("!!! Kestrova hasn't been initialized", Offered());
        game.AtHome();
        Assert.Equal("Open Kestrova Debugger", Offered());
    }

    [Fact]
    public void ALongListHasPages()
    {
        using var sample = new SampleRun(offers: Offers(120));
        sample.Press("liveDebugger");
        var offers = sample.Game.Player.Find<OffersSubHeader>("active");
        var next = offers.Object.Parent!.GetComponentInChildren<KestrovaPaginationDebugger>()!.GetComponentsInChildren<Button>()[^1];
        // Two presses reach the last page and the third must change nothing. With 120 offers and
        // 50 to a page, the third page holds the remaining 20.
        for (var turn = 0; turn < 3; turn++) next.Press();
        Assert.Equal(20, offers.LiveDebugUis.Count);
        Assert.Contains(next.Object.Parent!.GetComponentsInChildren<Text>(), text => text.Value == "3/3");
    }

    [Fact]
    public void TheGamesDebuggerLeadsToItsOwnOffers()
    {
        using var game = new TestGame().AtHome(chaptersWon: 2);
        game.Player.Send(InputEvent.Pressed(Key.F12));
        game.World.Run(0.2f);
        game.Player.Tap(game.Player.Find("Kestrova").ScreenRect.Center);
        game.Player.PressWhenReady("Open Kestrova Debugger");
        game.World.Run(0.5f);
        game.World.Snap("live-debugger-in-game");
        // Inside the game the debugger lists the offers, but the sample's shop must not be there.
        Assert.True(game.Player.Sees("Active offers") && !game.Player.Sees("Live shop"));
        game.Player.PressWhenReady("Shop");
        game.World.Run(0.5f);
        game.World.Snap("live-popup-in-game");
        Assert.True(game.Player.CanPress("buy"));
        // Goes back until the debugger is gone. The limit of twenty makes a screen that will not
        // close fail at the assertion below rather than loop for ever.
        for (var press = 0; press < 20 && game.Player.Sees("Active offers"); press++)
        {
            game.Player.Back();
            game.World.Run(0.5f);
        }
        Assert.False(game.Player.Sees("Active offers"));
        game.ThrowOnErrors();
    }

    /// <summary>
    /// Brings the field into view without a glide, so that it stands still when pressed. Selecting
    /// everything first makes the typed text replace the old value instead of joining it, and Enter
    /// submits it.
    /// </summary>
    static void Edit(SampleRun sample, TextField field, string text)
    {
        sample.Game.Player.Find<ScrollView>("entries").ScrollTo(field, glide: false);
        sample.Run(0.1f);
        sample.Game.Player.Press(field);
        sample.Game.Player.Send(InputEvent.Pressed(Key.SelectAll), InputEvent.Typed(text), InputEvent.Pressed(Key.Enter));
    }
}
