using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.Passives;

/// <summary>More defence at low health.</summary>
public sealed class DefenseBoostWhenLowHp : LowHpBoost
{
    protected override StatAttribute[] BoostStats => [SA.LowHPBoostDefense, SA.LowHPBoostDefenseHPPercent];

    protected override void ProcessLowHpBoost() =>
        _unit.SetBoost(SA.Defense, SA.LowHPBoostDefense, AmountBelow(SA.LowHPBoostDefense, SA.LowHPBoostDefenseHPPercent),
            StatModType.PercentAdd);
}
