using Brimvale.Common.Data;
using Brimvale.Common.LiveEvents;
using Brimvale.Common.Time;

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

    /// <summary>Races that a changed clock has led away from.</summary>
    public List<LeftChapterRace> LeftRaces = [];

    /// <summary>What older saves have in place of <see cref="BaseLiveEventData.FinishedWindows"/>. It is only read.</summary>
    public DateTime LastFinishedStart { set => FinishedWindows = [.. FinishedWindows.Union(value == default ? [] : [value.Ticks])]; }

    public LeftChapterRace GetRace() => new()
    {
        StartTime = StartTime,
        EndTime = EndTime,
        Players = Players,
        RaceEntered = RaceEntered,
        LastSeenTotalNewChapters = LastSeenTotalNewChapters,
        TopCompletedChapterOnEventStart = TopCompletedChapterOnEventStart,
        MaxStarsCollectedOnEventStart = MaxStarsCollectedOnEventStart,
        LastSeenMaxStars = LastSeenMaxStars,
        Score = Score,
    };

    /// <summary>The window itself stays.</summary>
    public void SetRace(LeftChapterRace race)
    {
        (Players, RaceEntered, Score) = (race.Players, race.RaceEntered, race.Score);
        (LastSeenTotalNewChapters, LastSeenMaxStars) = (race.LastSeenTotalNewChapters, race.LastSeenMaxStars);
        TopCompletedChapterOnEventStart = race.TopCompletedChapterOnEventStart;
        MaxStarsCollectedOnEventStart = race.MaxStarsCollectedOnEventStart;
    }

    /// <summary>
    /// One copy's race goes on: that which is to run or claim, then the later one, then that with more stars. The other one waits, if the
    /// player has run in it.
    /// </summary>
    protected override void MergeProgressWith(BaseLiveEventData data)
    {
        var other = (ChapterRaceData)data;
        var (race, waiting) = (GetRace(), other.GetRace());
        if (Weigh(other).CompareTo(Weigh(this)) >= 0)
        {
            (race, waiting) = (waiting, race);
            TakeWindowOf(other);
        }

        var left = LeftRaces.Concat(other.LeftRaces).ToList();
        if (waiting.Stars > 0) left.Add(waiting);
        if (race.Players.Count > 0) race = left.Where(copy => copy.StartTime == race.StartTime).Append(race).MaxBy(copy => copy.Stars)!;
        SetRace(race);
        LeftRaces = [];
        foreach (var copies in left.GroupBy(copy => copy.StartTime).OrderBy(copies => copies.Key))
        {
            if (!IsFinished(copies.Key) && (race.Players.Count == 0 || copies.Key != race.StartTime))
                LeftRaces.Leave(copies.MaxBy(copy => copy.Stars)!);
        }
    }

    (bool IsOpen, DateTime Start, int Stars) Weigh(ChapterRaceData copy) =>
        (copy.Players.Count > 0 && !copy.IsAhead && !IsFinished(copy.StartTime), copy.StartTime, copy.GetRace().Stars);
}

public sealed class ChapterRaceRepository(IDataHandler handler, ChapterRaceData data)
    : BaseLiveEventRepository<ChapterRaceData>(handler, data)
{
    /// <summary>Replaced by each load; whoever changes it saves.</summary>
    public ChapterRaceData Data => _data;
}
