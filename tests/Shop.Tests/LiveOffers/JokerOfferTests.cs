/*
 * Plays one purchase through the panels: a player short of jokers asks for them on a card upgrade,
 * is led to an offer, pays, and ends on the reward panel with at least two hero jokers.
 */
using Brimvale.Common.CardUpgrades;
using Brimvale.Common.Jokers;
using Brimvale.Common.Offers;
using Brimvale.Common.PanelService;
using Brimvale.Common.Rewards;

namespace Brimvale.Shop.Tests;

public sealed class JokerOfferTests
{
    [Fact]
    public void APlayerWhoLacksJokersIsOfferedSomeAndCanThenUseThem()
    {
        using var game = LiveGame.Start();
        var card = game.Get<ICardUpgradeService>().GetServiceItem("ya_parry")!;
        game.World.Run(2);
        game.Get<IPanelService>().Open<IUIHeroSkillCardUpgradePanel>(new UIHeroSkillCardUpgradePanelData(card, null, default));

        game.Player.PressWhenReady("useJokers");
        game.Player.PressWhenReady("window/buy");
        game.Player.PressWhenReady("pay");
        // The reward panel and the balance are looked at only once the offer's panel has closed.
        game.RunUntil(() => !game.Get<IPanelService>().IsOpen<IOfferDescriptionPanel>());

        Assert.True(game.Get<IPanelService>().IsOpen<IRewardPanel>());
        Assert.InRange(game.Get<IJokersService>().GetAmount(JokerType.Hero), 2, long.MaxValue);
        game.ThrowOnErrors();
    }
}
