/*
 * Works out both levels whenever the base class reports a change, and writes both, so the level
 * that no longer applies falls to zero.
 */
using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.Passives;

/// <summary>More attack at low health, in two levels, of which the second replaces the first.</summary>
public sealed class AttackBoostWhenLowHP : LowHpBoost
{
    protected override StatAttribute[] BoostStats =>
        [SA.LowHPBoostDamage, SA.LowHPBoostHPPercent, SA.LowHPSecondBoostDamage, SA.LowHPSecondBoostHPPercent];

    protected override void ProcessLowHpBoost()
    {
        // The second level goes first because it decides whether the first counts. With thresholds
        // of 50 and 20 percent, 40 percent health gives the first boost and 10 percent only the
        // second.
        var second = AmountBelow(SA.LowHPSecondBoostDamage, SA.LowHPSecondBoostHPPercent);
        var first = second > 0 ? 0 : AmountBelow(SA.LowHPBoostDamage, SA.LowHPBoostHPPercent);
        // Asked before SetBoost, while the old state still shows whether the boost is new.
        if (first > 0 && !_unit.IsGivenBy(SA.Attack, SA.LowHPBoostDamage.GetDefinitionId())) FlashCards(SA.LowHPBoostDamage);
        _unit.SetBoost(SA.Attack, SA.LowHPBoostDamage, first, StatModType.PercentAdd);
        _unit.SetBoost(SA.Attack, SA.LowHPSecondBoostDamage, second, StatModType.PercentAdd);
    }
}
