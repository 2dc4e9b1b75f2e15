using Brimvale.Features.Battle.Projectiles;

namespace Brimvale.Features.Battle.HeroKits.Mamon;

/// <summary>The thrown sword. It hurts nobody and stops short of its target, where its spin takes over.</summary>
public sealed class MammonSwordAutoAttackProjectileBehaviour : AutoAttackProjectileBehaviour
{
    const float StopShort = 1.5f;

    protected override void DealDamage()
    {
    }

    // Never further back than where it is, or it would fly backwards at a neighbour.
    protected override Vector2 GetTargetPosition() => Maths.MoveTowards(base.GetTargetPosition(), Transform.Position, StopShort);
}
