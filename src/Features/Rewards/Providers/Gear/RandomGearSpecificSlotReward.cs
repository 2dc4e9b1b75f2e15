/*
 * Gives one regular gear piece of a set slot and rarity, drawn at the claim among the pieces that
 * fit the slot. The record keeps the slot type and the rarity's rank. The claim looks up the
 * rarity by that rank and adds a specific gear reward for the two together.
 */
using Brimvale.Common.Currencies;
using Brimvale.Common.Gear;
using Brimvale.Common.Utilities;

namespace Brimvale.Features.Rewards.Providers;

public sealed class RandomGearSpecificSlotRewardData(int rarity, GearSlotType slotType)
    : RewardData(ERewardType.RandomGearSpecificSlot), IRandomGearSpecificSlotRewardInfo
{
    public int Rarity = rarity;
    public GearSlotType SlotType = slotType;

    public int GetRarity() => Rarity;

    public GearSlotType GetSlotType() => SlotType;

    public override bool Equals(RewardData? other) =>
        other is RandomGearSpecificSlotRewardData same && (same.Rarity, same.SlotType) == (Rarity, SlotType);
}

public sealed class RandomGearSpecificSlotReward(RandomGearSpecificSlotRewardData data, IGearService gear, IRewardsService rewards,
    ICurrencyConversionService conversion, IRandom random) : CompoundReward<RandomGearSpecificSlotRewardData>(data)
{
    /// <summary>
    /// Priced by rarity alone, so the slot makes no difference to the value.
    /// </summary>
    public override long GetDiamondsValue() => conversion.GetDiamondsForRandomGearRarity(rewardData.Rarity);

    protected override IRewardInfo? OnClaim()
    {
        // The draw settles only the piece; a gear definition is paired with its rarity in the next
        // step.
        var piece = gear.RegularGearDefinitions.Where(definition => definition.SlotType == rewardData.SlotType).GetRandomElement(random);
        // A rank that no rarity has makes the lookup throw, and then nothing is added.
        AddReward(rewards.CreateSpecificGearReward(piece, gear.GetRarity(rewardData.Rarity)));
        return null;
    }
}

public sealed class RandomGearSpecificSlotRewardDefinition : RewardDefinition
{
    GearRarityDefinition _gearRarityDefinition;
    GearSlotType _gearSlotType;

    public override IEnumerable<IReward> GetReward(Container container)
    {
        yield return container.Resolve<IRewardsService>().CreateRandomGearSpecificSlotReward(_gearRarityDefinition, _gearSlotType);
    }
}
