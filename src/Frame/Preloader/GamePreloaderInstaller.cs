using Brimvale.Common.GameConfigs.Configs;
using Brimvale.Engine.Definitions;
using Brimvale.Engine.Injection;

namespace Brimvale.Features.Preloader;

/// <summary>Runs the game on the remote configuration, which is bound once it has been loaded.</summary>
public sealed class GamePreloaderInstaller : Installer
{
    public override void InstallBindings()
    {
        Container.Bind<IGameConfigLoader>().To<ZarnokGameConfigLoader>();
        Container.BindInstance<BindGameConfig>(config => Container.Rebind<GameConfig>().FromInstance(config));
    }
}

/// <summary>Hands the SDK the blocks of the game's own configuration, over which it lays the server's answer.</summary>
public sealed class BuiltInGameConfig(DefinitionLibrary definitions) : Zarnok.Dialwise.Core.IDialwiseDefaults
{
    public IEnumerable<object> GetBuiltInItems() =>
        typeof(GameConfig).GetFields().Select(block => block.GetValue(definitions.Get<GameConfigReference>().GameConfig)!);
}
