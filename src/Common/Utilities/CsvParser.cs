namespace Brimvale.Common.Utilities;

/// <summary>A sheet: its header, and for each row the cells by header name.</summary>
public readonly record struct ParsedCsv(string[] Header, Dictionary<string, string>[] Rows);

/// <summary>Reads comma-separated sheets with a header line. Cells are trimmed, nothing is quoted, blank lines are passed over.</summary>
public static class CsvParser
{
    /// <summary>For text from outside: a row of the wrong length is left out with a warning.</summary>
    public static ParsedCsv Parse(string csvToParse, ILog? log = null)
    {
        var rows = new List<Dictionary<string, string>>();
        var header = ReadRows(csvToParse, (row, index) =>
        {
            if (row != null) rows.Add(row);
            else log?.Warning($"Row {index} in CSV has a length different from the header.");
        });
        return new ParsedCsv(header, [.. rows]);
    }

    /// <summary>For the game's own sheets: a wrong row, or one that <paramref name="readRow"/> refuses, names its file and line.</summary>
    public static List<T> Load<T>(ContentFolder content, string relativePath, Func<Dictionary<string, string>, T> readRow)
    {
        var path = content.PathOf(relativePath);
        var items = new List<T>();
        var line = 0;
        try
        {
            ReadRows(File.ReadAllText(path), (row, index) =>
            {
                line = index + 1;
                items.Add(readRow(row ?? throw new FormatException("the row has a length different from the header")));
            });
            return items;
        }
        catch (Exception failure) when (failure is IOException or FormatException or OverflowException or ArgumentException
            or KeyNotFoundException)
        {
            throw new ContentException(content.NameOf(path), line, failure.Message, failure);
        }
    }

    static string[] ReadRows(string text, Action<Dictionary<string, string>?, int> onRow)
    {
        var lines = text.Split('\n', StringSplitOptions.TrimEntries);
        var header = lines[0].Split(',', StringSplitOptions.TrimEntries);
        for (var index = 1; index < lines.Length; index++)
        {
            if (lines[index].Length == 0) continue;
            var cells = lines[index].Split(',', StringSplitOptions.TrimEntries);
            onRow(cells.Length == header.Length ? header.Zip(cells).ToDictionary() : null, index);
        }

        return header;
    }
}
