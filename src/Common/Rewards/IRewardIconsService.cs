using System.Numerics;

namespace Brimvale.Common.Rewards;

/// <summary>Lets icons of rewards that have been granted fly to their counters.</summary>
public interface IRewardIconsService
{
    /// <summary>Raised at each icon's arrival.</summary>
    event Action<ERewardType>? OnRewardIconCollected;

    /// <summary>Raised when <see cref="GetAmountOnTheWay"/> of that kind has changed.</summary>
    event Action<ERewardType>? OnAmountOnTheWayChanged;

    /// <summary>Rewards that one screen has left for the hub to fly.</summary>
    IReadOnlyList<RewardIconData> PendingRewards { get; }

    void OnRewardCollected(ERewardType rewardType);

    /// <summary>Lets them fly now.</summary>
    void AnimateRewards(IEnumerable<RewardIconData> rewards);

    void AddPendingRewards(IEnumerable<RewardIconData> rewards);
    void ClearPendingRewards();

    /// <summary>Names the counter of a kind; the first stays until it is unregistered.</summary>
    void RegisterTargetProvider(ERewardType rewardType, Transform target);

    void UnregisterTargetProvider(ERewardType rewardType);
    bool TryGetTarget(ERewardType rewardType, out Transform target);

    /// <summary>Whether icons are flying.</summary>
    bool InRewardFlow();

    /// <summary>What is pending or flying of a kind. A counter leaves it out, so that it counts up as the icons arrive.</summary>
    BigInteger GetAmountOnTheWay(ERewardType rewardType);
}
