/*
 * Shows which chapter and wave an interrupted battle had reached, and carries out the choice to
 * resume it or give it up. The battle service counts chapters and waves from 0, while the labels
 * and the chapter service's lookups count from 1.
 */
using Brimvale.Common.Campaign;
using Brimvale.Common.GameFlow;
using Brimvale.Common.MainMenu;
using Brimvale.Engine.Interface;
using Brimvale.Launcher.GameFlow;
using Brimvale.UI.FightPanel;

namespace Brimvale.UI.MainMenu;

/// <summary>Offers to go on with an interrupted chapter.</summary>
public sealed class ResumeBattlePanel : AResumeBattlePanel, IResumeBattlePanel
{
    ChapterLabel _chapter;
    SceneryView _scenery;
    Text _waveText;

    IMainChapterService _chapters;
    IMainChaptersBattleService _battle;
    IGameFlowService _gameFlow;
    IMainChapterAnalytics _analytics;

    protected override IMainChaptersBattleService Battle => _battle;

    /// <summary>
    /// The first match wins, so a battle already won gives the text for a win even if it also has
    /// purple stars.
    /// </summary>
    protected override string Warning => _battle.GetResumePoint() switch
    {
        { Phase: EBattlePhase.Won } => "pause.leave.won",
        { PurpleStars: > 0 } => "pause.leave.stars",
        _ => "pause.leave.text",
    };

    void Construct(IMainChapterService chapters, IMainChaptersBattleService battle, IGameFlowService gameFlow,
        IMainChapterAnalytics analytics) => (_chapters, _battle, _gameFlow, _analytics) = (chapters, battle, gameFlow, analytics);

    public override void OnShowStart()
    {
        var chapter = _battle.GetChapterIndex() + 1;
        _chapter.Show(chapter);
        _scenery.Drawing = _chapters.GetChapterDefinition(chapter).GetMenuImageRectangle();
        // Wave index 2 is shown as wave 3. A chapter without stage info gives a total of 0 instead
        // of failing.
        _waveText.SetKey("home.resume.wave", _battle.GetWaveIndex() + 1, _chapters.GetStageInfoForChapter(chapter)?.Waves.Count ?? 0);
    }

    protected override void Resume()
    {
        // Another one may have been selected since, on another device.
        _chapters.SetSelectedChapterLevel(_battle.GetChapterIndex() + 1);
        _gameFlow.GoToBattleSceneLoader();
    }

    /// <summary>
    /// Clears the progress mark, leaves the chapter and logs the battle as a lost wave.
    /// </summary>
    protected override void GiveUp()
    {
        _chapters.SetIsChapterLevelInProgress(false);
        _chapters.LeaveMainChapter();
        _analytics.LogWaveLose();
    }
}
