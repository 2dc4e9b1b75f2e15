using Brimvale.Common.Time;
using Newtonsoft.Json;

namespace Brimvale.Features.Events.ChapterRace;

/// <summary>A race that waits until the clock is right again: see <see cref="ChapterRaceData"/>.</summary>
public sealed class LeftChapterRace
{
    [SavedDate(EClock.Server, Days = SavedDateAttribute.Any)] public DateTime StartTime, EndTime;
    public List<ChapterRacePlayerData> Players = [];
    public bool RaceEntered;
    public int LastSeenTotalNewChapters;
    public int TopCompletedChapterOnEventStart;
    public int MaxStarsCollectedOnEventStart;
    public int LastSeenMaxStars;
    public int Score;

    /// <summary>The player's own.</summary>
    [JsonIgnore] public int Stars => Players.Find(player => player.IsLocalPlayer)?.GetProgression() ?? 0;
}
