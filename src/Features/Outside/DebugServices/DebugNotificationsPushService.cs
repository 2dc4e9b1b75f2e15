/*
 * Writes a single log line when initialized and otherwise does nothing, so that code asking for
 * INotificationsPushService gets an object without any push provider; the installer makes that
 * binding.
 */
using Brimvale.Common.Notifications;
using Brimvale.Engine.Injection;

namespace Brimvale.Features.NotificationsPush;

/// <summary>A device that no message can reach.</summary>
public sealed class DebugNotificationsPushService(ILog log) : INotificationsPushService, IInitializable
{
    public string Token => "";

    public void Initialize() => log.Info("Initialize DebugNotificationsPushService");
}

public sealed class DebugNotificationPushInstaller : Installer
{
    public override void InstallBindings() => Container.Bind<INotificationsPushService>().To<DebugNotificationsPushService>();
}
