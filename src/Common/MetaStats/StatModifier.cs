namespace Brimvale.Common.MetaStats;

/// <summary>One change to a stat, remembered with who made it.</summary>
public sealed class StatModifier(BigFloat value, StatModType type, int order, string? source)
{
    /// <summary>The amount; for the percent kinds 20 means 20 %.</summary>
    public BigFloat Value = value;

    public StatModType Type = type;

    /// <summary>Smaller applies first.</summary>
    public int Order = order;

    /// <summary>The card, passive or bonus that added it.</summary>
    public string? SourceID = source;

    /// <summary>Survives a fold into the base value.</summary>
    public bool IgnoreCollapsing;

    public StatModifier() : this(BigFloat.Zero, StatModType.Flat) { }
    public StatModifier(BigFloat value) : this(value, StatModType.ChangeBaseValue, 0, null) { }
    public StatModifier(BigFloat value, StatModType type) : this(value, type, (int)type, "") { }
    public StatModifier(BigFloat value, StatModType type, int order) : this(value, type, order, "") { }
    public StatModifier(BigFloat value, StatModType type, string? source) : this(value, type, (int)type, source) { }
    public StatModifier(StatModifier other) : this(other.Value, other.Type, other.Order, other.SourceID) { }
}
