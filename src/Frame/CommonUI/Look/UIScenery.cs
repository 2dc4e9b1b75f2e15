using System.Numerics;
using Brimvale.Engine.Drawing;
using Brimvale.Engine.Interface;

namespace Brimvale.UI.Widgets;

/// <summary>A chapter's or the camp's scenery as the background of a screen or a card. It fills its box, however wide.</summary>
public sealed class UIScenery : Box
{
    Backdrop? _backdrop;

    /// <summary>The common start of the layers' names, such as "01-mill-road".</summary>
    public string Scenery { get; set; } = "";

    public float Zoom { get; set; } = 1;

    /// <summary>How far below the box's middle feet stand.</summary>
    public float FeetLine { get; set; }

    /// <summary>How far the ground has moved to the left, in pixels of the drawing.</summary>
    public float Scroll { get; set; }

    protected override void Draw(Painter painter)
    {
        if (Scenery.Length == 0) return;
        if (_backdrop?.Name != Scenery) _backdrop = new Backdrop(World.Art, Scenery);
        _backdrop.Draw(painter, Bounds, Bounds.Center + new Vector2(0, FeetLine), Zoom, Scroll, Clock.RealTime);
    }
}
