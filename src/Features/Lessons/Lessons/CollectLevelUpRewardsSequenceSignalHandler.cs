using System.Collections;
using Brimvale.Common.PlayerLevel;
using Brimvale.Launcher.GameFlow.Signals;
using Brimvale.Launcher.GameFlow.UI;

namespace Brimvale.Features.Lessons;

/// <summary>Leads to the chests of the levels that bring something new.</summary>
public sealed class CollectLevelUpRewardsSequenceSignalHandler(LessonStage stage, IPlayerLevelService levels)
    : LessonHandler<QueryCollectLevelUpRewardsSequenceSignal, RunCollectLevelUpRewardsSequenceSignal>(stage)
{
    readonly Highlighter<Action<Action>> _portrait = new(), _chests = new();

    protected override bool IsDue =>
        levels.GetAllLevel().Take(levels.GetPlayerLevel() + 1).Skip(levels.GetOpenedRewards()).Any(level => level.ForceOpen);

    protected override bool LeadsBackHome => true;

    protected override void ListenToMore()
    {
        Listen<SetCollectLevelUpRewardsDisplaySignal>(signal => _portrait.Routine = signal.Delegate);
        Listen<SetCollectLevelUpRewardsHighlightSignal>(signal => _chests.Routine = signal.Delegate);
    }

    protected override IEnumerator Teach(RunCollectLevelUpRewardsSequenceSignal signal)
    {
        Block();
        yield return WaitFor(() => _portrait.Routine != null);
        yield return UntilDone(_portrait.Routine!);
        do yield return PointWith(_chests);
        while (_chests.Routine != null && IsDue);

        // LEVEL UP waits for the rewards to land, and FIGHT! lies where the chest's last button was.
        yield return Wait.While(() => AreIconsFlying);
    }
}
