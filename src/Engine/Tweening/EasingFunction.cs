/*
 * Computes eased progress and scales it to a range. Evaluate handles the curves with constants or
 * shapes of their own and passes the rest to Mirrored, which derives the "out" and "in-out" forms
 * from the one formula in In. That works by arithmetic on the enum's numbers, so the order of Ease
 * must stay in threes. The two getters wrap the same evaluation in delegates.
 */
namespace Brimvale.Engine;

/// <summary>The curves behind <see cref="Ease"/>: each leads from 0 at 0 to 1 at 1.</summary>
public static class EasingFunction
{
    const float Overshoot = 1.70158f;
    const float ElasticPeriod = 0.3f;

    public delegate float Function(float start, float end, float value);

    /// <summary>
    /// The value is not clamped here: from 10 to 20, Linear at 1.5 gives 25.
    /// </summary>
    public static float Evaluate(this Ease ease, float start, float end, float value) => start + (end - start) * ease.Evaluate(value);

    /// <summary>
    /// EaseInOutBack and EaseOutElastic stand apart because their overshoot and phase differ from
    /// those used in In.
    /// </summary>
    public static float Evaluate(this Ease ease, float t) => ease switch
    {
        Ease.Linear => t,
        Ease.Spring => Spring(Maths.Clamp01(t)),
        Ease.EaseInOutBack => t < 0.5f ? Back(2 * t, Overshoot * 1.525f) / 2 : 1 - Back(2 - 2 * t, Overshoot * 1.525f) / 2,
        Ease.EaseOutElastic => 1 - Elastic(1 - t, 0.075f),
        _ => Mirrored(ease, t),
    };

    /// <summary>The curve of that name; none for a value outside the enumeration.</summary>
    public static Function? GetEasingFunction(Ease ease) =>
        Enum.IsDefined(ease) ? (start, end, value) => ease.Evaluate(start, end, value) : null;

    /// <summary>The slope of that curve with respect to its value; none for a value outside the enumeration.</summary>
    public static Function? GetEasingFunctionDerivative(Ease ease) =>
        Enum.IsDefined(ease) ? (start, end, value) => (end - start) * Slope(ease, value) : null;

    static float Slope(Ease ease, float t)
    {
        const float reach = 0.001f;
        // At the ends the interval is cut to stay within 0 and 1, so the division uses its real
        // width: at 0 it runs from 0 to 0.001.
        var (before, after) = (MathF.Max(0, t - reach), MathF.Min(1, t + reach));
        return (ease.Evaluate(after) - ease.Evaluate(before)) / (after - before);
    }

    // The curves come in threes: the "in" form, the same turned about its middle, and half of each.
    static float Mirrored(Ease ease, float t)
    {
        // Linear and Spring break the count of threes, so it starts anew at EaseInBounce.
        // EaseInOutCubic is 5: form 2, family 3, which is EaseInCubic.
        var form = (ease < Ease.Linear ? (int)ease : ease - Ease.EaseInBounce) % 3;
        var family = ease - form;
        return form switch
        {
            0 => In(family, t),
            1 => 1 - In(family, 1 - t),
            _ => t < 0.5f ? In(family, 2 * t) / 2 : 1 - In(family, 2 - 2 * t) / 2,
        };
    }

    /// <summary>
    /// Expo needs its own zero, as the power alone gives about 0.001 at 0. Max keeps Circ from the
    /// root of a negative number.
    /// </summary>
    static float In(Ease family, float t) => family switch
    {
        Ease.EaseInQuad => t * t,
        Ease.EaseInCubic => t * t * t,
        Ease.EaseInQuart => t * t * t * t,
        Ease.EaseInQuint => t * t * t * t * t,
        Ease.EaseInSine => 1 - MathF.Cos(t * MathF.PI / 2),
        Ease.EaseInExpo => t <= 0 ? 0 : MathF.Pow(2, 10 * (t - 1)),
        Ease.EaseInCirc => 1 - MathF.Sqrt(MathF.Max(0, 1 - t * t)),
        Ease.EaseInBounce => 1 - BounceOut(1 - t),
        Ease.EaseInBack => Back(t, Overshoot),
        Ease.EaseInElastic => Elastic(t, 0.06f),
        _ => throw new ArgumentOutOfRangeException(nameof(family), family, "No such curve."),
    };

    /// <summary>
    /// Negative until t passes overshoot / (overshoot + 1), about 0.63 for 1.70158: the curve first
    /// draws back.
    /// </summary>
    static float Back(float t, float overshoot) => t * t * ((overshoot + 1) * t - overshoot);

    /// <summary>
    /// The ends are returned exactly, since the wave does not land on 0 at the start.
    /// </summary>
    static float Elastic(float t, float phase) => t is <= 0 or >= 1
        ? Maths.Clamp01(t)
        : -MathF.Pow(2, 10 * (t - 1)) * MathF.Sin((t - 1 - phase) * MathF.Tau / ElasticPeriod);

    static float BounceOut(float t)
    {
        // Each arc is a parabola with its lowest point at shift / 2.75 and height offset.
        // Neighbours meet at 1: where t * 2.75 is 1, the second gives 0.25 + 0.75.
        var (shift, offset) = (t * 2.75f) switch
        {
            < 1 => (0, 0),
            < 2 => (1.5f, 0.75f),
            < 2.5f => (2.25f, 0.9375f),
            _ => (2.625f, 0.984375f),
        };
        var fromTop = t - shift / 2.75f;
        return 7.5625f * fromTop * fromTop + offset;
    }

    /// <summary>
    /// Needs t from 0 to 1: beyond 1 the power of a negative number is NaN. The curve passes 1 on
    /// its way and ends there.
    /// </summary>
    static float Spring(float t) =>
        (MathF.Sin(t * MathF.PI * (0.2f + 2.5f * t * t * t)) * MathF.Pow(1 - t, 2.2f) + t) * (1 + 1.2f * (1 - t));
}
