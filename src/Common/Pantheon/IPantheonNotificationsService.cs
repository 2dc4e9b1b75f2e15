namespace Brimvale.Common.Pantheon;

/// <summary>Whether a troop, or a charm that a troop could have, is new to the player.</summary>
public interface IPantheonNotificationsService
{
    /// <summary>Raised when the answer about everything or the one about troops has changed.</summary>
    event Action? OnAnyNotificationChanged;

    bool HasAnyNotification();
    bool HasNewUnitsNotification();
    bool HasNewUnitNotification(string? unitDefinitionId);
    void ProcessPantheonTabOpened();

    /// <summary>The troop has been looked at.</summary>
    void ProcessPantheonUnitClicked(string? unitDefinitionId);
}
