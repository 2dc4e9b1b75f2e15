using Brimvale.Common.Definitions;

namespace Brimvale.Common.Heroes;

public enum TreePerkType { Empty, Card, CardSlotUnlock, Talent }

/// <summary>A node of a hero's talent tree.</summary>
public interface IHeroTreePerkDefinition : IDefinitionIdProvider
{
    /// <summary>The hero level at which it opens.</summary>
    int Level { get; }

    TreePerkType TreePerkType { get; }

    int GetHeroTokenPrice(int defaultLevelPrice);
}

public abstract class AHeroTreePerkDefinition : ScriptableObjectWithId, IHeroTreePerkDefinition
{
    int _level;

    public int Level => _level;
    public virtual TreePerkType TreePerkType => TreePerkType.Empty;

    public virtual int GetHeroTokenPrice(int defaultLevelPrice) => defaultLevelPrice;
}
