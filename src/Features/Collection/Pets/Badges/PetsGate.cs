/*
 * Answers afresh at each read, from the pets config and the player's level, and keeps no state.
 */
using Brimvale.Common.GameConfigs.Configs;
using Brimvale.Common.PlayerLevel;

namespace Brimvale.Features.Pets;

/// <summary>Whether the player has pets yet.</summary>
sealed class PetsGate(GameConfig gameConfig, IPlayerLevelService levels)
{
    public bool IsOpen => gameConfig.PetsConfig.IsEnabled && levels.IsFeatureLevelReached(FeatureEnum.Pets);
}
