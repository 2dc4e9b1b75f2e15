using Brimvale.Common.FSM;

namespace Brimvale.Features.Battle.Flow;

/// <summary>Lets the stars on the ground fly to their counter, in a mode that has any.</summary>
public sealed class CollectPurpleStarsState(PurpleStarDropBehaviour? drops = null) : IState
{
    Action _onExit;
    bool _fastExit;

    /// <param name="onExit">What follows.</param>
    /// <param name="instant">Goes on while the stars still fly.</param>
    public void SetExitTransition(Action onExit, bool instant) => (_onExit, _fastExit) = (onExit, instant);

    public void OnEnter()
    {
        if (drops == null) _onExit();
        else drops.CollectStars(_fastExit, _onExit);
    }

    public void OnExit() { }
}
