using Brimvale.Common.Data;
using Brimvale.Common.LiveEvents;

namespace Brimvale.Features.Events.ChapterRace;

public sealed class ChapterRaceData : BaseLiveEventData
{
    /// <summary>The player first; empty between races.</summary>
    public List<ChapterRacePlayerData> Players = [];
    public bool RaceEntered;
    public int LastSeenTotalNewChapters;
    public int TopCompletedChapterOnEventStart;
    public int MaxStarsCollectedOnEventStart;
    public int LastSeenMaxStars;
    public int Score;

    /// <summary>The start of the last race that was claimed, which no other device's copy brings back.</summary>
    public DateTime LastFinishedStart;

    /// <summary>One copy holds whole: that with a race to run or claim, then the later one, then that with more stars.</summary>
    public override void MergeWith(BaseData data)
    {
        var other = (ChapterRaceData)data;
        if (other.LastFinishedStart > LastFinishedStart) LastFinishedStart = other.LastFinishedStart;
        if (Weigh(other).CompareTo(Weigh(this)) < 0) return;

        (Players, RaceEntered, Score) = (other.Players, other.RaceEntered, other.Score);
        (LastSeenTotalNewChapters, LastSeenMaxStars) = (other.LastSeenTotalNewChapters, other.LastSeenMaxStars);
        TopCompletedChapterOnEventStart = other.TopCompletedChapterOnEventStart;
        MaxStarsCollectedOnEventStart = other.MaxStarsCollectedOnEventStart;
        base.MergeWith(other);
    }

    (bool IsOpen, DateTime Start, int Stars) Weigh(ChapterRaceData copy) =>
        (copy.Players.Count > 0 && copy.StartTime > LastFinishedStart, copy.StartTime,
            copy.Players.Find(player => player.IsLocalPlayer)?.GetProgression() ?? 0);
}

public sealed class ChapterRaceRepository(IDataHandler handler, ChapterRaceData data)
    : BaseLiveEventRepository<ChapterRaceData>(handler, data)
{
    /// <summary>Replaced by each load; whoever changes it saves.</summary>
    public ChapterRaceData Data => _data;
}
