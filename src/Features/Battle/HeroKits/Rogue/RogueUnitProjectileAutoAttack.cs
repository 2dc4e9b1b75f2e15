using System.Collections;
using Brimvale.Features.Battle.Projectiles;
using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.HeroKits.Rogue;

/// <summary>Rogue's attack: daggers, hand after hand. It waits while he is still answering an attacker.</summary>
public sealed class RogueUnitProjectileAutoAttack : UnitProjectileAutoAttack
{
    public RogueShadowSwap? RogueShadowSwap;
    public UnitClip OffhandDaggerAttackAnimation;

    protected override IEnumerator PerformAttack()
    {
        while (RogueShadowSwap is { isCounterAttacking: true }) yield return null;
        yield return base.PerformAttack();
    }

    protected override UnitClip GetAttackAnimation() =>
        ProjectileFiredCount % 2 == 1 ? base.GetAttackAnimation() : OffhandDaggerAttackAnimation;
}
