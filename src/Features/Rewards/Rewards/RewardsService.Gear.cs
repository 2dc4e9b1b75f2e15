/*
 * Creates the rewards for gear, designs and chest keys. The methods pack their arguments into a
 * data record and pass it to Create in the other part of this class, which finds the installed
 * kind and throws if there is none. Nothing is granted here; that happens when the reward is
 * claimed.
 */
using Brimvale.Common.Gear;
using Brimvale.Features.Rewards.Providers;

namespace Brimvale.Features.Rewards;

// Gear, its designs and the keys to its chests.
public sealed partial class RewardsService
{
    /// <summary>
    /// The three chest key kinds share one data class, so the number has to go into the record;
    /// without it Create couldn't tell which chest the keys are for.
    /// </summary>
    public IReward CreateRareChestKeysReward(uint amount) => Create(new ChestKeysRewardData(amount, ERewardType.RareChestKeys));
    public IReward CreateEpicChestKeysReward(uint amount) => Create(new ChestKeysRewardData(amount, ERewardType.EpicChestKeys));
    public IReward CreateSChestKeysReward(uint amount) => Create(new ChestKeysRewardData(amount, ERewardType.SChestKeys));
    public IReward CreateSpecificSGradeGearReward(string gearDefinitionId) => Create(new SpecificSGradeGearRewardData(gearDefinitionId));
    public IReward CreateEnhancedSGradeGearReward(string gearDefinitionId) => Create(new EnhancedSGradeGearRewardData(gearDefinitionId));
    public IReward CreateRandomSGradeGearReward(int count) => Create(new RandomSGradeGearRewardData(count));
    public IReward CreateSpecificDesignsReward(int count, GearSlotType slotType) => Create(new SpecificDesignsRewardData(count, slotType));
    public IReward CreateRandomDesignsReward(int count) => Create(new RandomDesignsRewardData(count, ERewardType.RandomDesigns));

    public IReward CreateRandomSpecificDesignsReward(int count) =>
        Create(new RandomDesignsRewardData(count, ERewardType.RandomSpecificDesigns));

    public IReward CreateRandomChestKeysReward(uint amount, float rareWeight, float epicWeight, float sWeight) =>
        Create(new RandomChestKeysRewardData(amount, rareWeight, epicWeight, sWeight));

    public IReward CreateSpecificGearReward(string gearDefinitionId, string rarityDefinitionId) =>
        Create(new SpecificGearRewardData(gearDefinitionId, rarityDefinitionId));

    public IReward CreateSpecificGearSetReward(IGearSetDefinition set, IGearRarityDefinition rarity, int amount) =>
        Create(new SpecificGearSetRewardData(set.GetDefinitionId(), rarity.GetDefinitionId(), amount));

    /// <summary>
    /// The amount is clamped to the range of int rather than cast: 3,000,000,000 becomes
    /// 2,147,483,647, where an unchecked cast would give -1,294,967,296.
    /// </summary>
    public IReward CreateRandomGearReward(long amount, IGearRarityDefinition rarity, bool isMerged) =>
        Create(new RandomGearRewardData(int.CreateSaturating(amount), rarity.Rarity, isMerged));

    /// <summary>
    /// Random gear records hold the Rarity value, while the specific gear and gear set records hold
    /// the definition id of the rarity.
    /// </summary>
    public IReward CreateRandomGearSpecificSlotReward(IGearRarityDefinition rarity, GearSlotType slotType) =>
        Create(new RandomGearSpecificSlotRewardData(rarity.Rarity, slotType));
}
