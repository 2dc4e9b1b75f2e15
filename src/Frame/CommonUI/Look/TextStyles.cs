/*
 * Builds the shared styles from two recipes, outlined display lettering and plain ink sentences,
 * and maps template names to them. Widgets also use the fields directly, so a changed size reaches
 * both code and templates.
 */
using Brimvale.Engine.Interface;

namespace Brimvale.UI.Widgets;

/// <summary>The game's text styles; a template names one with <c>style="title"</c>.</summary>
public static class TextStyles
{
    public static readonly TextStyle Huge = Outlined(190);
    /// <summary>
    /// Must stay below Huge: static fields are filled from top to bottom, and this one copies Huge.
    /// </summary>
    public static readonly TextStyle Logo = Huge with { Color = Palette.Gold, BottomColor = Palette.DeepGold };
    public static readonly TextStyle Shout = Outlined(120);
    public static readonly TextStyle Main = Outlined(84);
    public static readonly TextStyle Banner = Outlined(72);
    public static readonly TextStyle Title = Outlined(60);
    public static readonly TextStyle Button = Outlined(50);
    public static readonly TextStyle Number = Outlined(42);
    public static readonly TextStyle Label = Outlined(34);
    /// <summary>
    /// Its size is also the lower limit for the level text on gear tiles.
    /// </summary>
    public static readonly TextStyle Small = Outlined(30);
    public static readonly TextStyle Tiny = Outlined(26);
    public static readonly TextStyle Speech = Sentence(38);
    public static readonly TextStyle Body = Sentence(34);
    public static readonly TextStyle Note = Sentence(28);

    /// <summary>
    /// Matches exact lower-case names. A new style needs its field, a case here and its name in the
    /// message.
    /// </summary>
    [TextConverter]
    public static TextStyle Named(string name) => name switch
    {
        "huge" => Huge,
        "logo" => Logo,
        "shout" => Shout,
        "main" => Main,
        "banner" => Banner,
        "title" => Title,
        "button" => Button,
        "number" => Number,
        "label" => Label,
        "small" => Small,
        "tiny" => Tiny,
        "speech" => Speech,
        "body" => Body,
        "note" => Note,
        _ => throw new FormatException(
            "the styles are huge, logo, shout, main, banner, title, button, number, label, small, tiny, speech, body, note"),
    };

    /// <summary>
    /// Sets no colour, so these styles keep the default of TextStyle unless a copy sets its own, as
    /// Logo does.
    /// </summary>
    static TextStyle Outlined(float size) => new()
    {
        Typeface = Typeface.Display,
        Size = size,
        OutlineColor = Palette.Ink,
        Outline = 0.095f,
        Drop = 0.06f,
        Spacing = 0.035f,
        LineHeight = 1.15f,
        Fit = TextFit.Shrink,
    };

    /// <summary>
    /// Has no outline settings, and differs from Label at the same size of 34 by typeface and ink
    /// colour.
    /// </summary>
    static TextStyle Sentence(float size) => new() { Typeface = Typeface.Body, Size = size, Color = Palette.Ink };
}
