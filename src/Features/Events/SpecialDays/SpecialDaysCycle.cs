using Brimvale.Common.Time;

namespace Brimvale.Features.SpecialDays;

/// <summary>How far the player has come in a cycle that is not the running one.</summary>
public sealed class SpecialDaysCycle
{
    /// <summary>The ticks of its start.</summary>
    public long Start;

    public bool EventJoined;
    [SavedDate(EClock.Server, Days = 1)] public DateTime DateWhenNextRewardWillBeGenerated;
    public bool IsPremiumPurchased;
    public List<SpecialDaysEventRewardsStatus> RewardsStatuses = [];
    public int LettersSent;
}
