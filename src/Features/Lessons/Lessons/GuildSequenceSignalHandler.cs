/*
 * Runs a lesson of a single step, which points at the tab with the routine last received by
 * signal.
 */
using System.Collections;
using Brimvale.Common.Campaign;
using Brimvale.Common.GameConfigs.Configs;
using Brimvale.Common.PlayerLevel;
using Brimvale.Launcher.GameFlow.Signals;
using Brimvale.Launcher.GameFlow.UI;

namespace Brimvale.Features.Lessons;

/// <summary>Points at the Guild tab, which the hub offers to do only in a game that has one.</summary>
public sealed class GuildSequenceSignalHandler(LessonStage stage, IMainChapterService chapters, IPlayerLevelService levels,
    GameConfig config) : LessonHandler<QueryGuildSequenceSignal, RunGuildSequenceSignal>(stage)
{
    readonly Highlighter<Action<Action>> _tab = new();

    /// <summary>
    /// Without a routine there is nothing to point with, so the lesson isn't due until one has been
    /// received. MinLevel is compared with chapters, not with the player's level: at 5, a top
    /// completed chapter of 4 is enough.
    /// </summary>
    protected override bool IsDue => !Tutorial.GetIsGuildCompleted() && config.GuildConfig.IsEnabled && _tab.Routine != null
        && chapters.GetTopCompletedChapter() + 1 >= config.GuildConfig.MinLevel && levels.HasUnlocked(FeatureEnum.Guild);

    protected override void ListenToMore() => Listen<SetGuildHighlightSignal>(signal => _tab.Routine = signal.Delegate);

    protected override IEnumerator Teach(RunGuildSequenceSignal signal)
    {
        Block();
        yield return PointWith(_tab);
    }

    protected override void MarkAsTaught() => Tutorial.SetIsGuildCompleted(true);
}
