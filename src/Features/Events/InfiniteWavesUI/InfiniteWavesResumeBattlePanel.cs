using Brimvale.Common.Battle;
using Brimvale.Common.GameFlow;
using Brimvale.Common.InfiniteWaves;
using Brimvale.Common.Settings;
using Brimvale.Engine.Injection;
using Brimvale.Engine.Interface;
using Brimvale.Launcher.GameFlow.Signals;
using Brimvale.UI.Panels;

namespace Brimvale.UI.Events.InfiniteWaves;

/// <summary>Offers to go on with a run that was interrupted. Giving up ends the attempt with the waves that it has cleared.</summary>
public sealed class InfiniteWavesResumeBattlePanel : UIPanel<InfiniteWavesResumeBattlePanelData>, IInfiniteWavesResumeBattlePanel
{
    UILiveEventBanner _banner;
    Text _waveText;

    IInfiniteWavesService _waves;
    IInfiniteWavesBattleService _battle;
    IGameFlowService _gameFlow;
    SignalBus _signals;
    bool _isAnswered;

    void Construct(IInfiniteWavesService waves, IInfiniteWavesBattleService battle, IGameFlowService gameFlow, SignalBus signals) =>
        (_waves, _battle, _gameFlow, _signals) = (waves, battle, gameFlow, signals);

    public override void OnShowStart()
    {
        _banner.Show(_waves);
        _waveText.SetKey("waves.resume", _waves.ReachedWave + 1);
    }

    void BUTTON_Resume() => Answer(resume: _waves.IsInProgress);

    void BUTTON_Cancel() => _panelService.Open<IConfirmationPanel>(new ConfirmationPanelData(() => Answer(resume: false))
    {
        Deed = ("home.resume.giveUp.title", "home.resume.giveUp"),
        Warning = "waves.leave",
    });

    void Answer(bool resume)
    {
        if (_isAnswered) return;
        _isAnswered = true;
        if (!resume)
        {
            _signals.Fire(new BattleEndedSignal(BattleStatisticsContainer.Of(_battle.GetResumePoint())));
            _waves.EndAttempt(_waves.ReachedWave);
        }
        Close();
        _panelData?.OnClose(resume);
        if (resume) _gameFlow.GoToInfiniteWavesScenePreloader();
    }
}
