/*
 * Binds the reminder configuration, the desktop helper and, eagerly, the service whose constructor
 * subscribes to the daily gift's events.
 */
using Brimvale.Engine.Definitions;
using Brimvale.Engine.Injection;

namespace Brimvale.Features.NotificationsLocal;

public sealed class NotificationsLocalInstaller : Installer
{
    public override void InstallBindings()
    {
        Container.Bind<NotificationsLocalConfig>().FromDefinition();
        Container.BindAll<DesktopNotificationHelper>();
        Container.Bind<NotificationsLocalService>().Eager();
    }
}
