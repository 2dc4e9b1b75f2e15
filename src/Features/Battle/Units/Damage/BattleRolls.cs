namespace Brimvale.Features.Battle.Units;

/// <summary>The battle's usual chance roll.</summary>
public static class BattleRolls
{
    /// <summary>Draws a whole number from 0 to 99 and succeeds below the chance: 0 never does, 100 always.</summary>
    public static bool RollPercent(this IRandom random, BigFloat chance) => random.Next(100) < chance;

    /// <summary>The same for a chance whose fractions of a percent count.</summary>
    public static bool RollChance(this IRandom random, BigFloat percent) => random.Value() * 100 < percent;
}
