/*
 * Carries the inherited paint attributes down the tree as an immutable value, so siblings cannot
 * affect each other. The defaults are SVG's initial values.
 */
using System.Xml.Linq;

namespace Brimvale.Engine.Platform;

/// <summary>What an element hands down to those inside it, as it is written.</summary>
sealed record SvgStyle(
    string Fill = "#000", float FillOpacity = 1, string FillRule = "nonzero",
    string Stroke = "none", float StrokeOpacity = 1, float StrokeWidth = 1, string Cap = "butt", string Join = "miter",
    string Dashes = "none", float DashOffset = 0)
{
    /// <summary>
    /// An absent attribute keeps the parent's value, whereas "none" is a value and ends an
    /// inherited stroke or dash pattern.
    /// </summary>
    public SvgStyle For(XElement element) => new(
        element.Text("fill") ?? Fill, element.Number("fill-opacity", FillOpacity), element.Text("fill-rule") ?? FillRule,
        element.Text("stroke") ?? Stroke, element.Number("stroke-opacity", StrokeOpacity), element.Number("stroke-width", StrokeWidth),
        element.Text("stroke-linecap") ?? Cap, element.Text("stroke-linejoin") ?? Join,
        element.Text("stroke-dasharray") ?? Dashes, element.Number("stroke-dashoffset", DashOffset));
}
