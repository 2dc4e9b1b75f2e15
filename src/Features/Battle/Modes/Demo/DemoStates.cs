/*
 * Replaces the steps of a chapter that a trial does differently: another battle panel opens, card
 * selection drops most of its extras, and the results end in demo panels. Both result states play
 * the outcome first, then wait for their panel to close, and only then exit.
 */
using System.Collections;
using Brimvale.Common.PanelService;
using Brimvale.Features.Battle.Hud;
using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.Flow;

// Where a hero's trial differs from a chapter.

public sealed class DemoBattleStartState(IPanelService panels) : BattleStartState
{
    protected override void OpenBattlePanel() => panels.Open<DemoBattlePanel>();

    // The gear is the player's own, and the trial shows the hero.
    protected override void PrepareGear(UnitBehaviour hero) { }
}

public sealed class DemoSelectSkillState : SelectSkillState
{
    /// <summary>
    /// The index counts from 0, so a trial in the first chapter offers no videos, and one at index
    /// 1 or later does.
    /// </summary>
    protected override bool OffersVideos => Battle.GetChapterIndex() > 0;
    protected override bool HasLuck => false;
    protected override bool ForcesTakeAll => false;
    protected override bool OffersGrid => false;

    protected override void ShowInterstitialIfConditionMet() { }
}

public sealed class DemoWinState : ResultState
{
    protected override IEnumerator Play()
    {
        yield return ShowVictory();
        yield return Panels.Show<IDemoWinPanel>(onClose => new DemoWinPanelData(onClose));
        Exit();
    }
}

public sealed class DemoLoseState : ResultState
{
    protected override IEnumerator Play()
    {
        // The wave is counted from 1 for the panel: falling at index 3 of 10 waves reads as wave 4
        // of 10.
        var (wave, waves) = (Battle.GetWaveIndex() + 1, Battle.GetStageInfo().Waves.Count);
        yield return ShowDefeat();
        yield return Panels.Show<IDemoLosePanel>(onClose => new DemoLosePanelData(wave, waves, onClose));
        Exit();
    }
}
