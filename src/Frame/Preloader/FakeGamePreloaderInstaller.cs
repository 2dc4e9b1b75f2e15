using Brimvale.Common.GameConfigs.Configs;
using Brimvale.Engine.Definitions;
using Brimvale.Engine.Injection;

namespace Brimvale.Features.Preloader;

/// <summary>Runs the game on the configuration in its own data, which is there from the start and needs no publishing.</summary>
public sealed class FakeGamePreloaderInstaller : Installer
{
    public override void InstallBindings()
    {
        Container.Bind<GameConfig>()
            .FromMethod(container => container.Resolve<DefinitionLibrary>().Get<GameConfigReference>().GameConfig).IfNotBound();
        Container.Bind<IGameConfigLoader>().To<LocalGameConfigLoader>();
        Container.BindInstance<BindGameConfig>(_ => { });
    }
}

public sealed class LocalGameConfigLoader(GameConfig gameConfig) : IGameConfigLoader
{
    public Task<GameConfig> LoadConfigAsync() => Task.FromResult(gameConfig);
}
