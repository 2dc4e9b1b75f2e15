using System.Numerics;
using Brimvale.Engine.Drawing;
using Brimvale.Engine.Interface;

namespace Brimvale.UI.Widgets;

/// <summary>Darkens the whole window behind a popup and stops the pointer, with a glow and, for celebrations, rays.</summary>
[Element("Dim")]
public class UIDim : Graphic, ITapListener
{
    const float GlowRadius = 900;
    const float RayRadius = 1000;
    const float TurnSeconds = 40;

    public UIDim()
    {
        Color = Palette.Ink.WithAlpha(0.72f);
        Stretch = Axes.Both;
        Loose = true;
        TouchSize = new Vector2(100_000);
    }

    /// <summary>A tap beside the popup.</summary>
    public event Action? Click;

    /// <summary>"clear" for none.</summary>
    public Color Glow { get; set; } = Palette.Indigo.WithAlpha(0.55f);

    /// <summary>The colour of the rays; there are none unless it is set.</summary>
    public Color Rays { get; set; } = Color.Clear;

    /// <summary>The middle of glow and rays, on a picture of the screen.</summary>
    public Placement Light { get; set; } = new(KeptEdge.Middle, Placement.Picture.Center, Vector2.Zero);

    protected override bool IsUnseen => false;

    void ITapListener.OnTapped(PointerState pointer)
    {
        if (CanvasGroup.AllowsInput(Object)) Click?.Invoke();
    }

    // All that can be seen is covered, so that the dim stays whole while the panel around it grows or slides in.
    protected override void Paint(Painter painter)
    {
        var middle = Light.MiddleIn(Bounds, Placement.Picture);
        painter.Fill(painter.VisibleArea, Color);
        if (Glow.A > 0) painter.Glow(middle, GlowRadius, Glow);
        if (Rays.A > 0) painter.Rays(middle, RayRadius, Rays, 16, (float)(Clock.RealTime / TurnSeconds % 1 * 360));
    }
}
