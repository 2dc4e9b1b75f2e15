using System.Numerics;
using Brimvale.Engine.Drawing;
using Brimvale.Engine.Interface;

namespace Brimvale.Engine.Animation;

public enum PortraitCrop
{
    /// <summary>The head with hat and hair, as large as fits: for icons.</summary>
    Head,

    /// <summary>The face fills the box and the rest is cut off: for avatars.</summary>
    Face,

    /// <summary>Head and shoulders, standing on the lower edge: for tiles.</summary>
    Bust,
}

/// <summary>A still picture of a character, cropped by its own parts, since heads differ. A drawing without parts is shown whole.</summary>
[Element]
public sealed class Portrait : Image
{
    const float Shoulders = 36;
    const float FaceWidthInEyeDistances = 2.9f;

    (Sprite? Drawing, PortraitCrop Crop) _cutFor;
    Sprite[] _parts = [];
    Rect _cut;

    public PortraitCrop Crop { get; set; }

    /// <summary>Rounds the corners of a face.</summary>
    public float Radius { get; set; }

    protected override void Paint(Painter painter)
    {
        if (Drawing is not { Parts.Count: > 0 } drawing)
        {
            base.Paint(painter);
            return;
        }
        if (_cutFor != (drawing, Crop))
        {
            _parts = PartsOf(drawing);
            if (painter.IsReading(_parts)) return;
            Cut(drawing);
        }

        var fit = Bounds.Size / _cut.Size;
        var scale = Crop switch { PortraitCrop.Face => Math.Max(fit.X, fit.Y), _ => Math.Min(fit.X, fit.Y) };
        var middle = Crop == PortraitCrop.Bust ? new Vector2(Bounds.Center.X, Bounds.Bottom - _cut.Height * scale / 2) : Bounds.Center;
        var canvas = new Rect(middle - _cut.Center * scale, drawing.Size * scale);
        var alpha = Color.A * painter.Tint.A;
        var isLayered = alpha < 1 || Radius > 0;

        var state = painter.Save();
        painter.Tint = painter.Tint.WithAlpha(1);
        painter.PushClip(Crop == PortraitCrop.Head ? Bounds.Grown(2) : Bounds);
        if (isLayered) painter.BeginLayer();
        foreach (var part in _parts) painter.Draw(part, canvas, Color.WithAlpha(1), Look);
        if (isLayered) painter.EndLayer(alpha, Bounds, Radius);
        painter.PopClip();
        painter.Restore(state);
    }

    // A method of its own: the closure would otherwise be made at every call of Paint.
    Sprite[] PartsOf(Sprite drawing) => [.. drawing.Parts.Where(part => IsShown(drawing, part))];

    void Cut(Sprite drawing)
    {
        _cutFor = (drawing, Crop);
        var hasHead = drawing.HasPart("head");
        var head = hasHead ? drawing.Part("head").Bounds : drawing.Bounds;
        var whole = _parts.Where(part => IsOnHead(drawing, part)).Aggregate(head, (all, part) => all.Union(part.Bounds));
        _cut = Crop switch
        {
            PortraitCrop.Face => FaceOf(drawing, head),
            PortraitCrop.Bust when hasHead =>
                whole with { Height = Math.Max(head.Bottom, drawing.Part("head").Pivot.Y + Shoulders) - whole.Y },
            _ => whole,
        };
    }

    Rect FaceOf(Sprite drawing, Rect head)
    {
        var eyes = World.Characters.EyesOf(drawing.Name)?.Eyes;
        if (eyes is not [var first, .., var last]) return Rect.Around(head.Center, new Vector2(Math.Min(head.Width, head.Height)));
        var width = Vector2.Distance(first.Centre, last.Centre) * FaceWidthInEyeDistances;
        return Rect.Around((first.Centre + last.Centre) / 2 - new Vector2(0, width * 0.06f), new Vector2(width));
    }

    bool IsShown(Sprite drawing, Sprite part) =>
        !drawing.HasPart("head") || IsOnHead(drawing, part) || (Crop != PortraitCrop.Head && IsOfBust(part));

    static bool IsOnHead(Sprite drawing, Sprite part) =>
        part.PartName == "head" || (part.ParentName is { } parent && IsOnHead(drawing, drawing.Part(parent)));

    static bool IsOfBust(Sprite part) => part.PartName is "torso" or "body" or "arm-back" or "arm-front";
}
