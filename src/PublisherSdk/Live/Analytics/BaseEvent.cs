using System.Globalization;
using Zarnok.Analytics;
using Zarnok.Live.Core;

namespace Zarnok.Live.Analytics;

/// <summary>A report to the publisher: a name and flat values.</summary>
public interface IAnalyticsRequest
{
    string EventName { get; }

    Dictionary<string, object> GetParameters();
    void Track(Pemberkit pemberkit);
}

public abstract class BaseEvent(string eventName) : IAnalyticsRequest
{
    public string EventName { get; set; } = eventName;

    public abstract Dictionary<string, object> GetParameters();

    public void Track(Pemberkit pemberkit) =>
        pemberkit.TrackCustomEvent(EventName, null, null, [AnalyticsProvider.ZarnokAnalytics], GetParameters());
}

static class EventParameters
{
    /// <summary>Adds the values in order, leaving out those that are null.</summary>
    public static Dictionary<string, object> With(this Dictionary<string, object> parameters, params (string Key, object? Value)[] values)
    {
        foreach (var (key, value) in values)
        {
            if (value != null) parameters[key] = value;
        }
        return parameters;
    }

    public static Dictionary<string, object> Of(params (string Key, object? Value)[] values) =>
        new Dictionary<string, object>().With(values);

    public static string AsText(this int number) => number.ToString(CultureInfo.InvariantCulture);

    public static string? UnlessZero(this int number) => number == 0 ? null : number.AsText();

    /// <summary>The amount of a currency or the number of videos; 0 for any other price.</summary>
    public static int CurrencyCost(this IPrice? price) =>
        (price as VirtualCurrencyPrice)?.amount ?? (price as RewardedVideoPrice)?.amount ?? 0;
}
