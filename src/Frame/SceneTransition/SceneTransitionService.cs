/*
 * Shows and hides the overlays that cover a change of scene. Show and Hide both fetch theirs
 * through OverlayOf, which creates it on first use and keeps it, so Hide reaches the same instance
 * that Show has raised. Hold gates are tasks that may delay the uncovering: Hide does not look at
 * them, so a caller that wants them respected awaits AwaitPostLoadHoldGates first.
 */
using Brimvale.Common.Addressable;
using Brimvale.Common.Features.SceneTransition.Service;
using Brimvale.Common.Loading.Preload;
using Brimvale.Engine.Injection;

namespace Brimvale.Features.SceneTransition;

/// <summary>The canvas on which overlays appear, and the template of each kind.</summary>
public sealed record SceneTransitionOverlays(SceneObject Container, Template Default, Template GuildBossRaid, Template Pantheon);

public sealed class SceneTransitionService(
    SceneTransitionOverlays templates, IInstantiator instantiator, IAddressableService addressables, IScenePreloadService preloads,
    World world) : ISceneTransitionService
{
    const float POST_LOAD_HOLD_TIMEOUT_SECONDS = 5;

    readonly Dictionary<SceneTransitionType, ISceneTransitionOverlay> _overlays = [];
    readonly List<Task> _postLoadHoldGates = [];

    public bool IsShowing { get; private set; }
    public bool IsHiding { get; private set; }
    /// <summary>
    /// Asks the overlays themselves, so it stays true between Show and Hide, and after Hide for as
    /// long as an animation is still running out.
    /// </summary>
    public bool IsInView => _overlays.Values.Any(overlay => overlay.Object.ActiveSelf);

    public void PreloadDefaultTransition() => preloads.PreloadDynamicAsync(templates.Default).LogFailure();
    public void PreloadGuildBossRaidTransition() => preloads.PreloadDynamicAsync(templates.GuildBossRaid).LogFailure();
    public void PreloadPantheonTransition() => preloads.PreloadDynamicAsync(templates.Pantheon).LogFailure();

    public async Task<bool> Show(SceneTransitionType sceneTransitionType)
    {
        IsShowing = true;
        try
        {
            return await (await OverlayOf(sceneTransitionType)).ShowAsync();
        }
        finally
        {
            // Reset even if the overlay can't be made or its animation fails, so the flag can't
            // stick.
            IsShowing = false;
        }
    }

    public async Task Hide(SceneTransitionType sceneTransitionType, bool awaitClear = false)
    {
        IsHiding = true;
        try
        {
            var overlay = await OverlayOf(sceneTransitionType);
            await overlay.HideAsync();
            // HideAsync may complete while the overlay is still fading; the overlay switches its
            // own object off at the end, which is what this waits for.
            if (awaitClear) await world.Scheduler.While(() => overlay.Object.ActiveSelf);
        }
        finally
        {
            IsHiding = false;
        }
    }

    public void AddPostLoadHoldGate(Task? gate)
    {
        // A null or finished gate has nothing to wait for and is dropped.
        if (gate is { IsCompleted: false }) _postLoadHoldGates.Add(gate);
    }

    public async Task AwaitPostLoadHoldGates()
    {
        var deadline = world.Clock.RealTime + POST_LOAD_HOLD_TIMEOUT_SECONDS;
        // Called at real time 100, this gives up at 105. A gate that has failed or been cancelled
        // counts as completed too.
        await world.Scheduler.Until(() => AllGatesAreOpen() || world.Clock.RealTime >= deadline);
        if (!AllGatesAreOpen())
        {
            world.Log.Warning("[SceneTransitionService] Post-load hold gates did not complete " +
                              $"within {POST_LOAD_HOLD_TIMEOUT_SECONDS}s, proceeding with Hide.");
        }
        // Unfinished gates go as well, so a slow one can't hold up the next change of scene.
        _postLoadHoldGates.Clear();
    }

    bool AllGatesAreOpen() => _postLoadHoldGates.TrueForAll(gate => gate.IsCompleted);

    async Task<ISceneTransitionOverlay> OverlayOf(SceneTransitionType sceneTransitionType)
    {
        if (_overlays.TryGetValue(sceneTransitionType, out var known)) return known;
        var template = sceneTransitionType switch
        {
            SceneTransitionType.Default => templates.Default,
            SceneTransitionType.GuildBossRaid => templates.GuildBossRaid,
            SceneTransitionType.Pantheon => templates.Pantheon,
            _ => throw new ArgumentOutOfRangeException(nameof(sceneTransitionType)),
        };
        var overlay = await addressables.InstantiateAsync<ISceneTransitionOverlay>(instantiator, template, templates.Container);
        // Stored only when it is an overlay, so a failed attempt leaves no entry and the next call
        // tries again.
        return _overlays[sceneTransitionType] = overlay ?? throw new InvalidOperationException($"The template '{template}' is no overlay.");
    }
}
