using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.Passives;

/// <summary>A passive that answers one kind of event, while a stat that its card gives is not zero.</summary>
public abstract class GatedPassive : EventDrivenUnitPassive
{
    protected StatAttribute _requiredAttribute;

    protected abstract void TriggerEffect();

    protected void TryTriggerEffect()
    {
        if (_unit.GetStat(_requiredAttribute) == 0) return;

        FlashCards(_requiredAttribute);
        TriggerEffect();
    }
}
