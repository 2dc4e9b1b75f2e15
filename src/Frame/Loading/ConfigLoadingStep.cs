/*
 * Starts the config load and the server sign-in together, runs live operations once both are done,
 * then passes the config to the bind delegate and compares its version with the running one. If
 * the config asks for a higher version, it opens the update panel and never completes, which keeps
 * the pipeline on this step.
 */
using Brimvale.Common.GameVersion;
using Brimvale.Common.PanelService;
using Brimvale.Common.Server;
using Brimvale.Common.Utilities;
using Brimvale.Features.Preloader;
using Zarnok;
using Zarnok.Analytics;

namespace Brimvale.Features.Loading;

/// <summary>Loads the configuration while signing in, then live offers. Stops the start for good if it needs a newer version.</summary>
public sealed class ConfigLoadingStep(
    IServerService serverService, IGameConfigLoader gameConfigLoader, BindGameConfig bindGameConfig, Lazy<IPanelService> panelService,
    World world, LiveOperationsStart liveOperations, Pemberkit pemberkit, AnalyticsUserIdHelper label) : IWarmupStep, IWeightedWarmupStep
{
    public string Name => "Feeding pets...";
    public float Weight => 0.15f;
    public float Progress { get; private set; }

    public async Task ExecuteAsync()
    {
        var loading = gameConfigLoader.LoadConfigAsync();
        // The load is already under way when the sign-in starts, so the two overlap; if either
        // fails, live operations don't begin.
        await Task.WhenAll(loading, serverService.StartServer(label.GetUserId()));
        Progress = 0.5f;
        await liveOperations.Run();
        Progress = 1;
        // Already finished by the wait above, so this only unwraps the result.
        var config = await loading;
        bindGameConfig(config);
        pemberkit.SetCrashReportingUserId(serverService.GetUserId());

        var update = config.ForceUpdateConfig;
        var ownVersion = world.Application.Version;
        if (VersionUtils.IsHigherVersionThan(update.Version, ownVersion) != VersionUtils.VersionComparisonResult.Higher) return;
        panelService.Value.Open<IForceUpdatePanel>(new ForceUpdatePanelData
        {
            CurrentVersion = ownVersion,
            TargetVersion = update.Version,
            IosAppId = update.IosAppId,
            StoreAddress = update.StoreAddress,
        });
        // Nothing completes this source, so the later steps never start.
        await new TaskCompletionSource().Task;
    }
}
