using System.Collections;
using System.Numerics;
using Brimvale.Common.CardUpgrades;
using Brimvale.UI.Notifications;

namespace Brimvale.UI.CardUpgrades;

/// <summary>The badge of the cards' tab: some card's next level can be paid.</summary>
public sealed class DeckTabBarNotificationRevamp : NotificationProvider
{
    const float SecondsBetweenHops = 3;

    ICardUpgradeNotificationsService _upgrades;

    void Construct(ICardUpgradeNotificationsService upgrades) => _upgrades = upgrades;

    protected override void OnEnabled()
    {
        _upgrades.OnUpgradeAvailabilityChanged += UpdateNotification;
        UpdateNotification();
        StartRoutine(Hop());
    }

    protected override void OnDisabled() => _upgrades.OnUpgradeAvailabilityChanged -= UpdateNotification;

    // The tab's icon, on which this lies, hops while the badge is on.
    IEnumerator Hop()
    {
        var icon = Object.Parent!.Transform;
        icon.LocalPosition = Vector2.Zero;
        while (true)
        {
            yield return Wait.RealSeconds(SecondsBetweenHops);
            if (!IsNotificationActive()) continue;
            yield return icon.MoveLocalTo(new Vector2(0, -16), 0.14f).Eased(Ease.EaseOutQuad).InRealTime();
            yield return icon.MoveLocalTo(Vector2.Zero, 0.3f).Eased(Ease.EaseOutBounce).InRealTime();
        }
    }

    void UpdateNotification() => SetNotificationActive(_upgrades.HasCanUpgradeNotification());
}
