/*
 * Shows the new piece as a dark shape, since it is still to be forged, and lets the shared Forge
 * routine reveal the reward.
 */
using Brimvale.Common.Gear;

namespace Brimvale.UI.Gear;

public sealed class SGearCreationResultPanel : ASGearResultPanel<SGearCreationResultPanelData>, ISGearCreationResultPanel
{
    public override void OnShowStart()
    {
        _itemToEnhance.ShowNotAcquired(_panelData.ItemToEnhance.SGradeDefinition);
        StartRoutine(Forge(_panelData.ItemToEnhance, _panelData.EnhancementReward));
    }

    protected override void OnHideEnd() => _panelData.OnPanelClosed?.Invoke();
}
