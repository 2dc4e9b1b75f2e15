using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.GearPassives;

/// <summary>Before the hero's first normal hit of a fight that is not bound to miss.</summary>
public sealed class OnFirstSuccessfulAttackPerWaveTrigger : FirstHitTrigger
{
    protected override bool Suits(DamageInstance hit) => IsOwnAttack(hit) && !hit.IsMissed;
}
