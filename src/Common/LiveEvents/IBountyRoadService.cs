namespace Brimvale.Common.LiveEvents;

/// <summary>A row of rewards that are taken in order.</summary>
public interface IBountyRoadService
{
    bool GetIsAvailable();

    /// <summary>Whether the player has come far enough for it.</summary>
    bool IsUnlockedRevamp();

    /// <summary>Back to the first reward of the first road.</summary>
    void ResetClaimedRewards();
}
