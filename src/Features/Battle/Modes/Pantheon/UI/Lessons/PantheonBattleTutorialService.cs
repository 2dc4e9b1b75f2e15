/*
 * Gates each lesson request and opens an accepted one in a panel after a delay.
 * TryShowTutorialStep turns a request down when the first match already counts as played, when the
 * step has no rules, when the player's lane is lost, or when the wave or its kind doesn't match;
 * otherwise it starts a tween that leads to Open. The waiting tweens are kept in a list, so that
 * RaiseCloseAllTutorialStepViews and Dispose can kill them before they open anything.
 */
using Brimvale.Common.PanelService;
using Brimvale.Common.Pantheon;
using Brimvale.Common.Tutorial;

namespace Brimvale.Features.Battle.Pantheon;

/// <summary>Shows the lessons of the first match as the designers' rules say, until the first match counts as played.</summary>
public sealed class PantheonBattleTutorialService(ITutorialService tutorial, IPanelService panels, IPantheonBattleLevelBehaviour battle,
    IPantheonBattleConfig config, World world) : IPantheonBattleTutorialService, IDisposable
{
    readonly List<Tween> _pendingDelayTweens = [];
    Action? _onStepClosedCallback;

    public event Action? CloseAllTutorialStepsViewRequired;

    public bool TryShowTutorialStep(EPantheonBattleTutorialStep step, Action? onStepClosed)
    {
        if (tutorial.GetPantheonGameplayCompleted()) return false;
        if (config.GetTutorialStepRules(step) is not { } rules)
        {
            world.Log.Error($"No rules in Battle Config for tutorial step {step}");
            return false;
        }

        if (battle.PlayerLaneLevelBehaviour.IsInLoseState())
        {
            tutorial.SetPantheonGameplayCompleted(true);
            return false;
        }

        if (rules.ShowInBonusWaves != battle.IsBonusWave || rules.WaveToShowAt != battle.WaveNumber) return false;
        // Saved on acceptance, before the delay has run: later requests are refused from here on,
        // while this one still goes through.
        if (step == config.GetTutorialStepToSaveAt()) tutorial.SetPantheonGameplayCompleted(true);

        _onStepClosedCallback = onStepClosed;
        Tween? delay = null;
        delay = world.Tweens.Call(rules.ShowDelay, () => Open(step, delay!)).InRealTime();
        _pendingDelayTweens.Add(delay);
        return true;
    }

    // A lesson that is still to open would speak of what is over.
    public void RaiseCloseAllTutorialStepViews()
    {
        Dispose();
        CloseAllTutorialStepsViewRequired?.Invoke();
    }

    public void Dispose()
    {
        foreach (var delay in _pendingDelayTweens) delay.Kill();
        _pendingDelayTweens.Clear();
    }

    void Open(EPantheonBattleTutorialStep step, Tween delay)
    {
        _pendingDelayTweens.Remove(delay);
        // The lane can fall during the delay, so the check made on acceptance is repeated.
        if (battle.PlayerLaneLevelBehaviour.IsInLoseState()) return;
        panels.Open<UIPantheonBattleTutorialPanel>(new UIPantheonBattleTutorialPanelData(step, HandleTutorialStepClosed));
    }

    void HandleTutorialStepClosed() => _onStepClosedCallback?.Invoke();
}
