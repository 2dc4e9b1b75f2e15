namespace Brimvale.Features.Pantheon.Opponents;

/// <summary>Bonuses that were worked out before.</summary>
public sealed class PantheonStaticMetaStatsProvider(IReadOnlyList<MetaStatModifier> modifiers) : AFixedMetaStatsProvider
{
    public override IEnumerable<MetaStatModifier> GetMetaStatAttributeModifiers() => modifiers;
}
