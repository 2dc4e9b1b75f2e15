using Brimvale.Common.Localization;
using Brimvale.Engine.Definitions;

namespace Brimvale.Features.NotificationAuthorization;

/// <summary>How the question about notices is put, by where it is asked.</summary>
public sealed class NotificationsAuthorizationConfig : Definition
{
    StringWithTranslation _textDailyGift, _textDailyGiftSecond, _textRegular, _textSettings;

    public StringWithTranslation TextDailyGift => _textDailyGift;
    public StringWithTranslation TextDailyGiftSecond => _textDailyGiftSecond;
    public StringWithTranslation TextRegular => _textRegular;
    public StringWithTranslation TextSettings => _textSettings;
}
