using Brimvale.Common.Cheats;
using Brimvale.Engine.Injection;
using Brimvale.Features.NotificationAuthorization;
using Brimvale.Features.NotificationsLocal;
using Zarnok.Debugging;

namespace Brimvale.Desktop.Outside;

/// <summary>What the player sees of notices and of their privacy. It needs the game's panels, so it lives and ends with those.</summary>
public sealed class NoticesInstaller : Installer
{
    public override void InstallBindings()
    {
        Container.Bind<INotificationCheatService>().To<NotificationCheatService>();
        Container.Install<NotificationAuthorizationInstaller>();
        Container.Bind<NoticeDisplay>();
        Container.Bind<PrivacyScreen>();
        Container.BindDebuggerPage<NoticesDebugger>();
    }
}
