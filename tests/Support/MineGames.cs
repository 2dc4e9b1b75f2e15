using Brimvale.Common.Mining;
using Brimvale.Common.PlayerLevel;

namespace Brimvale.Testing;

public static class MineGames
{
    /// <summary>Raises the player to the level of the pets, unannounced, and steps until the mine has its grid and its tools.</summary>
    public static TestGame WithMine(this TestGame game)
    {
        game.WithLevelOf(FeatureEnum.Pets);
        game.RunUntil(game.Get<IMiningService>().IsMiningRewardAvailable);
        game.World.Step();
        return game;
    }
}
