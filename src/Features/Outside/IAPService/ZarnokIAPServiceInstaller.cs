/*
 * Binds ZarnokIAPService into the container through BindIAPService, as the game's store service.
 */
using Brimvale.Engine.Injection;
using Brimvale.Features.Monetization;

namespace Brimvale.Features.IAP;

public sealed class ZarnokIAPServiceInstaller : Installer
{
    public override void InstallBindings() => Container.BindIAPService<ZarnokIAPService>();
}
