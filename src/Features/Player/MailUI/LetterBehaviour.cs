/*
 * Draws a letter's title, age, rewards and status as a row that opens the letter when clicked.
 * MailPanel creates the row and calls Show, which fills in what stays the same; ApplyStatus then
 * redraws the rest at each OnMailUpdated until the row is destroyed.
 */
using Brimvale.Common.Mail;
using Brimvale.Common.PanelService;
using Brimvale.Engine.Interface;
using Brimvale.UI.Notifications;

namespace Brimvale.UI.Mail;

/// <summary>One row of the mailbox.</summary>
public sealed class LetterBehaviour : Component
{
    string unreadSprite = "", readSprite = "", _parcelSprite = "";
    string _activeBackground = "", _inactiveBackground = "";
    Image icon;
    Image background;
    Text title;
    UIReverseTimerDisplay reverseTimerDisplay;
    LetterRewards _rewards;
    LetterNotification notification;

    IPanelService _panelService;
    IMailService _mailService;
    ILetterServiceItem _serviceItem;

    void Construct(IPanelService panels, IMailService mail) => (_panelService, _mailService) = (panels, mail);

    public ILetterServiceItem GetServiceItem() => _serviceItem;

    /// <summary>
    /// To be called once for each row, as every call subscribes again.
    /// </summary>
    public void Show(ILetterServiceItem letter)
    {
        _serviceItem = letter;
        title.Value = letter.GetTitle();
        reverseTimerDisplay.SetStartTime(letter.GetStartDate(), isServerTime: true);
        _rewards.Show(letter);

        // A merge of saves changes the status too, and only the mailbox tells of that.
        _mailService.OnMailUpdated += ApplyStatus;
        // The mail service would otherwise go on calling a row that no longer exists.
        Object.Destroyed += () => _mailService.OnMailUpdated -= ApplyStatus;
        ApplyStatus();
    }

    void ApplyStatus()
    {
        var status = _serviceItem.GetStatus();
        // The parcel comes first: an unread letter with something to claim shows the parcel, not
        // the unread sprite.
        icon.Sprite = _serviceItem.CanBeClaimed() ? _parcelSprite : status == LetterStatus.Unread ? unreadSprite : readSprite;
        background.Sprite = _serviceItem.ShouldNotify() ? _activeBackground : _inactiveBackground;
        notification.SetActive(_serviceItem.ShouldNotify());
        _rewards.UpdateDisplay(status == LetterStatus.Claimed);
    }

    void BUTTON_OnClick()
    {
        // Reading raises OnMailUpdated, so the row is already redrawn when the panel opens.
        if (_serviceItem.GetStatus() == LetterStatus.Unread) _mailService.ReadLetter(_serviceItem);
        _panelService.Open<ILetterPanel>(new UILetterPanelData(_serviceItem));
    }
}

public sealed class LetterNotification : NotificationProvider
{
    public void SetActive(bool isActive) => SetNotificationActive(isActive);
}
