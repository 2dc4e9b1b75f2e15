using System.Collections.Concurrent;
using System.Numerics;
using Brimvale.Engine.Platform;
using Brimvale.Engine.Templates;

namespace Brimvale.Engine.Drawing;

/// <summary>A drawing of <c>content/art</c>, or one part of it, in one colouring. Measures are reference pixels, y down.</summary>
public sealed class Sprite
{
    readonly SvgFile _file;
    readonly SvgPart? _part;
    readonly string _selection;
    readonly string _colouring;
    readonly Ramps _ramps;
    readonly Lazy<VectorPicture> _picture;
    readonly ConcurrentDictionary<(string, string), Sprite> _variants;
    Sprite[]? _parts;

    internal Sprite(SvgFile file, Ramps ramps) : this(file, ramps, "", "", new())
    {
        _variants[("", "")] = this;
    }

    Sprite(SvgFile file, Ramps ramps, string selection, string colouring, ConcurrentDictionary<(string, string), Sprite> variants)
    {
        _file = file;
        _ramps = ramps;
        _selection = selection;
        _colouring = colouring;
        _variants = variants;
        _part = file.Find(selection);
        Address = file.Name + (selection == "" ? "" : "/" + selection) + (colouring == "" ? "" : ":" + colouring);
        _picture = new Lazy<VectorPicture>(Parse);
    }

    /// <summary>The bare name of the file.</summary>
    public string Name => _file.Name;

    /// <summary>What <see cref="ArtLibrary.Get"/> finds this sprite by.</summary>
    public string Address { get; }

    /// <summary>The size of the canvas. A part has the canvas of its whole drawing and stands in its place on it.</summary>
    public Vector2 Size => _file.Size;

    public Slices Slices => _file.Slices;

    /// <summary>The point between a character's feet; the middle of any other drawing.</summary>
    public Vector2 Root => _file.Root;

    /// <summary>The part of the canvas that has any paint on it.</summary>
    public Rect Bounds => Picture.Bounds;

    /// <summary>The id of the group that this sprite shows, or null for a whole drawing.</summary>
    public string? PartName => _part?.Name;

    /// <summary>The part that this part hangs on, if any.</summary>
    public string? ParentName => _part?.Parent;

    /// <summary>The point that this part turns about.</summary>
    public Vector2 Pivot => _part?.Pivot ?? Root;

    /// <summary>The top-level groups that have an id, back to front.</summary>
    public IReadOnlyList<Sprite> Parts => _parts ??= [.. _file.Parts.Select(part => Variant(part.Name, _colouring))];

    internal VectorPicture Picture => _picture.Value;

    internal bool IsRead => _picture.IsValueCreated;

    /// <summary>Has another thread read the picture, for which whoever needs it meanwhile waits.</summary>
    internal void ReadElsewhere() => Task.Run(() => _picture.Value);

    public bool HasPart(string name) => _file.Find(name) != null;

    public Sprite Part(string name) => Variant(name, _colouring);

    /// <summary>The whole drawing but for one part.</summary>
    public Sprite Without(string part) => Variant("-" + part, _colouring);

    /// <summary>The drawing in another ramp (<c>gold</c>), or with named ramps exchanged (<c>red,cream=night</c>).</summary>
    public Sprite Recoloured(string ramp) => Variant(_selection, ramp);

    public override string ToString() => Address;

    [TextConverter]
    static Sprite FromAddress(string text, ArtLibrary art)
    {
        try
        {
            return art.Get(text);
        }
        catch (KeyNotFoundException missing)
        {
            throw new FormatException(missing.Message);
        }
    }

    Sprite Variant(string selection, string colouring)
    {
        if (_variants.TryGetValue((selection, colouring), out var known)) return known;
        if (selection != "" && _file.Find(selection.TrimStart('-')) == null)
            throw new KeyNotFoundException($"the drawing '{Name}' has no part '{selection.TrimStart('-')}'");
        _ramps.Check(colouring);
        return _variants.GetOrAdd((selection, colouring), new Sprite(_file, _ramps, selection, colouring, _variants));
    }

    VectorPicture Parse()
    {
        var text = _ramps.Recolour(_file.Select(_selection), _colouring, _file.MainRamp);
        try
        {
            return new VectorPicture(text, Size);
        }
        catch (Exception exception) when (exception is not OutOfMemoryException)
        {
            throw new ContentException(_file.Path, 0, exception.Message, exception);
        }
    }
}
