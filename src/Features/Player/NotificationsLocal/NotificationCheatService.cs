/*
 * Keeps a cheat switch in the stored settings. It reads as on only in a development build,
 * whatever value has been stored.
 */
using Brimvale.Common.Notifications;
using Brimvale.Engine.Platform;
using Brimvale.Engine.Storage;

namespace Brimvale.Features.NotificationsLocal;

public sealed class NotificationCheatService(IStoredSettings settings, Application application) : INotificationCheatService
{
    const string Key = "ShortNotifFireTimeEnabled";

    public bool CheatNotifEnabled
    {
        get => application.IsDevelopmentBuild && settings.GetInt(Key) == 1;
        set => settings.SetBool(Key, value);
    }
}
