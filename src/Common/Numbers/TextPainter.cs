/*
 * Wraps text in a rich-text colour tag made from the colour's hex form, and holds fixed colours
 * for callers to pass in.
 */
namespace Brimvale.Common.Numbers;

/// <summary>Colours a piece of rich text.</summary>
public static class TextPainter
{
    public static readonly Color DefaultStatValueColor = new(0.66015625f, 0.90234375f, 0.28125f, 1);
    public static readonly Color PantheonUnitStatValueColor = new(0, 0.515625f, 0.14453125f, 1);
    public static readonly Color DefaultRedColor = new(0.99609375f, 0.19921875f, 0.19921875f, 1);
    public static readonly Color DefaultLightRedColor = new(1, 0.76f, 0.76f, 1);

    /// <summary>
    /// Null or empty text comes back unchanged, without tags around nothing.
    /// </summary>
    public static string Paint(string text, Color color) =>
        string.IsNullOrEmpty(text) ? text : $"<color=#{color.ToRgbHex()}>{text}</color>";
}
