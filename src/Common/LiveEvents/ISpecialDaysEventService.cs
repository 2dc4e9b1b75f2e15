namespace Brimvale.Common.LiveEvents;

/// <summary>The event of a few special days.</summary>
public interface ISpecialDaysEventService
{
    bool IsEventAvailable();

    bool IsPremiumPurchased();
    void ResetClaimedRewards();
}
