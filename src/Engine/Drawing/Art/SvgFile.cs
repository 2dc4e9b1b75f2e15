/*
 * Reads one SVG drawing, refuses what the game can't draw, and hands out its text whole or cut
 * down by top-level group. The constructor does all the checking, so a finished object has a
 * canvas of positive size. Its order matters: Path comes before anything that may report a
 * mistake, and Parts before Check, which looks up parents there. Only the text is kept, and Select
 * parses it anew, so each call can remove elements from a tree of its own.
 */
using System.Globalization;
using System.Numerics;
using System.Text.RegularExpressions;
using System.Xml;
using System.Xml.Linq;
using Brimvale.Engine.Platform;

namespace Brimvale.Engine.Drawing;

/// <summary>
/// Pivot is null for a group without data-pivot, and Sprite then turns the part about the drawing's
/// root.
/// </summary>
sealed record SvgPart(string Name, Vector2? Pivot, string? Parent);

/// <summary>What an SVG file says about itself. Mistakes that would silently draw nothing are reported with their line.</summary>
sealed partial class SvgFile
{
    readonly string _text;

    public SvgFile(string path, string shownPath)
    {
        Path = shownPath;
        Name = System.IO.Path.GetFileNameWithoutExtension(path);
        _text = File.ReadAllText(path);
        var svg = Parse();
        // A missing viewBox gives null, which fails this pattern just as a shifted origin or a
        // size of zero does.
        if (Numbers(svg, "viewBox", 4) is not [0, 0, > 0 and var width, > 0 and var height])
            throw Mistake(svg, "the drawing needs a viewBox of the form \"0 0 width height\"");

        Size = new Vector2(width, height);
        if (Numbers(svg, "data-slices", 4) is [var left, var top, var right, var bottom]) Slices = new Slices(left, top, right, bottom);
        MainRamp = (string?)svg.Attribute("data-ramp");
        // The raw text is searched, as the root stands in a comment: "Root (feet) 60,118" gives
        // (60, 118). Without one, a canvas of 128 by 96 gets (64, 48).
        Root = RootComment().Match(_text) is { Success: true } root
            ? new Vector2(int.Parse(root.Groups[1].ValueSpan), int.Parse(root.Groups[2].ValueSpan))
            : Size / 2;
        Parts = [.. Groups(svg).Select(ReadPart)];
        Check(svg);
    }

    public string Path { get; }

    public string Name { get; }

    public Vector2 Size { get; }

    public Vector2 Root { get; }

    public Slices Slices { get; }

    /// <summary>The ramp that recolouring replaces, where it is not simply the one used most.</summary>
    public string? MainRamp { get; }

    public SvgPart[] Parts { get; }

    public SvgPart? Find(string name)
    {
        foreach (var part in Parts)
            if (part.Name == name) return part;
        return null;
    }

    /// <summary>The text of the whole drawing, of one part (<c>id</c>) or of all but one (<c>-id</c>).</summary>
    public string Select(string selection)
    {
        if (selection == "") return _text;
        var svg = Parse();
        // First would throw if nothing matched, but Sprite looks the part up with Find before it
        // makes a variant.
        var group = Groups(svg).First(candidate => (string?)candidate.Attribute("id") == selection.TrimStart('-'));
        // A part shown alone keeps the top-level defs, since its attributes may refer to elements
        // in them.
        if (selection[0] == '-') group.Remove();
        else svg.Elements().Where(element => element != group && element.Name.LocalName != "defs").Remove();
        return svg.ToString(SaveOptions.DisableFormatting);
    }

    static IEnumerable<XElement> Groups(XElement svg) =>
        svg.Elements().Where(element => element.Name.LocalName == "g" && element.Attribute("id") != null);

    XElement Parse()
    {
        try
        {
            // Mistake needs the line info to tell where an element stands.
            return XElement.Parse(_text, LoadOptions.SetLineInfo);
        }
        catch (XmlException exception)
        {
            throw new ContentException(Path, Math.Max(1, exception.LineNumber), exception.Message);
        }
    }

    SvgPart ReadPart(XElement group) => new(
        (string)group.Attribute("id")!,
        Numbers(group, "data-pivot", 2) is [var x, var y] ? new Vector2(x, y) : null,
        (string?)group.Attribute("data-parent"));

    void Check(XElement svg)
    {
        var ids = svg.Descendants().Select(element => (string?)element.Attribute("id")).ToHashSet();
        foreach (var element in svg.Descendants())
        {
            if (element.Name.LocalName == "text") throw Mistake(element, "<text> is not drawn; the game writes all texts itself");
            if (!SvgRecorder.Knows(element)) throw Mistake(element, $"<{element.Name.LocalName}> is not drawn");
            foreach (var attribute in element.Attributes())
            {
                var (name, value) = (attribute.Name.LocalName, attribute.Value);
                // Both href="#glow" and fill="url(#glow)" give glow; a value that refers to
                // nothing gives null and skips the lookup.
                var target = name == "href" ? value.TrimStart('#') : value.StartsWith("url(#") ? value[5..].TrimEnd(')') : null;
                if (target != null && !ids.Contains(target))
                    throw Mistake(element, $"{name} refers to '{target}', which no element has as its id");
                if (name == "data-parent" && Find(value) == null)
                    throw Mistake(element, $"data-parent names '{value}', which is not a part");
                if (name is "style" or "class" or "filter") throw Mistake(element, $"{name} is not read; write plain attributes");
                if (name == "d" && !PathData().IsMatch(value)) throw Mistake(element, "d is not a path");
                if (name is "fill" or "stroke" && value.StartsWith('#') && !HexColour().IsMatch(value))
                    throw Mistake(element, $"{name} '{value}' is not a colour");
            }
        }
    }

    float[]? Numbers(XElement element, string attribute, int count)
    {
        // An absent attribute is no mistake here and gives null; one that is present but malformed
        // throws.
        if ((string?)element.Attribute(attribute) is not { } text) return null;
        // A word that is no number becomes NaN, so the finite check below refuses it together with
        // infinities.
        var numbers = text.Split([' ', ','], StringSplitOptions.RemoveEmptyEntries)
            .Select(word => float.TryParse(word, CultureInfo.InvariantCulture, out var number) ? number : float.NaN)
            .ToArray();
        if (numbers.Length != count || !numbers.All(float.IsFinite))
            throw Mistake(element, $"{attribute} needs {count} numbers, not '{text}'");
        return numbers;
    }

    ContentException Mistake(XElement element, string cause) => new(Path, ((IXmlLineInfo)element).LineNumber, cause);

    [GeneratedRegex(@"Root (?:\(feet\) )?(\d+),(\d+)")]
    private static partial Regex RootComment();

    /// <summary>
    /// This checks the characters and the leading move command, not whether each command has enough
    /// numbers.
    /// </summary>
    [GeneratedRegex(@"^\s*[Mm][MmLlHhVvCcSsQqTtAaZzEe\d\s,.+-]*$")]
    private static partial Regex PathData();

    /// <summary>
    /// Three or six digits pass, so #fff is a colour and #ffff is not.
    /// </summary>
    [GeneratedRegex("^#([0-9A-Fa-f]{3}){1,2}$")]
    private static partial Regex HexColour();
}
