/*
 * Stuns the source of the triggering hit for at least one turn, unless that is the unit itself.
 */
namespace Brimvale.Features.Battle.GearPassives;

/// <summary>Stuns whoever dealt the hit.</summary>
public sealed class SGearEffectStunAttackerForTurns : StunEffect
{
    protected override void Execute()
    {
        if (Hit is { } hit && hit.DamageSource != Attackable) Stun(hit.DamageSource, StunTurns);
    }
}
