using Zarnok.Live;
using Zarnok.Live.Core;

namespace Brimvale.Features.Loading;

/// <summary>Starts the publisher's live operations, or reloads them after a reboot. The game registers no operator or decorator.</summary>
public sealed class LiveOperationsStart(
    Kestrova kestrova, Lazy<KestrovaPurchaseManager> purchaseManager, ILog log, IUIFactory? uiFactory = null)
{
    public async Task Run()
    {
        kestrova.SubscribeOnInitFinishedEvent(KestrovaInitialized);
        try
        {
            await kestrova.Initialize(new KestrovaBridgeService(log), new OperatorFactory(log), new DecoratorFactory(), uiFactory);
        }
        catch (Exception failure) when (failure is not OperationCanceledException)
        {
            // The game can do without live offers.
            log.Error($"Live operations could not start: {failure}");
        }
    }

    // The manager registers itself with the store when it is made.
    void KestrovaInitialized()
    {
        if (kestrova.IsInitialized) _ = purchaseManager.Value;
    }
}
