/*
 * Stores a switch that shortens or skips waiting times for testing, and reads it as off outside
 * development builds, whatever is stored.
 */
using Brimvale.Common.Cheats;
using Brimvale.Engine.Platform;
using Brimvale.Engine.Storage;

namespace Brimvale.Features.NotificationsLocal;

public sealed class NotificationCheatService(IStoredSettings settings, Application application) : INotificationCheatService
{
    const string Key = "ShortNotifFireTimeEnabled";

    public bool CheatNotifEnabled => application.IsDevelopmentBuild && settings.GetInt(Key) == 1;

    public void SetShortNotifEnabled(bool enabled) => settings.SetBool(Key, enabled);
}
