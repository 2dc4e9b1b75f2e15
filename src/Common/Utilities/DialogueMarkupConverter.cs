/*
 * Rewrites speech markup with regular expressions, or strips it for plain display. ToRichText
 * turns the effect marks into links and then replaces speaker tags with the colours set on this
 * instance. ToPlainText needs no colours and is static.
 */
using System.Text.RegularExpressions;

namespace Brimvale.Common.Utilities;

/// <summary>Turns the light markup of speech bubbles (~wave~, *shake*, speaker colours 1 to 3) into rich text.</summary>
public sealed partial class DialogueMarkupConverter
{
    public const string HeroOpen = "<1>";
    public const string EvilOpen = "<2>";
    public const string PrincessOpen = "<3>";
    public const string CloseTag = "</>";
    public const string WaveEffectID = "wave";
    public const string ShakeEffectID = "shake";

    /// <summary>A colour name or "#rrggbb"; while it is empty the speaker's words stay uncoloured.</summary>
    public string HeroColorRef { get; set; } = "";
    public string EvilColorRef { get; set; } = "";
    public string PrincessColorRef { get; set; } = "";

    public string ToRichText(string text) => string.IsNullOrEmpty(text) ? text : ApplyColors(ApplyEffects(text));

    public static string ToPlainText(string text) => string.IsNullOrEmpty(text) ? text : AnyMarkup().Replace(text, "");

    static string ApplyEffects(string text)
    {
        // "~hi~" becomes a link named wave around "hi"; a lone ~ or an empty pair stays as it is.
        text = WaveSpan().Replace(text, $"<link={WaveEffectID}>$1</link>");
        return ShakeSpan().Replace(text, $"<link={ShakeEffectID}>$1</link>");
    }

    string ApplyColors(string text) => ColorSpan().Replace(text, span =>
    {
        var inner = span.Groups[2].Value;
        var color = span.Groups[1].Value switch
        {
            HeroOpen => HeroColorRef,
            EvilOpen => EvilColorRef,
            _ => PrincessColorRef,
        };
        // Without a colour the speaker tags still go, and just the words remain.
        return string.IsNullOrEmpty(color) ? inner : $"<color={color}>{inner}</color>";
    });

    [GeneratedRegex("~([^~]+)~")]
    private static partial Regex WaveSpan();

    [GeneratedRegex(@"\*([^*]+)\*")]
    private static partial Regex ShakeSpan();

    /// <summary>
    /// The lazy match stops at the first closing tag, so coloured spans can't nest; Singleline lets
    /// one run over line breaks.
    /// </summary>
    [GeneratedRegex($"({HeroOpen}|{EvilOpen}|{PrincessOpen})(.*?){CloseTag}", RegexOptions.Singleline)]
    private static partial Regex ColorSpan();

    /// <summary>
    /// Takes single marks too, paired or not: "2*3" becomes "23".
    /// </summary>
    [GeneratedRegex("[*~]|<[^>]*>")]
    private static partial Regex AnyMarkup();
}
