using System.Numerics;
using Brimvale.Common.Analytics;
using Brimvale.Common.Customization;
using Brimvale.Common.Gear;
using Brimvale.Common.Heroes;
using Brimvale.Common.Jokers;
using Brimvale.Common.Mining;
using Brimvale.Common.PanelService;
using Brimvale.Common.Pantheon;
using Brimvale.Common.Pets;
using Brimvale.Common.Players;
using Brimvale.Common.RewardPacks;
using Brimvale.Common.SkillCards;

namespace Brimvale.Common.Rewards;

/// <summary>Makes rewards, which come unclaimed, and claims and shows them.</summary>
public interface IRewardsService
{
    /// <summary>Merges like rewards in place: the first of each kind receives the amounts of the later ones.</summary>
    void StackRewards(List<IReward> rewards);

    /// <summary>Merges like infos in place, into new ones: the rewards that they come from keep their own amounts.</summary>
    void StackRewardInfos(List<IRewardInfo> rewardInfos);

    IReward CreateCoinsReward(BigInteger amount);
    IReward CreateDiamondsReward(long amount);
    IReward CreateBlueStarsReward(long amount);
    IReward CreatePurpleStarsReward(int amount);
    IReward CreateYellowStarsReward(int amount);
    IReward CreateGuildTokensReward(int amount);
    IReward CreateCharmKeysReward(long amount);
    IReward CreateSGearTokensReward(long amount);
    IReward CreateJokersReward(JokerType jokerType, int amount);
    IReward CreateSpecificPetCopyReward(IPetDefinition pet, int amount);
    IReward CreateSpecificMiningToolReward(int amount, MiningToolType toolType);
    IReward CreateEverStonesReward(long amount);
    IReward CreateSpiritStonesReward(long amount);
    IReward CreatePetEggsReward(long amount);
    IReward CreatePetFoodReward(long amount);
    IReward CreateRandomHeroCardsReward(int amount);
    IReward CreateRandomHeroReward(int level);
    IReward CreateRandomHeroInListReward(IReadOnlyList<IHeroDefinition> heroes, int level);
    IReward CreateSpecificHeroCardsReward(string heroId, int amount);
    IReward CreateSpecificHeroCardsReward(IHeroDefinition hero, int amount) =>
        CreateSpecificHeroCardsReward(hero.GetDefinitionId(), amount);
    IReward CreateSpecificHeroUnlockCardsReward(int amount, string heroId);
    IReward CreateRandomHeroUnlockCardsReward(int amount);
    IReward CreateSpecificPerkTypeRandomPerkReward(EHeroPerkType perkType);

    /// <summary>Chooses the hero now, like the next; none if no hero fits.</summary>
    IReward? CreateRandomSpecificHeroReward(int level);
    IReward? CreateRandomSpecificHeroCardsReward(int amount);

    IReward CreateSeasonPassExperienceReward(int amount);
    IReward CreateSeasonPassPremiumReward();
    IReward CreateDiamondPassReward();
    IReward CreateNoAdsReward();
    IReward CreateSpeedBoostReward();
    IReward CreateSpecificFrameReward(IPlayerFrameDefinition frame);
    IReward CreateSpecificAvatarReward(IPlayerAvatarIconDefinition avatarIcon);
    IReward CreateSpecificPantheonUnitReward(IPantheonUnitDefinition unit);
    IReward CreateHeroTokensReward(int amount);
    IReward CreateSpecificHeroReward(string heroId, int level);
    IReward CreateSpecificHeroReward(IHeroDefinition hero, int level) => CreateSpecificHeroReward(hero.GetDefinitionId(), level);
    IReward CreateHeroPerkReward(IHeroDefinition hero, IHeroPerkDefinition perk);
    IReward CreateHeroTreePerkReward(IHeroDefinition hero, IHeroTreePerkDefinition perk);

    IReward CreateRareChestKeysReward(uint amount);
    IReward CreateEpicChestKeysReward(uint amount);
    IReward CreateSChestKeysReward(uint amount);
    IReward CreateRandomChestKeysReward(uint amount, float rareWeight, float epicWeight, float sWeight);
    IReward CreateSpecificGearReward(string gearDefinitionId, string rarityDefinitionId);
    IReward CreateSpecificGearSetReward(IGearSetDefinition set, IGearRarityDefinition rarity, int amount);
    IReward CreateRandomGearReward(long amount, IGearRarityDefinition rarity, bool isMerged);
    IReward CreateRandomGearSpecificSlotReward(IGearRarityDefinition rarity, GearSlotType slotType);
    IReward CreateSpecificSGradeGearReward(string gearDefinitionId);
    IReward CreateRandomSGradeGearReward(int count);
    IReward CreateEnhancedSGradeGearReward(string gearDefinitionId);
    IReward CreateSpecificDesignsReward(int count, GearSlotType slotType);

    /// <summary>Spread over all slots.</summary>
    IReward CreateRandomDesignsReward(int count);

    /// <summary>All for one slot.</summary>
    IReward CreateRandomSpecificDesignsReward(int count);

    IReward CreateSpecificCardUpgradeReward(string skillCardId, int amount);

    IReward CreateSpecificCardUpgradeReward(ISkillCardDefinition card, int amount) =>
        CreateSpecificCardUpgradeReward(card.GetDefinitionId(), amount);

    /// <summary>Shards for cards of any rarity and any hero.</summary>
    IReward CreateRandomCardUpgradeRewards(int amount);

    /// <param name="heroDefinitionId">Empty for the cards of any hero.</param>
    IReward CreateSpecificRarityRandomCardUpgradeReward(ISkillRarityData rarity, string heroDefinitionId, int amount);

    IReward CreateCardUpgradePackReward(string packDefinitionId);

    /// <summary>For <see cref="PackCardRewardDefinition"/>, which is the way to a card pack.</summary>
    IReward CreateRewardPackCardReward(string finalPackId, string? originalPackId, List<string> upgradeHistoryIds, int price,
        List<CardRewardInfo> infos, CardDuplicateBoostData? boost, BonusItemData? bonus, PackContentSnapshot? maxUpgradeContent);

    /// <summary>The kind to which the info's class belongs, or <see cref="ERewardType.NotSet"/>.</summary>
    ERewardType GetRewardEType(IRewardInfo rewardInfo);

    /// <summary>Claims a reward and shows it.</summary>
    void OpenReward(IReward? reward, EAnalyticsPlacementType placementType, Action? onClosed = null);

    /// <summary>Claims all rewards at once, then shows them: each card pack, then the rest. In a battle, they wait for the hub.</summary>
    void OpenRewards(IEnumerable<IReward?>? rewards, EAnalyticsPlacementType placementType, Action? onAllClosed = null);

    /// <summary>The two halves of <see cref="OpenRewards"/>, for where some time lies between them.</summary>
    GrantedRewards GrantRewards(IEnumerable<IReward?>? rewards, EAnalyticsPlacementType placementType);

    /// <param name="asker">The scene in which the player has just asked for them: there they are shown even in a battle.</param>
    void ShowRewards(GrantedRewards granted, Action? onAllClosed = null, IPanelService? asker = null);

    /// <summary>A reward without data, good only for asking whether its kind is available; null for an unknown kind.</summary>
    IReward? GetRewardByType(ERewardType rewardType);
}
