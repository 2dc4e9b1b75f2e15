using Brimvale.Common.Data;
using Brimvale.Common.Features.SceneTransition.Service;
using Brimvale.Common.GameFlow;
using Brimvale.Common.PanelService;
using Brimvale.Engine.Injection;
using Brimvale.UI.Panels;
using Brimvale.UI.Purchases;

namespace Brimvale.Features.Saves;

/// <summary>
/// Fetches what was done on the player's other devices when somebody comes back to this one, which was left open. Whoever went on without
/// it would play apart, and lose the smaller of two gains.
/// </summary>
public sealed class IdleDeviceService(IDataHandler saves, IGameFlowService flow, ScenePanels panels, ISceneTransitionService overlays,
    TimeProvider time, World world) : ITickable, IDisposable
{
    const float PatienceSeconds = 3, SecondsBetweenTries = 2;
    const int MostTries = 10;

    static readonly TimeSpan Absence = TimeSpan.FromMinutes(3);

    // Not the world's clock, which stands still while the window is minimised.
    DateTimeOffset _lastSign = time.GetUtcNow();
    bool _wasFocused = world.Application.IsFocused;
    bool _isDisposed;

    public void Tick()
    {
        var isFocused = world.Application.IsFocused;
        var isSomebodyHere = world.Input.Events.Length > 0 || (isFocused && !_wasFocused);
        _wasFocused = isFocused;
        if (!isSomebodyHere || panels.Current is not { } panelsHere) return;

        var absence = time.GetUtcNow() - _lastSign;
        _lastSign += absence;
        if (absence >= Absence) LookElsewhere(panelsHere).LogFailure();
    }

    public void Dispose() => _isDisposed = true;

    async Task LookElsewhere(IPanelService panelsHere)
    {
        var isBehind = await WaitingSpinner.Cover(IsBehind(), panelsHere, world);

        // A laptop that has just been opened may find its network only after a while.
        for (var tries = 0; isBehind == null && tries < MostTries && !_isDisposed; tries++)
        {
            await world.Scheduler.RealDelay(SecondsBetweenTries);
            isBehind = await IsBehind();
        }
        if (isBehind != true) return;

        // Whoever has set out meanwhile hears of it on arrival: on the way no reload can begin.
        await world.Scheduler.While(() => overlays.IsShowing || overlays.IsInView);
        if (_isDisposed) return;
        if (flow.CanReloadMainMenu) flow.ReloadMainMenu();
        // A match or a raid fight goes on: left now, it would be lost.
        else await saves.LoadAllData(forceLoad: true);
    }

    async Task<bool?> IsBehind()
    {
        var answer = saves.IsBehind();
        await Task.WhenAny(answer, world.Scheduler.RealDelay(PatienceSeconds));
        return answer.IsCompletedSuccessfully ? answer.Result : null;
    }
}
