using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.GearPassives;

/// <summary>After the first hit of a fight that the hero takes from one who has a certain stat.</summary>
public sealed class OnFirstIncomingHitPerWaveFromAttackerWithStatTrigger : FirstHitTrigger
{
    protected override bool FiresAfterHit => true;

    protected override bool Suits(DamageInstance hit) => IsWound(hit) && IsFromMarked(hit);
}
