using Brimvale.Common.GameFlow;
using Brimvale.Common.InfiniteWaves;
using Brimvale.Engine.Interface;
using Brimvale.UI.Panels;

namespace Brimvale.UI.Events.InfiniteWaves;

/// <summary>Offers to go on with a run that was interrupted. Giving up ends the attempt with the waves that it has cleared.</summary>
public sealed class InfiniteWavesResumeBattlePanel : UIPanel<InfiniteWavesResumeBattlePanelData>, IInfiniteWavesResumeBattlePanel
{
    UILiveEventBanner _banner;
    Text _waveText;

    IInfiniteWavesService _waves;
    IGameFlowService _gameFlow;
    bool _isAnswered;

    void Construct(IInfiniteWavesService waves, IGameFlowService gameFlow) => (_waves, _gameFlow) = (waves, gameFlow);

    public override void OnShowStart()
    {
        _banner.Show(_waves);
        _waveText.SetKey("waves.resume", _waves.ReachedWave + 1);
    }

    void BUTTON_Resume() => Answer(resume: _waves.IsInProgress);
    void BUTTON_Cancel() => Answer(resume: false);

    void Answer(bool resume)
    {
        if (_isAnswered) return;
        _isAnswered = true;
        if (!resume) _waves.EndAttempt(_waves.ReachedWave);
        Close();
        _panelData?.OnClose(resume);
        if (resume) _gameFlow.GoToInfiniteWavesScenePreloader();
    }
}
