using System.Collections;
using Brimvale.Common.Campaign;
using Brimvale.Common.FSM;

namespace Brimvale.Features.Battle.Flow;

/// <summary>
/// A state of a battle that is one routine. The routine ends when the state is left, whoever leaves it. States that modes derive from
/// take their services in <c>Construct</c>, so that a mode's state names only its own.
/// </summary>
public abstract class RoutineState : IState
{
    ILevelBehaviour _level;
    Routine? _routine;
    Action? _exitTransition;

    /// <summary>It has ended with an error, and leads nowhere any more.</summary>
    public bool HasFailed => _routine is { HasFailed: true };

    protected IMainChaptersBattleService Battle { get; private set; }

    protected IGameSpeedHandler Speed { get; private set; }

    /// <summary>A lane has none.</summary>
    protected BattleMusic? Music { get; private set; }

    /// <summary>A lane has none.</summary>
    protected JourneyInProgress? Journey { get; private set; }

    void Construct(ILevelBehaviour level, IMainChaptersBattleService battle, IGameSpeedHandler speed, BattleMusic? music = null,
        JourneyInProgress? journey = null) => (_level, Battle, Speed, Music, Journey) = (level, battle, speed, music, journey);

    public void SetExitTransition(Action exitTransition) => _exitTransition = exitTransition;

    public void OnEnter() => _routine = _level.StartRoutine(Play());

    public virtual void OnExit() => _routine?.Stop();

    protected abstract IEnumerator Play();

    protected void Exit() => _exitTransition?.Invoke();

    /// <summary>Gives the phase its speed; the journey goes on only at that of a fight.</summary>
    protected void SetPace(SpeedMode speedMode)
    {
        Speed.SetSpeedMode(speedMode);
        Journey?.FadeJourneyInProgressLabel(speedMode == SpeedMode.Fight);
    }
}
