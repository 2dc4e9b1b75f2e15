using Brimvale.Common.Battle;
using Brimvale.Common.Campaign;
using Brimvale.Common.GameFlow;
using Brimvale.Common.MainMenu;
using Brimvale.Common.Settings;
using Brimvale.Engine.Injection;
using Brimvale.Engine.Interface;
using Brimvale.Launcher.GameFlow.Signals;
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
    SignalBus _signals;
    bool _isAnswered;

    string Warning => _battle.GetResumePoint() switch
    {
        { Phase: EBattlePhase.Won } => "pause.leave.won",
        { PurpleStars: > 0 } => "pause.leave.stars",
        _ => "pause.leave.text",
    };

    void Construct(IMainChapterService chapters, IMainChaptersBattleService battle, IGameFlowService gameFlow,
        IMainChapterAnalytics analytics, SignalBus signals) =>
        (_chapters, _battle, _gameFlow, _analytics, _signals) = (chapters, battle, gameFlow, analytics, signals);

    public override void OnShowStart()
    {
        var chapter = _battle.GetChapterIndex() + 1;
        _chapter.Show(chapter);
        _scenery.Drawing = _chapters.GetChapterDefinition(chapter).GetMenuImageRectangle();
        _waveText.SetKey("home.resume.wave", _battle.GetWaveIndex() + 1, _chapters.GetStageInfoForChapter(chapter)?.Waves.Count ?? 0);
    }

    void BUTTON_Resume() => Answer(resume: true);

    void BUTTON_Cancel() => _panelService.Open<IConfirmationPanel>(new ConfirmationPanelData(() => Answer(resume: false))
    {
        Deed = ("home.resume.giveUp.title", "home.resume.giveUp"),
        Warning = Warning,
    });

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
        _signals.Fire(new BattleEndedSignal(BattleStatisticsContainer.Of(_battle.GetResumePoint())));
        _chapters.SetIsChapterLevelInProgress(false);
        _chapters.LeaveMainChapter();
        _analytics.LogWaveLose();
    }
}
