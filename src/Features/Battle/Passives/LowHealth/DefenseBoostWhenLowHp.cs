/*
 * Sets the defence boost anew on each change of health or of the two stats below, and to zero once
 * health is no longer under the threshold.
 */
using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.Passives;

/// <summary>More defence at low health.</summary>
public sealed class DefenseBoostWhenLowHp : LowHpBoost
{
    protected override StatAttribute[] BoostStats => [SA.LowHPBoostDefense, SA.LowHPBoostDefenseHPPercent];

    protected override void ProcessLowHpBoost()
    {
        var boost = AmountBelow(SA.LowHPBoostDefense, SA.LowHPBoostDefenseHPPercent);
        // Must precede SetBoost, or the boost would already be there and the cards would not
        // flash.
        if (boost > 0 && !_unit.IsGivenBy(SA.Defense, SA.LowHPBoostDefense.GetDefinitionId())) FlashCards(SA.LowHPBoostDefense);
        _unit.SetBoost(SA.Defense, SA.LowHPBoostDefense, boost, StatModType.PercentAdd);
    }
}
