using Brimvale.Common.Features.SceneTransition.Service;
using Brimvale.Common.FSM;
using Brimvale.Common.Loading.Preload;
using Brimvale.Engine.Scenes;
using Brimvale.Features.Loading.Preload;

namespace Brimvale.Launcher.GameFlow.States;

/// <summary>Swaps one gameplay scene for another behind an overlay, then lets the flow enter the new mode.</summary>
public class SceneTransitionState(
    SceneChangeQueue queue, ISceneTransitionService transitions, SceneAssetsPreloader sceneAssets, IHeroesPreloadService heroes,
    SceneLoader scenes, World world) : ISceneTransitionState
{
    string _sceneToLoad = "";
    string _sceneToUnload = "";
    SceneTransitionType _sceneTransitionType;

    public event Action? OnTransitionLoadComplete;
    public event Action? OnTransitionCancelled;

    // The league's overlay stays half-way through its hiding until the battle has started.
    bool HidesBeforeEntry => _sceneTransitionType == SceneTransitionType.Pantheon;

    public void SetSceneLoadTransition(string sceneToLoad, string sceneToUnload, Action onComplete, SceneTransitionType type = default) =>
        (_sceneToLoad, _sceneToUnload, OnTransitionLoadComplete, _sceneTransitionType) = (sceneToLoad, sceneToUnload, onComplete, type);

    public void OnEnter()
    {
        Log("OnEnter()");
        if (_sceneToLoad.Length == 0) Log("Scene name is empty");
        else queue.Add(Run, $"An exception occurred while transiting to scene {_sceneToLoad}: ");
    }

    public void OnExit() { }

    /// <summary>Runs while neither the old nor the new scene is there.</summary>
    protected virtual Task BetweenScenes() => Task.CompletedTask;

    async Task Run()
    {
        var startedAt = world.Clock.RealTime;
        if (!await SwapScenes())
        {
            OnTransitionCancelled?.Invoke();
            return;
        }

        OnTransitionLoadComplete?.Invoke();
        if (!HidesBeforeEntry)
        {
            await transitions.AwaitPostLoadHoldGates();
            await transitions.Hide(_sceneTransitionType);
        }

        Log($"{_sceneToUnload}->{_sceneToLoad} finished in {(float)(world.Clock.RealTime - startedAt)}");
    }

    async Task<bool> SwapScenes()
    {
        try
        {
            if (!await transitions.Show(_sceneTransitionType)) return false;

            Log($"Unload scene {_sceneToUnload}");
            await scenes.UnloadAsync(_sceneToUnload);
            // A mode that is asked for from within begins anew.
            scenes.Unload(_sceneToLoad);
            await BetweenScenes();

            // Only now: unloading a scene of the same name would give the new scene's templates back.
            await Task.WhenAll(heroes.PreloadHeroForScene(_sceneToLoad), sceneAssets.PreloadSceneAssets(_sceneToLoad, _sceneToUnload));
            Log($"Load scene {_sceneToLoad}");
            await scenes.LoadAsync(_sceneToLoad);

            // Making the scene has taken most of a frame, and entering its mode takes another.
            await world.Scheduler.NextFrame();
            if (HidesBeforeEntry) await transitions.Hide(_sceneTransitionType);
            return true;
        }
        finally
        {
            queue.EndLeaving();
        }
    }

    void Log(string message) => world.Log.Info($"<color=#0499fb>[<b>SceneTransitionState</b>] {message}</color>");
}
