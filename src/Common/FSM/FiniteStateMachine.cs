namespace Brimvale.Common.FSM;

/// <summary>One current state, and at most one that a transition is working towards. It switches itself off when the game quits.</summary>
public sealed class FiniteStateMachine : IDisposable
{
    readonly World _world;
    IState? _pendingState;
    bool _enabled = true;

    public FiniteStateMachine(World world)
    {
        _world = world;
        world.Application.Quitting += Dispose;
    }

    public IState? CurrentState { get; private set; }

    public void SetCurrentState(IState state, bool forceRestart = false)
    {
        if (!_enabled || (state == CurrentState && !forceRestart)) return;
        _pendingState = null;
        CurrentState?.OnExit();
        CurrentState = state;
        state.OnEnter();
    }

    /// <summary>Enters the transition; the current state stays until the transition calls <see cref="SetCurrentState"/>.</summary>
    public void SetCurrentStateWithTransition(IState state, ISceneTransitionState transitionState, bool restartIfSameState = false)
    {
        if (!_enabled || (state == _pendingState && !restartIfSameState)) return;
        _pendingState = state;
        transitionState.OnEnter();
    }

    public void CancelPendingTransition() => _pendingState = null;

    public void Stop()
    {
        if (!_enabled) return;
        if (CurrentState is null)
        {
            _world.Log.Error("Something is wrong in the flow. this should not happen");
            return;
        }
        CurrentState.OnExit();
        CurrentState = null;
    }

    /// <summary>From now on no state is entered or left, not even the current one.</summary>
    public void Dispose()
    {
        _world.Application.Quitting -= Dispose;
        CurrentState = null;
        _enabled = false;
    }
}
