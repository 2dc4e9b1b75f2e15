/*
 * Plays a real battle until it is lost, then answers the comfort offer by declining or by buying,
 * and checks that the way home is open either way.
 */
using Brimvale.Common.Battle;
using Brimvale.Common.PanelService;
using Brimvale.Common.Players;
using Brimvale.Core.Constants;

namespace Brimvale.Screens.Tests.Offers;

public sealed class ComfortOfferTests
{
    [Theory]
    [InlineData("offer.decline")]
    [InlineData("window/buy pay")]
    public void TheComfortStandsOnceBetweenALostBattleAndHome(string presses)
    {
        using var game = new TestGame().InChapter(OfferScenes.ChaptersWon + 1, heroLevel: 1);
        using var player = new AutoPlayer(game);
        var panels = game.Get<IPanelService>();
        // With the loss that is then played these make four, as many as OfferPopupFlowTests
        // records for its comfort offer.
        for (var lost = 0; lost < 3; lost++) game.Get<IPlayerStatisticService>().RegisterLose(OfferScenes.ChaptersWon + 1);
        player.PlayUntil(panels.IsOpen<ILosePanel>);

        game.Player.PressWhenReady("continue");
        game.World.Run(1);
        game.World.Snap("offers/after-losing");
        foreach (var press in presses.Split(' ')) game.Player.PressWhenReady(press);
        player.GoHome();

        Assert.Equal(ScenesNames.MAIN_MENU, game.Scene);
        game.ThrowOnErrors();
    }
}
