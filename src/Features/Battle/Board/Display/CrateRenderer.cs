using Brimvale.Engine.Drawing;
using Brimvale.UI.Widgets;

namespace Brimvale.Features.Battle.Board;

/// <summary>Draws the crate, and planks over what a wider or taller window shows beside and below it.</summary>
[Element]
public sealed class CrateRenderer : Drawable
{
    const float PlankHeight = 130;
    const float Edge = 8;

    static readonly Color Wood = Color.FromRgb(0x844A32);
    static readonly Color Joint = Color.FromRgb(0x693B38);

    string _drawing;

    /// <summary>Draws only the planks below the crate, which stand in front so that the tub can sink behind them.</summary>
    bool _isSill;

    protected override void Draw(Painter painter)
    {
        var sprite = World.Art.Get(_drawing);
        var crate = new Rect(new Vector2(-sprite.Size.X / 2, 0), sprite.Size);
        var view = painter.VisibleArea;
        if (_isSill)
        {
            DrawPlanks(painter, Rect.FromCorners(new Vector2(view.Left, crate.Bottom), view.Max));
            return;
        }
        DrawPlanks(painter, Rect.FromCorners(new Vector2(view.Left, 0), crate.Max with { X = crate.Left }));
        DrawPlanks(painter, Rect.FromCorners(new Vector2(crate.Right, 0), crate.Max with { X = view.Right }));
        painter.Draw(sprite, crate, Color.White);
    }

    static void DrawPlanks(Painter painter, Rect area)
    {
        if (area.IsEmpty) return;
        painter.Fill(area, Wood);
        for (var y = area.Top; y < area.Bottom; y += PlankHeight)
        {
            painter.Fill(area with { Y = y, Height = Edge }, y == area.Top ? Palette.Ink : Joint);
        }
    }
}
