/*
 * Binds the save handler as a single instance, and the storage locations from a definition unless
 * already bound.
 */
using Brimvale.Engine.Definitions;
using Brimvale.Engine.Injection;

namespace Brimvale.Features.Saves;

public sealed class BackendDataHandlerInstaller : Installer
{
    public override void InstallBindings()
    {
        Container.Bind<StorageLocationConfig>().FromDefinition().IfNotBound();
        Container.BindAll<BackendDataHandler>().AsSingle();
    }
}
