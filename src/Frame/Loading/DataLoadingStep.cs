/*
 * Leaves the loading to the data handler, whose two callbacks drive the progress.
 */
using Brimvale.Common.Data;

namespace Brimvale.Features.Loading;

/// <summary>Fills every repository with the player's saved data.</summary>
public sealed class DataLoadingStep(IDataHandler dataHandler) : IWarmupStep, IWeightedWarmupStep
{
    /// <summary>
    /// Computed on each read, so the pipeline's polling picks up a change while the step runs.
    /// </summary>
    public string Name => dataHandler.IsAwaitingSaves ? "Fetching your progress..." : "Generating princesses...";
    public float Weight => 0.25f;
    public float Progress { get; private set; }

    public Task ExecuteAsync() => dataHandler.LoadAllData(() => Progress = 1, progress => Progress = progress);
}
