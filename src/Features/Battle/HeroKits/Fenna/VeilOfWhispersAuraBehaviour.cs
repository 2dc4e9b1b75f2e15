/*
 * Gives every opposing unit that lacks the veil effect one whose amount is the hero's current
 * stat, and does nothing when that stat is zero or less. The check runs again at each attack
 * coroutine, so enemies who join later are covered then.
 */
using System.Collections;
using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.HeroKits.Fenna;

/// <summary>In each of Fenna's turns, leaves settle over the eyes of every enemy who has none yet.</summary>
public sealed class VeilOfWhispersAuraBehaviour : UnitActionBehaviour
{
    const int Forever = 999;

    Template _accuracyReduceAuraEffect;

    AttackablesContainer _attackables;

    void Construct(AttackablesContainer attackables) => _attackables = attackables;

    public override IEnumerator OnAttackCoroutine()
    {
        var percent = (float)Unit.GetStat(SA.DruidVeilOfWhispersAuraReduceAccuracyPercent);
        if (percent > 0) ApplyReduceAccuracyAtAllEnemies(percent);
        yield return null;
    }

    void ApplyReduceAccuracyAtAllEnemies(float percent)
    {
        var veil = Owner.StatusEffects.GetEffectType(_accuracyReduceAuraEffect);
        // Enemies already veiled are passed over, so a later rise of the stat does not reach them
        // through this loop.
        foreach (var enemy in _attackables.GetOpposingAttackablesByType(Unit.UnitType).FindAll(enemy => !enemy.HasStatusEffect(veil)))
        {
            enemy.Afflict(_accuracyReduceAuraEffect, Owner, Forever, amount: percent);
        }
    }
}
