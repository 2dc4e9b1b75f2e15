/*
 * Ties an analytics event to the player's top completed chapter reaching a target.
 */
using Brimvale.Common.Campaign;
using Brimvale.Engine.Injection;

namespace Brimvale.Features.Analytics;

public sealed class ChapterCompletedCustomEvent : ZarnokCustomEvent
{
    readonly IMainChapterService _chapters;
    readonly int _target;

    /// <summary>
    /// The fields are filled before Watch is called, so that a check started from there on finds
    /// the service and the target.
    /// </summary>
    public ChapterCompletedCustomEvent(string eventName, int count, MilestoneServices services, IMainChapterService chapters)
        : base(eventName, services)
    {
        (_chapters, _target) = (chapters, count);

        // The campaign also raises this when its save has been read.
        Watch(() => chapters.OnTopCompletedChapterChanged += TrySendEventIfConditionsMet,
            () => chapters.OnTopCompletedChapterChanged -= TrySendEventIfConditionsMet);
    }

    /// <summary>
    /// Passing the target counts as well: with a target of 5, chapter 4 isn't enough, while 5 and 7
    /// are.
    /// </summary>
    protected override bool AreThresholdConditionsToSendEventMet() => _chapters.GetTopCompletedChapter() >= _target;

    public sealed class Factory : Factory<string, int, ChapterCompletedCustomEvent>;
}
