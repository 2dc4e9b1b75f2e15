using System.Numerics;
using Brimvale.Engine.Drawing;
using Brimvale.Engine.Interface;

namespace Brimvale.UI.Widgets;

/// <summary>A reward or a piece of gear: an icon in the frame of its rarity, with its text on the lower edge.</summary>
[Element("Tile")]
public class UITile : Text
{
    const float DrawnSide = 200;

    Sprite? _frame;

    public UITile()
    {
        Size = new Vector2(184);
        Style = TextStyles.Number;
        Fit = TextFit.Line;
        Align = Anchor.Bottom;
        Padding = new Edges(10, 0, 10, -6);
    }

    /// <summary>"common", "uncommon", "rare", "epic", "legendary" or "s".</summary>
    public string Rarity { get; set => (field, Frame) = (value, $"tile-{value}"); } = "common";

    public string? Icon { get; set; }

    /// <summary>Dark, with a lock in the upper left corner.</summary>
    public bool Locked { get; set; }

    /// <summary>With a gold line around the frame.</summary>
    public bool Chosen { get; set; }

    /// <summary>With a tick: equipped, won or done.</summary>
    public bool Checked { get; set; }

    public string Frame { get; set => (field, _frame) = (value, null); } = "tile-common";

    protected override bool IsUnseen => false;

    protected override void Paint(Painter painter)
    {
        var zoom = Bounds.Width / DrawnSide;
        if (Chosen) painter.RoundedBox(Bounds.Grown(8 - 4 * zoom), 46 * zoom, Palette.Gold);
        painter.Draw(_frame ??= World.Art.Get(Frame), Bounds, Color.White, Locked ? Look.Locked : Look.Plain);
        PaintInside(painter);
        base.Paint(painter);
    }

    /// <summary>What lies between the frame and the text.</summary>
    protected virtual void PaintInside(Painter painter)
    {
        PaintIcon(painter, 0.62f, Color.White, Locked ? Look.Locked : Look.Plain);
        if (!Locked && !Checked) return;
        var zoom = Bounds.Width / DrawnSide;
        var corner = Rect.Around(Bounds.Min + new Vector2(36 * zoom), new Vector2(Math.Min(64, 80 * zoom)));
        painter.Draw(World.Art.Get(Locked ? "lock" : "check"), corner, Color.White);
    }

    protected void PaintIcon(Painter painter, float share, Color color, Look look)
    {
        if (string.IsNullOrEmpty(Icon)) return;
        var icon = World.Art.Get(Icon);
        var size = icon.Size * (Bounds.Width * share / Math.Max(icon.Size.X, icon.Size.Y));
        painter.Draw(icon, Rect.Around(Bounds.Center - new Vector2(0, 2 * Bounds.Width / DrawnSide), size), color, look);
    }
}
