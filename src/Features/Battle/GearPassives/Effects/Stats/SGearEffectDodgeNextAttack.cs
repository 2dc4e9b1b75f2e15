/*
 * A firing arms the hero with a dodge modifier under this source, and the next evaded or wounding
 * hit takes it off.
 */
using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.GearPassives;

/// <summary>The hero dodges the next attack. Charges do not add up.</summary>
public sealed class SGearEffectDodgeNextAttack : SGearPassiveEffectBase
{
    /// <summary>
    /// The modifier is itself the state, so there is no separate flag to keep in step.
    /// </summary>
    bool IsArmed => _unit.IsGivenBy(SA.DodgeNextAttack, SourceId);

    protected override void OnCreated()
    {
        base.OnCreated();
        Listen.Evade(Disarm);
        Listen.AfterWound(Disarm);
    }

    protected override void Execute()
    {
        if (IsArmed) return;

        Stats.AddModifier(SA.DodgeNextAttack, 1, StatModType.Flat, SourceId);
        ShowCue();
    }

    void Disarm(DamageInstance hit)
    {
        if (IsArmed) Stats.RemoveAllModifiersFromSource(SA.DodgeNextAttack, SourceId);
    }
}
