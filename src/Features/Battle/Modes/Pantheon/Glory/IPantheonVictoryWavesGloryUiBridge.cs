using Brimvale.Engine.Interface;

namespace Brimvale.Features.Battle.Pantheon;

/// <summary>Stands between the glory that falls in a lane and the meter that counts it.</summary>
public interface IPantheonVictoryWavesGloryUiBridge
{
    event Action<Box?>? OnTargetChanged;

    /// <summary>Carries the share of the wave's glory that has arrived, from 0 to 1.</summary>
    event Action<float>? OnProgressNormalizedChanged;

    /// <summary>All is there: the meter answers with <see cref="NotifyWaveCollectionVisualCompletionReached"/> once it shows so.</summary>
    event Action? OnVisualCompletionRequested;

    /// <summary>All of the wave's glory has arrived and is seen to have.</summary>
    event Action? OnWaveCollectionCompleted;

    /// <summary>Where glory flies to; none while no meter is shown.</summary>
    Box? CurrentTarget { get; }

    float CurrentProgressNormalized { get; }

    /// <summary>All has arrived, and the meter is still filling.</summary>
    bool IsWaveCollectionVisualCompletionPending { get; }

    void SetTarget(Box? target);

    void SetProgressNormalized(float progress);

    void ResetProgress();

    void NotifyWaveCollectionReadyForVisualCompletion();

    void NotifyWaveCollectionVisualCompletionReached();

    void ResetWaveCollectionVisualCompletionState();
}
