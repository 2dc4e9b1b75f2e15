/*
 * Fills two lists from the sheet that belong together by index: the shard range and the coins per
 * shard. A row enters both lists or neither.
 */
using System.Globalization;
using Brimvale.Common.Utilities;

namespace Brimvale.Features.RewardPacks;

/// <summary>Reads the balance sheet that has, for each card level, the shards of a pick and their coins.</summary>
static class CardDropSheet
{
    static readonly string[] Columns = ["Min % of Required Duplicates", "Max % of Required Duplicates", "Coins Per Duplicate"];

    public static void Read(string sheet, List<IntRange> ranges, List<int> coins, ILog log)
    {
        var rows = CsvParser.Parse(sheet, log).Rows;
        // A sheet without rows leaves the lists as they were, so earlier values stay in force.
        if (rows.Length == 0) return;
        ranges.Clear();
        coins.Clear();
        foreach (var row in rows)
        {
            var cells = Array.ConvertAll(Columns, column => row.GetValueOrDefault(column, ""));
            // A row that lacks any of the three cells is passed over without a warning, and the
            // rows after it move up in the lists.
            if (cells.Contains("")) continue;
            if (!float.TryParse(cells[2], CultureInfo.InvariantCulture, out var perShard))
            {
                log.Warning("Error in parsing coin value");
                continue;
            }

            ranges.Add(new IntRange(Percent(cells[0], log), Percent(cells[1], log)));
            // Halves round to the even number, so 2.5 becomes 2.
            coins.Add((int)MathF.Round(perShard));
        }
    }

    static int Percent(string cell, ILog log)
    {
        // Takes "25%" and "25" alike. Text that is no whole number is logged and counts as 0, and
        // its row is kept.
        if (!int.TryParse(cell.EndsWith('%') ? cell[..^1] : cell, out var percent)) log.Warning("Error in parsing");
        return percent;
    }
}
