using Brimvale.Common.LiveEvents;
using Brimvale.Common.Players;
using Brimvale.Common.Rewards;

namespace Brimvale.Common.InfiniteWaves;

/// <summary>How far the player's one attempt of a round has come.</summary>
public enum PlayingState
{
    NotStarted,
    /// <summary>Play was pressed; the battle has not set itself up yet.</summary>
    Started,
    /// <summary>The battle runs, or can be resumed.</summary>
    InProgress,
    /// <summary>Over, and its prizes wait on the road.</summary>
    Finished,
    Claimed,
}

/// <summary>A prize on the road, for clearing a wave.</summary>
/// <param name="IsLeagueReward">The promotion stands in its place.</param>
public sealed record RoadmapReward(int Wave, IReward Reward, bool IsLeagueReward);

/// <summary>The event in which a hero fights until he falls, once a round, and the server places him among his league.</summary>
public interface IInfiniteWavesService : IServerEvent
{
    event Action? OnAttemptEnded;

    PlayingState PlayingState { get; }

    /// <summary>The round to which the attempt belongs.</summary>
    string AttemptRoundId { get; }

    /// <summary>An attempt has begun and not ended.</summary>
    bool IsInProgress { get; }

    bool HasPlayedOnce { get; }

    /// <summary>The attempt is over and has gathered rewards.</summary>
    bool CanClaimRoadmapRewards { get; }

    /// <summary>The waves that the attempt has cleared.</summary>
    int ReachedWave { get; }

    /// <summary>The attempt has cleared the wave of the promotion, and there is a higher league.</summary>
    bool HasEarnedPromotion { get; }

    /// <summary>The promotion is claimed; it takes effect in the next round.</summary>
    bool HasChangedLeague { get; }

    /// <summary>The most waves of any attempt in this league.</summary>
    long BestScore { get; }

    /// <summary>The seconds that the attempt has been played.</summary>
    int SessionLength { get; set; }

    InfiniteWavesLeague GetCurrentLeague();
    InfiniteWavesLeague GetNextLeague();

    /// <summary>Of a player on the world's board; Wood for anybody else.</summary>
    InfiniteWavesLeague GetUserLeague(IRankedUserInfo user);

    /// <summary>Lowest wave first.</summary>
    IReadOnlyList<RoadmapReward> GetRoadmapRewards();

    /// <summary>The prize that comes after so many cleared waves; none past the road's end.</summary>
    RoadmapReward? GetNextReward(int waveIndex);

    /// <summary>What a place in the group is paid; none for a place without a prize.</summary>
    IReward? GetLocalLeaderboardReward(int rank);

    /// <summary>Does nothing to an attempt that has begun.</summary>
    void StartAttempt();

    void SetPlayingState(PlayingState state);
    void SubmitProgressScore(int waveIndex);

    /// <summary>Does nothing unless an attempt is in progress.</summary>
    void EndAttempt(int lastCompletedWave);

    void MarkChangeLeague();

    /// <summary>Grants and shows the prizes that the attempt reached, once.</summary>
    void ClaimCollectedRewards();

    /// <summary>Another of the player's devices has had the road's prizes.</summary>
    void ForgoCollectedRewards();

    /// <summary>By which the server knows the prizes of this attempt's road.</summary>
    string RoadPrizeId { get; }
}
