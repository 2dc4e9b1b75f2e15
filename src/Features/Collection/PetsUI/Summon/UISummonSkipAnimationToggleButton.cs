/*
 * Shows and flips a setting that the summon service holds; a click only asks for the opposite, and
 * the checkmark follows through the service's change event.
 */
using Brimvale.Common.Pets;
using Brimvale.Engine.Interface;

namespace Brimvale.UI.Pets;

/// <summary>Switches the hatching off and on.</summary>
public sealed class UISummonSkipAnimationToggleButton : Component
{
    Image _checkmarkImage;
    IPetsSummonService _summons;

    void Construct(IPetsSummonService summons) => _summons = summons;

    protected override void OnEnabled()
    {
        _summons.OnSkipSummonAnimationChanged += UpdateVisuals;
        // The setting may have changed while nobody listened here.
        UpdateVisuals();
    }

    protected override void OnDisabled() => _summons.OnSkipSummonAnimationChanged -= UpdateVisuals;

    void UpdateVisuals() => _checkmarkImage.Object.SetActive(_summons.SkipSummonAnimation);

    void BUTTON_OnClick() => _summons.SetSkipSummonAnimation(!_summons.SkipSummonAnimation);
}
