using Brimvale.Common.GameFlow;

namespace Brimvale.Features.Cheats;

/// <summary>Lets the game start in a battle of the player's chapter, past the menu.</summary>
public sealed class BattleTester
{
    public BattleTester(IGameFlowService gameFlow) => gameFlow.SetTransitionAfterLoadingData(gameFlow.GoToBattleSceneLoader);
}
