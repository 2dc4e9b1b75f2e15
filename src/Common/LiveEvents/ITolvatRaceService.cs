using System.Numerics;
using Brimvale.Common.Rewards;

namespace Brimvale.Common.LiveEvents;

/// <summary>The race for balls, against 49 bots. Ranks, tiers and the pot are those of the last <c>ForceUpdateEvent</c>.</summary>
public interface ITolvatRaceService : ILiveEvent
{
    event Action? OnPlayerTotalBallsCacheChanged;
    event Action? OnPoolRewardsChanged;

    /// <summary>There is a race to run or to claim, but nothing of it can happen before the server's time is known.</summary>
    bool IsWaitingForServer { get; }

    /// <summary>In the room's order; empty outside a race.</summary>
    IReadOnlyList<TolvatRacePlayerInfo> Players { get; }

    /// <summary>None until the list of participants has been made.</summary>
    TolvatRacePlayerInfo? MyPlayer { get; }

    BigInteger CoinsInPool { get; }
    int DesignsInPool { get; }

    /// <summary>Pays the place's prizes, shows them, and moves on to the next race.</summary>
    IEnumerable<IRewardInfo> ClaimRewards(Action? onAllShown = null);

    void AddCollectedBalls(long amount);

    /// <summary>Until the player has first looked at the places, the bots take it easy.</summary>
    void MarkOpened();

    int GetTierForTotalCollectedBalls(long total);
    int GetTotalRequiredBallsForTier(int tier);
    float GetCurrentTierProgress01ForPlayerForTotalBallsCollected(long total);

    /// <summary>What runners in these tiers have put into the pot.</summary>
    void GetRewardsForPlayerTiers(IEnumerable<int> tiers, out BigInteger coins, out int designs);

    /// <summary>The pot at the end of an ordinary race.</summary>
    void GetFullPoolRewards(out BigInteger coins, out int designs);

    /// <summary>The player has seen where everybody stands.</summary>
    void CachePlayersTotalBalls();

    /// <summary>Each runner's balls as the player last saw them, by id.</summary>
    IReadOnlyDictionary<string, long> GetCachedPlayersTotalBalls();

    /// <summary>What the player lacks for the next tier.</summary>
    int BallsToNextTier => MyPlayer is { } own ? GetTotalRequiredBallsForTier(own.TierReached + 1) - own.TotalCollectedBalls : 0;
}

public interface ITolvatRaceConfig : ILiveEventConfig
{
    /// <summary>The chance that a fallen enemy drops a race ball.</summary>
    float EnemyBallDropProbability { get; }
}
