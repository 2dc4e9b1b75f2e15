using Brimvale.Common.Data;
using Brimvale.Common.LiveEvents;
using Brimvale.Common.Time;

namespace Brimvale.Features.SpecialDays;

/// <summary>A save that says ShouldStart gets one cycle of its own, from today.</summary>
public enum TutorialEventStatus { None, ShouldStart, Completed }

public sealed class SpecialDaysEventRewardsStatus
{
    public SpecialDaysEventRewardStatus FreeRewardStatus;
    public SpecialDaysEventRewardStatus PremiumRewardStatus;

    public ref SpecialDaysEventRewardStatus Of(bool free) => ref free ? ref FreeRewardStatus : ref PremiumRewardStatus;
}

public sealed class SpecialDaysEventData : BaseData
{
    public bool EventJoined;

    /// <summary>The service turns from a cycle that is still to come to the running one, and back when its time has come.</summary>
    [SavedDate(EClock.Server, Days = SavedDateAttribute.Any)] public DateTime EventStartDate;

    [SavedDate(EClock.Server, Days = 1)] public DateTime DateWhenNextRewardWillBeGenerated;
    public bool IsPremiumPurchased;
    public List<SpecialDaysEventRewardsStatus> RewardsStatuses = [];
    public bool WasUnclaimedRewardsSentToMail;

    /// <summary>Of this cycle. Only a clock that was wrong makes it more than one.</summary>
    public int LettersSent;

    /// <summary>The cycle before or, while the clock is behind, after this one: a clock that is set right goes on with it.</summary>
    public SpecialDaysCycle? OtherCycle;

    /// <summary>The cycles that are over for good, by the ticks of their start.</summary>
    public List<long> FinishedCycles = [];

    /// <summary>This cycle has used up a purchase, which a device that was left behind must not bring back.</summary>
    public bool HasPremiumLapsed;

    public TutorialEventStatus TutorialEventStatus = TutorialEventStatus.Completed;

    /// <summary>Saves from before the count of letters don't say what one has brought.</summary>
    public void CountOldLetter()
    {
        if (!WasUnclaimedRewardsSentToMail || LettersSent > 0) return;
        foreach (var day in RewardsStatuses)
            foreach (var free in new[] { true, false })
                if (day.Of(free) == SpecialDaysEventRewardStatus.AvailableToClaim && (free || HasPremiumLapsed))
                    day.Of(free) = SpecialDaysEventRewardStatus.Claimed;
    }

    /// <returns>Whether the player has been in that cycle.</returns>
    public bool TurnTo(DateTime start)
    {
        CountOldLetter();
        var next = OtherCycle?.Start == start.Ticks ? OtherCycle : null;
        if (next == null && OtherCycle != null) FinishedCycles.Add(OtherCycle.Start);

        // What was paid too late for its cycle counts for the next.
        var isLatePayment = IsPremiumPurchased && WasUnclaimedRewardsSentToMail && next == null;
        OtherCycle = EventStartDate == default ? null : new()
        {
            Start = EventStartDate.Ticks,
            EventJoined = EventJoined,
            DateWhenNextRewardWillBeGenerated = DateWhenNextRewardWillBeGenerated,
            IsPremiumPurchased = HasPremiumLapsed || (IsPremiumPurchased && !isLatePayment),
            RewardsStatuses = RewardsStatuses,
            LettersSent = LettersSent,
        };
        (EventStartDate, WasUnclaimedRewardsSentToMail, HasPremiumLapsed) = (start, false, false);
        (EventJoined, IsPremiumPurchased) = (next?.EventJoined ?? false, next?.IsPremiumPurchased ?? isLatePayment);
        (RewardsStatuses, LettersSent) = (next?.RewardsStatuses ?? [], next?.LettersSent ?? 0);
        if (next == null)
        {
            DateWhenNextRewardWillBeGenerated = default;
            return false;
        }

        // A look ahead into the cycle has given presents that the days to come don't give again.
        var firstDayWithout = start.AddDays(RewardsStatuses.Count(day => day.FreeRewardStatus != SpecialDaysEventRewardStatus.Locked));
        DateWhenNextRewardWillBeGenerated = Max(next.DateWhenNextRewardWillBeGenerated, firstDayWithout);
        return true;
    }

    // The copy with the earlier cycle goes on to the later one. Within each, every present is as far as it is on either device.
    public override void MergeWith(BaseData data)
    {
        var other = (SpecialDaysEventData)data;
        if (other.EventStartDate > EventStartDate) TurnTo(other.EventStartDate);
        if (other.EventStartDate < EventStartDate) other.TurnTo(EventStartDate);
        FinishedCycles = [.. FinishedCycles.Union(other.FinishedCycles)];

        IsPremiumPurchased = HoldsPremiumBeside(other) || other.HoldsPremiumBeside(this);
        HasPremiumLapsed |= other.HasPremiumLapsed;
        EventJoined |= other.EventJoined;
        WasUnclaimedRewardsSentToMail |= other.WasUnclaimedRewardsSentToMail;
        LettersSent = Math.Max(LettersSent, other.LettersSent);
        DateWhenNextRewardWillBeGenerated = Max(DateWhenNextRewardWillBeGenerated, other.DateWhenNextRewardWillBeGenerated);
        TutorialEventStatus = Max(TutorialEventStatus, other.TutorialEventStatus);
        MergeStatuses(RewardsStatuses, other.RewardsStatuses);
        MergeOtherCycle(other.OtherCycle);
    }

    static T Max<T>(T first, T second) => Comparer<T>.Default.Compare(first, second) >= 0 ? first : second;

    static void MergeStatuses(List<SpecialDaysEventRewardsStatus> own, List<SpecialDaysEventRewardsStatus> other)
    {
        foreach (var (day, theirs) in other.Index())
        {
            if (day == own.Count) own.Add(new());
            foreach (var free in new[] { true, false }) own[day].Of(free) = Max(own[day].Of(free), theirs.Of(free));
        }
    }

    void MergeOtherCycle(SpecialDaysCycle? theirs)
    {
        if (theirs == null || theirs.Start == EventStartDate.Ticks) return;
        if (OtherCycle?.Start != theirs.Start)
        {
            var (kept, dropped) = theirs.Start > (OtherCycle?.Start ?? 0) ? (theirs, OtherCycle) : (OtherCycle, theirs);
            if (dropped != null) FinishedCycles.Add(dropped.Start);
            OtherCycle = kept;
            return;
        }

        MergeStatuses(OtherCycle.RewardsStatuses, theirs.RewardsStatuses);
        OtherCycle.EventJoined |= theirs.EventJoined;
        OtherCycle.IsPremiumPurchased |= theirs.IsPremiumPurchased;
        OtherCycle.LettersSent = Math.Max(OtherCycle.LettersSent, theirs.LettersSent);
    }

    bool HoldsPremiumBeside(SpecialDaysEventData other) => IsPremiumPurchased && (HasPremiumLapsed || !other.HasPremiumLapsed);
}

public sealed class SpecialDaysEventRepository(IDataHandler handler, SpecialDaysEventData data)
    : DataRepository<SpecialDaysEventData>(handler, data)
{
    /// <summary>Replaced by each load; whoever changes it saves.</summary>
    public SpecialDaysEventData Data => _data;
}
