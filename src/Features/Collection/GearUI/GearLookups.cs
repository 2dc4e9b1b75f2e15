/*
 * Looks up gear definitions and texts for the gear screens. PieceOf turns a reward into a
 * definition with its rarity by matching ids against the gear service's lists, with one path for
 * regular gear and one for S-grade.
 */
using Brimvale.Common.Gear;
using Brimvale.Common.Localization;
using Brimvale.Common.Rewards;

namespace Brimvale.UI.Gear;

public readonly record struct GearPiece(IGearDefinition Definition, IGearRarityDefinition Rarity);

static class GearLookups
{
    /// <summary>
    /// First throws if no slot definition has this type.
    /// </summary>
    public static string SlotName(this IGearService gear, GearSlotType slot, ILocalizationService texts) =>
        texts.GetTranslation(gear.AllSlotDefinitions.First(definition => definition.GetSlotType() == slot).GetSlotName());

    /// <summary>Null for a reward that is no piece of gear.</summary>
    public static GearPiece? PieceOf(this IGearService gear, IRewardInfo reward)
    {
        if (reward is ISpecificGearRewardInfo piece)
        {
            // The reward names its piece and rarity by id. An id that the service does not know
            // makes First throw; it does not give null, which is kept for rewards of another kind.
            return new GearPiece(gear.RegularGearDefinitions.First(known => known.GetDefinitionId() == piece.GetGearDefinitionId()),
                gear.AllRarityDefinitions.First(known => known.GetDefinitionId() == piece.GetGearRarityDefinitionId()));
        }

        if (reward is not ISpecificSGradeGearRewardInfo sGrade) return null;
        var definition = gear.SGradeGearDefinitions.First(known => known.GetDefinitionId() == sGrade.DefinitionId);
        // An S-grade reward is matched by definition alone, and the service supplies the rarity.
        return new GearPiece(definition, gear.GetRarityForSGradeItem(definition));
    }

    /// <summary>The power that an S-grade piece gains at an enhancement level; it has the first from the start.</summary>
    public static string DescribeLevel(this ISGradeGearDefinition definition, int level, ILocalizationService texts) =>
        (level == 0 ? definition.ZeroLevelEnhancementBonus : definition.EnhancementBonuses.ElementAtOrDefault(level - 1))
        ?.GenerateDescription(texts) ?? "";
}
