using Brimvale.Common.GameConfigs.Configs;

namespace Brimvale.Features.Preloader;

/// <summary>Publishes the loaded configuration to the services that are made afterwards.</summary>
public delegate void BindGameConfig(GameConfig gameConfig);

/// <summary>Where the game's configuration comes from.</summary>
public interface IGameConfigLoader
{
    Task<GameConfig> LoadConfigAsync();
}
