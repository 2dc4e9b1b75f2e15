/*
 * Records an SVG tree as an SKPicture, walking from Record down through Draw, which runs for each
 * drawn element. The constructor first indexes the elements by id, because a use, clip, mask or
 * gradient may be defined further down than the place that refers to it. The canvas state carries
 * transforms, clips and layers, and Draw restores it before returning, while SvgStyle hands the
 * inherited attributes down by value. A colour that cannot be read or a use that loops ends the
 * recording with a FormatException.
 */
using System.Xml.Linq;
using SkiaSharp;

namespace Brimvale.Engine.Platform;

/// <summary>
/// Turns a drawing into Skia's commands. It knows only the part of SVG that our drawings are made of, and for that takes a tenth of the
/// time of a general reader, so that a drawing can be read in the frame that first shows it.
/// </summary>
sealed class SvgRecorder
{
    const float MiterLimit = 4;
    const int DeepestUse = 64;

    readonly SKCanvas _canvas;
    readonly Dictionary<string, XElement> _elements = [];

    SvgRecorder(XElement svg, SKCanvas canvas)
    {
        _canvas = canvas;
        foreach (var element in svg.Descendants())
        {
            // Of two elements with the same id the first in document order counts; Add would throw
            // here.
            if (element.Text("id") is { } id) _elements.TryAdd(id, element);
        }
    }

    /// <summary>A drawing with any other element is refused, since it would silently look different from its editor's picture.</summary>
    public static bool Knows(XElement element) => element.Name.LocalName
        is "g" or "defs" or "use" or "path" or "rect" or "circle" or "ellipse" or "line" or "polygon" or "polyline"
        or "clipPath" or "mask" or "linearGradient" or "radialGradient" or "stop" or "title" or "desc";

    public static SKPicture Record(XElement svg, SKRect canvas)
    {
        using var recorder = new SKPictureRecorder();
        // Attributes on the root itself become the first inherited style.
        new SvgRecorder(svg, recorder.BeginRecording(canvas)).DrawChildren(svg, new SvgStyle().For(svg));
        return recorder.EndRecording();
    }

    void DrawChildren(XElement parent, SvgStyle style)
    {
        foreach (var child in parent.Elements())
        {
            // These three are drawn only through a reference to them.
            if (child.Name.LocalName is not ("defs" or "clipPath" or "mask")) Draw(child, style);
        }
    }

    void Draw(XElement element, SvgStyle inherited)
    {
        var saved = _canvas.Save();
        // Save returns the depth before it, 1 on a fresh canvas, and each nested element adds one,
        // or two with a layer. A use inside its own target would otherwise recurse until the stack
        // overflows, which cannot be caught. Plain groups count as well, so the 65th nested
        // element throws at the latest.
        if (saved > DeepestUse) throw new FormatException("a <use> refers to itself");

        _canvas.Concat(SvgGeometry.Transform(element.Text("transform")));
        // Comes after the element's own transform, so that x and y are measured in the transformed
        // coordinates.
        if (element.Name.LocalName == "use") _canvas.Translate(element.Number("x"), element.Number("y"));
        if (Named(element.Text("clip-path")) is { } clip) Clip(clip);

        var (opacity, mask) = (element.Number("opacity", 1), Named(element.Text("mask")));
        // Opacity belongs to the finished element: two overlapping shapes in a group at 0.5 are
        // joined in the layer first and then faded together, so their overlap is no denser. A mask
        // needs the layer too, or it would also cut what was drawn beneath.
        if (opacity < 1 || mask != null)
        {
            using var layer = new SKPaint { ColorF = new SKColorF(0, 0, 0, opacity) };
            _canvas.SaveLayer(layer);
        }

        DrawContent(element, inherited.For(element));
        if (mask != null) Mask(mask);
        // Closes all that was opened since Save, innermost first: the mask's layer cuts the
        // content's layer, which then goes onto the canvas with its opacity.
        _canvas.RestoreToCount(saved);
    }

    void DrawContent(XElement element, SvgStyle style)
    {
        if (element.Name.LocalName == "g") DrawChildren(element, style);
        else if (Used(element) is { } original) Draw(original, style);
        else if (SvgGeometry.Outline(element) is { } outline) DrawShape(outline, style);
    }

    /// <summary>
    /// Takes over the outline and disposes it. The stroke is drawn last, so it covers the edge of
    /// the fill.
    /// </summary>
    void DrawShape(SKPath outline, SvgStyle style)
    {
        using var path = outline;
        if (style.FillRule == "evenodd") path.FillType = SKPathFillType.EvenOdd;
        using var fill = PaintOf(style.Fill, style.FillOpacity, path);
        if (fill != null) _canvas.DrawPath(path, fill);

        using var stroke = style.StrokeWidth > 0 ? PaintOf(style.Stroke, style.StrokeOpacity, path) : null;
        if (stroke == null) return;

        (stroke.Style, stroke.StrokeWidth, stroke.StrokeMiter) = (SKPaintStyle.Stroke, style.StrokeWidth, MiterLimit);
        stroke.StrokeCap = style.Cap switch { "round" => SKStrokeCap.Round, "square" => SKStrokeCap.Square, _ => SKStrokeCap.Butt };
        stroke.StrokeJoin = style.Join switch { "round" => SKStrokeJoin.Round, "bevel" => SKStrokeJoin.Bevel, _ => SKStrokeJoin.Miter };
        // Skia needs an even count of lengths, SVG allows an odd one. Written twice, 5 becomes 5
        // 5, and 1 2 3 becomes 1 2 3 1 2 3; an even list keeps its pattern.
        using var dashes = style.Dashes != "none" && SvgGeometry.Numbers(style.Dashes) is var lengths
            ? SKPathEffect.CreateDash([.. lengths, .. lengths], style.DashOffset)
            : null;
        stroke.PathEffect = dashes;
        _canvas.DrawPath(path, stroke);
    }

    /// <summary>
    /// ClipPath intersects with the clip in force, so clipping by one shape after another would
    /// leave only their overlap. The shapes are therefore joined into one path first.
    /// </summary>
    void Clip(XElement clipPath)
    {
        SKPath? union = null;
        foreach (var child in clipPath.Elements())
        {
            var shape = Used(child) ?? child;
            if (SvgGeometry.Outline(shape) is not { } path) continue;

            // The points themselves are moved here, so the innermost step comes first: the shape's
            // transform, the use's offset, the use's transform. Draw reaches the same result on
            // the canvas in the opposite order.
            if (shape != child) path.Transform(SvgGeometry.Transform(shape.Text("transform")));
            if (shape != child) path.Transform(SKMatrix.CreateTranslation(child.Number("x"), child.Number("y")));
            path.Transform(SvgGeometry.Transform(child.Text("transform")));
            if ((child.Text("clip-rule") ?? shape.Text("clip-rule")) == "evenodd") path.FillType = SKPathFillType.EvenOdd;
            // Releases the previous union at the end of the round, once Op has built the new one
            // from it. The first round has none, and its path becomes the union.
            using var before = union;
            union = before?.Op(path, SKPathOp.Union) ?? path;
        }

        // Without any shape the clip is empty and hides the element altogether.
        using var whole = union ?? new SKPath();
        _canvas.ClipPath(whole, antialias: true);
    }

    /// <summary>
    /// Luminance becomes alpha, and DstIn multiplies the content by it: white keeps, black or
    /// unpainted removes. The layer stays open for Draw to close. The style starts from the
    /// defaults, not from the masked element's.
    /// </summary>
    void Mask(XElement mask)
    {
        using var brightness = SKColorFilter.CreateLumaColor();
        using var layer = new SKPaint { BlendMode = SKBlendMode.DstIn, ColorFilter = brightness };
        _canvas.SaveLayer(layer);
        DrawChildren(mask, new SvgStyle());
    }

    /// <summary>
    /// Null means nothing to draw; otherwise the caller disposes the paint. A reference to an
    /// absent id yields no gradient, so its text reaches ColourOf and throws.
    /// </summary>
    SKPaint? PaintOf(string paint, float opacity, SKPath path)
    {
        if (paint == "none") return null;
        if (Named(paint) is not { } gradient) return new SKPaint { IsAntialias = true, Color = ColourOf(paint, opacity) };

        using var shader = ShaderOf(gradient, path.TightBounds);
        // Only the alpha of this black has an effect: it scales the shader's colours.
        return new SKPaint { IsAntialias = true, Color = ColourOf("#000", opacity), Shader = shader };
    }

    static SKShader ShaderOf(XElement gradient, SKRect box)
    {
        var stops = gradient.Elements().ToList();
        SKColor[] colours = [.. stops.Select(stop => ColourOf(stop.Text("stop-color") ?? "#000", stop.Number("stop-opacity", 1)))];
        float[] offsets = [.. stops.Select(stop => stop.Number("offset"))];
        // By default gradient coordinates are fractions of the shape's box: in a box at 10,20 of
        // 100x40, the point 0.5,0.5 lands on 60,40.
        var space = gradient.Text("gradientUnits") == "userSpaceOnUse"
            ? SKMatrix.Identity
            : SKMatrix.CreateScaleTranslation(box.Width, box.Height, box.Left, box.Top);
        // PreConcat lets the gradient's own transform act before the mapping to the box.
        space = space.PreConcat(SvgGeometry.Transform(gradient.Text("gradientTransform")));

        return gradient.Name.LocalName == "radialGradient"
            ? SKShader.CreateRadialGradient(new(gradient.Number("cx", 0.5f), gradient.Number("cy", 0.5f)), gradient.Number("r", 0.5f),
                colours, offsets, SKShaderTileMode.Clamp, space)
            : SKShader.CreateLinearGradient(new(gradient.Number("x1"), gradient.Number("y1")),
                new(gradient.Number("x2", 1), gradient.Number("y2")), colours, offsets, SKShaderTileMode.Clamp, space);
    }

    /// <summary>
    /// The opacity replaces any alpha in the text; 0.5 gives 128.
    /// </summary>
    static SKColor ColourOf(string text, float opacity) => SKColor.TryParse(text, out var colour)
        ? colour.WithAlpha((byte)MathF.Round(255 * Math.Clamp(opacity, 0, 1)))
        : throw new FormatException($"'{text}' is not a colour");

    /// <summary>
    /// Comparing the local name accepts xlink:href as well as href.
    /// </summary>
    XElement? Used(XElement element) => element.Name.LocalName == "use"
        && element.Attributes().FirstOrDefault(attribute => attribute.Name.LocalName == "href") is { } link
            ? _elements.GetValueOrDefault(link.Value.TrimStart('#'))
            : null;

    /// <summary>
    /// Turns "url(#a)" into "a"; other text, or an unknown id, gives null.
    /// </summary>
    XElement? Named(string? reference) =>
        reference?.StartsWith("url(#") == true ? _elements.GetValueOrDefault(reference[5..].TrimEnd(')')) : null;
}
