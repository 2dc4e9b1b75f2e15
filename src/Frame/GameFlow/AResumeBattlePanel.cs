using Brimvale.Common.Battle;
using Brimvale.Common.Campaign;
using Brimvale.Common.MainMenu;
using Brimvale.Common.Settings;
using Brimvale.Engine.Injection;
using Brimvale.Launcher.GameFlow.Signals;
using Brimvale.UI.Panels;

namespace Brimvale.Launcher.GameFlow;

/// <summary>Offers to go on with a battle that was interrupted, and asks before it is given up.</summary>
public abstract class AResumeBattlePanel : UIPanel<UIResumeBattlePanelData>
{
    SignalBus _signals;
    bool _isAnswered;

    protected abstract IMainChaptersBattleService Battle { get; }

    /// <summary>The key of what giving up costs.</summary>
    protected abstract string Warning { get; }

    void Construct(SignalBus signals) => _signals = signals;

    protected abstract void Resume();

    protected abstract void GiveUp();

    // It may have ended on another device while the question stood here.
    protected void BUTTON_Resume() => Answer(resume: Battle.HasBattleToResume());

    protected void BUTTON_Cancel() => _panelService.Open<IConfirmationPanel>(new ConfirmationPanelData(() => Answer(resume: false))
    {
        Deed = ("home.resume.giveUp.title", "home.resume.giveUp"),
        Warning = Warning,
    });

    void Answer(bool resume)
    {
        if (_isAnswered) return;
        _isAnswered = true;
        if (!resume)
        {
            _signals.Fire(new BattleEndedSignal(BattleStatisticsContainer.Of(Battle.GetResumePoint())));
            GiveUp();
        }
        Close();
        _panelData?.OnClose(resume);
        if (resume) Resume();
    }
}
