namespace Zarnok.Analytics;

/// <summary>The values that ride with the publisher's events: with all of them, or with those of one name.</summary>
public sealed class ZarnokAnalyticsManager
{
    readonly Dictionary<string, object> _globalContext = [];
    readonly Dictionary<string, Dictionary<string, object>> _eventContexts = [];

    /// <param name="selectedEventNames">None for every event.</param>
    public void AddSessionContextParameter(string key, object value, List<string>? selectedEventNames = null)
    {
        if (selectedEventNames == null) _globalContext[key] = value;
        foreach (var name in selectedEventNames ?? [])
        {
            if (!_eventContexts.TryGetValue(name, out var context)) _eventContexts[name] = context = [];
            context[key] = value;
        }
    }

    /// <summary>A new map, in which the event's own values win over those set for its name, and those over the global ones.</summary>
    public Dictionary<string, object> ContextOf(string eventName, Dictionary<string, object>? own)
    {
        var context = new Dictionary<string, object>(_globalContext);
        Overlay(_eventContexts.GetValueOrDefault(eventName));
        Overlay(own);
        return context;

        void Overlay(Dictionary<string, object>? values)
        {
            if (values == null) return;
            foreach (var (key, value) in values) context[key] = value;
        }
    }
}
