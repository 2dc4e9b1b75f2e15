/*
 * Grants shards of one skill card and passes on what the card cannot take. OnClaim splits the
 * amount by the card's missing shards, adds the card's share to it, and adds a random reward of
 * the same rarity for the rest. It then writes the granted share back to rewardData, where
 * TrackAnalytics reads the amount. The definition turns its configured id and amount into such a
 * reward.
 */
using Brimvale.Common.CardUpgrades;
using Brimvale.Common.Currencies;

namespace Brimvale.Features.Rewards.Providers;

public sealed class SpecificCardUpgradeRewardData(string skillCardId, int amount)
    : AmountRewardData<int>(amount, ERewardType.SpecificCardUpgradeShard), ISpecificCardUpgradeRewardInfo
{
    public string SkillCardId = skillCardId;

    protected override object Subject => SkillCardId;

    public string GetSkillCardId() => SkillCardId;
}

/// <summary>Shards of one card; what it can no longer take goes to other cards of its rarity.</summary>
public sealed class SpecificCardUpgradeReward(SpecificCardUpgradeRewardData data, ICardUpgradeService cards, IRewardsService rewards,
    ICurrencyConversionService conversion) : CompoundReward<SpecificCardUpgradeRewardData>(data), ICustomTrackingReward
{
    const int MostShardsReported = 999;

    /// <summary>
    /// Looked up anew on each read, and null when the service finds no such card.
    /// </summary>
    ICardUpgradeServiceItem? Card => cards.GetServiceItem(rewardData?.SkillCardId ?? "");

    public override bool IsAvailable() => Card is { } card ? card.GetMissingShardsForMaxLevel() > 0 : !cards.NoMoreCardsToDrop();

    public override long GetDiamondsValue() =>
        Card is { } card ? conversion.GetDiamondsForSpecificRarityCardUpgradeAmount(card.RarityType, rewardData.Amount) : 0;

    protected override IRewardInfo? OnClaim()
    {
        if (Card is not { } card) return null;

        // With 10 shards and room for 4, granted is 4 and overflow is 6. The overflow must be
        // worked out before Amount is overwritten below.
        var granted = Math.Min(rewardData.Amount, card.GetMissingShardsForMaxLevel());
        if (granted > 0) card.AddShards(granted);
        if (rewardData.Amount - granted is > 0 and var overflow && !cards.NoMoreCardsToDrop())
            AddReward(rewards.CreateSpecificRarityRandomCardUpgradeReward(card.CardDefinition.GetRarityData(), "", overflow));

        if (granted < 1) return null;
        rewardData.Amount = granted;
        return rewardData;
    }

    public void TrackAnalytics(EAnalyticsPlacementType placementType, EAnalyticsRewardSourceType rewardSourceType)
    {
        // An amount of 999 is still reported, 1000 is not.
        if (rewardData.Amount <= MostShardsReported && Card is { } card)
            card.AnalyticsService.TrackCardReceived(card, rewardData.Amount, placementType);
    }
}

public sealed class SpecificCardUpgradeRewardDefinition : RewardDefinition
{
    string _skillCardDefinitionId = "";
    int _amount;

    /// <summary>
    /// GetReward is an iterator, so a missing id throws when its result is enumerated, not when it
    /// is called.
    /// </summary>
    public string GetSkillCardDefinitionId() => _skillCardDefinitionId != ""
        ? _skillCardDefinitionId
        : throw new InvalidOperationException($"Missing skill card reference for reward definition {Id}.");

    public override IEnumerable<IReward> GetReward(Container container)
    {
        yield return container.Resolve<IRewardsService>().CreateSpecificCardUpgradeReward(GetSkillCardDefinitionId(), _amount);
    }
}
