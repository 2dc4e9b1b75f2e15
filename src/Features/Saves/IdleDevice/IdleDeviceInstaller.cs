using Brimvale.Engine.Injection;

namespace Brimvale.Features.Saves;

/// <summary>For a scene that the player can leave at any moment without losing anything.</summary>
public sealed class IdleDeviceInstaller : Installer
{
    public override void InstallBindings() => Container.BindAll<IdleDeviceService>();
}
