using System.Collections;
using Brimvale.Common.LiveEvents;
using Brimvale.Common.Sequence;
using Brimvale.Common.Time;

namespace Brimvale.Features.Sequence;

/// <summary>Tells the race's shortcut that the player has moved on. It stays due until the shortcut has noted that as seen.</summary>
public sealed class ChapterRaceNewChapterCompletedSequenceTrigger(IDateTimeService time, IChapterRaceService? race = null)
    : ISequenceTrigger
{
    public event Action? OnSequenceTriggered;

    public Action? OnFinishedDelegate { get; set; }
    public bool ShouldBreakSequenceAfterComplete => true;

    public bool ShouldTriggerSequence => time.ServerTimeAvailable
        && race is { EventState: LiveEventState.ActiveJoined, MyPlayer: { } player }
        && player.NewProgression > race.LastSeenTotalNewChapters;

    public IEnumerator TriggerSequence()
    {
        OnSequenceTriggered?.Invoke();
        yield break;
    }
}
