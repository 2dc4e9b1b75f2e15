using System.Globalization;

namespace Brimvale.Features.Guilds;

/// <summary>What the guilds' tables share when they are loaded, or filled from a designer's sheet.</summary>
static class GuildSheets
{
    /// <summary>The value's name in any case, or its number.</summary>
    public static bool TryRead<T>(Dictionary<string, string> cells, string header, out T value) where T : struct, Enum
    {
        value = default;
        return cells.TryGetValue(header, out var cell) && Enum.TryParse(cell, ignoreCase: true, out value) && Enum.IsDefined(value);
    }

    public static bool TryReadLevel(Dictionary<string, string> cells, string header, out int level)
    {
        level = 0;
        return cells.TryGetValue(header, out var cell) && int.TryParse(cell, CultureInfo.InvariantCulture, out level) && level > 0;
    }

    public static void RequireEachOnce<TRow, TKey>(IEnumerable<TRow> rows, Func<TRow, TKey> key)
    {
        if (rows.GroupBy(key).FirstOrDefault(group => group.Count() > 1) is { } twice)
            throw new FormatException($"'{twice.Key}' is there twice.");
    }
}
