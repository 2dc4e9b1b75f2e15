using System.Drawing;

namespace Brimvale.Engine.Drawing;

/// <summary>Hands out places on a page. Each rectangle comes to lie as near to the top as those before it allow.</summary>
sealed class Skyline(int pageWidth, int pageHeight)
{
    const int ColumnWidth = 4;

    readonly int[] _filled = new int[(pageWidth + ColumnWidth - 1) / ColumnWidth];

    /// <summary>The upper left corner of a free place, or null when there is none.</summary>
    public Point? Reserve(int width, int height)
    {
        var columns = (width + ColumnWidth - 1) / ColumnWidth;
        var (bestColumn, bestTop) = (0, int.MaxValue);
        for (var first = 0; first * ColumnWidth + width <= pageWidth; first++)
        {
            if (_filled[first] >= bestTop) continue;
            var top = 0;
            foreach (var filled in _filled.AsSpan(first, columns))
                top = Math.Max(top, filled);
            if (top < bestTop) (bestColumn, bestTop) = (first, top);
        }

        if (bestTop > pageHeight - height) return null;
        _filled.AsSpan(bestColumn, columns).Fill(bestTop + height);
        return new Point(bestColumn * ColumnWidth, bestTop);
    }
}
