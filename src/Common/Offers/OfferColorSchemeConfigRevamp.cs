/*
 * Maps a colour letter to one of the palette's fields, with white and a logged error for an
 * unknown letter.
 */
using Brimvale.Engine.Definitions;

namespace Brimvale.Common.Offers;

/// <summary>
/// The order counts: GetColor uses a member's number as its index, so this list and the array there
/// must stay in step.
/// </summary>
public enum ColorType { ColorA, ColorB, ColorC, ColorD, ColorE, ColorF, ColorG, ColorH, ColorI, ColorJ, ColorK, ColorL, ColorM, ColorN }

/// <summary>A palette from which each piece of an offer's screen picks its colour by letter.</summary>
public interface IOfferColorSchemeConfigRevamp
{
    Color GetColor(ColorType colorType);
}

public sealed class OfferColorSchemeConfigRevamp : Definition, IOfferColorSchemeConfigRevamp
{
    public Color ColorA, ColorB, ColorC, ColorD, ColorE, ColorF, ColorG, ColorH, ColorI, ColorJ, ColorK, ColorL, ColorM, ColorN;

    ILog? _log;

    void Construct(ILog log) => _log = log;

    public Color GetColor(ColorType colorType)
    {
        ReadOnlySpan<Color> colors =
            [ColorA, ColorB, ColorC, ColorD, ColorE, ColorF, ColorG, ColorH, ColorI, ColorJ, ColorK, ColorL, ColorM, ColorN];
        // The check comes before the indexing because a number cast to the enum, such as 14, would
        // lie past the last index, 13.
        if (Enum.IsDefined(colorType)) return colors[(int)colorType];
        // Before Construct has run there is no log, and white is returned silently.
        _log?.Error($"[OfferColorSchemeConfigRevamp]: Unknown color type: {colorType}");
        return Color.White;
    }
}
