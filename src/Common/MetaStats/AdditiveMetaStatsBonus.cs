namespace Brimvale.Common.MetaStats;

public enum AdditiveMetaStatsBonusDescriptionType
{
    Append,

    /// <summary>Drops the texts of all earlier levels, the base text included.</summary>
    Replace,
}

/// <summary>The bonus of one level, whose text is shown together with those of the other levels reached.</summary>
public sealed class AdditiveMetaStatsBonus : MetaStatsBonus
{
    public AdditiveMetaStatsBonusDescriptionType DescriptionType;

    public AdditiveMetaStatsBonus() { }
    public AdditiveMetaStatsBonus(List<SerializableMetaStatModifier> modifiers) : base(modifiers) { }
}
