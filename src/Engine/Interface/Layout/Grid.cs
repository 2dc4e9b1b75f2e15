using System.Numerics;

namespace Brimvale.Engine.Interface;

/// <summary>Puts its children into cells of one size, row by row. Without a size it is as large as they are.</summary>
[Element]
public class Grid : Box
{
    public Vector2 Cell { get; set => Change(ref field, value); } = new(100);
    public Vector2 Gap { get; set => Change(ref field, value); }

    /// <summary>Cells in a row; with 0, as many as <see cref="Rows"/> needs or else as many as fit.</summary>
    public int Columns { get; set => Change(ref field, value); }

    public int Rows { get; set => Change(ref field, value); }

    /// <summary>Where the cells stand when there is more room than they need.</summary>
    public Anchor Align { get; set => Change(ref field, value); } = Anchor.Top;

    /// <summary>A last row that isn't full stands in the middle instead of at the left.</summary>
    public bool CentersLastRow { get; set => Change(ref field, value); }

    protected override Vector2 MeasureContent(Vector2 known, Vector2 room) => Extent(Shape(room.X));

    protected override void ArrangeFlow()
    {
        var inner = Inner;
        var shape = Shape(inner.Width);
        var start = inner.Min + (inner.Size - Extent(shape)) * Align.Fraction();
        var index = 0;
        foreach (var child in Flow)
        {
            var (row, column) = Math.DivRem(index++, shape.Columns);
            var missing = CentersLastRow && row == shape.Rows - 1 ? shape.Rows * shape.Columns - shape.Count : 0;
            var middle = start + new Vector2(column + missing / 2f, row) * (Cell + Gap) + Cell / 2;
            Put(child, Rect.Around(middle, Cell));
        }
    }

    GridShape Shape(float width)
    {
        var count = Flow.Count();
        var columns = Columns > 0 ? Columns
            : Rows > 0 ? (count + Rows - 1) / Rows
            : width > 0 ? (int)((width + Gap.X + 0.01f) / (Cell.X + Gap.X))
            : count;
        columns = Math.Max(1, columns);
        return new GridShape(count, columns, (count + columns - 1) / columns);
    }

    Vector2 Extent(GridShape shape) => shape.Count == 0 ? Vector2.Zero : new Vector2(shape.Columns, shape.Rows) * (Cell + Gap) - Gap;

    readonly record struct GridShape(int Count, int Columns, int Rows);
}
