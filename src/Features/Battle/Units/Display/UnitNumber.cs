using Brimvale.Engine.Drawing;

namespace Brimvale.Features.Battle.Units;

/// <summary>A number in the world, centred on its object and lettered like those over a unit's head.</summary>
[Element]
public sealed class UnitNumber : Drawable
{
    public string Text = "";

    /// <summary>In reference pixels.</summary>
    public float Size = 34;

    protected override void Draw(Painter painter)
    {
        if (Text.Length > 0) UnitPalette.DrawNumber(painter, World.Fonts.Display, Text, Size, Vector2.Zero);
    }
}
