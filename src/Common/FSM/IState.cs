namespace Brimvale.Common.FSM;

public interface IState
{
    void OnEnter();
    void OnExit();
}

/// <summary>A state that works towards another one and finishes the switch itself; it never becomes the current state.</summary>
public interface ISceneTransitionState : IState;
