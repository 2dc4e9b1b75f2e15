using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.GearPassives;

/// <summary>Before the hero's first normal hit of a fight on one who has a certain stat.</summary>
public sealed class OnFirstAttackPerWaveVsTargetWithStatTrigger : FirstHitTrigger
{
    protected override bool Suits(DamageInstance hit) => IsOwnAttack(hit) && IsMarked(hit.Target);
}
