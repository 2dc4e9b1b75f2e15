/*
 * Ties Subscribe and Unsubscribe to being enabled, with one flag that keeps the calls in pairs;
 * subclasses write only the two handlers.
 */
namespace Brimvale.UI.Gear;

/// <summary>A widget that listens while it is enabled, and never twice.</summary>
public abstract class UIEventListenerBase : Component
{
    public bool IsSubscribedToEvents { get; private set; }

    protected void SubscribeToEvents()
    {
        // A call while disabled may be dropped, because OnEnabled subscribes later.
        if (IsSubscribedToEvents || !IsActiveAndEnabled) return;
        IsSubscribedToEvents = true;
        Subscribe();
    }

    protected void UnsubscribeFromEvents()
    {
        if (!IsSubscribedToEvents) return;
        IsSubscribedToEvents = false;
        Unsubscribe();
    }

    protected abstract void Subscribe();

    protected abstract void Unsubscribe();

    protected override void OnEnabled() => SubscribeToEvents();

    protected override void OnDisabled() => UnsubscribeFromEvents();
}
