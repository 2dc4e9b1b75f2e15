/*
 * Raises the hero's evasion when a wave starts and takes the bonus back at the first melee hit or
 * at the wave's end, whichever comes first. Both ways lead through RemoveEffect, which finds the
 * modifier by the activation stat's id.
 */
using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.HexCards;

/// <summary>In each wave it wraps the hero in fog, in which he dodges until a melee hit lands.</summary>
public sealed class SmokeMachineHexBehaviour : HexToolBehaviour
{
    bool _isStanding;

    protected override StatAttribute ActivationAttribute => SA.PantheonStats.SmokeMachineDodgeChancePercentage;

    protected override void HandleActivationStatChange(BigFloat value)
    {
        base.HandleActivationStatChange(value);
        // Set after the base call, which runs RepositionVisuals: that must still see the old
        // value, so that the trail plays on the rise from zero but not on later increases.
        _isStanding = value > 0;
    }

    // The fog itself waits for the wave.
    protected override void RepositionVisuals()
    {
        PlaceBesideHero();
        if (!_isStanding) AppearWithTrail();
    }

    protected override void OnWaveStarted()
    {
        var evasion = Read(ActivationAttribute);
        if (evasion <= 0) return;

        RepositionVisuals();
        Tool.MakeActive(animated: true);
        Hero.Stats.AddModifier(SA.Evasion, evasion, StatModType.Flat, ActivationAttribute.GetDefinitionId());
        HeroBody.OnBeforeTakeDamage += HandleOnBeforePlayerTakeDamage;
    }

    protected override void OnWaveEnded()
    {
        // The fog goes first, because the base call may leave a clone behind that copies the
        // tool's active state.
        RemoveEffect();
        base.OnWaveEnded();
    }

    void HandleOnBeforePlayerTakeDamage(DamageInstance hit)
    {
        if (hit.Source?.TryGetUnitBehaviour(out var attacker) == true && attacker.UnitAttackType == UnitAttackType.Melee) RemoveEffect();
    }

    void RemoveEffect()
    {
        // This can run twice in a wave. Removing a handler that is already gone does nothing.
        HeroBody.OnBeforeTakeDamage -= HandleOnBeforePlayerTakeDamage;
        if (Tool.IsActive) Tool.MakeInactive();
        Hero.Stats.RemoveAllModifiersFromSource(SA.Evasion, ActivationAttribute.GetDefinitionId());
    }
}
