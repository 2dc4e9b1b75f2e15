/*
 * Binds the local notification service as eager, next to a config read from a definition and a
 * desktop helper.
 */
using Brimvale.Engine.Definitions;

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
