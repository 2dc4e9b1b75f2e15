namespace Brimvale.Common.Notifications;

/// <summary>Asks the player whether the game may send notices.</summary>
public interface INotificationAuthorizationService
{
    bool AreNotificationsEnabled();

    /// <summary>Opens the question if it is due, or always when forced; the callback gets the answer.</summary>
    void GeneralOpeningSequence(AuthorizationSource source, bool forced, Action<bool>? onClose);

    void OnSettingsPanelClosed();
}

/// <summary>Where the question was asked; analytics report these names as they are.</summary>
public enum AuthorizationSource { dailyGift = 0, settings = 1 }
