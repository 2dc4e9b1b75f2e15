/*
 * Awaits the load of the bootstrap scene as one warm-up step; progress jumps from 0 to 1 when it
 * ends, as nothing is reported in between.
 */
using Brimvale.Core.Constants;
using Brimvale.Engine.Scenes;

namespace Brimvale.Features.Loading;

/// <summary>Loads the scene whose container makes every game-wide service.</summary>
public sealed class BootstrapLoadStep(SceneLoader scenes) : IWarmupStep, IWeightedWarmupStep
{
    public string Name => "Drawing bows...";
    public float Weight => 0.1f;
    public float Progress { get; private set; }

    public async Task ExecuteAsync()
    {
        await scenes.LoadAsync(ScenesNames.BOOTSTRAP);
        Progress = 1;
    }
}
