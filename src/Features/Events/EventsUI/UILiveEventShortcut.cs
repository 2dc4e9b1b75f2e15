/*
 * Ties the timed home button to one live event, which Show supplies together with its icon and
 * name. Until then IsShown is false, so the base hides the object and returns before it reads
 * IsWaiting or Countdown, both of which need an event. Clicks go to the opener.
 */
using Brimvale.Common.LiveEvents;
using Brimvale.Common.PanelService;
using Brimvale.Engine.Drawing;
using Brimvale.Engine.Interface;

namespace Brimvale.UI.Events;

/// <summary>A live event's button at home. Its object is named after the event's type.</summary>
public class UILiveEventShortcut : TimedHomeShortcut
{
    Image iconImage;
    Text nameLabel;
    SceneObject? _ended;

    LiveEventsUIProvider _provider;
    IUILiveEventOpener _opener;

    public ILiveEvent? Event { get; private set; }

    protected override bool IsShown => Event != null;
    protected override bool IsWaiting => Event!.WaitsForPlayer;
    /// <summary>
    /// An event that is over gives its start, which is past and so does not appear as a countdown.
    /// </summary>
    protected override (DateTime Time, bool IsServerTime) Countdown => (Event!.IsOngoing ? Event.EndTime : Event.StartTime, true);

    void Construct(LiveEventsUIProvider provider, IUILiveEventOpener opener) => (_provider, _opener) = (provider, opener);

    public virtual void Show(ILiveEvent liveEvent)
    {
        var look = _provider.Get(liveEvent.EventType);
        (Event, iconImage.Sprite, Object.Name) = (liveEvent, look.Icon, liveEvent.EventType.ToString());
        nameLabel.SetKey(look.ShortName.Key);
        OnAvailableChanged();
    }

    public override void OnAvailableChanged()
    {
        // Without an event the base returns early, but the lines below still run, hence their null
        // checks.
        base.OnAvailableChanged();
        _ended?.SetActive(Event?.EventState == LiveEventState.FinishedUnclaimed);
        iconImage.Look = Event?.EventState == LiveEventState.Inactive ? Look.Grey : Look.Plain;
    }

    protected override void Open(IPanelService panels) => _opener.Open(Event!, panels);
}
