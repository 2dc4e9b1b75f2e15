/*
 * Claims the earned diamonds as soon as it is shown and displays the sum, or 0 without a service.
 * Its callback runs only after hiding, which lets the offerwall follow it.
 */
using Brimvale.Common.Shop;
using Brimvale.Engine.Interface;
using Brimvale.UI.Panels;

namespace Brimvale.UI.Shop;

/// <summary>Pays what the offerwall has credited.</summary>
public sealed class UITapjoyPanel : UIPanel<UITapjoyPanelData>, ITapjoyPanel
{
    Text _earnedDiamondsText;
    ITapjoyService? _offerwall;

    void Construct(ITapjoyService? offerwall = null) => _offerwall = offerwall;

    public override void OnShowStart() => _earnedDiamondsText.Value = $"{_offerwall?.ClaimEarnedDiamonds() ?? 0}";

    protected override void OnHideEnd() => _panelData?.OnPanelHideEnd?.Invoke();
}
