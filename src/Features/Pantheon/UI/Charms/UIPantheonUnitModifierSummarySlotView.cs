using Brimvale.Common.Pantheon;

namespace Brimvale.UI.Pantheon;

/// <summary>A slot among a troop's details. A click leads to its charms.</summary>
public sealed class UIPantheonUnitModifierSummarySlotView : UIPantheonUnitModifierSlotViewBase
{
    Action<UIPantheonUnitModifierSummarySlotView>? _onClickCallback;

    public void Initialize(IPantheonUnitModifierSlotServiceItem slot, Action<UIPantheonUnitModifierSummarySlotView> onClick)
    {
        _onClickCallback = onClick;
        Show(slot);
    }

    // It stands on cream.
    protected override string FormatBonusText(IPantheonUnitModifierWithProgressionDefinition charm, int slotLevel) =>
        charm.ValueText(slotLevel, TextPainter.DefaultStatValueColor);

    void BUTTON_OnClick() => _onClickCallback?.Invoke(this);
}
