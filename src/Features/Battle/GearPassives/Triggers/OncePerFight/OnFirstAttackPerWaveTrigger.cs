using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.GearPassives;

/// <summary>Before the hero's first normal hit of a fight.</summary>
public sealed class OnFirstAttackPerWaveTrigger : FirstHitTrigger
{
    protected override bool Suits(DamageInstance hit) => IsOwnAttack(hit);
}
