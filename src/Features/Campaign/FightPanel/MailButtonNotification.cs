using Brimvale.Common.Mail;
using Brimvale.UI.Notifications;

namespace Brimvale.UI.FightPanel;

/// <summary>On the menu's row for the mail, while a letter is unread or unclaimed.</summary>
public class MailButtonNotification : NotificationProvider
{
    IMailService _mailService;

    void Construct(IMailService mail) => _mailService = mail;

    protected override void OnEnabled()
    {
        _mailService.OnMailUpdated += Refresh;
        Refresh();
    }

    protected override void OnDisabled() => _mailService.OnMailUpdated -= Refresh;

    void Refresh() => SetNotificationActive(_mailService.ShouldNotify());
}

/// <summary>On the menu's button; only the mail has news behind it.</summary>
public sealed class MenuShortcutNotification : MailButtonNotification;
