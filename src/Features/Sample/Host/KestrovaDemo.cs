/*
 * Wires the sample's buttons and starts live operations. OnStarted attaches the handlers,
 * subscribes KestrovaInitialized and then asks SampleHost to start; when the event arrives, the
 * host is told to open the till and the shop's loading screen is hidden with the outcome. The
 * Kestrova debugger and the shop open only after IsReady agrees.
 */
using Brimvale.Engine.Interface;
using Zarnok.Live.Utils;

namespace Zarnok.Live.Sample;

/// <summary>The sample's one screen: it starts live operations, and leads to everything that they have.</summary>
public sealed class KestrovaDemo : MonoSingleton<KestrovaDemo>
{
    Button KSTDebuggerBtn;
    Button PMKDebuggerBtn;
    Button? MainMenuTriggerBtn;
    Button? ClearInventoryBtn;
    Button? RestoreBtn;
    GameShopUI? gameShopUI;

    Kestrova _kestrova;
    Pemberkit _pemberkit;
    Debugging.Debugger _debugger;
    InventorySystem _inventory;
    SampleHost _host;

    public bool isInitialized { get; private set; }

    public void KestrovaInitialized()
    {
        // The event comes again after a reload, but the till is opened only the first time, so the
        // flag is set after this check.
        if (!isInitialized) _host.OpenTill(success => gameShopUI?.HideLoadingScreen(success));
        isInitialized = true;
    }

    public void ShowKestrovaDebugger()
    {
        if (IsReady()) _kestrova.KestrovaDebuggerManager.ShowDebugScreen();
    }

    public void ShowPemberkitDebugger() => _debugger.TryOpen();

    public void ShowKestrovaShop()
    {
        if (IsReady()) gameShopUI?.OpenShop("MainMenuBtn", "Main Menu");
    }

    protected override void OnStarted()
    {
        KSTDebuggerBtn.Click += ShowKestrovaDebugger;
        PMKDebuggerBtn.Click += ShowPemberkitDebugger;
        ClearInventoryBtn?.Click += _inventory.ClearInventory;
        MainMenuTriggerBtn?.Click += () => _kestrova.FeatureClient.Trigger("MainMenu");
        RestoreBtn?.Click += () => _pemberkit.RestorePurchases(null);
        // Subscribed before the start, so that a quick finish isn't missed.
        _kestrova.SubscribeOnInitFinishedEvent(KestrovaInitialized);
        _host.StartLiveOperations().LogFailure();
    }

    void Construct(Kestrova kestrova, Pemberkit pemberkit, Debugging.Debugger debugger, InventorySystem inventory, SampleHost host) =>
        (_kestrova, _pemberkit, _debugger, _inventory, _host) = (kestrova, pemberkit, debugger, inventory, host);

    /// <summary>
    /// Asks Kestrova itself rather than isInitialized, which only records that the event has
    /// reached this screen.
    /// </summary>
    bool IsReady()
    {
        if (_kestrova.IsInitialized) return true;
        Log.Warning("Kestrova hasn't been initialized yet. Please retry later.");
        return false;
    }
}
