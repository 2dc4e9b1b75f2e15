namespace Zarnok.Live.Offers;

/// <summary>How a feature is presented.</summary>
public sealed class FeatureVisual(ILog log)
{
    public bool showCountdown;
    public string badgeIcon = "";
    public bool displayMenuBadge;
    public string offerImage = "";
    public string title = "";
    public bool showBadgeCountdown;

    /// <summary>Each a key, a colon and a value.</summary>
    public string[] highlightTexts = [];

    Dictionary<string, string>? _highlights;

    /// <summary>Empty when there are no such texts, null when only this one is missing. Of two with one key the first holds.</summary>
    public string? GetHighlightTextByKey(string key) =>
        highlightTexts.Length == 0 ? "" : (_highlights ??= ReadHighlights()).GetValueOrDefault(Normalised(key));

    static string Normalised(string key) => key.ToLowerInvariant().Trim(' ');

    Dictionary<string, string> ReadHighlights()
    {
        var highlights = new Dictionary<string, string>();
        foreach (var entry in highlightTexts)
        {
            if (entry.Split(':') is [var key, var value]) highlights.TryAdd(Normalised(key), value.Trim(' '));
            else log.Warning($"Invalid highlight text format: {entry}. Expecting only one ':' character.");
        }
        return highlights;
    }
}
