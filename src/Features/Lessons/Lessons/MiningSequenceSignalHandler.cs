using System.Collections;
using Brimvale.Common.GameConfigs.Configs;
using Brimvale.Common.Mining;
using Brimvale.Launcher.GameFlow.Signals;
using Brimvale.Launcher.GameFlow.UI;

namespace Brimvale.Features.Lessons;

/// <summary>Leads to a mine that lies among the events. No queue asks for it at present: the mine is the last step of the pets.</summary>
public sealed class MiningSequenceSignalHandler(LessonStage stage, IMiningService mining, GameConfig config)
    : LessonHandler<QueryMiningSequenceSignal, RunMiningSequenceSignal>(stage)
{
    readonly Highlighter<Action<Action>> _element = new();

    protected override bool IsDue => !Tutorial.GetIsMiningCompleted() && mining.IsAvailable() && !config.MiningConfig.PlaceInPetsScreen;

    protected override void ListenToMore() => Listen<SetMiningHighlightSignal>(signal => _element.Routine = signal.Delegate);

    protected override IEnumerator Teach(RunMiningSequenceSignal signal)
    {
        Block();
        yield return PointWith(_element);
        yield return PointWith(_element);
    }

    protected override void MarkAsTaught() => Tutorial.SetIsMiningCompleted(true);
}
