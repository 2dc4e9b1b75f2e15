using Brimvale.Common.Notifications;

namespace Brimvale.Screens.Tests.Tours;

public sealed class PrivacyTour : Tour
{
    public override Stop[] Stops =>
    [
        new("gift-notices", Before: game =>
            game.Get<INotificationAuthorizationService>().GeneralOpeningSequence(AuthorizationSource.dailyGift, false, null), Seconds: 3),
        new("notices", "no menu settings notifications"),
        new("privacy", "yes privacy"),
        new("privacy-erased", "playLog erase"),
    ];
}
