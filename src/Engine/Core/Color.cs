/*
 * Holds a colour as four floats and converts it from and to hex text. Parsing goes through
 * TryParse and FromRgb, which divide bytes by 255; writing goes through ToByte, which reverses
 * that. Arithmetic doesn't clamp, so channels may leave 0 to 1 until they are written.
 */
using System.Globalization;

namespace Brimvale.Engine;

/// <summary>A colour with channels from 0 to 1; alpha is not multiplied in.</summary>
public readonly record struct Color(float R, float G, float B, float A = 1)
{
    public static Color White => new(1, 1, 1);
    public static Color Black => new(0, 0, 0);
    public static Color Clear => new(0, 0, 0, 0);

    public static Color FromRgb(uint rgb, float alpha = 1) =>
        new((rgb >> 16 & 255) / 255f, (rgb >> 8 & 255) / 255f, (rgb & 255) / 255f, alpha);

    /// <summary>Reads "#RRGGBB" or "#RRGGBBAA"; the "#" may be missing.</summary>
    public static bool TryParse(ReadOnlySpan<char> text, out Color color)
    {
        // On failure the caller gets all zeros, which equals Clear.
        color = default;
        var digits = text.Trim().TrimStart('#');
        if (digits.Length is not (6 or 8) || !uint.TryParse(digits, NumberStyles.AllowHexSpecifier, null, out var bits)) return false;
        // With eight digits alpha is the lowest byte: FF800080 splits into FF8000 and 80, an alpha
        // of 128/255, about 0.5.
        color = digits.Length == 6 ? FromRgb(bits) : FromRgb(bits >> 8, (bits & 255) / 255f);
        return true;
    }

    public static Color Parse(string text) =>
        TryParse(text, out var color) ? color : throw new FormatException($"'{text}' is no colour: write #RRGGBB or #RRGGBBAA.");

    /// <summary>
    /// A share outside 0 to 1 extrapolates.
    /// </summary>
    public static Color Lerp(Color from, Color to, float share) => new(
        float.Lerp(from.R, to.R, share), float.Lerp(from.G, to.G, share), float.Lerp(from.B, to.B, share), float.Lerp(from.A, to.A, share));

    public static Color operator *(Color left, Color right) => new(left.R * right.R, left.G * right.G, left.B * right.B, left.A * right.A);

    public Color WithAlpha(float alpha) => this with { A = alpha };
    public string ToRgbHex() => $"{ToByte(R):X2}{ToByte(G):X2}{ToByte(B):X2}";
    public string ToRgbaHex() => $"{ToRgbHex()}{ToByte(A):X2}";
    public override string ToString() => "#" + ToRgbaHex();

    /// <summary>
    /// Clamping first keeps each channel at two hex digits: 1.2 gives 255, not 306.
    /// </summary>
    static int ToByte(float channel) => (int)MathF.Round(Math.Clamp(channel, 0, 1) * 255);
}
