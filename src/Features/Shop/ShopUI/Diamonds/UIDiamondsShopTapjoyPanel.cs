using Brimvale.Common.Shop;
using Brimvale.UI.Panels;

namespace Brimvale.UI.Shop;

/// <summary>The way to the offerwall, where there is one. What it has paid since the last visit is handed over first.</summary>
public sealed class UIDiamondsShopTapjoyPanel : UIPanel
{
    ITapjoyService _tapjoyService;

    public override bool IsOrnament => true;

    void Initialize(ITapjoyService tapjoyService) => _tapjoyService = tapjoyService;

    void BUTTON_OnTapjoyQuests()
    {
        if (_tapjoyService.HasEarnedDiamonds()) _panelService.Open<ITapjoyPanel>(new UITapjoyPanelData(_tapjoyService.TryShowContent));
        else _tapjoyService.TryShowContent();
    }
}
