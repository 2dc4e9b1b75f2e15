namespace Brimvale.Common.Ads;

/// <summary>Advertisements, and the consent that they need.</summary>
public interface IAdsService
{
    /// <summary>Opens the privacy and consent screen.</summary>
    void ShowGDPRSettings(Action? onSettingsClosed);
}
