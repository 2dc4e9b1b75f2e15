using Brimvale.Engine.Drawing;
using Brimvale.UI.Widgets;

namespace Brimvale.Features.Battle.Board;

/// <summary>Draws planks over what a wider or taller window shows beside and below the crate. The crate itself is a skin's.</summary>
[Element]
public sealed class CrateRenderer : Drawable
{
    const float PlankHeight = 130;
    const float Edge = 8;

    static readonly Rect Crate = new(-540, 0, 1080, 1040);
    static readonly Color Wood = Color.FromRgb(0x844A32);
    static readonly Color Joint = Color.FromRgb(0x693B38);

    /// <summary>Draws only the planks below the crate, which stand in front so that the tub can sink behind them.</summary>
    bool _isSill;

    protected override void Draw(Painter painter)
    {
        var view = painter.VisibleArea;
        if (_isSill)
        {
            DrawPlanks(painter, Rect.FromCorners(new Vector2(view.Left, Crate.Bottom), view.Max));
            return;
        }
        DrawPlanks(painter, Rect.FromCorners(new Vector2(view.Left, 0), Crate.Max with { X = Crate.Left }));
        DrawPlanks(painter, Rect.FromCorners(new Vector2(Crate.Right, 0), Crate.Max with { X = view.Right }));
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
