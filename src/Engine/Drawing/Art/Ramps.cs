/*
 * Reads ramps of four colours from a CSV file and exchanges one ramp for another in a drawing's
 * text. The table is filled in the constructor and only read after that. Check rejects a colouring
 * that names an unknown ramp without touching any text, while Recolour pairs the colours of two
 * ramps by position.
 */
using System.Text.RegularExpressions;

namespace Brimvale.Engine.Drawing;

/// <summary>The palette's ramps (highlight, base, shade, deep shade), and the exchange of one for another in an SVG's text.</summary>
sealed partial class Ramps
{
    const int Base = 1;

    readonly Dictionary<string, string[]> _colours = [];

    public Ramps(ContentFolder content, string file)
    {
        var path = content.PathOf(file);
        if (!File.Exists(path)) return;
        var number = 0;
        foreach (var line in File.ReadLines(path))
        {
            if (++number == 1 || string.IsNullOrWhiteSpace(line)) continue;
            var cells = line.Split(',', StringSplitOptions.TrimEntries);
            if (cells.Length != 5 || !cells.Skip(1).All(cell => cell.Length == 7 && Colour().IsMatch(cell)))
                throw new ContentException(content.NameOf(path), number, "a ramp is a name and four colours of the form #RRGGBB");
            _colours[cells[0]] = [.. cells.Skip(1).Select(cell => cell.ToUpperInvariant())];
        }
    }

    public void Check(string colouring)
    {
        foreach (var name in colouring.Split([',', '='], StringSplitOptions.RemoveEmptyEntries))
            Named(name);
    }

    public string Recolour(string svg, string colouring, string? mainRamp)
    {
        if (colouring == "") return svg;
        var exchanges = new Dictionary<string, string>(StringComparer.OrdinalIgnoreCase);
        foreach (var exchange in colouring.Split(','))
        {
            var names = exchange.Split('=');
            // With red,cream=night the first item turns the main ramp into red, and the second
            // turns cream into night.
            var from = names.Length > 1 ? Named(names[0]) : mainRamp != null ? Named(mainRamp) : UsedMost(svg);
            foreach (var (old, replacement) in from.Zip(Named(names[^1])))
                exchanges[old] = replacement;
        }

        // All exchanges happen in one pass, so red=night,night=red swaps the two and no new colour
        // is replaced again.
        return Colour().Replace(svg, match => exchanges.GetValueOrDefault(match.Value, match.Value));
    }

    string[] Named(string name) => _colours.GetValueOrDefault(name)
        ?? throw new KeyNotFoundException($"there is no ramp '{name}'; there are {string.Join(", ", _colours.Keys)}");

    /// <summary>
    /// A ramp whose base colour is absent counts as 0, however often its other colours occur.
    /// </summary>
    string[] UsedMost(string svg) =>
        _colours.Values.MaxBy(ramp => svg.Contains(ramp[Base]) ? ramp.Sum(colour => svg.AsSpan().Count(colour)) : 0)!;

    [GeneratedRegex(@"#[0-9A-Fa-f]{6}\b")]
    private static partial Regex Colour();
}
