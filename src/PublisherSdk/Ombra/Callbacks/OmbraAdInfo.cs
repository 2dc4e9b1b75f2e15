/*
 * Types one library event for its subscribers: each property is read once, at construction, from
 * the event's flat values through OmbraSdkUtils, so a missing or malformed value becomes a default
 * instead of an exception.
 */
using static Zarnok.Ombra.Internal.OmbraSdkUtils;

namespace Zarnok.Ombra;

public sealed class OmbraAdInfo(Dictionary<string, object?> values)
{
    /// <summary>The event's name: its object is flat.</summary>
    public string Name { get; } = GetStringFromDictionary(values, "name") ?? "";

    public string Id { get; } = GetStringFromDictionary(values, "id") ?? "";
    public string AdFormat { get; } = GetStringFromDictionary(values, "adFormat") ?? "";
    public double Revenue { get; } = GetDoubleFromDictionary(values, "revenue");
    public string CreativeId { get; } = GetStringFromDictionary(values, "creativeId") ?? "";

    public override string ToString() =>
        $"[OmbraAdInfo: name={Name}, id={Id}, adFormat={AdFormat}, revenue={Revenue}, creativeId={CreativeId}]";
}

public sealed class OmbraErrorInfo(Dictionary<string, object?> values)
{
    /// <summary>
    /// A missing or unreadable code becomes -1, so that 0 is seen only when the library sent it.
    /// </summary>
    public int Code { get; } = GetIntFromDictionary(values, "errorCode", -1);
    public string Message { get; } = GetStringFromDictionary(values, "errorMessage") ?? "";

    public override string ToString() => $"[ErrorInfo code: {Code}, message: {Message}]";
}
