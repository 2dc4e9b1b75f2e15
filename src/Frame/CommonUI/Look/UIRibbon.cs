using System.Numerics;
using Brimvale.Engine.Drawing;
using Brimvale.Engine.Interface;

namespace Brimvale.UI.Widgets;

/// <summary>A title on a ribbon. Its lettering follows its height unless a style is given.</summary>
[Element("Ribbon")]
public class UIRibbon : Text
{
    const float DrawnHeight = 148;

    Sprite? _drawing;

    public UIRibbon()
    {
        Size = new Vector2(760, DrawnHeight);
        Capitals = true;
    }

    /// <summary>The ramp of the cloth; coral unless set.</summary>
    public string? Ramp { get; set => (field, _drawing) = (value, null); }

    protected override bool IsUnseen => false;

    protected override void OnArranged()
    {
        var zoom = Bounds.Height / DrawnHeight;
        if (Style == TextStyle.Default)
            Style = Bounds.Height switch { >= 190 => TextStyles.Main, >= 170 => TextStyles.Banner, _ => TextStyles.Title };
        Padding = new Edges(100 * zoom, 20 * zoom, 100 * zoom, 48 * zoom);
        base.OnArranged();
    }

    protected override void Paint(Painter painter)
    {
        painter.DrawSliced(_drawing ??= World.Art.Get(Ramp is null ? "ui-ribbon" : $"ui-ribbon:{Ramp}"), Bounds, Color.White);
        base.Paint(painter);
    }
}
