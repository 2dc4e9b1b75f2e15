/*
 * Turns SVG attributes into floats, Skia paths and matrices. Outline and Transform both build on
 * the number readers, which parse with the invariant culture, so a decimal point means the same on
 * every machine. Absent attributes fall back to defaults, while malformed numbers throw.
 */
using System.Globalization;
using System.Xml.Linq;
using SkiaSharp;

namespace Brimvale.Engine.Platform;

/// <summary>Reads the numbers, outlines and transforms of SVG elements.</summary>
static class SvgGeometry
{
    public static string? Text(this XElement element, string attribute) => (string?)element.Attribute(attribute);

    /// <summary>
    /// A percentage becomes a fraction, so "50%" gives 0.5; it is not related to any width or
    /// height.
    /// </summary>
    public static float Number(this XElement element, string attribute, float otherwise = 0) => element.Text(attribute) switch
    {
        null => otherwise,
        [.. var percent, '%'] => float.Parse(percent, CultureInfo.InvariantCulture) / 100,
        var text => float.Parse(text, CultureInfo.InvariantCulture),
    };

    public static float[] Numbers(string text) => Array.ConvertAll(
        text.Split([' ', ',', '\n'], StringSplitOptions.RemoveEmptyEntries), word => float.Parse(word, CultureInfo.InvariantCulture));

    /// <returns>Null for an element that is no shape.</returns>
    public static SKPath? Outline(XElement shape)
    {
        if (shape.Name.LocalName == "path") return SKPath.ParseSvgPathData(shape.Text("d") ?? "");

        using var path = new SKPathBuilder();
        var (x, y) = (shape.Number("cx"), shape.Number("cy"));
        // A missing radius is taken from the other one: a circle's r serves both directions, and a
        // rect with only ry="4" gets 4 by 4. With none given both are 0, which leaves a rect's
        // corners square.
        var radiusX = shape.Number("rx", shape.Number("ry", shape.Number("r")));
        var radiusY = shape.Number("ry", radiusX);
        switch (shape.Name.LocalName)
        {
            case "circle" or "ellipse":
                path.AddOval(new SKRect(x - radiusX, y - radiusY, x + radiusX, y + radiusY));
                break;
            case "rect":
                var box = SKRect.Create(shape.Number("x"), shape.Number("y"), shape.Number("width"), shape.Number("height"));
                // Limited to half a side, so that opposite corners cannot overlap: rx="8" on a
                // width of 10 becomes 5.
                path.AddRoundRect(box, Math.Min(radiusX, box.Width / 2), Math.Min(radiusY, box.Height / 2));
                break;
            case "line":
                path.AddPoly([new(shape.Number("x1"), shape.Number("y1")), new(shape.Number("x2"), shape.Number("y2"))], close: false);
                break;
            case "polygon" or "polyline":
                // A last number without a partner serves as both x and y, since the pair then has
                // one element.
                SKPoint[] corners = [.. Numbers(shape.Text("points") ?? "").Chunk(2).Select(pair => new SKPoint(pair[0], pair[^1]))];
                path.AddPoly(corners, close: shape.Name.LocalName == "polygon");
                break;
            default:
                return null;
        }

        return path.Detach();
    }

    /// <summary>
    /// Null or empty text gives the identity; an unknown name or a wrong count of numbers throws.
    /// </summary>
    public static SKMatrix Transform(string? text)
    {
        var matrix = SKMatrix.Identity;
        foreach (var step in (text ?? "").Split(')', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries))
        {
            var words = step.Split('(');
            // PreConcat makes the rightmost step act on a point first, as SVG wants:
            // "translate(10) scale(2)" takes x = 3 to 6 and then to 16. Trimming the name drops a
            // comma left between two steps. SVG lists a matrix by columns and SKMatrix takes rows,
            // hence the order a, c, e, b, d, f.
            matrix = matrix.PreConcat((words[0].Trim(' ', ','), Numbers(words[^1])) switch
            {
                ("translate", [var x]) => SKMatrix.CreateTranslation(x, 0),
                ("translate", [var x, var y]) => SKMatrix.CreateTranslation(x, y),
                ("scale", [var both]) => SKMatrix.CreateScale(both, both),
                ("scale", [var x, var y]) => SKMatrix.CreateScale(x, y),
                ("rotate", [var degrees]) => SKMatrix.CreateRotationDegrees(degrees),
                ("rotate", [var degrees, var x, var y]) => SKMatrix.CreateRotationDegrees(degrees, x, y),
                ("skewX", [var degrees]) => SKMatrix.CreateSkew(MathF.Tan(float.DegreesToRadians(degrees)), 0),
                ("skewY", [var degrees]) => SKMatrix.CreateSkew(0, MathF.Tan(float.DegreesToRadians(degrees))),
                ("matrix", [var a, var b, var c, var d, var e, var f]) => new SKMatrix(a, c, e, b, d, f, 0, 0, 1),
                _ => throw new FormatException($"'{step})' is not a transform"),
            });
        }

        return matrix;
    }
}
