/*
 * Passes signals and a few durations between parts of the battle that need not know each other.
 * Each trigger method raises its event at once, and the handlers run before it returns. Signals
 * are not stored, so whoever subscribes late misses earlier ones, while the durations stay
 * readable until they are overwritten or reset.
 */
namespace Brimvale.Common.Battle;

// What the battle's states, board and panels tell each other through the service. None of it is saved.
public abstract partial class ABattleService
{
    float _deckBattlePhaseSeconds;
    float _deckVisibleSeconds;
    /// <summary>
    /// A running sum, which InitializeBattle sets back to zero for new and resumed battles alike.
    /// </summary>
    float _cardSelectionSeconds;

    public event Action? OnExperienceBallDropped;
    public event Action<bool>? OnBattleUIVisibilityChangeTriggered;
    public event Action<bool>? OnIsCollectingBallsChanged;
    public event Action<int, ScreenPoint[], int>? OnCollectBallsStartedWithCount;
    public event Action? OnRunningStarted;
    public event Action? OnNextWaveReached;
    public event Action? OnBallsCollectStarted;
    public event Action? OnBallsCollectEnded;
    public event Action<bool>? OnHigscorePlaying;
    public event Action<bool>? OnDeckUIToggled;

    /// <summary>
    /// Without subscribers this does nothing, as do the other methods that raise events here.
    /// </summary>
    public void RaiseExperienceBallDropped() => OnExperienceBallDropped?.Invoke();
    public void TriggerBattleUIVisibilityChange(bool show) => OnBattleUIVisibilityChangeTriggered?.Invoke(show);
    public void TriggerIsCollectingBallsChanged(bool isCollecting) => OnIsCollectingBallsChanged?.Invoke(isCollecting);
    public void RunningStarted() => OnRunningStarted?.Invoke();
    public void NextWaveReached() => OnNextWaveReached?.Invoke();
    public void BallsCollectStarted() => OnBallsCollectStarted?.Invoke();
    public void BallsCollectEnded() => OnBallsCollectEnded?.Invoke();
    public void HigscorePlaying(bool done) => OnHigscorePlaying?.Invoke(done);
    public void DeckUIToggled(bool value) => OnDeckUIToggled?.Invoke(value);

    public void TriggerCollectBallsStartedWithCount(int count, ScreenPoint[] screenPositions, int baseCount) =>
        OnCollectBallsStartedWithCount?.Invoke(count, screenPositions, baseCount);

    /// <summary>
    /// Replaces both durations together, so the getters return the pair of the latest call.
    /// </summary>
    public virtual void SetDeckResumeVisibilityData(float battlePhaseDurationSec, float panelVisibleDurationSec) =>
        (_deckBattlePhaseSeconds, _deckVisibleSeconds) = (battlePhaseDurationSec, panelVisibleDurationSec);

    public float GetDeckResumeBattlePhaseDurationSec() => _deckBattlePhaseSeconds;
    public float GetDeckResumePanelVisibleDurationSec() => _deckVisibleSeconds;
    /// <summary>
    /// Adds up over several selections: 2.5 and then 4 seconds read as 6.5 until the reset.
    /// </summary>
    public void AddCardSelectionDuration(float durationSec) => _cardSelectionSeconds += durationSec;
    public float GetCardSelectionDurationSec() => _cardSelectionSeconds;
    public void ResetCardSelectionDuration() => _cardSelectionSeconds = 0;
}
