using Brimvale.Common.FSM;

namespace Brimvale.Features.Battle.Pantheon;

/// <summary>A state of the whole match. Most give both lanes an order, and go on when every lane that still plays has answered.</summary>
public abstract class PantheonMatchState(IPantheonBattleLevelBehaviour battle) : IState
{
    Action? _exitTransition;

    protected IPantheonBattleLevelBehaviour Battle => battle;
    protected IPantheonLaneLevelBehaviour Player => battle.PlayerLaneLevelBehaviour;
    protected IPantheonLaneLevelBehaviour Opponent => battle.OpponentLaneLevelBehaviour;

    /// <summary>The player's first. A fallen lane neither obeys nor answers.</summary>
    protected IReadOnlyList<IPantheonLaneLevelBehaviour> LanesInPlay =>
        [.. new[] { Player, Opponent }.Where(lane => !lane.IsInLoseState())];

    public void SetExitTransition(Action exitTransition) => _exitTransition = exitTransition;

    public abstract void OnEnter();

    public virtual void OnExit() { }

    protected void Exit() => _exitTransition?.Invoke();
}
