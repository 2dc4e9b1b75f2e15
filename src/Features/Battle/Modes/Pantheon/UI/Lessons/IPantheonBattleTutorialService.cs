using Brimvale.Common.Pantheon;

namespace Brimvale.Features.Battle.Pantheon;

/// <summary>Decides which lessons of the first match are shown, and when.</summary>
public interface IPantheonBattleTutorialService
{
    event Action? CloseAllTutorialStepsViewRequired;

    /// <summary>True when the lesson was accepted; it opens after its delay.</summary>
    /// <param name="onStepClosed">Replaces that of any lesson accepted before.</param>
    bool TryShowTutorialStep(EPantheonBattleTutorialStep step, Action? onStepClosed);

    void RaiseCloseAllTutorialStepViews();
}
