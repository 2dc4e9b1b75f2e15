/*
 * Binds `PopupTextMessageService` once, so that notices share its canvas and active message.
 */
using Brimvale.Engine.Injection;

namespace Brimvale.UI.PopupTextMessage;

public sealed class PopupTextMessagesInstaller : Installer
{
    public override void InstallBindings() => Container.BindAll<PopupTextMessageService>().AsSingle();
}
