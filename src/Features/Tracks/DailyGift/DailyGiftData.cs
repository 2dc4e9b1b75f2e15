using Brimvale.Common.DailyGift;
using Brimvale.Common.Time;

namespace Brimvale.Features.DailyGift;

public sealed class DailyGiftData : BaseData
{
    /// <summary>One for each day that has been reached.</summary>
    public List<DailyGiftStatus> DailyGiftStatuses = [];

    /// <summary>The date on which the calendar last went on.</summary>
    [SavedDate(EClock.Device)] public DateTime LastLoginDateTime;

    // Each day is as far as it is on either device. The date is that of the calendar that has come further, or came as far first: a
    // device that was left behind has spent today on a day that the other has had already, and today's gift is still to come.
    public override void MergeWith(BaseData data)
    {
        var other = (DailyGiftData)data;
        var lead = other.DailyGiftStatuses.Count - DailyGiftStatuses.Count;
        if (lead > 0 || lead == 0 && other.LastLoginDateTime < LastLoginDateTime) LastLoginDateTime = other.LastLoginDateTime;
        foreach (var (day, status) in other.DailyGiftStatuses.Index())
        {
            if (day == DailyGiftStatuses.Count) DailyGiftStatuses.Add(status);
            else if (status > DailyGiftStatuses[day]) DailyGiftStatuses[day] = status;
        }
    }
}

public sealed class DailyGiftRepository(IDataHandler handler, DailyGiftData data) : DataRepository<DailyGiftData>(handler, data)
{
    public IReadOnlyList<DailyGiftStatus> Statuses => _data.DailyGiftStatuses;

    public DateTime GetLastLoginDateTime() => _data.LastLoginDateTime;
    public void SetLastLoginDateTime(DateTime date) => Change(ref _data.LastLoginDateTime, date);

    /// <summary>The days before it that were not reached yet are unlocked.</summary>
    public void SetRewardStatus(int day, DailyGiftStatus status)
    {
        while (Statuses.Count <= day) _data.DailyGiftStatuses.Add(DailyGiftStatus.Unlocked);
        _data.DailyGiftStatuses[day] = status;
        Save();
    }

    public void ResetRepository()
    {
        (_data.DailyGiftStatuses, _data.LastLoginDateTime) = ([], default);
        Save();
    }
}
