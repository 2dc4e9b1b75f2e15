/*
 * Shows the badge when the intro, gameplay and armoury lessons are all completed and the
 * notifications service reports something. Either source can change the answer, so both events
 * lead to Refresh, which works it out anew.
 */
using Brimvale.Common.Pantheon;
using Brimvale.Common.Tutorial;
using Brimvale.UI.Notifications;

namespace Brimvale.UI.Pantheon;

/// <summary>The League tab's badge: something new in the armoury, once that has been taught.</summary>
public sealed class PantheonTabBarNotification : NotificationProvider
{
    ITutorialService _tutorial;
    IPantheonNotificationsService? _notifications;

    void Construct(ITutorialService tutorial, IPantheonNotificationsService? notifications = null) =>
        (_tutorial, _notifications) = (tutorial, notifications);

    protected override void OnEnabled()
    {
        _notifications?.OnAnyNotificationChanged += Refresh;
        _tutorial.OnLessonsChanged += Refresh;
        // Changes made while the badge was disabled were not heard, so the state is worked out at
        // once.
        Refresh();
    }

    protected override void OnDisabled()
    {
        _notifications?.OnAnyNotificationChanged -= Refresh;
        _tutorial.OnLessonsChanged -= Refresh;
    }

    /// <summary>
    /// Without a notifications service the comparison with true gives false, and the badge stays
    /// off.
    /// </summary>
    void Refresh() => SetNotificationActive(_tutorial.GetPantheonIntroCompleted() && _tutorial.GetPantheonGameplayCompleted()
        && _tutorial.GetPantheonArmoryCompleted() && _notifications?.HasAnyNotification() == true);
}
