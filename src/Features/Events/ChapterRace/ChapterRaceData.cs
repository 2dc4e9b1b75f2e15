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

    /// <summary>One copy holds whole: that with a race to run or claim, then the later one, then that with more stars.</summary>
    protected override void MergeProgressWith(BaseLiveEventData data)
    {
        var other = (ChapterRaceData)data;
        if (Weigh(other).CompareTo(Weigh(this)) < 0) return;

        (Players, RaceEntered, Score) = (other.Players, other.RaceEntered, other.Score);
        (LastSeenTotalNewChapters, LastSeenMaxStars) = (other.LastSeenTotalNewChapters, other.LastSeenMaxStars);
        TopCompletedChapterOnEventStart = other.TopCompletedChapterOnEventStart;
        MaxStarsCollectedOnEventStart = other.MaxStarsCollectedOnEventStart;
        TakeWindowOf(other);
    }

    (bool IsOpen, DateTime Start, int Stars) Weigh(ChapterRaceData copy) =>
        (copy.Players.Count > 0 && !copy.IsAhead && !IsFinished(copy.StartTime), copy.StartTime,
            copy.Players.Find(player => player.IsLocalPlayer)?.GetProgression() ?? 0);
}

public sealed class ChapterRaceRepository(IDataHandler handler, ChapterRaceData data)
    : BaseLiveEventRepository<ChapterRaceData>(handler, data)
{
    /// <summary>Replaced by each load; whoever changes it saves.</summary>
    public ChapterRaceData Data => _data;
}
