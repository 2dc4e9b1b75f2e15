using System.Numerics;
using Brimvale.Engine.Interface;

namespace Brimvale.Engine.Animation;

/// <summary>A box of the interface in which a character lives on real time, its feet in the middle of the lower edge.</summary>
[Element]
public class CharacterView : Box
{
    SceneObject? _stand;
    Character? _character;

    /// <summary>The name of a character in families.json; empty shows nothing.</summary>
    public string Drawing
    {
        get;
        set
        {
            if (Change(ref field, value)) _character?.Drawing = value;
        }
    } = "";

    /// <summary>The clip that it begins with; if that ends, "idle" follows.</summary>
    public string FirstClip { get; set; } = ClipNames.Idle;

    /// <summary>The scale of the drawing; 0 makes the character as large as fits the box.</summary>
    public float Zoom { get; set => Change(ref field, value); }

    /// <summary>For clips, looks and effects. Its transform is free: fitting happens on an object above it.</summary>
    public Character Character => _character ?? Build();

    protected override void OnCreated()
    {
        base.OnCreated();
        _ = Character;
    }

    protected override Vector2 MeasureContent(Vector2 known, Vector2 room) =>
        Zoom > 0 && Character.Looks is { } looks ? SizeOf(looks) * Zoom : base.MeasureContent(known, room);

    protected override void OnArranged()
    {
        if (Character.Looks is not { } looks) return;
        var fit = Inner.Size / SizeOf(looks);
        _stand!.Transform.LocalScale = new Vector2(Zoom > 0 ? Zoom : Math.Min(fit.X, fit.Y));
        _stand.Transform.LocalPosition = new Vector2(Inner.Center.X, Inner.Bottom) - Bounds.Center;
    }

    Vector2 SizeOf(CharacterLooks looks) => new(World.Art.Get(Drawing).Size.X, looks.Height + looks.Lift);

    Character Build()
    {
        _stand = World.CreateObject("stand", Object);
        _stand.SiblingIndex = 0;
        _character = new Character { Drawing = Drawing, FirstClip = FirstClip, UsesRealTime = true };
        return World.CreateObject("character", _stand).AddComponent(_character);
    }
}
