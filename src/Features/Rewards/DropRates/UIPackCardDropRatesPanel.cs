/*
 * Shows the odds of a single pack through one section. Null data or an invalid source is only
 * logged, and the section is then left as it was.
 */
using Brimvale.Common.RewardPacks;
using Brimvale.UI.Panels;

namespace Brimvale.UI.CardPacks;

public sealed class UIPackCardDropRatesPanel : UIPanel<UIPackCardDropRatesPanelData>, IPackCardDropRatesPanel
{
    UIPackCardDropRatesPackSection _section;

    public override void OnShowStart()
    {
        if (_panelData == null) Log.Error("Pack data is null in drop rates panel");
        else if (!_panelData.Source.IsValid) Log.Error("Pack definition is null in drop rates panel");
        else _section.Display(_panelData.Source);
    }
}
