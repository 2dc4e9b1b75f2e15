/*
 * Carries the meter's target and progress, and the end of glory collection, between the collecting
 * side and the display without either knowing the other. Once collection is ready, the display is
 * asked to finish its animation and answers through NotifyWaveCollectionVisualCompletionReached,
 * which raises OnWaveCollectionCompleted; without a target that happens at once.
 */
using Brimvale.Engine.Interface;

namespace Brimvale.Features.Battle.Pantheon;

public sealed class PantheonVictoryWavesGloryUiBridge : IPantheonVictoryWavesGloryUiBridge
{
    public event Action<Box?>? OnTargetChanged;
    public event Action<float>? OnProgressNormalizedChanged;
    public event Action? OnVisualCompletionRequested;
    public event Action? OnWaveCollectionCompleted;

    public Box? CurrentTarget { get; private set; }
    public float CurrentProgressNormalized { get; private set; }
    public bool IsWaveCollectionVisualCompletionPending { get; private set; }

    public void SetTarget(Box? target)
    {
        CurrentTarget = target;
        OnTargetChanged?.Invoke(target);

        // Nobody is left to say that the meter is full.
        if (target is null) NotifyWaveCollectionVisualCompletionReached();
    }

    public void SetProgressNormalized(float progress)
    {
        CurrentProgressNormalized = Math.Clamp(progress, 0, 1);
        OnProgressNormalizedChanged?.Invoke(CurrentProgressNormalized);
    }

    public void ResetProgress() => SetProgressNormalized(0);

    public void NotifyWaveCollectionReadyForVisualCompletion()
    {
        IsWaveCollectionVisualCompletionPending = true;
        if (CurrentTarget is null) NotifyWaveCollectionVisualCompletionReached();
        else OnVisualCompletionRequested?.Invoke();
    }

    public void NotifyWaveCollectionVisualCompletionReached()
    {
        // The flag is cleared before the event, so a repeated report, even from inside a handler,
        // completes nothing twice.
        if (!IsWaveCollectionVisualCompletionPending) return;
        IsWaveCollectionVisualCompletionPending = false;
        OnWaveCollectionCompleted?.Invoke();
    }

    /// <summary>
    /// Withdraws a pending completion silently: OnWaveCollectionCompleted is not raised for it.
    /// </summary>
    public void ResetWaveCollectionVisualCompletionState() => IsWaveCollectionVisualCompletionPending = false;
}
