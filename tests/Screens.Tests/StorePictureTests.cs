/*
 * Draws two crowded panels, the restored purchases and a debugger page with many kinds of widget,
 * and checks that they can still be used. Both tests start from the same home screen with two
 * chapters won. They open their panel through the game's own services, let time pass so that it is
 * laid out, then take the picture.
 */
using Brimvale.Common.PanelService;
using Brimvale.Common.Purchases;
using Brimvale.Engine;
using Brimvale.Engine.Input;
using Brimvale.Engine.Interface;
using Brimvale.Features.IAP;
using Zarnok.Debugging;

namespace Brimvale.Screens.Tests;

public sealed class StorePictureTests : IDisposable
{
    readonly TestGame _game = new TestGame().AtHome(chaptersWon: 2);

    public void Dispose() => _game.Dispose();

    [Fact]
    public void AllThatCanBeRestoredHasItsRowAndLeavesRoomForTheButton()
    {
        var config = _game.Get<IAPRestoreConfig>();
        // The list joins the configured products of all three sources, the one against ads first,
        // so the panel is drawn at its fullest and close must still be within reach.
        var products = config.FundStageTrackProducts.Concat(config.GiftCardProducts).Prepend(config.NoAdsProduct)
            .Select(product => product.GetProductIdBody()).ToList();
        _game.Get<IPanelService>().Open<IRestorePurchasesPanel>(new RestorePurchasesPanelData(products));
        _game.World.Run(1);
        _game.World.Snap("store/restored");

        _game.ThrowOnErrors();
        Assert.True(_game.Player.CanPress("close"));
    }

    [Fact]
    public void EveryWidgetOfTheDebuggerIsDrawnAndAnswers()
    {
        var (page, typed) = (new Screen { title = "Widgets" }, "");
        page.Label("A warning", () => "something is off", isWarning: true);
        page.CopyToClipboard("A long value", string.Join(' ', Enumerable.Repeat("that goes under its caption", 4)));
        page.Separator();
        page.RowLabel("A row", "one", "two");
        page.Space();
        page.MenuItem("With a counter", "gift", Color.White, () => { }, () => 3);
        page.ButtonWithInput("Words", "type here", _ => { });
        page.InputField("Only a field", "and Enter", _ => { });
        page.ButtonWithIntegerInput("A number", 4, number => typed = $"got {number}");
        // The text is read through the function again later, so it shows what the number field's
        // callback has stored in typed.
        page.Label(() => typed);
        _game.Get<Debugger>().Show(page);
        _game.World.Run(0.5f);

        _game.Player.Press("Copy");
        _game.Player.Press(_game.World.FindAll<TextField>()[^1]);
        // The last text field holds 4. End puts the cursor behind it, so typing 2 makes 42, and
        // Enter hands that number to the callback.
        _game.Player.Send(InputEvent.Pressed(Key.End), InputEvent.Typed("2"), InputEvent.Pressed(Key.Enter));
        _game.World.Snap("store/debugger-widgets");
        _game.Get<Debugger>().DisplayPopup(new DebuggerPopupConfig { message = "A question?", showIdfv = true });
        _game.World.Run(0.5f);
        _game.World.Snap("store/debugger-popup");

        Assert.StartsWith("that goes under", _game.World.Device.Clipboard);
        Assert.True(_game.Player.Sees("got 42"));
        Assert.Empty(_game.Player.OverflowingTexts);
    }
}
