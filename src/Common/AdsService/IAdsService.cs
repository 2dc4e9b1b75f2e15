namespace Brimvale.Common.Ads;

/// <summary>Advertisements, and the consent that they need.</summary>
public interface IAdsService
{
    /// <summary>Whether the player gets the rewards of videos without watching them.</summary>
    bool IsSuperPremium();

    /// <summary>Opens the privacy and consent screen.</summary>
    void ShowGDPRSettings(Action? onSettingsClosed);

    /// <summary>Whether the player is rid of advertisements that they did not ask for.</summary>
    bool IsPremium();

    void SetPremium(bool isPremium);
}
