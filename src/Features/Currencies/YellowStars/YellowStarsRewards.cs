/*
 * Answers how many yellow stars an upgrade earns, from the table in YellowStarsRewardsConfig.
 * Rewards by level go through At, which turns the level into a list index; pets and cards first
 * find the row of their rarity. Whatever is missing ends in None, which logs the reason and gives
 * 0, so a gap in the table costs the player stars but does not throw.
 */
using Brimvale.Common.CardUpgrades;
using Brimvale.Common.Currencies;
using Brimvale.Common.Heroes;
using Brimvale.Common.Pets;
using Brimvale.Common.SkillCards;

namespace Brimvale.Features.YellowStars;

/// <summary>Reads the table, and logs what it lacks.</summary>
public sealed class YellowStarsRewards(YellowStarsRewardsConfig table, ILog log) : IYellowStarsRewardsConfig
{
    /// <summary>
    /// The first reward is for reaching level 2, which sits at index 0.
    /// </summary>
    public int GetYellowStarsForGearLevel(int level) => At(table.GearLevelRewards, level, first: 2, "gear");
    public int GetYellowStarsForPetBuildLevel(int level) => At(table.PetBuildLevelRewards, level, first: 2, "pet build");
    public int GetYellowStarsForHeroLevel(int level) => At(table.HeroLevelRewards, level, first: 2, "hero");
    public int GetYellowStarsForSGearCreation() => table.SGearCreationReward;
    public int GetStarsRequiredToUnlockPantheon() => table.StarsRequiredToUnlockPantheon;
    public int GetExistingUserPantheonYellowStarsMarginAboveUnlock() => table.ExistingUserPantheonYellowStarsMarginAboveUnlock;
    public int GetCardUpgradesToStartShowingPantheonIcon() => table.CardUpgradesToStartShowingPantheonIcon;

    public int GetYellowStarsForSGearEnhancement(int enhancementLevel) =>
        At(table.SGearEnhancementLevelRewards, enhancementLevel, first: 1, "S-Gear enhancement", "Enhancement level");

    public int GetYellowStarsForPetLevelUp(IPetRarityDefinition? petRarityDefinition, int level)
    {
        // Catches a missing definition and a definition without an id alike.
        if (petRarityDefinition?.GetDefinitionId() is not { } id) return None("Pet rarity definition is null.");
        return table.PetRarityLevelRewards.Find(row => row.RarityId == id) is { } found
            ? At(found.YellowStarsPerLevel, level, first: 1, $"pet rarity {id}")
            : None($"Pet rarity definition {id} not found in pet rarity yellow stars rewards.");
    }

    public int GetYellowStarsForCardLevelUp(ICardUpgradeServiceItem? cardUpgradeServiceItem, int level)
    {
        if (cardUpgradeServiceItem is not { } card) return None("Skill card is null.");
        // A hero card is paid as Ultimate, whatever rarity it reports. The id serves only the log
        // messages.
        var (id, rarity) = (card.CardDefinition.GetDefinitionId(), card.IsHeroCard ? SkillRarityType.Ultimate : card.RarityType);
        return table.CardRarityLevelRewards.Find(row => row.Rarity == rarity) is { } found
            ? At(found.YellowStarsPerLevel, level, first: 0, $"card rarity {id}")
            : None($"Card rarity data {id} not found in card rarity yellow stars rewards.");
    }

    /// <summary>
    /// Perk rewards are flat amounts and do not depend on a level.
    /// </summary>
    public int GetYellowStarsForHeroPerk(EHeroPerkType perkType) => perkType switch
    {
        EHeroPerkType.Talent => table.HeroTalentReward,
        EHeroPerkType.Skill => table.HeroSkillReward,
        EHeroPerkType.PermaCard => table.PermaCardReward,
        EHeroPerkType.HeroBonus => table.HeroBonusReward,
        EHeroPerkType.UltimateCard => table.UltimateCardReward,
        _ => None($"Unknown hero perk type: {perkType}"),
    };

    /// <summary>
    /// With first 2 and three entries, levels 2 to 4 are valid: level 4 reads index 2, while level
    /// 5 would need index 3 and gives 0.
    /// </summary>
    int At(List<int> stars, int level, int first, string what, string noun = "Level") => level >= first && level - first < stars.Count
        ? stars[level - first]
        : None($"{noun} {level} is out of range for {what} yellow stars rewards.");

    /// <summary>
    /// Returns a value so that it can stand as the last branch of an expression.
    /// </summary>
    int None(string why)
    {
        log.Error(why);
        return 0;
    }
}
