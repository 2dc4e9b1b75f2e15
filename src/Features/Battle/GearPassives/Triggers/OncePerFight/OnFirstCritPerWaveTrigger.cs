using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.GearPassives;

/// <summary>After the hero's first critical hit of a fight that its target survives.</summary>
public sealed class OnFirstCritPerWaveTrigger : FirstHitTrigger
{
    protected override bool FiresAfterHit => true;

    protected override bool Suits(DamageInstance hit) =>
        hit is { IsCrit: true, IsMissed: false, Target.isDead: false } && hit.IsDealtBy(_unit);
}
