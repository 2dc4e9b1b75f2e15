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
        var popup = new Popup();
        using var game = LiveGame.Start(bind: services => services.BindInstance<IOfferDescriptionPanelService>(popup));
        var (card, isSold) = (game.Get<ICardUpgradeService>().GetServiceItem("ya_parry")!, false);
        game.World.Run(2);
        game.Get<IPanelService>().Open<IUIHeroSkillCardUpgradePanel>(new UIHeroSkillCardUpgradePanelData(card, null, default));

        game.Player.PressWhenReady("useJokers");
        popup.Shown!.GetOnPurchaseClick()(() => isSold = true);
        game.Player.PressWhenReady("pay");
        game.RunUntil(() => isSold);

        Assert.True(game.Get<IPanelService>().IsOpen<IRewardPanel>());
        Assert.InRange(game.Get<IJokersService>().GetAmount(JokerType.Hero), 2, long.MaxValue);
        game.ThrowOnErrors();
    }

    sealed class Popup : IOfferDescriptionPanelService
    {
        public UIOfferDescriptionPanelData? Shown { get; private set; }

        public void Open(UIOfferDescriptionPanelData? data) => Shown = data;
        public void Warmup(EOfferType offerType) { }
    }
}
