/*
 * Looks up the material names for a card rarity in a list of sets.
 */
using Brimvale.Common.SkillCards;
using Brimvale.Engine.Definitions;

namespace Brimvale.Features.CardUpgrades;

public sealed class RarityCardMaterialProvider : Definition, IRarityCardMaterialProvider
{
    List<RarityMaterialSet> _rarityMaterialSets = [];

    /// <summary>
    /// The first set of the rarity wins. Null means there is no set, while a set without names
    /// gives an empty list.
    /// </summary>
    public IReadOnlyList<string>? GetMaterialsForRarity(SkillRarityType rarity) =>
        _rarityMaterialSets.Find(set => set.RarityType == rarity)?.Materials;

    public sealed class RarityMaterialSet
    {
        public SkillRarityType RarityType;

        /// <summary>Names of colour ramps.</summary>
        public List<string> Materials = [];
    }
}
