namespace Brimvale.Features.Battle.Units;

/// <summary>
/// A boost is a modifier on one stat whose amount another stat gives. It carries that other stat's id as its source, so that whoever
/// added it can take away exactly their own.
/// </summary>
public static class UnitBoosts
{
    /// <summary>Adds one more boost of the unit's value of <paramref name="by"/>, unless that is zero.</summary>
    public static void AddBoost(this UnitBehaviour unit, StatAttribute stat, StatAttribute by, StatModType type = StatModType.Flat,
        bool merge = false)
    {
        if (unit.GetStat(by) is var amount && amount != 0) unit.Stats.AddModifier(stat, amount, type, by.GetDefinitionId(), merge);
    }

    /// <summary>Replaces the boosts in the name of <paramref name="by"/> with one of that amount, or with none for zero.</summary>
    public static void SetBoost(this UnitBehaviour unit, StatAttribute stat, StatAttribute by, BigFloat amount,
        StatModType type = StatModType.Flat)
    {
        var source = by.GetDefinitionId();
        if (unit.Stats.GetStat(stat).GetModifiersFromSource(source) is [var only] && only.Value == amount) return;

        unit.RemoveBoosts(stat, by);
        if (amount != 0) unit.Stats.AddModifier(stat, amount, type, source);
    }

    public static void RemoveBoosts(this UnitBehaviour unit, StatAttribute stat, StatAttribute by) =>
        unit.Stats.RemoveAllModifiersFromSource(stat, by.GetDefinitionId());

    /// <summary>Whether that source, usually a card, has a modifier on the stat.</summary>
    public static bool IsGivenBy(this UnitBehaviour unit, StatAttribute stat, string source) =>
        unit.Stats.GetStatDontCreate(stat)?.HasModifierWithSource(source) == true;
}
