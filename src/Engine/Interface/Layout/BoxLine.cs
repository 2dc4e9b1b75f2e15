/*
 * Lays out children along one axis, 0 for x and 1 for y, in two passes that share the same
 * arithmetic. Measuring and arranging both call Share, which totals the children's lengths and
 * decides how spare or missing room is split, then SizeOf, which applies that split to one child.
 * Nothing is kept between passes.
 */
using System.Numerics;

namespace Brimvale.Engine.Interface;

/// <summary>Puts its children one after the other. Without a size it is as large as they are.</summary>
public abstract class BoxLine(int axis) : Box
{
    public float Gap { get; set => Change(ref field, value); }

    /// <summary>Where the children stand when there is more room than they need.</summary>
    public Anchor Align { get; set => Change(ref field, value); } = Anchor.Center;

    protected internal override bool GivesWay => axis == 0 && Size.X == 0;

    protected override Vector2 MeasureContent(Vector2 known, Vector2 room)
    {
        // While the length is still unknown, growing children count with their own size, as there
        // is no spare room to divide yet.
        var shares = Share(room, grows: known[axis] > 0);
        var size = Vector2.Zero;
        size[axis] = shares.Length;
        foreach (var child in Flow)
        {
            size[1 - axis] = Math.Max(size[1 - axis], SizeOf(child, room, shares)[1 - axis] + child.Margin.Total[1 - axis]);
        }

        return size;
    }

    protected override void ArrangeFlow()
    {
        var inner = Inner;
        var align = Align.Fraction();
        var shares = Share(inner.Size, grows: true);
        var along = inner.Min[axis] + (inner.Size[axis] - shares.Length) * align[axis];
        foreach (var child in Flow)
        {
            var size = SizeOf(child, inner.Size, shares);
            var outer = size + child.Margin.Total;
            var corner = inner.Min + (inner.Size - outer) * align;
            corner[axis] = along;
            Put(child, new Rect(corner + child.Margin.TopLeft, size));
            along += outer[axis] + Gap;
        }
    }

    /// <summary>Spare room goes to the children that grow; missing room is taken from those that give way.</summary>
    Shares Share(Vector2 room, bool grows)
    {
        // Starting at minus one gap leaves gaps only between children; with no children the
        // negative length is raised to 0 below.
        float length = -Gap, growth = 0, yielding = 0;
        foreach (var child in Flow)
        {
            var wanted = grows && child.Grow > 0 ? 0 : child.Measure(Across(room))[axis];
            length += wanted + child.Margin.Total[axis] + Gap;
            growth += grows ? child.Grow : 0;
            yielding += child.GivesWay && axis == 0 ? wanted : 0;
        }

        length = Math.Max(0, length);
        var spare = room[axis] > 0 ? room[axis] - length : 0;
        if (spare > 0 && growth > 0) return new Shares(room[axis], spare / growth, 1);
        if (spare > -0.01f || yielding == 0) return new Shares(length, 0, 1);

        // With room 300, length 400 and 200 of it yielding, spare is -100 and kept 0.5, so the
        // length becomes 300. The floor of 0.1 means a very crowded row still overflows.
        var kept = Math.Max(0.1f, 1 + spare / yielding);
        return new Shares(length - yielding * (1 - kept), 0, kept);
    }

    Vector2 SizeOf(Box child, Vector2 room, Shares shares)
    {
        // A side left at 0 counts as undecided, so the child measures itself there.
        var decided = Vector2.Zero;
        if (child.Grow > 0 && shares.PerGrow > 0) decided[axis] = child.Grow * shares.PerGrow;
        else if (shares.Kept < 1 && child.GivesWay) decided[axis] = child.Measure(Across(room))[axis] * shares.Kept;
        return child.Measure(Across(room), decided);
    }

    /// <summary>
    /// Zero along the axis makes a child report its content's length instead of filling the whole
    /// line.
    /// </summary>
    Vector2 Across(Vector2 room) => room.WithElement(axis, 0);

    readonly record struct Shares(float Length, float PerGrow, float Kept);
}

/// <summary>Children from left to right.</summary>
[Element]
public class Row() : BoxLine(0);

/// <summary>Children from top to bottom.</summary>
[Element]
public class Column() : BoxLine(1);
