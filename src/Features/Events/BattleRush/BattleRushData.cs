using System.ComponentModel.DataAnnotations;
using Brimvale.Common.BattleRush;
using Brimvale.Common.Data;
using Brimvale.Common.LiveEvents;

namespace Brimvale.Features.Events.BattleRush;

public sealed class BattleRushData : BaseLiveEventData
{
    public const int NoChapterYet = -1;

    /// <summary>The seasons joined so far.</summary>
    [Range(0, 99999)] public int SeasonIndex;

    /// <summary>Of the season to which the ladder belongs; between two seasons the event's own dates are the next one's.</summary>
    public DateTime SeasonStart;

    [Range(NoChapterYet, 9999)] public int StartChapterIndex = NoChapterYet;
    public List<BattleRushItemStatus> ItemStatuses = [];
    public bool WasUnclaimedRewardsSentToMail;
    public int AttemptsCount;

    /// <summary>The later season holds whole. Within one, each stage is as far as it is on either device.</summary>
    public override void MergeWith(BaseData data)
    {
        var other = (BattleRushData)data;
        if (other.SeasonStart < SeasonStart) return;

        if (other.SeasonStart > SeasonStart)
        {
            base.MergeWith(other);
            (SeasonStart, SeasonIndex, StartChapterIndex) = (other.SeasonStart, other.SeasonIndex, other.StartChapterIndex);
            (ItemStatuses, AttemptsCount) = (other.ItemStatuses, other.AttemptsCount);
            WasUnclaimedRewardsSentToMail = other.WasUnclaimedRewardsSentToMail;
            return;
        }

        if (other.StartTime > StartTime) base.MergeWith(other);
        StartChapterIndex =
            new[] { StartChapterIndex, other.StartChapterIndex }.Where(index => index >= 0).DefaultIfEmpty(NoChapterYet).Min();
        AttemptsCount = Math.Min(AttemptsCount, other.AttemptsCount);
        WasUnclaimedRewardsSentToMail |= other.WasUnclaimedRewardsSentToMail;
        foreach (var (index, theirs) in other.ItemStatuses.Index())
        {
            if (index == ItemStatuses.Count) ItemStatuses.Add(theirs);
            else if (theirs > ItemStatuses[index]) ItemStatuses[index] = theirs;
        }
    }
}

public sealed class BattleRushRepository(IDataHandler handler, BattleRushData data) : BaseLiveEventRepository<BattleRushData>(handler, data)
{
    /// <summary>Replaced by each load; whoever changes it saves.</summary>
    public BattleRushData Data => _data;

    /// <summary>The stages below it count as won.</summary>
    public void SetRewardStatus(int index, BattleRushItemStatus status)
    {
        while (_data.ItemStatuses.Count <= index) _data.ItemStatuses.Add(BattleRushItemStatus.Unlocked);
        _data.ItemStatuses[index] = status;
        Save();
    }
}
