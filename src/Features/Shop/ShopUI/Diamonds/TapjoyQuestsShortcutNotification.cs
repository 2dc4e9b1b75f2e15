/*
 * Keeps the notification of the offerwall's shortcut up to date. While enabled it listens to two
 * events of the service, and Evaluate works out the state afresh each time. The call in OnEnabled
 * catches what changed while nothing was listening.
 */
using Brimvale.Common.Shop;
using Brimvale.UI.Notifications;

namespace Brimvale.UI.Shop;

/// <summary>Active while the offerwall has diamonds waiting, or is new to the player.</summary>
public sealed class TapjoyQuestsShortcutNotification : NotificationProvider
{
    ITapjoyService? _tapjoyService;

    /// <summary>
    /// Without a service the subscriptions are skipped and the notification stays inactive.
    /// </summary>
    void Construct(ITapjoyService? tapjoyService = null) => _tapjoyService = tapjoyService;

    protected override void OnEnabled()
    {
        _tapjoyService?.OnIsIntroducedChanged += Evaluate;
        _tapjoyService?.OnEarnedDiamondsChanged += Evaluate;
        Evaluate();
    }

    protected override void OnDisabled()
    {
        _tapjoyService?.OnIsIntroducedChanged -= Evaluate;
        _tapjoyService?.OnEarnedDiamondsChanged -= Evaluate;
    }

    void Evaluate() => SetNotificationActive(_tapjoyService is { } wall && (wall.HasEarnedDiamonds() || wall.CanBeIntroduced()));
}
