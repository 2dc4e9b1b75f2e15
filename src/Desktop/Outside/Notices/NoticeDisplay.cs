using Brimvale.Common.PopupTextMessage;
using Brimvale.Engine.Injection;
using Brimvale.Engine.Interface;
using Zarnok.Push;

namespace Brimvale.Desktop.Outside;

/// <summary>Does what a phone does with a notice: puts it on the screen, if the player allows notices.</summary>
public sealed class NoticeDisplay(IPushMessaging messaging, INotificationPermission permission, IPopupTextMessageService messages)
    : IInitializable, IDisposable
{
    const float Seconds = 3;

    public void Initialize() => messaging.MessageReceived += OnMessage;

    public void Dispose() => messaging.MessageReceived -= OnMessage;

    public void Show(string title, string body)
    {
        if (permission.IsGranted) messages.ShowMessage(Text.Escape($"{title}\n{body}".Trim()), Seconds);
    }

    void OnMessage(PushMessage message) => Show(message.Title, message.Body);
}
