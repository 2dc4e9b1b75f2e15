/*
 * Picks a number of columns, then places each child around the middle of the box and shrinks it by
 * one shared scale. Row choice, arrangement and scale all build on the same two helpers, so they
 * agree on what fits.
 */
using System.Numerics;
using Brimvale.Engine.Interface;

namespace Brimvale.UI.Widgets;

/// <summary>A grid for any number of cells in a box of a set size: it takes the rows that shrink them least.</summary>
[Element]
public sealed class FittingGrid : Box
{
    public Vector2 Cell { get; set => Change(ref field, value); } = new(184);
    public float Gap { get; set => Change(ref field, value); }

    /// <summary>0 leaves the number to the grid.</summary>
    public int Rows { get; set => Change(ref field, value); }

    protected override Vector2 MeasureContent(Vector2 known, Vector2 room) => Vector2.Zero;

    protected override void ArrangeFlow()
    {
        var count = Flow.Count();
        if (count == 0) return;

        var columns = ColumnsFor(count, Rows > 0 ? Rows : BestRows(count));
        // Recounts the rows really filled: 4 cells with 3 rows asked for take 2 columns, hence 2
        // rows.
        var rows = ColumnsFor(count, columns);
        var scale = ScaleOf(columns, rows);
        var index = 0;
        foreach (var child in Flow)
        {
            var (row, column) = Math.DivRem(index++, columns);
            var inRow = Math.Min(columns, count - row * columns);
            // Uses the row's own cell count, so a last row of 2 sits centred at -0.5 and 0.5.
            var fromMiddle = new Vector2(column - (inRow - 1) / 2f, row - (rows - 1) / 2f);
            Put(child, Rect.Around(Inner.Center + fromMiddle * (Cell + new Vector2(Gap)) * scale, Cell));
            child.Transform.LocalScale = new Vector2(scale);
        }
    }

    /// <summary>
    /// Division rounded up: 7 cells in 3 rows need 3 columns.
    /// </summary>
    static int ColumnsFor(int count, int rows) => (count + rows - 1) / rows;

    /// <summary>
    /// A tie goes to the fewest rows, as when several layouts fit at full scale.
    /// </summary>
    int BestRows(int count) => Enumerable.Range(1, count).MaxBy(rows => ScaleOf(ColumnsFor(count, rows), rows));

    float ScaleOf(int columns, int rows)
    {
        // Each line has one gap fewer than cells, so one gap is taken off.
        var share = Inner.Size / (new Vector2(columns, rows) * (Cell + new Vector2(Gap)) - new Vector2(Gap));
        return Math.Min(1, Math.Min(share.X, share.Y));
    }
}
