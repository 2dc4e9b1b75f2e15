using Brimvale.Common.LiveEvents;
using Brimvale.Common.Localization;
using Brimvale.Engine.Definitions;

namespace Brimvale.UI.Events;

/// <summary>How one event looks in the hub, and which panel a click on it opens. Each event has one in its own data file.</summary>
public sealed class LiveEventLook : Definition
{
    public LiveEventType EventType;
    public string Icon = "";
    public string Banner = "";
    public StringWithTranslation Title = StringWithTranslation.Empty;

    /// <summary>Under the title, and under the icon at home.</summary>
    public StringWithTranslation Line = StringWithTranslation.Empty, ShortName = StringWithTranslation.Empty;

    /// <summary>Why it is locked, with {0} for its <see cref="ILiveEvent.UnlockingChapter"/>.</summary>
    public StringWithTranslation UnlockingText = "events.needsPacks";

    /// <summary>Its button at home, if that is more than the usual one.</summary>
    public Template<UILiveEventShortcut>? Shortcut;

    /// <summary>The first that lists the event's state decides.</summary>
    public List<PanelOpenerRule> PanelOpenerRules = [];
}

public sealed class PanelOpenerRule
{
    public List<LiveEventState> StatesWhenOpenPanel = [];
    public Template PanelToOpen;

    /// <summary>The panel opens only while the server's time is known.</summary>
    public bool IsNetworkNeeded;

    public StringWithTranslation NoNetworkMessageText = "events.offline";
}

public sealed class LiveEventsUIProvider(DefinitionLibrary library)
{
    public LiveEventLook Get(LiveEventType type) => library.All<LiveEventLook>().First(look => look.EventType == type);

    public PanelOpenerRule? GetPanelOpenerRule(LiveEventType eventType, LiveEventState eventState) =>
        Get(eventType).PanelOpenerRules.Find(rule => rule.StatesWhenOpenPanel.Contains(eventState));
}
