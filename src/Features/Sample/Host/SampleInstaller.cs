/*
 * Binds the inventory, the bridge, the shop's purchases, the receipt journal and the host for
 * injection, on top of the audio services.
 */
using Brimvale.Engine.Injection;
using Brimvale.Features.Audio;
using Zarnok.IAP;

namespace Zarnok.Live.Sample;

/// <summary>The services of the sample's scenes, which have no saves.</summary>
public sealed class SampleInstaller : Installer
{
    public override void InstallBindings()
    {
        Container.Install<AudioInstaller>();
        // Follows the audio installer, so that the volumes kept in memory are the binding that
        // stands.
        Container.Rebind<IAudioRepository>().To<UnsavedVolumes>();
        Container.Bind<InventorySystem>();
        Container.Bind<KestrovaSampleBridge>();
        Container.Bind<ShopPurchases>();
        Container.Bind<IPurchaseJournal>().To<SampleJournal>();
        Container.Bind<SampleHost>();
    }
}
