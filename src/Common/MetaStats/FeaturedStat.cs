namespace Brimvale.Common.MetaStats;

/// <summary>A stat that a card or a boss shows with an icon, a name and a value.</summary>
public interface IFeaturedStat
{
    IFeaturedStatType GetStatType();
    StatAttribute GetStatAttribute();
}

public sealed class FeaturedStat : IFeaturedStat
{
    FeaturedStatTypeDefinition _statType;
    StatAttribute _statAttribute;

    public IFeaturedStatType GetStatType() => _statType;
    public StatAttribute GetStatAttribute() => _statAttribute;

    public void Validate()
    {
        if (_statAttribute == null) throw new InvalidDataException("FeaturedStat StatAttribute is null");
    }
}
