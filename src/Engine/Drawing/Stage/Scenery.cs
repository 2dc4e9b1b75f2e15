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

    protected override void OnUpdate() => Scroll += Speed * Clock.DeltaTime;

    protected override void Draw(Painter painter)
    {
        if (string.IsNullOrEmpty(Drawing)) return;
        if (_backdrop?.Name != Drawing) _backdrop = new Backdrop(World.Art, Drawing);
        var camera = GetComponentInParent<PictureCamera>() == null ? Transform.ToLocal(World.Camera.Position).X : 0;
        var middle = camera * Camera.PixelsPerUnit;
        painter.Tint *= Tint;
        _backdrop.Draw(painter, painter.VisibleArea, new Vector2(middle, 0), scale: 1, middle + Scroll * Camera.PixelsPerUnit, Clock.Time);
    }
}
