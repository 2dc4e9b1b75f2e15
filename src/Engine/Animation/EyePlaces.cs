using System.Numerics;

namespace Brimvale.Engine.Animation;

/// <summary>How a character's eyes look.</summary>
public enum EyeState
{
    /// <summary>Blinking now and then; dizzy in the clip "stun", closed in "death".</summary>
    Automatic,
    Open,
    Closed,
    Dizzy,
}

/// <summary>Where lids are laid over a character's eyes.</summary>
sealed class EyePlaces
{
    public EyePlaces(JsonSource source)
    {
        source.AllowOnly("part", "lid", "eyes");
        Part = source["part"].Text;
        Lid = source["lid"].Color;
        Eyes = [.. source["eyes"].Items.Select(eye => eye.Numbers(4)).Select(n => (new Vector2(n[0], n[1]), new Vector2(n[2], n[3])))];
    }

    public string Part { get; }
    public Color Lid { get; }

    public (Vector2 Centre, Vector2 HalfSize)[] Eyes { get; }
    public Vector2 Middle => Eyes.Aggregate(Vector2.Zero, (sum, eye) => sum + eye.Centre) / Eyes.Length;
}
