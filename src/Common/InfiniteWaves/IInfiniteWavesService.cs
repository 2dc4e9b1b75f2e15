using Brimvale.Common.LiveEvents;

namespace Brimvale.Common.InfiniteWaves;

/// <summary>The event in which a hero fights until he falls.</summary>
public interface IInfiniteWavesService : ILiveEvent
{
    /// <summary>An attempt has begun and not ended.</summary>
    bool IsInProgress { get; }

    /// <summary>The attempt is over and has gathered rewards.</summary>
    bool CanClaimRoadmapRewards { get; }

    void EndAttempt(int lastCompletedWave);
}
