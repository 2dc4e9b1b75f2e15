using System.Numerics;
using Brimvale.Engine.Drawing;

namespace Brimvale.Engine.Interface;

public partial class Box
{
    /// <summary>Whether a crowded row may make the box narrower than it wants to be.</summary>
    protected internal virtual bool GivesWay => false;

    /// <summary>Where the box's content stands on the picture that placements are measured on.</summary>
    private protected Rect DrawnAs { get; private set; }

    /// <summary>The rectangle that the children stand in.</summary>
    protected Rect Inner => Padding.Inside(Bounds);

    /// <summary>The size that the box wants, without margin, in <paramref name="room"/>; a side of 0 is not known yet.</summary>
    public Vector2 Measure(Vector2 room) => Measure(room, Vector2.Zero);

    /// <summary>As <see cref="Measure(Vector2)"/>, with the sides that the parent has decided.</summary>
    internal Vector2 Measure(Vector2 room, Vector2 decided)
    {
        room = Sizes.Less(room, Margin.Total);
        var known = Sizes.Or(decided, new Vector2((Stretch & Axes.X) != 0 ? room.X : Size.X, (Stretch & Axes.Y) != 0 ? room.Y : Size.Y));
        if (known.X > 0 && known.Y > 0) return Limited(known);

        room = Limited(Sizes.Or(Sizes.Or(known, room), MaxSize), atLeast: false);
        var content = MeasureContent(Sizes.Less(known, Padding.Total), Sizes.Less(room, Padding.Total));
        return Limited(Sizes.Or(known, content + Padding.Total));
    }

    /// <summary>The size of what is inside the padding. Sides of <paramref name="known"/> above 0 are settled already.</summary>
    protected virtual Vector2 MeasureContent(Vector2 known, Vector2 room)
    {
        if (Hug == Axes.None) return room;
        var hugged = MeasureChildren(room);
        return new Vector2((Hug & Axes.X) != 0 ? hugged.X : room.X, (Hug & Axes.Y) != 0 ? hugged.Y : room.Y);
    }

    /// <summary>The size of the largest child, leaving out the sides on which a child only follows this box.</summary>
    protected Vector2 MeasureChildren(Vector2 room)
    {
        var largest = Vector2.Zero;
        foreach (var child in Flow)
        {
            var size = child.Measure(room) + child.Margin.Total;
            if ((child.Stretch & Axes.X) == 0) largest.X = Math.Max(largest.X, size.X);
            if ((child.Stretch & Axes.Y) == 0) largest.Y = Math.Max(largest.Y, size.Y);
        }

        return largest;
    }

    /// <summary>The active child boxes that aren't loose.</summary>
    protected FlowingBoxes Flow => new(Object.Children);

    /// <summary>Gives each box of <see cref="Flow"/> its rectangle.</summary>
    protected virtual void ArrangeFlow()
    {
        foreach (var child in Flow) child.StandIn(Inner, DrawnAs);
    }

    /// <summary>Called when the box has its new <see cref="Bounds"/>, before its children get theirs.</summary>
    protected virtual void OnArranged() { }

    /// <summary>Puts a child of <see cref="Flow"/> into a rectangle of this box.</summary>
    protected void Put(Box child, Rect rect)
    {
        var corner = rect.Min + child.At;
        child.Arrange(corner, rect.Size, Rect.Around(DrawnAs.Center + corner + rect.Size / 2 - Inner.Center, rect.Size));
    }

    /// <summary>Lays out the children of an object that is no box: they stand in <paramref name="area"/> as if it were one.</summary>
    internal static void ArrangeChildrenOf(SceneObject parent, Rect area, Rect drawnAs, bool looseOnly = false)
    {
        var children = parent.Children;
        for (var i = 0; i < children.Count; i++)
        {
            var child = children[i];
            if (!child.ActiveSelf || child.GetComponent<Canvas>() is { Space: CanvasSpace.World }) continue;
            if (child.GetComponent<Box>() is { } box)
            {
                if (box.Loose || !looseOnly) box.StandIn(area, drawnAs);
                continue;
            }

            child.Transform.LayoutOffset = area.Center;
            if (child.GetComponent<Drawable>() is not (null or Canvas) and { HostsChildren: true }) continue;
            ArrangeChildrenOf(child, Rect.Around(Vector2.Zero, area.Size), drawnAs);
        }
    }

    /// <summary>Makes a box on the object of a root canvas cover that canvas.</summary>
    internal void ArrangeAsRoot(Rect area)
    {
        Bounds = area;
        ArrangeInside(Placement.Picture);
    }

    void StandIn(Rect parent, Rect parentDrawnAs)
    {
        var size = Measure(parent.Size);
        var area = Margin.Inside(parent);
        var corner = Place is { } place
            ? place.MiddleIn(parent, parentDrawnAs) - size * Pivot.Fraction()
            : Anchor.PointOf(area) - size * Pivot.Fraction();

        // A box as wide or as high as its parent covers it, whatever its pivot.
        if (Place is null && size.X == area.Width || (Stretch & Axes.X) != 0) corner.X = area.X + (area.Width - size.X) / 2;
        if (Place is null && size.Y == area.Height || (Stretch & Axes.Y) != 0) corner.Y = area.Y + (area.Height - size.Y) / 2;
        corner += At;

        var drawnAs = Place is { } placed ? new Rect(placed.Middle - size * Pivot.Fraction(), size) : Following(parent, parentDrawnAs);
        Arrange(corner, size, drawnAs);

        // On the sides where the box follows its parent it stands on the picture where the parent does.
        Rect Following(Rect outer, Rect outerDrawnAs)
        {
            var spare = outer.Size - outerDrawnAs.Size;
            var follows = new Vector2(size.X == area.Width ? 1 : 0, size.Y == area.Height ? 1 : 0);
            var shift = spare * Vector2.Lerp(Anchor.Fraction(), Vector2.Zero, follows);
            return new Rect(outerDrawnAs.Min + corner - outer.Min - shift, size - spare * follows);
        }
    }

    void Arrange(Vector2 corner, Vector2 size, Rect drawnAs)
    {
        var pivot = size * Pivot.Fraction();
        Transform.LayoutOffset = corner + pivot;
        Bounds = new Rect(-pivot, size);
        ArrangeInside(drawnAs);
    }

    void ArrangeInside(Rect drawnAs)
    {
        DrawnAs = Padding.Inside(drawnAs);
        OnArranged();
        if (Object.Children.Count == 0) return;
        ArrangeFlow();
        ArrangeChildrenOf(Object, Bounds, drawnAs, looseOnly: true);
    }

    Vector2 Limited(Vector2 size, bool atLeast = true) =>
        Vector2.Min(atLeast ? Vector2.Max(size, MinSize) : size, Sizes.Or(MaxSize, Sizes.Endless));
}
