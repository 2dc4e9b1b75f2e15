namespace Brimvale.UI.Widgets;

/// <summary>The interface's colours. Content files may write their names ("gold", "quiet-dark", "ink 72%") in place of "#RRGGBB".</summary>
public static class Palette
{
    public static readonly Color Ink = Color.FromRgb(0x2A1845);
    public static readonly Color Night = Color.FromRgb(0x453A86);
    public static readonly Color Indigo = Color.FromRgb(0x5A60CC);
    public static readonly Color IndigoLight = Color.FromRgb(0x8B90F2);
    public static readonly Color IndigoShade = Color.FromRgb(0x34388F);
    public static readonly Color Cream = Color.FromRgb(0xFFF3DA);
    public static readonly Color CreamShade = Color.FromRgb(0xEFC78E);
    public static readonly Color Gold = Color.FromRgb(0xFFE27A);
    public static readonly Color DeepGold = Color.FromRgb(0xFFC533);
    public static readonly Color Sheen = Color.FromRgb(0xFFF0A0);
    public static readonly Color Growth = Color.FromRgb(0xB9F06A);

    /// <summary>Words that matter less, on a dark ground.</summary>
    public static readonly Color Quiet = Color.FromRgb(0xDCE3F0);

    /// <summary>Words that matter less, on cream.</summary>
    public static readonly Color QuietDark = Color.FromRgb(0x6468A3);

    /// <summary>A price out of reach, on a dark ground.</summary>
    public static readonly Color Lacking = Color.FromRgb(0xFFC2C2);

    /// <summary>A price out of reach, on cream.</summary>
    public static readonly Color LackingDark = Color.FromRgb(0xFE3333);

    [TextConverter]
    public static Color Parse(string text)
    {
        if (text.Split(' ') is [var name, [.. var percent, '%']]) return Parse(name).WithAlpha(int.Parse(percent) / 100f);
        return text switch
        {
            "white" => Color.White,
            "clear" => Color.Clear,
            "ink" => Ink,
            "night" => Night,
            "indigo" => Indigo,
            "indigo-light" => IndigoLight,
            "indigo-shade" => IndigoShade,
            "cream" => Cream,
            "cream-shade" => CreamShade,
            "gold" => Gold,
            "deep-gold" => DeepGold,
            "sheen" => Sheen,
            "growth" => Growth,
            "quiet" => Quiet,
            "quiet-dark" => QuietDark,
            "lacking" => Lacking,
            "lacking-dark" => LackingDark,
            _ => Color.Parse(text),
        };
    }
}
