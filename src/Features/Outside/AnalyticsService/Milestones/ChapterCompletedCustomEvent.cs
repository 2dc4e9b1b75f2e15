/*
 * Marks the milestone of completing a given chapter: the top completed chapter is compared with
 * the target at each change of it and once all saves are loaded.
 */
using Brimvale.Common.Campaign;
using Brimvale.Common.Data;
using Brimvale.Engine.Injection;

namespace Brimvale.Features.Analytics;

public sealed class ChapterCompletedCustomEvent : ZarnokCustomEvent
{
    readonly IMainChapterService _chapters;
    readonly int _target;

    public ChapterCompletedCustomEvent(string eventName, int count, MilestoneServices services, IMainChapterService chapters,
        IDataHandler saves) : base(eventName, services)
    {
        (_chapters, _target) = (chapters, count);
        // The fields must be set before this, because Watch may check the threshold at once.
        Watch(() => chapters.OnTopCompletedChapterChanged += TrySendEventIfConditionsMet,
            () => chapters.OnTopCompletedChapterChanged -= TrySendEventIfConditionsMet);
        saves.WhenAllDataLoaded(TrySendEventIfConditionsMet);
    }

    protected override bool AreThresholdConditionsToSendEventMet() => _chapters.GetTopCompletedChapter() >= _target;

    public sealed class Factory : Factory<string, int, ChapterCompletedCustomEvent>;
}
