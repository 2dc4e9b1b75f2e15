namespace Zarnok.Privacy;

/// <summary>Asks for the player's consent and keeps it.</summary>
public interface IConsentPlatform
{
    /// <summary>Empty where the device has none.</summary>
    string AdvertisingId => "";

    string VendorId => "";

    /// <summary>The callback hears the consent when it is known, and again whenever the player changes it.</summary>
    void RequestConsent(Action<GdprConsent> onConsent);

    void ShowSettings(Action? onClosed);
}
