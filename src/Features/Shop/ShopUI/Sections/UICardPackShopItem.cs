/*
 * Draws one card pack, keeps it swaying and sells it. SetData has to come first, because the drop
 * rates and the purchase result read the pack without a null check. From then on OnUpdate moves
 * the model and colours the price, and a successful purchase opens the panel for the new cards.
 */
using System.Numerics;
using Brimvale.Common.Analytics;
using Brimvale.Common.CardUpgrades;
using Brimvale.Common.Costs;
using Brimvale.Common.Localization;
using Brimvale.Common.PanelService;
using Brimvale.Common.RewardPacks;
using Brimvale.Common.Shop;
using Brimvale.Engine.Interface;
using Brimvale.UI.Cards;

namespace Brimvale.UI.Shop;

/// <summary>A card pack that sways over its place on the shelf.</summary>
public sealed class UICardPackShopItem : Component
{
    const float SwaySeconds = 3, SwayDegrees = 3, SwayHeight = 6;

    CardPackModel _model;
    Glow _light;
    Text _packNameText, _priceText;

    IPanelService _panelService;
    ILocalizationService _localizationService;
    ICardPacksShopServiceItem? _pack;
    /// <summary>
    /// A share of one full sway, so 0.25 puts the pack a quarter ahead.
    /// </summary>
    float _swayOffset;

    void Initialize(IPanelService panelService, ILocalizationService localizationService) =>
        (_panelService, _localizationService) = (panelService, localizationService);

    public void SetData(ICardPacksShopServiceItem pack, float swayOffset)
    {
        (_pack, _swayOffset) = (pack, swayOffset);
        var look = pack.PackCardRewardDefinition.RewardPackDefinition;
        _model.SetMaterial(look);
        // The pack gives only the colour; the light keeps its own alpha.
        _light.Color = look.Light.WithAlpha(_light.Color.A);
        _packNameText.Key = look.Name.Key;
        _priceText.Value = pack.CostInfo.GetCostTextWithIcon();
    }

    protected override void OnUpdate()
    {
        // The remainder is taken before the cast to float, so a long running time costs no
        // precision. At 7.5 seconds with an offset of 0.25, 2.5 leaves 0.5, which makes 0.75 of a
        // turn: a tilt of -3 and a height of about 0.
        var angle = (float)(Clock.RealTime / SwaySeconds % 1 + _swayOffset) * MathF.Tau;
        _model.Transform.LocalRotation = SwayDegrees * MathF.Sin(angle);
        _model.Transform.LocalPosition = new Vector2(0, SwayHeight * MathF.Cos(angle));
        // Checked on each update, so the colour follows the player's means. Without a pack the
        // price stays white.
        _priceText.Color = _pack?.CostInfo.IsAffordable() == false ? TextPainter.DefaultLightRedColor : Color.White;
    }

    void BUTTON_OnPurchaseClick()
    {
        // A double click buys one pack.
        if (!_panelService.IsOpen<ICardPackOpenPanel>()) _pack?.TryPurchasePack(OnPurchaseResult, EAnalyticsPlacementType.shop_card_packs);
    }

    void BUTTON_ShowDropRates() =>
        _panelService.Open<IPackCardDropRatesPanel>(new UIPackCardDropRatesPanelData(_pack!.PackCardRewardDefinition));

    void OnPurchaseResult(RewardPurchaseResult result)
    {
        if (!result.HasSucceeded) return;

        var name = _localizationService.GetTranslation(_pack!.PackCardRewardDefinition.RewardPackDefinition.Name);
        // The history is read after the success and copied, so the panel has a list of its own.
        _panelService.Open<ICardPackOpenPanel>(new CardPackOpenPanelData(name, [.. _pack.LastUpgradeHistory], result.Rewards, null));
    }
}
