/*
 * Binds ZarnokAdsService as the advertisement service in the injection container.
 */
using Brimvale.Engine.Injection;
using Brimvale.Features.Monetization;

namespace Brimvale.Features.Ads;

public sealed class ZarnokAdsServiceInstaller : Installer
{
    public override void InstallBindings() => Container.BindAdsService<ZarnokAdsService>();
}
