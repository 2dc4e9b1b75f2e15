using Brimvale.Common.LiveEvents;
using Brimvale.Common.PanelService;
using Brimvale.Engine.Interface;

namespace Brimvale.UI.Events;

/// <summary>An event's row in the calendar.</summary>
public sealed class UILiveEventPanelItem : Component
{
    UILiveEventBanner _banner;
    SceneObject _locked, _notification;
    Text _unlockingText;

    LiveEventsUIProvider _provider;
    IUILiveEventOpener _opener;
    IPanelService _panels;
    ILiveEvent _event;

    void Initialize(LiveEventsUIProvider provider, IUILiveEventOpener opener, IPanelService panels) =>
        (_provider, _opener, _panels) = (provider, opener, panels);

    public void SetLiveEvent(ILiveEvent liveEvent)
    {
        (_event, Object.Name) = (liveEvent, liveEvent.EventType + "Row");
        _banner.Show(liveEvent);
        _locked.SetActive(!liveEvent.IsUnlocked);
        _unlockingText.SetKey(_provider.Get(liveEvent.EventType).UnlockingText.Key, liveEvent.UnlockingChapter);
    }

    // The player may do what waited in a panel that lies over the calendar, without the event changing its state.
    protected override void OnLateUpdate() => _notification.SetActive(_event.WaitsForPlayer);

    void BUTTON_OnClick() => _opener.Open(_event, _panels);
}
