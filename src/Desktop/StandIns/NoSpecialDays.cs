/*
 * Reports the special days event as unavailable and its premium as not purchased, and ignores
 * resets.
 */
using Brimvale.Common.LiveEvents;

namespace Brimvale.Desktop.StandIns;

sealed class NoSpecialDays : ISpecialDaysEventService
{
    public bool IsEventAvailable() => false;

    public bool IsPremiumPurchased() => false;
    public void ResetClaimedRewards() { }
}
