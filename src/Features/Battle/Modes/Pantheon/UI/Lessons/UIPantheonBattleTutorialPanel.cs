/*
 * Opens the one step view that matches the step in the panel's data, and ties the two together.
 * OnShowStart finds the view, listens to it and shows it; when the view closes, HandleStepClosed
 * closes the panel, and OnHideEnd then runs the callback from the data. The service's close-all
 * event takes the same path, as it closes the view and not the panel.
 */
using Brimvale.Common.Audio;
using Brimvale.Common.Pantheon;
using Brimvale.Core.PanelService;
using Brimvale.UI.Panels;

namespace Brimvale.Features.Battle.Pantheon;

public sealed record UIPantheonBattleTutorialPanelData(EPantheonBattleTutorialStep TutorialStepToShow, Action? OnClosed) : UIPanelData;

/// <summary>Shows one lesson of the first match, and closes with it.</summary>
public sealed class UIPantheonBattleTutorialPanel : UIPanel<UIPantheonBattleTutorialPanelData>
{
    List<UIPantheonBattleTutorialStep> _tutorialSteps = [];
    string _sound;

    IPantheonBattleTutorialService _tutorial;
    IAudioService _audio;
    UIPantheonBattleTutorialStepView? _currentTutorialStepView;

    void Construct(IPantheonBattleTutorialService tutorial, IAudioService audio) => (_tutorial, _audio) = (tutorial, audio);

    public override void OnShowStart()
    {
        _tutorial.CloseAllTutorialStepsViewRequired += CloseStep;
        _currentTutorialStepView = _tutorialSteps.Find(step => step.TutorialStep == _panelData.TutorialStepToShow)?.View;
        // A step without an entry in the list has no view whose closing could end the panel, so it
        // closes itself here.
        if (_currentTutorialStepView == null)
        {
            Close();
            return;
        }

        _currentTutorialStepView.OnClosed += HandleStepClosed;
        _currentTutorialStepView.Show();
        _audio.PlaySfx(_sound);
    }

    protected override void OnHideStart() => _tutorial.CloseAllTutorialStepsViewRequired -= CloseStep;

    protected override void OnHideEnd() => _panelData.OnClosed?.Invoke();

    protected override void OnDestroyed()
    {
        // Repeats the removal in OnHideStart for a panel destroyed without hiding; removing a
        // handler that is no longer there does nothing.
        _tutorial.CloseAllTutorialStepsViewRequired -= CloseStep;
        base.OnDestroyed();
    }

    void CloseStep() => _currentTutorialStepView?.Close();

    void HandleStepClosed()
    {
        _currentTutorialStepView!.OnClosed -= HandleStepClosed;
        Close();
    }
}

/// <summary>The view that shows a lesson.</summary>
public sealed class UIPantheonBattleTutorialStep
{
    EPantheonBattleTutorialStep _tutorialStep;
    UIPantheonBattleTutorialStepView _view;

    public EPantheonBattleTutorialStep TutorialStep => _tutorialStep;
    public UIPantheonBattleTutorialStepView View => _view;
}
