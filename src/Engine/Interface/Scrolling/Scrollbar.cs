/*
 * Keeps no scroll position of its own: the thumb's length and place are derived from the view
 * whenever they are read. A press stores the grip, and drags use it to set the view's Fraction.
 */
using System.Numerics;
using Brimvale.Engine.Drawing;

namespace Brimvale.Engine.Interface;

/// <summary>Shows how far a scroll view is scrolled and lets the player drag it there. Unseen while everything is in view.</summary>
[Element]
public class Scrollbar : Control, IDragListener
{
    const float ShortestThumb = 56;

    float _grip;

    public ScrollView View { get; set; }
    public Color Color { get; set; } = Color.White;
    public Color TrackColor { get; set; } = Color.Clear;

    int Axis => View.Direction == ScrollDirection.Horizontal ? 0 : 1;
    /// <summary>
    /// A track of 400 with a share of 0.05 would give 20, so 56 is used.
    /// </summary>
    float ThumbLength => Math.Max(ShortestThumb, Bounds.Size[Axis] * View.VisibleShare);
    float ThumbStart => Bounds.Min[Axis] + (Bounds.Size[Axis] - ThumbLength) * View.Fraction;

    public override void OnPressed(PointerState pointer)
    {
        base.OnPressed(pointer);
        _grip = FromScreen(pointer.Position)[Axis] - ThumbStart;
        // A press off the thumb takes it by its middle: with a thumb of 100 starting at 150,
        // pressing at 350 moves its start to 300.
        if (_grip < 0 || _grip > ThumbLength) _grip = ThumbLength / 2;
        OnDragged(pointer);
    }

    public void OnDragged(PointerState pointer)
    {
        if (!IsPressed) return;
        // The thumb's start only has the track less its own length to travel. Setting Fraction
        // also stops a glide.
        View.Fraction = Maths.InverseLerp(Bounds.Min[Axis], Bounds.Max[Axis] - ThumbLength, FromScreen(pointer.Position)[Axis] - _grip);
    }

    void IDragListener.OnDragStarted(PointerState pointer) { }
    void IDragListener.OnDragEnded(PointerState pointer) { }

    protected internal override void Draw(Painter painter)
    {
        if (View.VisibleShare >= 1) return;
        var radius = Bounds.Size[1 - Axis] / 2;
        painter.RoundedBox(Bounds, radius, TrackColor);
        painter.RoundedBox(new Rect(Bounds.Min.WithElement(Axis, ThumbStart), Bounds.Size.WithElement(Axis, ThumbLength)), radius, Color);
    }
}
