/*
 * Keeps the tab's badge equal to what the upgrade service reports, through its event while
 * enabled.
 */
using Brimvale.Common.CardUpgrades;
using Brimvale.UI.Notifications;

namespace Brimvale.UI.CardUpgrades;

/// <summary>The badge of the cards' tab: some card's next level can be paid.</summary>
public sealed class DeckTabBarNotificationRevamp : NotificationProvider
{
    ICardUpgradeNotificationsService _upgrades;

    void Construct(ICardUpgradeNotificationsService upgrades) => _upgrades = upgrades;

    protected override void OnEnabled()
    {
        _upgrades.OnUpgradeAvailabilityChanged += UpdateNotification;
        // Events raised while the badge was disabled went unheard, so the state is read once here.
        UpdateNotification();
    }

    protected override void OnDisabled() => _upgrades.OnUpgradeAvailabilityChanged -= UpdateNotification;

    void UpdateNotification() => SetNotificationActive(_upgrades.HasCanUpgradeNotification());
}
