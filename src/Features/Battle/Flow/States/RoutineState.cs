using System.Collections;
using Brimvale.Common.FSM;

namespace Brimvale.Features.Battle.Flow;

/// <summary>A state of a battle that is one routine. The routine ends when the state is left, whoever leaves it.</summary>
public abstract class RoutineState(ILevelBehaviour level) : IState
{
    Routine? _routine;
    Action? _exitTransition;

    public void SetExitTransition(Action exitTransition) => _exitTransition = exitTransition;

    public void OnEnter() => _routine = level.StartRoutine(Play());

    public virtual void OnExit() => _routine?.Stop();

    protected abstract IEnumerator Play();

    protected void Exit() => _exitTransition?.Invoke();
}
