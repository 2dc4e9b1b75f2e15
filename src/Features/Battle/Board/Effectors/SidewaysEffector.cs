using Brimvale.Engine.Drawing;
using Brimvale.UI.Widgets;

namespace Brimvale.Features.Battle.Board;

public enum BoardSide { Left = 0, Right = 1 }

/// <summary>A strip that sends balls sideways, with its machine at one end. It may rest now and then; a ring shows for how long.</summary>
public abstract class SidewaysEffector : BallEffector
{
    protected const float MachineRadius = 58;

    /// <summary>Degrees to either side.</summary>
    float angleRandom = 8;

    bool alwaysOn = true;
    float onDuration = 3;
    float offDuration = 1.5f;
    Color onColor = Palette.Growth;
    Color offColor = Color.FromRgb(0xFF5468);

    float _elapsedTime;

    public bool IsOn { get; private set; } = true;

    /// <summary>The velocity that it gives a ball.</summary>
    public abstract Vector2 Push { get; }

    protected abstract BoardSide MachineSide { get; }

    /// <summary>-1 when the machine stands at the left end, 1 at the right.</summary>
    protected int MachineEnd => MachineSide == BoardSide.Left ? -Side : Side;

    /// <summary>The seconds for which it has been on, for its animation.</summary>
    protected float RunningTime { get; private set; }

    float Duration => IsOn ? onDuration : offDuration;

    public override void ApplyEffect(BallBehaviour ball)
    {
        if (!IsOn) return;
        base.ApplyEffect(ball);
        ball.Velocity = Push.Rotated(World.Random.Range(-angleRandom, angleRandom));
    }

    /// <summary>Draws with the machine on the origin and the strip reaching so many pixels to the right.</summary>
    protected abstract void DrawMachine(Painter painter, float length);

    protected override void Advance(float seconds)
    {
        if (alwaysOn) return;
        _elapsedTime += seconds;
        if (_elapsedTime >= Duration) (IsOn, _elapsedTime) = (!IsOn, 0);
    }

    protected override void OnUpdate() => RunningTime += IsOn ? Clock.DeltaTime : 0;

    protected sealed override void DrawEffector(Painter painter)
    {
        var machine = new Vector2(MachineEnd * (Bar.Right - MachineRadius), 0);
        if (IsOn) painter.RoundedBox(Bar.Grown(-6), 30, Color.White.WithAlpha(0.1f + 0.1f * Excitement));
        if (!alwaysOn) painter.Arc(machine, MachineRadius + 6, 10, IsOn ? onColor : offColor, 0, 360 * _elapsedTime / Duration);
        painter.Apply(Matrix3x2.CreateScale(-MachineEnd, 1) * Matrix3x2.CreateTranslation(machine));
        DrawMachine(painter, Bar.Width - MachineRadius);
    }
}
