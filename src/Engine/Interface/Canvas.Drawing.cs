/*
 * Draws a canvas and the objects below it, back to front. Draw sets up matrix, tint and layer
 * budget, then DrawFaded applies an object's own fade and effects, DrawObject its box and guests,
 * and DrawChildrenOf recurses into DrawFaded for each child. Matrix and tint accumulate on the
 * shared painter, so saved states must be restored between siblings.
 */
using Brimvale.Engine.Drawing;
using Brimvale.Engine.Effects;

namespace Brimvale.Engine.Interface;

public sealed partial class Canvas
{
    /// <summary>A layer costs a pass over the window, so only the first groups that fade get one; the rest fade piece by piece.</summary>
    const int FadingLayers = 2;

    int _layersLeft;

    protected override void Draw(Painter painter)
    {
        var root = RootOf(Object)!;
        root.UpdateLayout();
        if (root.Space == CanvasSpace.Screen) painter.Apply(Transform.Matrix);
        else painter.Matrix = root.InnerMatrixOf(Object) * Camera.PixelsToUnits * root.Transform.Matrix * painter.WorldMatrix;

        // Starts at the parent because DrawFaded applies this object's own group; counting that
        // twice would turn 0.5 into 0.25.
        if (root != this) painter.Tint *= Color.White.WithAlpha(CanvasGroup.AlphaOf(Object.Parent));
        _layersLeft = root.Space == CanvasSpace.Screen ? FadingLayers : 0;
        DrawFaded(painter, Object);
    }

    void DrawFaded(Painter painter, SceneObject target)
    {
        var alpha = target.GetComponent<CanvasGroup>() is { Enabled: true } group ? Math.Min(group.Alpha, 1) : 1;
        if (alpha <= 0 || painter.Matrix.GetDeterminant() == 0) return;
        // The decrement comes last, so opaque or childless objects spend nothing. With a budget of
        // 2, the first two fading groups get layers and the third finds 0 and tints instead.
        var usesLayer = alpha < 1 && target.Children.Count > 0 && _layersLeft-- > 0;
        if (usesLayer) painter.BeginLayer();
        else painter.Tint *= Color.White.WithAlpha(alpha);
        var effects = target.GetComponent<EffectSurface>();
        effects?.Paint(painter, behind: true);
        DrawObject(painter, target);
        effects?.Paint(painter, behind: false);
        if (usesLayer) painter.EndLayer(alpha);
    }

    void DrawObject(Painter painter, SceneObject target)
    {
        var state = painter.Save();
        var box = target.GetComponent<Box>() is { Enabled: true } enabled ? enabled : null;
        box?.Draw(painter);
        painter.Restore(state);
        // A guest that hosts the children ends the drawing here, so the box's clipping and
        // DrawInFront are skipped too.
        if (DrawGuests(painter, target)) return;

        if (box is not { Clips: true }) DrawChildrenOf(painter, target);
        else if (painter.IsVisible(box.Bounds))
        {
            painter.PushClip(box.Bounds);
            // The clip is only a rectangle; rounded corners need the children in a layer, which
            // EndLayer cuts to the radius.
            if (box.ClipRadius > 0) painter.BeginLayer();
            DrawChildrenOf(painter, target);
            if (box.ClipRadius > 0) painter.EndLayer(1, box.Bounds, box.ClipRadius);
            painter.PopClip();
        }

        // Runs even when the clipped children were out of view.
        box?.DrawInFront(painter);
        painter.Restore(state);
    }

    void DrawChildrenOf(Painter painter, SceneObject parent)
    {
        var state = painter.Save();
        var children = parent.Children;
        for (var i = 0; i < children.Count; i++)
        {
            if (!BelongsToParent(children[i])) continue;
            painter.Apply(children[i].Transform.LocalMatrix);
            DrawFaded(painter, children[i]);
            painter.Restore(state);
        }
    }

    /// <summary>Draws what is no box, such as a character or an effect, and says whether that has drawn the children too.</summary>
    static bool DrawGuests(Painter painter, SceneObject target)
    {
        var state = painter.Save();
        var components = target.Components;
        for (var i = 0; i < components.Count; i++)
        {
            // The first guest that hosts children also keeps later components of this object from
            // being drawn.
            if (components[i] is not (Drawable { IsActiveAndEnabled: true, LeavesHost: false } guest and not Canvas)) continue;
            if (guest.IgnoresCamera) painter.Matrix = painter.ScreenMatrix;
            guest.DrawNow(painter);
            painter.Restore(state);
            if (guest.HostsChildren) return true;
        }

        return false;
    }
}
