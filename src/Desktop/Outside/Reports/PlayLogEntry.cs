using Newtonsoft.Json;
using Newtonsoft.Json.Converters;
using Zarnok;
using Zarnok.Analytics;

namespace Brimvale.Desktop.Outside;

/// <summary>One line of the play log.</summary>
sealed record PlayLogEntry(DateTimeOffset Time, string? Session, AnalyticsEvent Event)
{
    static readonly JsonSerializerSettings Format = new()
    {
        NullValueHandling = NullValueHandling.Ignore,
        Converters = [new StringEnumConverter()],

        // A value that cannot be written costs only itself.
        Error = (_, failure) => failure.ErrorContext.Handled = true,
    };

    /// <summary>None for a line that is not one of ours.</summary>
    public static DateTimeOffset? TimeOf(string line) =>
        line.Split('"', 5) is ["{", "time", ":", var text, _]
        && DateTimeOffset.TryParse(text, System.Globalization.CultureInfo.InvariantCulture, out var time) ? time : null;

    public string ToLine() => JsonConvert.SerializeObject(new
    {
        time = Time.UtcDateTime.ToIsoFormat(),
        session = Session,
        name = Event.Name,
        type = Event.Type,
        values = Event.Values,
        context = Event.Context is { Count: > 0 } context ? context : null,
        backEnds = Event.Providers,
    }, Format) + "\n";
}
