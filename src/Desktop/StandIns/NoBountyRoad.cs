/*
 * Reports the bounty road as unavailable and not unlocked, and ignores resets.
 */
using Brimvale.Common.LiveEvents;

namespace Brimvale.Desktop.StandIns;

sealed class NoBountyRoad : IBountyRoadService
{
    public bool GetIsAvailable() => false;

    public bool IsUnlockedRevamp() => false;
    public void ResetClaimedRewards() { }
}
