/*
 * Turns a clip's tracks for one part into a pose at a given time. PartMotion reads up to four
 * optional tracks from JSON once, and Sample then evaluates them, with the values of PartPose.Rest
 * for those left out. PartPose.Lerp mixes two such poses.
 */
using System.Numerics;

namespace Brimvale.Engine.Animation;

/// <summary>How a clip holds one part at one moment, written as if the character faced right.</summary>
readonly record struct PartPose(Vector2 Offset, float Rotation, Vector2 Scale, float Aim)
{
    public static readonly PartPose Rest = new(Vector2.Zero, 0, Vector2.One, 0);

    /// <summary>
    /// Angles are mixed as plain numbers: halfway from 350 to 10 is 180, not 0.
    /// </summary>
    public static PartPose Lerp(in PartPose from, in PartPose to, float t) => new(
        Vector2.Lerp(from.Offset, to.Offset, t),
        float.Lerp(from.Rotation, to.Rotation, t),
        Vector2.Lerp(from.Scale, to.Scale, t),
        float.Lerp(from.Aim, to.Aim, t));
}

/// <summary>The tracks of one part in one clip.</summary>
sealed class PartMotion
{
    readonly Track? _offset;
    readonly Track? _rotation;
    readonly Track? _scale;
    readonly Track? _aim;

    public PartMotion(JsonSource source)
    {
        source.AllowOnly("offset", "rotation", "scale", "aim");
        if (source.Find("offset") is { } offset) _offset = Track.Read(offset, ReadOffset);
        if (source.Find("rotation") is { } rotation) _rotation = Track.Read(rotation, ReadSingle);
        // A single 0.8 becomes 1.25 wide and 0.8 high; it must be above 0 because the width
        // divides by it.
        if (source.Find("scale") is { } scale) _scale = Track.Read(scale, ReadScale);
        if (source.Find("aim") is { } aim) _aim = Track.Read(aim, ReadSingle);
    }

    public PartPose Sample(float time) => new(
        _offset?.SamplePair(time) ?? Vector2.Zero,
        _rotation?.Sample(time).X ?? 0,
        _scale?.SamplePair(time) ?? Vector2.One,
        _aim?.Sample(time).X ?? 0);

    /// <summary>
    /// Track.Read passes one or two items, so value[0] exists even when the count is wrong.
    /// </summary>
    static Vector3 ReadSingle(JsonSource[] value) =>
        value.Length == 1 ? new Vector3(value[0].Number, 0, 0) : throw value[0].Error($"'{value[0].Name}' takes one number");

    static Vector3 ReadOffset(JsonSource[] value) =>
        value.Length == 2 ? new Vector3(value[0].Number, value[1].Number, 0) : throw value[0].Error("'offset' takes x and y");

    // One number is the height; the width then keeps the volume.
    static Vector3 ReadScale(JsonSource[] value) =>
        value.Length == 2 ? new Vector3(value[0].Number, value[1].Number, 0) : new Vector3(1 / value[0].Positive, value[0].Number, 0);
}
