/*
 * Supplies a rarity either fixed at construction or looked up through a delegate and looked up
 * again when UpdateRarity is called.
 */
using Brimvale.Common.Gear;

namespace Brimvale.Features.Gear;

/// <summary>Where a piece has its rarity from.</summary>
public interface IGearItemRarityProvider
{
    event Action? OnRarityChanged;

    IGearRarityDefinition RarityDefinition { get; }
}

public sealed class GearItemStaticRarityProvider(IGearRarityDefinition rarity) : IGearItemRarityProvider
{
    /// <summary>
    /// The rarity can't change, so handlers are dropped and the provider keeps no listener alive.
    /// </summary>
    public event Action? OnRarityChanged { add { } remove { } }

    public IGearRarityDefinition RarityDefinition => rarity;
}

/// <summary>The rarity that all copies and previews of one S-grade piece share.</summary>
public sealed class SGradeGearRarityProvider(ISGradeGearDefinition definition,
    Func<ISGradeGearDefinition, IGearRarityDefinition> rarityGetter) : IGearItemRarityProvider
{
    public event Action? OnRarityChanged;

    public IGearRarityDefinition RarityDefinition { get; private set; } = rarityGetter(definition);

    public void UpdateRarity()
    {
        var rarity = rarityGetter(definition);
        if (rarity == RarityDefinition) return;
        // Stored before the event, because listeners such as GearItemPreview read RarityDefinition
        // again while they handle it.
        RarityDefinition = rarity;
        OnRarityChanged?.Invoke();
    }
}
