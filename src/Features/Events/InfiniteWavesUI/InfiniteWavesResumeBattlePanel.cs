/*
 * Names the wave at which an interrupted run would go on, and lets the player resume or give up.
 * Resuming loads the battle scene, while giving up closes the attempt in the service, which then
 * sends the score.
 */
using Brimvale.Common.Campaign;
using Brimvale.Common.GameFlow;
using Brimvale.Common.InfiniteWaves;
using Brimvale.Engine.Interface;
using Brimvale.Launcher.GameFlow;

namespace Brimvale.UI.Events.InfiniteWaves;

/// <summary>Offers to go on with an interrupted run. Giving up ends the attempt with the waves that it has cleared.</summary>
public sealed class InfiniteWavesResumeBattlePanel : AResumeBattlePanel, IInfiniteWavesResumeBattlePanel
{
    UILiveEventBanner _banner;
    Text _waveText;

    IInfiniteWavesService _waves;
    IInfiniteWavesBattleService _battle;
    IGameFlowService _gameFlow;

    protected override IMainChaptersBattleService Battle => _battle;

    protected override string Warning => "waves.leave";

    void Construct(IInfiniteWavesService waves, IInfiniteWavesBattleService battle, IGameFlowService gameFlow) =>
        (_waves, _battle, _gameFlow) = (waves, battle, gameFlow);

    public override void OnShowStart()
    {
        _banner.Show(_waves);
        // ReachedWave counts cleared waves, so a run with 7 cleared goes on at wave 8.
        _waveText.SetKey("waves.resume", _waves.ReachedWave + 1);
    }

    protected override void Resume() => _gameFlow.GoToInfiniteWavesScenePreloader();

    /// <summary>
    /// Passing the stored wave back leaves the result as it was.
    /// </summary>
    protected override void GiveUp() => _waves.EndAttempt(_waves.ReachedWave);
}
