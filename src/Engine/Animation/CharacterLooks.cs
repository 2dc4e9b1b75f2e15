using System.Numerics;

namespace Brimvale.Engine.Animation;

/// <summary>What families.json says of one character. Lengths are in the units of its drawing, y down.</summary>
public sealed class CharacterLooks
{
    readonly Dictionary<string, CharacterClip> _clips;
    readonly Dictionary<string, float> _points;

    internal CharacterLooks(JsonSource source, Dictionary<string, CharacterClip> familyClips, EyePlaces? eyes)
    {
        source.AllowOnly("family", "root", "faces", "height", "shadow", "size", "lift", "planted", "points", "use");
        Name = source.Name;
        Family = source["family"].Text;
        Root = source["root"].Pair;
        Faces = source["faces"].Number is 1 or -1 ? (int)source["faces"].Number : throw source["faces"].Error("'faces' must be 1 or -1");
        Height = source.Find("height")?.Positive ?? Root.Y;
        Shadow = source.Find("shadow")?.NotNegative ?? 0;
        Size = source.Find("size")?.Positive ?? 1;
        Lift = source.Find("lift")?.Number ?? 0;
        Planted = source.Find("planted")?.Flag ?? false;
        Eyes = eyes;
        _points = (source.Find("points")?.Members ?? []).ToDictionary(part => part.Name, part => part.Number);
        _clips = new Dictionary<string, CharacterClip>(familyClips);
        foreach (var use in source.Find("use")?.Members ?? [])
        {
            _clips[use.Name] = familyClips.GetValueOrDefault(use.Text)
                ?? throw use.Error($"the family '{Family}' has no clip '{use.Text}'");
        }
    }

    /// <summary>The name of the drawing.</summary>
    public string Name { get; }

    public string Family { get; }

    /// <summary>The point between the feet.</summary>
    public Vector2 Root { get; }

    /// <summary>1 if drawn facing right, -1 if left.</summary>
    public int Faces { get; }

    /// <summary>
    /// From the feet to the top. It is written down so that shots and bars find their place without anything being drawn.
    /// </summary>
    public float Height { get; }

    /// <summary>Half the width of the shadow.</summary>
    public float Shadow { get; }

    /// <summary>Multiplies the offsets of the family's clips.</summary>
    public float Size { get; }

    /// <summary>How high it hovers.</summary>
    public float Lift { get; }

    /// <summary>It has no legs: its body slants where others lean.</summary>
    public bool Planted { get; }

    internal EyePlaces? Eyes { get; }

    /// <summary>The clip that this character plays under that name, or null.</summary>
    public CharacterClip? FindClip(string name) => _clips.GetValueOrDefault(name);

    /// <summary>The direction in which a weapon points as drawn: forward is 0, up is -90.</summary>
    internal float PointsOf(string part) => _points.GetValueOrDefault(part);
}
