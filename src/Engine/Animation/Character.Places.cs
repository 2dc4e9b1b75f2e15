using System.Numerics;
using Brimvale.Engine.Effects;

namespace Brimvale.Engine.Animation;

// The public points ignore what the clip does at the moment, so rules may aim at them.
public sealed partial class Character
{
    const float HeadRoom = 14;

    /// <summary>1 looks right, -1 left; as drawn unless set. A negative scale mirrors it once more.</summary>
    public int Facing
    {
        get => field != 0 ? field : Looks?.Faces ?? 1;
        set => field = Math.Sign(value);
    }

    /// <summary>For whoever shows it smaller or larger for a while: the effects on it then follow by this factor.</summary>
    public float EffectScale { get; set; } = 1;

    public Vector2 FeetPoint => Transform.Position;

    /// <summary>The middle of the body at rest.</summary>
    public Vector2 BodyPoint => ToWorld(new Vector2(0, -Lift - Height / 2));

    /// <summary>Just above the head at rest.</summary>
    public Vector2 HeadPoint => ToWorld(new Vector2(0, -Lift - Height - HeadRoom));

    /// <summary>The box around the body at rest, as wide as its shadow: weapons and tails may reach beyond it.</summary>
    public Rect Bounds
    {
        get
        {
            var halfWidth = Math.Max(Looks?.Shadow ?? 0, Height / 4);
            return ToWorld(new Rect(-halfWidth, -Lift - Height, 2 * halfWidth, Height));
        }
    }

    /// <summary>Like <see cref="Bounds"/>, but as wide as the drawing, taken to reach as far behind the feet as before them.</summary>
    public Rect DrawnBounds => Looks == null ? default : ToWorld(new Rect(-Looks.Root.X, -Lift - Height, 2 * Looks.Root.X, Height));

    /// <summary>The box around eyes and mouth at rest; a guess for a character whose eyes are not listed.</summary>
    public Rect FaceBounds
    {
        get
        {
            var eyes = Looks?.Eyes == null ? new Vector2(0, -0.58f * Height) : Looks.Eyes.Middle - Looks.Root;
            var middle = new Vector2(eyes.X * Facing * (Looks?.Faces ?? 1), eyes.Y - Lift + 0.04f * Height);
            return ToWorld(Rect.Around(middle, new Vector2(0.5f, 0.32f) * Height));
        }
    }

    /// <summary>Which way it is seen to look.</summary>
    internal int SeenFacing => Transform.Scale.X < 0 ? -Facing : Facing;

    internal float Height => Looks?.Height ?? 0;

    float Lift => Looks?.Lift ?? 0;
    Vector2 PixelSize => PixelSpace.PixelSizeAt(Object);

    /// <summary>Where an effect sits now: it goes with the clip's own leaps and squashes.</summary>
    internal Vector2 PointOf(EffectAnchor anchor)
    {
        var root = _playback.Sample(Puppet.RootPart);
        var moved = root.Offset * (Looks?.Size ?? 1);
        var up = (anchor == EffectAnchor.Head ? Height + HeadRoom : Height / 2) * Math.Min(1, root.Scale.Y);
        return ToWorld(new Vector2(moved.X * Facing, anchor == EffectAnchor.Feet ? 0 : moved.Y - Lift - up));
    }

    Rect ToWorld(Rect pixels) => pixels.Transformed(Matrix3x2.CreateScale(PixelSize) * Transform.Matrix);

    Vector2 ToWorld(Vector2 pixels) => Transform.ToWorld(pixels * PixelSize);
}
