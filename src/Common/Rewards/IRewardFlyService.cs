using System.Numerics;

namespace Brimvale.Common.Rewards;

public enum RewardFlyDestination { None, DailyPacks, SeasonPass, Wallet, Custom }

/// <summary>One flight of icons, for a reward that is granted already.</summary>
/// <param name="OverrideAmount">From 1 on, it stands in place of the reward's own amount.</param>
/// <param name="StartPosition">In the window; purple stars have a start of their own.</param>
public readonly record struct RewardFlyData(
    IRewardInfo Reward, int OverrideAmount = 0, Vector2 StartPosition = default, RewardFlyDestination Destination = default);

/// <summary>Keeps flights from the screen on which a reward was won until the hub shows them. Nothing of it is saved.</summary>
public interface IRewardFlyService
{
    /// <summary>A screen adds, while it shows, what names its place for a reward, or null.</summary>
    event Func<RewardFlyData, Transform?>? ResolveGenericTarget;

    event Action? RequestCloseRewardFly;

    bool HasPendingRewards { get; }

    /// <summary>Purple stars go to the front of the queue, all else to its end.</summary>
    void AddReward(RewardFlyData data);

    /// <summary>All go to the end of the queue.</summary>
    void AddRewards(IEnumerable<RewardFlyData> rewards);

    IReadOnlyList<RewardFlyData> GetPendingRewards();
    IReadOnlyList<RewardFlyData> ConsumePendingRewards();

    /// <summary>The first live answer of the resolvers.</summary>
    Transform? GetGenericTarget(RewardFlyData rewardFlyData);

    void RequestCloseRewardFlyPanel();
}

/// <summary>A feature to whose places purple stars fly.</summary>
public interface IPurpleStarsDestination
{
    /// <summary>Asked once for each star; null when there is no place for another.</summary>
    Transform? GetIconTarget();

    /// <summary>One star has landed.</summary>
    void NotifyPurpleStarCollected();
}
