namespace Brimvale.Engine;

/// <summary>What a routine yields to pause. A wait holds no state, so one can be kept and yielded again.</summary>
public sealed class Wait
{
    readonly EKind _kind;
    readonly float _seconds;
    readonly Func<bool>? _condition;

    Wait(EKind kind, float seconds = 0, Func<bool>? condition = null) => (_kind, _seconds, _condition) = (kind, seconds, condition);

    enum EKind { NextFrame, EndOfFrame, Game, Real, Until }

    /// <summary>The same as yielding null.</summary>
    public static Wait NextFrame { get; } = new(EKind.NextFrame);

    /// <summary>Until after the late hooks.</summary>
    public static Wait EndOfFrame { get; } = new(EKind.EndOfFrame);

    /// <summary>Game time, and at least until the next frame.</summary>
    public static Wait Seconds(float seconds) => new(EKind.Game, seconds);

    public static Wait RealSeconds(float seconds) => new(EKind.Real, seconds);

    /// <summary>Asks once a frame; no pause at all if the condition already holds.</summary>
    public static Wait Until(Func<bool> condition) => new(EKind.Until, condition: condition);

    public static Wait While(Func<bool> condition) => Until(() => !condition());

    internal bool IsNeedless => _kind == EKind.Until && _condition!();

    // The margin keeps 30 frames of 1/60 s from falling short of 0.5 s by rounding.
    internal double DeadlineFrom(GameClock clock) => (_kind == EKind.Real ? clock.RealTime : clock.Time) + _seconds - 1e-5;

    internal bool IsOver(GameClock clock, double deadline) => _kind switch
    {
        EKind.Game => clock.Time >= deadline,
        EKind.Real => clock.RealTime >= deadline,
        EKind.Until => _condition!(),
        EKind.EndOfFrame => false,
        _ => true,
    };
}
