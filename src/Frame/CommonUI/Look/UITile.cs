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
    public string Rarity { get; set => (field, _frame) = (value, null); } = "common";

    public string? Icon { get; set; }

    /// <summary>Dark, with a lock in the upper left corner.</summary>
    public bool Locked { get; set; }

    /// <summary>With a gold line around the frame.</summary>
    public bool Chosen { get; set; }

    /// <summary>With a tick: equipped, won or done.</summary>
    public bool Checked { get; set; }

    protected override bool IsUnseen => false;

    protected override void Paint(Painter painter)
    {
        var zoom = Bounds.Width / DrawnSide;
        var look = Locked ? Look.Locked : Look.Plain;
        if (Chosen) painter.RoundedBox(Bounds.Grown(8 - 4 * zoom), 46 * zoom, Palette.Gold);
        painter.Draw(_frame ??= World.Art.Get($"tile-{Rarity}"), Bounds, Color.White, look);
        if (!string.IsNullOrEmpty(Icon) && World.Art.Get(Icon) is var icon)
        {
            var size = icon.Size * (Bounds.Width * 0.62f / Math.Max(icon.Size.X, icon.Size.Y));
            painter.Draw(icon, Rect.Around(Bounds.Center - new Vector2(0, 2 * zoom), size), Color.White, look);
        }

        if (Locked || Checked)
        {
            var corner = Rect.Around(Bounds.Min + new Vector2(36 * zoom), new Vector2(Math.Min(64, 80 * zoom)));
            painter.Draw(World.Art.Get(Locked ? "lock" : "check"), corner, Color.White);
        }

        base.Paint(painter);
    }
}
