using Brimvale.Common.GameConfigs.Configs;
using Brimvale.Engine.Injection;
using Brimvale.Features.Loading;
using Brimvale.Features.Loading.Preload;
using Brimvale.Features.Preloader;
using Brimvale.Features.Saves;
using Brimvale.UI.Panels;
using Zarnok.Backend.Server;

namespace Brimvale.Desktop.Installers;

/// <summary>What the start-up needs before the game-wide services exist.</summary>
public sealed class PreloaderInstaller : Installer
{
    public override void InstallBindings()
    {
        // Tests and balance runs name no servers, or bring a configuration of their own.
        if (Container.HasBinding<BackendServerSettings>() && !Container.HasBinding<GameConfig>())
            Container.Install<GamePreloaderInstaller>();
        else Container.Install<FakeGamePreloaderInstaller>();
        Container.Install<SavesInstaller>();
        Container.Install<PanelServiceInstaller>();
        Container.Install<PreloadInstaller>();
        Container.Install<WarmupInstaller>();
    }
}
