/*
 * Holds the reward table that YellowStarsRewards reads, loaded from a definition. Values given
 * here apply where the definition sets none; an empty list makes every level lookup in it log an
 * error and give 0.
 */
using Brimvale.Common.SkillCards;
using Brimvale.Engine.Definitions;

namespace Brimvale.Features.YellowStars;

/// <summary>The yellow stars of every upgrade. Lists by level start at level 2; a pet's and an enhancement's at 1, a card's at 0.</summary>
public sealed class YellowStarsRewardsConfig : Definition
{
    public int CardUpgradesToStartShowingPantheonIcon { get; init; } = 3;
    public int StarsRequiredToUnlockPantheon { get; init; }
    public int ExistingUserPantheonYellowStarsMarginAboveUnlock { get; init; } = 150;
    public int HeroTalentReward { get; init; } = 200;
    public int HeroSkillReward { get; init; } = 200;
    public int PermaCardReward { get; init; } = 200;
    public int HeroBonusReward { get; init; } = 200;
    public int UltimateCardReward { get; init; } = 1000;
    public int SGearCreationReward { get; init; }
    /// <summary>
    /// Index 0 is level 2, so a list of 9 entries reaches level 10.
    /// </summary>
    public List<int> HeroLevelRewards { get; init; } = [];
    public List<int> GearLevelRewards { get; init; } = [];
    public List<int> SGearEnhancementLevelRewards { get; init; } = [];
    public List<int> PetBuildLevelRewards { get; init; } = [];
    /// <summary>
    /// The first row with the rarity is used, so a second one for it is not read. Hero cards use
    /// the Ultimate row.
    /// </summary>
    public List<CardRow> CardRarityLevelRewards { get; init; } = [];
    public List<PetRow> PetRarityLevelRewards { get; init; } = [];

    public sealed class CardRow
    {
        public SkillRarityType Rarity { get; init; }
        public List<int> YellowStarsPerLevel { get; init; } = [];
    }

    public sealed class PetRow
    {
        /// <summary>
        /// Must equal the definition id of the pet rarity exactly, case included.
        /// </summary>
        public string RarityId { get; init; } = "";
        public List<int> YellowStarsPerLevel { get; init; } = [];
    }
}
