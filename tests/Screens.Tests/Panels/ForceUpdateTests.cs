/*
 * Starts a game whose configuration requires version 99.0.0 and checks that it stops in the first
 * scene with one button, which opens the store's address where there is one and quits otherwise.
 */
using Brimvale.Common.GameConfigs.Configs;
using Brimvale.Core.Constants;

namespace Brimvale.Screens.Tests.Panels;

public sealed class ForceUpdateTests
{
    [Theory, InlineData("https://example.org/brimvale", "update"), InlineData("", "quit")]
    public void ANewerRequiredVersionStopsTheStart(string storeAddress, string button)
    {
        var config = new GameConfig { ForceUpdateConfig = { Version = "99.0.0", StoreAddress = storeAddress } };
        using var game = new TestGame(bind: services => services.BindInstance(config));
        var opened = "";
        game.World.Device.AddressOpened += address => opened = address;
        game.RunUntil(() => game.Player.CanPress(button));
        // Back must not dismiss the message: the text and the button are checked after it.
        game.Player.Back();
        game.World.Run(1);

        game.World.Snap($"force-{button}");
        Assert.Contains(game.Player.VisibleTexts, text => text.Contains("99.0.0"));
        game.Player.Press(button);
        Assert.Equal((storeAddress, button == "quit", ScenesNames.PRELOADER), (opened, game.World.Application.HasQuit, game.Scene));
    }
}
