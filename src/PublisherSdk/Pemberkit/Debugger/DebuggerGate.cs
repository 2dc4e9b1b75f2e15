using Brimvale.Engine.Platform;
using Zarnok.Analytics;
using Zarnok.Privacy;

namespace Zarnok.Debugging;

/// <summary>
/// The SDK's rule for who is a tester. A version number or a remote flag is enough for it, which is why a release has no debugger at all.
/// </summary>
public sealed class DebuggerGate(
    Application application, AnalyticsSettings settings, PrivacyManager privacy, PublisherHosts hosts, IStoreInfo? storeInfo = null)
{
    /// <summary>Set from the remote configuration, if that names this device.</summary>
    public bool? IsDeviceAuthorized { get; set; }

    /// <summary>The store's last answer.</summary>
    public AppUpdateStatus Status { get; private set; }

    bool IsTester => application.Identifier == PemberkitSettings.TestApplicationIdentifier || !settings.useRemoteConfig
        || application.IsDevelopmentBuild || IsDeviceAuthorized == true || storeInfo is { IsSandbox: true };

    public void Ask(Action open, Action<DebuggerPopupConfig> refuse)
    {
        if (IsTester) open();
        else if (storeInfo == null) Decide(AppUpdateStatus.UNKNOWN);
        else storeInfo.RequestUpdateStatus(Decide);

        void Decide(AppUpdateStatus status)
        {
            Status = status;
            if (status == AppUpdateStatus.TEST_MODE) open();
            else refuse(Refusal());
        }
    }

    DebuggerPopupConfig Refusal() => new()
    {
        message = !hosts.IsReachable ? "An error occurred, cannot retrieve data.\nPlease Verify you have access to the internet."
            : Status == AppUpdateStatus.UNKNOWN ? "The game isn't found in the store, your ID must be added to Dialwise test devices."
            : "The game version must be higher than the store version or your ID must be added to Dialwise test devices.",
        showCancelButton = false,
        confirmText = "Close",
        showIdfv = privacy.VendorId != "",
        idfv = privacy.VendorId,
        showIdfa = privacy.HasAdsConsent,
        idfa = privacy.AdvertisingId,
    };
}
