namespace Zarnok.Push;

/// <summary>Whether the game may put notices before the player. The callbacks run when the player is back in the game.</summary>
public interface INotificationPermission
{
    bool IsGranted { get; }

    /// <summary>Asks in the system's own way, which a system does only once.</summary>
    void Request(Action onReturn);

    void OpenSettings(Action? onReturn);
    void Revoke();
}
