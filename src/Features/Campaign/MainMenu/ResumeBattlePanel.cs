using Brimvale.Common.Campaign;
using Brimvale.Common.GameFlow;
using Brimvale.Common.MainMenu;
using Brimvale.Engine.Interface;
using Brimvale.UI.FightPanel;
using Brimvale.UI.Panels;

namespace Brimvale.UI.MainMenu;

/// <summary>Offers to go on with a battle that was interrupted.</summary>
public sealed class ResumeBattlePanel : UIPanel<UIResumeBattlePanelData>, IResumeBattlePanel
{
    ChapterLabel _chapter;
    SceneryView _scenery;
    Text _waveText;

    IMainChapterService _chapters;
    IMainChaptersBattleService _battle;
    IGameFlowService _gameFlow;
    IMainChapterAnalytics _analytics;
    bool _isAnswered;

    void Construct(IMainChapterService chapters, IMainChaptersBattleService battle, IGameFlowService gameFlow,
        IMainChapterAnalytics analytics) => (_chapters, _battle, _gameFlow, _analytics) = (chapters, battle, gameFlow, analytics);

    public override void OnShowStart()
    {
        var chapter = _battle.GetChapterIndex() + 1;
        _chapter.Show(chapter);
        _scenery.Drawing = _chapters.GetChapterDefinition(chapter).GetMenuImageRectangle();
        _waveText.SetKey("home.resume.wave", _battle.GetWaveIndex() + 1, _chapters.GetStageInfoForChapter(chapter)?.Waves.Count ?? 0);
    }

    void BUTTON_Resume() => Answer(resume: true);
    void BUTTON_Cancel() => Answer(resume: false);

    void Answer(bool resume)
    {
        if (_isAnswered) return;
        _isAnswered = true;
        Close();
        _panelData?.OnClose(resume);
        if (resume)
        {
            // Another one may have been selected since, on another device.
            _chapters.SetSelectedChapterLevel(_battle.GetChapterIndex() + 1);
            _gameFlow.GoToBattleSceneLoader();
            return;
        }
        _chapters.SetIsChapterLevelInProgress(false);
        _chapters.LeaveMainChapter();
        _analytics.LogWaveLose();
    }
}
