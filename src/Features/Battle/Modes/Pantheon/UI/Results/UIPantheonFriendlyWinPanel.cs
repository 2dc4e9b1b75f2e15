/*
 * Shows the winner's name and holds game time with a multiplier of 0 until the panel has hidden or
 * is destroyed. Both ways out go through LetTimeRun, which may therefore be called twice.
 */
using Brimvale.Common.TimeScale;
using Brimvale.Engine.Interface;
using Brimvale.UI.Panels;

namespace Brimvale.Features.Battle.Pantheon;

/// <summary>Names the winner of a friendly match, and stops the other fight meanwhile.</summary>
public sealed class UIPantheonFriendlyWinPanel : UIPanel<UIPantheonFriendlyWinPanelData>
{
    Text _winnerPlayerNameText;

    ITimeScaleService _timeScale;
    ITimeScaleMultiplier? _timeScaleMultiplier;

    void Construct(ITimeScaleService timeScale) => _timeScale = timeScale;

    public override void OnShowStart()
    {
        // Showing again keeps the multiplier already held; a second one would replace it in the
        // field and leave the first undiscarded.
        _timeScaleMultiplier ??= _timeScale.CreateAndAddMultiplier(0);
        _winnerPlayerNameText.SetKey("lane.friendly.title", _panelData.WinnerPlayerName);
    }

    protected override void OnHideEnd()
    {
        // The hold is dropped before the callback, so what that starts is not held up by this
        // panel.
        LetTimeRun();
        _panelData.OnPanelClose?.Invoke();
    }

    protected override void OnDestroyed()
    {
        LetTimeRun();
        base.OnDestroyed();
    }

    void LetTimeRun()
    {
        _timeScaleMultiplier?.Discard();
        // Emptied so that a second call does nothing and a later show can take a new multiplier.
        _timeScaleMultiplier = null;
    }

    void BUTTON_OnCloseClick() => Close();
}
