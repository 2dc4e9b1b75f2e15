using Brimvale.Common.LiveEvents;

namespace Brimvale.Desktop.StandIns;

sealed class NoSpecialDays : ISpecialDaysEventService
{
    public bool GetIsAvailable() => false;
    public void ResetClaimedRewards() { }
}
