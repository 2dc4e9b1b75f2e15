/*
 * Shows and hides one lesson, and can stop time while it is up. Show sets the lane layout, adds a
 * time multiplier of 0 if asked to, and activates the object; Close, reached from the button, a
 * press or the panel, takes the multiplier back, hides the object and raises OnClosed.
 */
using Brimvale.Common.Pantheon;
using Brimvale.Common.TimeScale;

namespace Brimvale.Features.Battle.Pantheon;

/// <summary>One lesson of the first match.</summary>
public sealed class UIPantheonBattleTutorialStepView : Component
{
    bool _shouldScaleTimeToZero;

    /// <summary>The next press anywhere closes it; one that is still held from before doesn't.</summary>
    bool _closeOnAnyTap;

    EBattleAreaVisibility _battleAreaVisibility = EBattleAreaVisibility.BestVisibility;

    ITimeScaleService _timeScale;
    IPantheonBattleLevelBehaviour _battle;
    ITimeScaleMultiplier? _timeScaleMultiplier;

    public event Action? OnClosed;

    void Construct(ITimeScaleService timeScale, IPantheonBattleLevelBehaviour battle) => (_timeScale, _battle) = (timeScale, battle);

    public void Show()
    {
        _battle.UpdateBattleAreaVisibility(_battleAreaVisibility);
        if (_shouldScaleTimeToZero) _timeScaleMultiplier = _timeScale.CreateAndAddMultiplier(0);
        Object.SetActive(true);
    }

    public void Close()
    {
        // Makes a second Close do nothing, so OnClosed is raised once per showing.
        if (!Object.ActiveSelf) return;
        LetTimeRun();
        Object.SetActive(false);
        OnClosed?.Invoke();
    }

    protected override void OnLateUpdate()
    {
        if (_closeOnAnyTap && World.Input.WasPressed) Close();
    }

    protected override void OnDestroyed() => LetTimeRun();

    void LetTimeRun()
    {
        _timeScaleMultiplier?.Discard();
        // Cleared after discarding, so that OnDestroyed after a Close doesn't discard it twice.
        _timeScaleMultiplier = null;
    }

    void BUTTON_CloseClick() => Close();
}
