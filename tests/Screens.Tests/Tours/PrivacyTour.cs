/*
 * Two tours of the settings: the first asks about notices and erases the play log, the second
 * shows the privacy page of a game whose server is somebody else's. They are apart because the
 * server is bound before the game starts and the first tour keeps the usual one.
 */
using Brimvale.Common.Notifications;
using Brimvale.Engine.Injection;
using Brimvale.Engine.Platform;
using Zarnok;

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

public sealed class SharedServerTour : Tour
{
    public override Stop[] Stops => [new("privacy-shared-server", "menu settings privacy tellServer")];

    /// <summary>
    /// Rebinds the hosts instead of adding a second binding; `Start` calls this while the container
    /// is being set up.
    /// </summary>
    protected override void Bind(Container services) => services.Rebind<PublisherHosts>().FromMethod(
        c => new PublisherHosts(new Uri("https://203.0.113.20:7350"), c.Resolve<Device>()) { IsSomebodyElses = true });
}
