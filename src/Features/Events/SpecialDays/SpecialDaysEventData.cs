using Brimvale.Common.Data;
using Brimvale.Common.LiveEvents;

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
    public DateTime EventStartDate;
    public DateTime DateWhenNextRewardWillBeGenerated;
    public bool IsPremiumPurchased;
    public List<SpecialDaysEventRewardsStatus> RewardsStatuses = [];
    public bool WasUnclaimedRewardsSentToMail;

    /// <summary>This cycle has used up a purchase, which a device that was left behind must not bring back.</summary>
    public bool HasPremiumLapsed;

    public TutorialEventStatus TutorialEventStatus = TutorialEventStatus.Completed;

    // The later cycle wins whole. Within one, each present is as far as it is on either device.
    public override void MergeWith(BaseData data)
    {
        var other = (SpecialDaysEventData)data;
        if (other.EventStartDate < EventStartDate) return;
        if (other.EventStartDate > EventStartDate)
        {
            (EventStartDate, DateWhenNextRewardWillBeGenerated, RewardsStatuses) = (other.EventStartDate, default, []);
            (EventJoined, IsPremiumPurchased, WasUnclaimedRewardsSentToMail, HasPremiumLapsed) = (false, false, false, false);
        }

        IsPremiumPurchased = HoldsPremiumBeside(other) || other.HoldsPremiumBeside(this);
        HasPremiumLapsed |= other.HasPremiumLapsed;
        EventJoined |= other.EventJoined;
        WasUnclaimedRewardsSentToMail |= other.WasUnclaimedRewardsSentToMail;
        DateWhenNextRewardWillBeGenerated = Max(DateWhenNextRewardWillBeGenerated, other.DateWhenNextRewardWillBeGenerated);
        TutorialEventStatus = Max(TutorialEventStatus, other.TutorialEventStatus);
        foreach (var (day, theirs) in other.RewardsStatuses.Index())
        {
            if (day == RewardsStatuses.Count) RewardsStatuses.Add(new());
            foreach (var free in new[] { true, false }) RewardsStatuses[day].Of(free) = Max(RewardsStatuses[day].Of(free), theirs.Of(free));
        }
    }

    static T Max<T>(T first, T second) => Comparer<T>.Default.Compare(first, second) >= 0 ? first : second;

    bool HoldsPremiumBeside(SpecialDaysEventData other) => IsPremiumPurchased && (HasPremiumLapsed || !other.HasPremiumLapsed);
}

public sealed class SpecialDaysEventRepository(IDataHandler handler, SpecialDaysEventData data)
    : DataRepository<SpecialDaysEventData>(handler, data)
{
    /// <summary>Replaced by each load; whoever changes it saves.</summary>
    public SpecialDaysEventData Data => _data;
}
