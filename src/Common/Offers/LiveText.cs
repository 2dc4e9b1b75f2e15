using Brimvale.Common.Localization;
using Brimvale.Engine.Interface;

namespace Brimvale.Common.Offers;

public static class LiveText
{
    const int Longest = 300;

    /// <summary>Words from a served document: translated if they are a text's key, and else shown as they are, without markup.</summary>
    public static StringWithTranslation Of(string? words) =>
        new(words, Text.Escape(words is { Length: > Longest } ? words[..Longest] : words ?? ""));
}
