using System.Globalization;
using System.Numerics;
using System.Text.RegularExpressions;

namespace Brimvale.Engine.Interface;

/// <summary>The edge of its parent that a placed box keeps its distance to when the parent is taller than it was drawn.</summary>
public enum KeptEdge { Middle, Top, Bottom }

/// <summary>A box as measured on a 1080x1920 picture of its screen: "T 540,372 760x148" is edge, middle and size.</summary>
public readonly partial record struct Placement(KeptEdge Edge, Vector2 Middle, Vector2 Size)
{
    /// <summary>The picture that placements are measured on.</summary>
    public static Rect Picture => new(0, 0, 1080, 1920);

    /// <summary>Reads "[T|M|B] x,y [size | widthxheight]"; a missing size or a 0 leaves that side to the content.</summary>
    public static Placement Parse(string text)
    {
        var match = Form().Match(text);
        if (!match.Success) throw new FormatException($"'{text}' is no place: write it like 'T 540,372 760x148'.");

        var edge = match.Groups[1].Value switch { "T" => KeptEdge.Top, "B" => KeptEdge.Bottom, _ => KeptEdge.Middle };
        return new Placement(edge, new Vector2(Number(2), Number(3)), new Vector2(Number(4), Number(match.Groups[5].Success ? 5 : 4)));

        float Number(int group) => match.Groups[group].Success ? float.Parse(match.Groups[group].Value, CultureInfo.InvariantCulture) : 0;
    }

    /// <summary>The middle inside <paramref name="parent"/>, which stands at <paramref name="drawnAs"/> on the picture.</summary>
    public Vector2 MiddleIn(Rect parent, Rect drawnAs)
    {
        var anchor = Edge switch { KeptEdge.Top => Anchor.Top, KeptEdge.Bottom => Anchor.Bottom, _ => Anchor.Center };
        return anchor.PointOf(parent) + Middle - anchor.PointOf(drawnAs);
    }

    [GeneratedRegex(@"^\s*(?:([TMB])\s+)?(-?[\d.]+),\s*(-?[\d.]+)(?:\s+([\d.]+)(?:x([\d.]+))?)?\s*$")]
    private static partial Regex Form();
}
