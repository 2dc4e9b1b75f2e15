using Brimvale.Common.Localization;
using Brimvale.Common.Mail;
using Brimvale.Common.PopupTextMessage;

namespace Brimvale.UI.Mail;

/// <summary>Says why gifts were not paid.</summary>
public sealed class MailNotices(IMailService mail, IPopupTextMessageService messages, ILocalizationService texts)
{
    const float Seconds = 3;

    /// <summary>A letter that is still there can be tried again; one that has gone was collected on another device.</summary>
    public void TellOfFailure(IEnumerable<ILetterServiceItem> letters) =>
        messages.ShowMessage(texts.GetTranslation(letters.Any(mail.GetLetters().Contains) ? "mail.failed" : "mail.taken"), Seconds);
}
