using System.Numerics;
using Brimvale.Engine.Drawing;

namespace Brimvale.Engine.Animation;

enum PartKind { Keyed, Leg, Loose, Turning }

/// <summary>One part of a drawn character and, for scarves, tails and plumes, the spring that makes it trail.</summary>
sealed class PuppetPart(Sprite sprite, float looseness)
{
    const float Drag = 0.7f;
    const float MaxSwing = 40;
    const float Stiffness = 200;
    const float Damping = 11;
    const float LongestStep = 1 / 60f;

    // After a longer gap the spring would be at rest anyway.
    const float LongestGap = 0.5f;

    float _swing;
    float _swingSpeed;
    (Vector2 Pivot, float Turn)? _last;

    public Sprite Sprite => sprite;
    public string Name { get; } = sprite.PartName!;
    public Vector2 Pivot { get; } = sprite.Pivot;
    public PartKind Kind { get; } = KindOf(sprite);
    public PuppetPart? Parent { get; set; }

    /// <summary>From the drawing as drawn to the drawing as posed.</summary>
    public Matrix3x2 Matrix { get; set; } = Matrix3x2.Identity;

    public static float TurnOf(in Matrix3x2 matrix) => float.RadiansToDegrees(MathF.Atan2(matrix.M12, matrix.M11));

    /// <summary>A loose part stays behind where it was, and a spring brings it home. Returns its turn in degrees.</summary>
    public float Swing(in Matrix3x2 parent, float clock, float seconds, Vector2 travel)
    {
        var pivot = Vector2.Transform(Pivot, parent);
        var turn = TurnOf(parent);
        if (_last is { } last)
        {
            var arm = Vector2.TransformNormal(sprite.Bounds.Center - Pivot, parent);
            var move = pivot - last.Pivot + travel;
            var dragged = float.RadiansToDegrees((arm.X * move.Y - arm.Y * move.X) / Math.Max(arm.LengthSquared(), 400));
            var turned = MathF.IEEERemainder(turn - last.Turn, 360);
            _swing = Math.Clamp(_swing - Drag * (turned + dragged), -MaxSwing, MaxSwing);
        }
        _last = (pivot, turn);

        for (var left = Math.Min(seconds, LongestGap); left > 0; left -= LongestStep)
        {
            var step = Math.Min(left, LongestStep);
            _swingSpeed -= (Stiffness * _swing + Damping * _swingSpeed) * step;
            _swing += _swingSpeed * step;
        }
        var breeze = 3 * MathF.Sin(4 * clock + Pivot.X);
        return looseness * (_swing + breeze);
    }

    static PartKind KindOf(Sprite part) => part.PartName switch
    {
        { } name when name.StartsWith("leg-", StringComparison.Ordinal) && part.ParentName == null => PartKind.Leg,
        "torso" or "body" or "head" or "face" or "brows" or "weapon" or "weapon-front" or "wing-back" or "wing-front" => PartKind.Keyed,
        "arm-back" or "arm-front" or "arm-back-low" or "arm-front-low" or "leg-back" or "leg-front" => PartKind.Keyed,
        "orbs" or "sails" => PartKind.Turning,
        _ => PartKind.Loose,
    };
}
