/*
 * Opens a card pack as a compound reward. The claim counts the opening, rolls cards and then
 * bonuses from the record, and adds each result as a nested reward. Tracking reports the nested
 * previews together with the last entry of the upgrade history, which the constructor fills from
 * the record.
 */
using Brimvale.Common.RewardPacks;
using Brimvale.Features.RewardPacks;

namespace Brimvale.Features.Rewards.Providers;

/// <summary>A card pack. Its content is rolled at the claim, against the cards that the player has by then.</summary>
public sealed class PackCardReward : CompoundReward<PackCardRewardData>, ICustomTrackingReward
{
    readonly PackCardRoll _cards;
    readonly PackBonusRoll _bonuses;
    readonly IRewardPacksService _packs;
    readonly IRewardPackAnalyticsService _analytics;

    public PackCardReward(PackCardRewardData data, PackCardRoll cards, PackBonusRoll bonuses, IRewardPacksService packs,
        IRewardPackAnalyticsService analytics) : base(data)
    {
        (_cards, _bonuses, _packs, _analytics) = (cards, bonuses, packs, analytics);
        // Tracking names the pack by the last id in here, and as "unknown" if the list is empty.
        GetPackUpgradeHistory().AddRange(data.CardPackUpgradeHistoryIds);
    }

    public override long GetDiamondsValue() => rewardData.Price;

    /// <summary>Before all else, the dearest first.</summary>
    public override int GetSortOrder() => -rewardData.Price - 1000;

    protected override IRewardInfo? OnClaim()
    {
        _packs.IncrementTotalOpenedPacks();
        List<IReward> content =
            [.. _cards.Roll(rewardData.Infos, rewardData.CardDuplicateBoostData), .. _bonuses.Roll(rewardData.BonusItemData)];
        // Only when both rolls come out empty, so that an opened pack holds at least one reward.
        if (content.Count == 0) content.Add(_bonuses.CreateFallback());
        content.ForEach(AddReward);
        return null;
    }

    /// <summary>
    /// The claim returns null, so the answer must not depend on the record passed in.
    /// </summary>
    protected override bool ShouldTrack(IRewardInfo? info) => true;

    public void TrackAnalytics(EAnalyticsPlacementType placementType, EAnalyticsRewardSourceType rewardSourceType) =>
        _analytics.TrackRewardPackOpened(GetPackUpgradeHistory().LastOrDefault("unknown"), placementType, [.. GetNestedPreviews()]);
}
