using Brimvale.Engine.Storage;
using Zarnok.Push;

namespace Brimvale.Desktop.Outside;

/// <summary>
/// A stored switch, off at first. No system has a say, so the player's answer to the game's own question is the last word.
/// </summary>
public sealed class NoticePermission(IStoredSettings settings) : INotificationPermission
{
    const string Key = "notices.allowed";

    public bool IsGranted => settings.GetBool(Key);

    public void Request(Action onReturn) => OpenSettings(onReturn);

    public void OpenSettings(Action? onReturn)
    {
        settings.SetBool(Key, true);
        onReturn?.Invoke();
    }

    public void Revoke() => settings.SetBool(Key, false);
}
