using Brimvale.Features.Battle.Flow;

namespace Brimvale.Features.Battle.Pantheon;

/// <summary>The match is decided, and its result is shown.</summary>
public sealed class PantheonWinState(IPantheonBattleLevelBehaviour battle, IGameSpeedHandler speed) : PantheonMatchState(battle)
{
    public override void OnEnter() => speed.SetSpeedMode(SpeedMode.Other);
}
