/*
 * Binds the notification authorization service eagerly and keeps its configuration, taken from a
 * definition, and its tracking service in a sub-container of its own.
 */
using Brimvale.Common.Notifications;
using Brimvale.Engine.Definitions;
using Brimvale.Engine.Injection;

namespace Brimvale.Features.NotificationAuthorization;

public sealed class NotificationAuthorizationInstaller : Installer
{
    public override void InstallBindings() =>
        Container.Bind<INotificationAuthorizationService>().To<NotificationAuthorizationService>().Eager().FromSubContainer(sub =>
        {
            sub.Bind<NotificationsAuthorizationConfig>().FromDefinition();
            sub.Bind<AuthorizationTrackingService>();
        });
}
