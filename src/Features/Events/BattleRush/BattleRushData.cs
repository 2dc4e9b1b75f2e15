using System.ComponentModel.DataAnnotations;
using Brimvale.Common.BattleRush;
using Brimvale.Common.Data;
using Brimvale.Common.LiveEvents;
using Brimvale.Common.Time;

namespace Brimvale.Features.Events.BattleRush;

public sealed class BattleRushData : BaseLiveEventData
{
    public const int NoChapterYet = -1;
    const int KeptLadders = 3;

    /// <summary>A wrong clock has begun the season.</summary>
    bool _isSeasonAhead;

    /// <summary>The seasons joined so far.</summary>
    [Range(0, 99999)] public int SeasonIndex;

    /// <summary>Of the season to which the ladder belongs; between two seasons the event's own dates are the next one's.</summary>
    [SavedDate(EClock.Server, Days = SavedDateAttribute.Any)] public DateTime SeasonStart;

    [Range(NoChapterYet, 9999)] public int StartChapterIndex = NoChapterYet;
    public List<BattleRushItemStatus> ItemStatuses = [];
    public bool WasUnclaimedRewardsSentToMail;
    public int AttemptsCount;

    /// <summary>The ladders before it: a clock that is set right needs one again, and finds what was paid.</summary>
    public List<BattleRushLadder> EarlierLadders = [];

    /// <summary>Goes on with that season's ladder, or begins it. The oldest is closed for good.</summary>
    public void TurnTo(DateTime season)
    {
        var next = EarlierLadders.Find(ladder => ladder.Start == season.Ticks)
            ?? new() { Start = season.Ticks, SeasonIndex = SeasonIndex + 1 };
        Keep([.. EarlierLadders.Where(ladder => ladder != next), Current()]);
        Take(next);
    }

    /// <summary>The prize of an earlier season's stage has gone by post, and waits on no ladder to which the clock may lead back.</summary>
    public void MarkPaid(DateTime season, int stage)
    {
        if (EarlierLadders.Find(ladder => ladder.Start == season.Ticks)?.ItemStatuses is not { } statuses) return;
        while (statuses.Count <= stage) statuses.Add(BattleRushItemStatus.Claimed);
        statuses[stage] = BattleRushItemStatus.Claimed;
    }

    public void Take(BattleRushLadder ladder)
    {
        SeasonStart = new(Math.Clamp(ladder.Start, 0, DateTime.MaxValue.Ticks), DateTimeKind.Utc);
        (SeasonIndex, StartChapterIndex, ItemStatuses) = (ladder.SeasonIndex, ladder.StartChapterIndex, ladder.ItemStatuses);
        (WasUnclaimedRewardsSentToMail, AttemptsCount) = (ladder.WasUnclaimedRewardsSentToMail, ladder.AttemptsCount);
    }

    public override bool GoBack(IDateTimeService time)
    {
        _isSeasonAhead = SeasonStart > time.ServerNow;
        return base.GoBack(time);
    }

    /// <summary>The later season holds. Within each, every stage is as far as it is on either device.</summary>
    protected override void MergeProgressWith(BaseLiveEventData data)
    {
        var other = (BattleRushData)data;
        var season = SeasonStart;
        if (Weigh(other).CompareTo(Weigh(this)) > 0)
        {
            season = other.SeasonStart;
            TakeWindowOf(other);
        }

        var ladders = new[] { this, other }.SelectMany(copy => copy.EarlierLadders.Append(copy.Current()))
            .GroupBy(ladder => ladder.Start, (_, copies) => copies.Aggregate(BattleRushLadder.Merge))
            .OrderBy(ladder => ladder.Start).ToList();
        var current = ladders.Single(ladder => ladder.Start == season.Ticks);
        Keep([.. ladders.Where(ladder => ladder != current)]);
        Take(current);
    }

    static (DateTime Season, DateTime Start) Weigh(BattleRushData copy) =>
        (copy._isSeasonAhead ? default : copy.SeasonStart, copy.StartTime);

    BattleRushLadder Current() => new()
    {
        Start = SeasonStart.Ticks,
        SeasonIndex = SeasonIndex,
        StartChapterIndex = StartChapterIndex,
        ItemStatuses = ItemStatuses,
        WasUnclaimedRewardsSentToMail = WasUnclaimedRewardsSentToMail,
        AttemptsCount = AttemptsCount,
    };

    void Keep(List<BattleRushLadder> ladders)
    {
        ladders.RemoveAll(ladder => ladder.Start == 0 || FinishedWindows.Contains(ladder.Start));
        FinishedWindows.AddRange(ladders.SkipLast(KeptLadders).Select(ladder => ladder.Start));
        EarlierLadders = [.. ladders.TakeLast(KeptLadders)];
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
