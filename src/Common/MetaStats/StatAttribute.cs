using Brimvale.Common.Definitions;

namespace Brimvale.Common.MetaStats;

/// <summary>How an attribute's values read.</summary>
public enum StatValueType
{
    Flat,
    Percent,
}

/// <summary>Names a stat. Immutable, so every world shares the same attributes.</summary>
public class StatAttribute(string id, StatValueType valueType = StatValueType.Flat, float defaultValue = 0) : IDefinitionIdProvider
{
    public StatValueType ValueType { get; } = valueType;

    /// <summary>The base value of a stat created for this attribute.</summary>
    public float DefaultValue { get; } = defaultValue;

    /// <summary>How templates and JSON name a stat: "CritChance", or with its group, "BossStats.VanishTurns".</summary>
    public static StatAttribute Parse(string name) =>
        SA.Find(name) ?? throw new FormatException($"'{name}' is no stat: the names are in content/{StatDefinitionsProvider.SheetPath}.");

    public string GetDefinitionId() => id;
    public override string ToString() => id;
}
