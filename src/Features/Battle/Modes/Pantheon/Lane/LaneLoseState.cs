using Brimvale.Common.FSM;

namespace Brimvale.Features.Battle.Pantheon;

/// <summary>Where a fallen lane stays: no order reaches it any more.</summary>
public sealed class LaneLoseState : IState
{
    public void OnEnter() { }

    public void OnExit() { }
}
