/*
 * Subscribes to its sources only while enabled, and any change among them makes it work out its
 * own state afresh.
 */
namespace Brimvale.UI.Notifications;

/// <summary>Active while any of its sources is.</summary>
public sealed class NotificationDisjoin : NotificationProvider
{
    List<NotificationProvider> _providers = [];

    protected override void OnEnabled()
    {
        foreach (var provider in _providers) provider.OnNotificationActiveChanged += Evaluate;
        // Catches up with changes that came while it was not subscribed.
        Evaluate();
    }

    protected override void OnDisabled()
    {
        foreach (var provider in _providers) provider.OnNotificationActiveChanged -= Evaluate;
    }

    void Evaluate() => SetNotificationActive(_providers.Exists(provider => provider.IsNotificationActive()));
}
