/*
 * Draws a number of regular gear pieces of one rarity at the claim. Each starts as a definition id
 * with a rarity rank, the list may then be merged, and what is left is added as specific gear
 * rewards. The definition makes only rewards that are not merged.
 */
using Brimvale.Common.Currencies;
using Brimvale.Common.Gear;
using Brimvale.Common.PlayerLevel;

namespace Brimvale.Features.Rewards.Providers;

public sealed class RandomGearRewardData(int amount, int rarity, bool isMerged)
    : AmountRewardData<int>(amount, ERewardType.RandomGear), IRandomGearWithRarityRewardInfo
{
    public int Rarity = rarity;

    /// <summary>Pieces that are drawn three times arrive as one of the next rarity.</summary>
    public bool IsMerged = isMerged;

    protected override object Subject => Rarity;

    public int GetRarity() => Rarity;

    /// <summary>
    /// Merging changes what the claim yields, so records that differ only in that must not count as
    /// equal.
    /// </summary>
    public override bool Equals(RewardData? other) => base.Equals(other) && other is RandomGearRewardData same && same.IsMerged == IsMerged;
}

public sealed class RandomGearReward(RandomGearRewardData data, IGearService gear, IRewardsService rewards, IGearMergeService merges,
    ICurrencyConversionService conversion, IPlayerLevelService levels) : CompoundReward<RandomGearRewardData>(data)
{
    public override bool IsAvailable() => levels.IsFeatureLevelReached(FeatureEnum.Gear);

    /// <summary>
    /// Counts the pieces as drawn, before any merging, and multiplies as a long.
    /// </summary>
    public override long GetDiamondsValue() => (long)conversion.GetDiamondsForRandomGearRarity(rewardData.Rarity) * rewardData.Amount;

    protected override IRewardInfo? OnClaim()
    {
        // A negative amount becomes 0, as Enumerable.Range throws on a negative count. The list is
        // needed too, since a lazy query would draw again on every pass.
        var pieces = Enumerable.Range(0, Math.Max(rewardData.Amount, 0))
            .Select(_ => new MergeableGearItem(gear.GetRandomRegularGearDefinition().GetDefinitionId(), rewardData.Rarity)).ToList();
        // Must come before the loop, which turns the ranks that merging leaves in the list into
        // rarity ids.
        if (rewardData.IsMerged) merges.MergeItemsInList(pieces);
        foreach (var piece in pieces)
        {
            AddReward(rewards.CreateSpecificGearReward(piece.DefinitionId, gear.GetRarity(piece.Rarity).GetDefinitionId()));
        }

        return null;
    }
}

public sealed class RandomGearRewardDefinition : RewardDefinition
{
    int _amount;
    GearRarityDefinition _gearRarityDefinition;

    public override IEnumerable<IReward> GetReward(Container container)
    {
        yield return container.Resolve<IRewardsService>().CreateRandomGearReward(_amount, _gearRarityDefinition, isMerged: false);
    }
}
