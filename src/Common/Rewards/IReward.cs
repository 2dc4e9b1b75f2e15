using Brimvale.Common.Analytics;

namespace Brimvale.Common.Rewards;

/// <summary>Something that the player can be given, once.</summary>
public interface IReward
{
    /// <summary>Gives it and returns what the reward panel lists; a claimed reward gives nothing.</summary>
    List<IRewardInfo> Claim(EAnalyticsPlacementType placementType, EAnalyticsRewardSourceType rewardSourceType);

    IEnumerable<IRewardInfo> GetNestedPreviews();
    List<string> GetPackUpgradeHistory();
    IRewardInfo GetPreview();
    RewardData GetRewardData();
    bool IsClaimed();

    /// <summary>Makes it claimable again.</summary>
    void ResetReward();

    bool IsAvailable();

    /// <summary>
    /// False once nothing of the player's can use more of it, ever, as jokers when all cards of their kind have their shards. Prizes are
    /// given all the same, but nobody sells it.
    /// </summary>
    bool IsOfUse();

    /// <summary>Whether an offer or a shop may hold it for this player.</summary>
    bool CanBeSold => IsAvailable() && IsOfUse() && !IsClaimed();

    /// <summary>What it is worth in diamonds, by which offers value their contents.</summary>
    long GetDiamondsValue();

    int GetSortOrder();
}
