using System.Numerics;

namespace Brimvale.Engine.Drawing;

/// <summary>Hides its descendants from the world's camera and shows them as a picture wherever the interface asks for one.</summary>
[Element]
public sealed class PictureCamera : Drawable
{
    Rect? _frame;

    /// <summary>The middle of the view, in units from this object.</summary>
    public Vector2 Centre { get; set; }

    /// <summary>How many units the picture shows from top to bottom.</summary>
    public float ViewHeight { get; set; } = 4;

    public Color Background { get; set; } = Color.Clear;

    protected override bool DrawsChildren => true;

    /// <summary>Draws the view into a rectangle of the painter's present coordinates.</summary>
    public void DrawInto(Painter painter, Rect frame, float cornerRadius = 0)
    {
        if (!IsActiveAndEnabled || IsBeingDrawn || !painter.IsVisible(frame)) return;
        var state = painter.Save();
        var layered = cornerRadius > 0 || state.Tint.A < 1;
        painter.PushClip(frame);
        if (layered) painter.BeginLayer();
        painter.Tint = state.Tint.WithAlpha(1);
        _frame = frame;
        DrawNow(painter);
        painter.Restore(state);
        if (layered) painter.EndLayer(state.Tint.A, frame, cornerRadius);
        painter.PopClip();
    }

    protected override void Draw(Painter painter)
    {
        if (_frame is not { } frame) return;
        _frame = null;
        painter.Fill(frame, Background);
        painter.Apply(Matrix3x2.CreateTranslation(-Vector2.Transform(Centre, Camera.UnitsToPixels))
            * Matrix3x2.CreateScale(frame.Height / (ViewHeight * Camera.PixelsPerUnit))
            * Matrix3x2.CreateTranslation(frame.Center));
        World.Stage.DrawTree(painter, Object);
    }
}
