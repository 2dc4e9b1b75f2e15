/*
 * Binds the input settings from their definition and a single InputService, created eagerly.
 */
using Brimvale.Engine.Definitions;
using Brimvale.Engine.Injection;

namespace Brimvale.Features.Input;

public sealed class InputInstaller : Installer
{
    public override void InstallBindings()
    {
        Container.Bind<InputConfig>().FromDefinition("input");
        Container.BindAll<InputService>().AsSingle().Eager();
    }
}
