using Zarnok.Ombra.Internal;
using Zarnok.Privacy;

namespace Zarnok.Ombra;

/// <summary>Starts the ad network's client, and keeps it in line with the player's consent.</summary>
public sealed class OmbraSdkInitializer(OmbraSdk sdk, OmbraLogger logger, PrivacyManager privacy, ZarnokLog log)
{
    bool _isFollowingConsent;

    /// <summary>The start beside a mediation, with the consent that it got.</summary>
    public void SetupWithMediation(bool hasUserConsent)
    {
        sdk.SetSdkParameter("ads_enforcement", "false");
        Start(OmbraSdkInitializationMode.WithMediation, hasUserConsent, false, null);
    }

    /// <summary>The start for a host that drives the client itself; the client then writes into the SDK's log.</summary>
    public void SetupSdk(OmbraSdkInitializationMode initializationMode, bool hasUserConsent, bool isCcpaApplicable = false,
        Dictionary<string, string>? extraParameters = null)
    {
        logger.CustomLogger = new OmbraSdkCustomLogger(log);
        Start(initializationMode, hasUserConsent, isCcpaApplicable, extraParameters);
    }

    void Start(OmbraSdkInitializationMode mode, bool hasUserConsent, bool isCcpaApplicable, Dictionary<string, string>? extraParameters)
    {
        sdk.Initialize(mode, hasUserConsent, isCcpaApplicable, extraParameters);
        if (!_isFollowingConsent) privacy.OnConsentChanged += consent => sdk.SetHasUserConsent(consent.ExplicitConsentGivenForAds);
        _isFollowingConsent = true;
    }

    sealed class OmbraSdkCustomLogger(ZarnokLog log) : ICustomLogger
    {
        public void Log(string tag, string message, LogLevel level) => log.LogDebug(Module.ADS, tag, message);
    }
}
