using System.Numerics;

namespace Brimvale.Engine.Drawing;

/// <summary>A scenery that fills the window, its feet line through this object. Its layers follow the camera at their own pace.</summary>
[Element]
public sealed class Scenery : Drawable
{
    Backdrop? _backdrop;

    public Scenery() => Layer = SortingLayer.Background;

    /// <summary>The scenery's name, such as <c>01-mill-road</c>.</summary>
    public string? Drawing { get; set; }

    /// <summary>How many units the ground has moved to the left, on top of what the camera's moves give.</summary>
    public float Scroll { get; set; }

    /// <summary>Units a second that are added to the scroll.</summary>
    public float Speed { get; set; }

    public Color Tint { get; set; } = Color.White;

    /// <summary>Where it is cut off, in units above the feet line, so that another scenery can be seen beyond.</summary>
    public float LowerEdge { get; set; } = float.NegativeInfinity;

    public float UpperEdge { get; set; } = float.PositiveInfinity;

    protected override void OnUpdate() => Scroll += Speed * Clock.DeltaTime;

    protected override void Draw(Painter painter)
    {
        if (string.IsNullOrEmpty(Drawing)) return;
        if (_backdrop?.Name != Drawing) _backdrop = new Backdrop(World.Art, Drawing);
        var camera = GetComponentInParent<PictureCamera>() == null ? Transform.ToLocal(World.Camera.Position).X : 0;
        var middle = camera * Camera.PixelsPerUnit;
        painter.Tint *= Tint;
        var area = painter.VisibleArea.Between(-UpperEdge * Camera.PixelsPerUnit, -LowerEdge * Camera.PixelsPerUnit);
        _backdrop.Draw(painter, area, new Vector2(middle, 0), scale: 1, middle + Scroll * Camera.PixelsPerUnit, Clock.Time);
    }
}
