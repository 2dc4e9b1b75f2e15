namespace Brimvale.Features.Pantheon.Opponents;

/// <summary>Its bonuses never change after it was made.</summary>
public abstract class AFixedMetaStatsProvider : IMetaStatsProvider
{
    public event Action? OnStatsChanged { add { } remove { } }

    public abstract IEnumerable<MetaStatModifier> GetMetaStatAttributeModifiers();
}
