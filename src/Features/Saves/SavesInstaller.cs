using Brimvale.Common.Data;
using Brimvale.Engine.Injection;
using Brimvale.Engine.Storage;
using Brimvale.Features.Server;

namespace Brimvale.Features.Saves;

/// <summary>The session and the data handler, which the start needs first. Without a data folder, saves stay in memory.</summary>
public sealed class SavesInstaller : Installer
{
    public override void InstallBindings()
    {
        Container.Install<BackendServerInstaller>();
        Container.BindAll<NewtonsoftJsonSerializer>().AsSingle();
        if (Container.HasBinding<DataFolder>()) Container.Install<BackendDataHandlerInstaller>();
        else Container.BindAll<PlayerPrefsDataHandler>().AsSingle();
    }
}
