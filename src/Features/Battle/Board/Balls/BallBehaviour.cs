using Brimvale.Engine.Physics;

namespace Brimvale.Features.Battle.Board;

public enum BallType { Normal = 0, TolvatRace = 1 }

/// <summary>
/// A ball on the board. It is no scene object: there are a thousand of them, and <see cref="BallsRenderer"/> draws them all.
/// </summary>
public sealed class BallBehaviour(BallsSpawner spawner) : Disc
{
    const float MaxVelocityAfterMultiplied = 2;
    const float CopiesSpreadDegrees = 45;
    const float CopiesKick = 2.6f;
    const float TeleportSeconds = 0.15f;

    float _ballValue;

    // One bit for each effector of the level.
    ulong _usedEffectors;
    ulong _usedBouncers;
    float _teleportLeft;
    Vector2 _teleportTarget;

    public BallType BallType { get; private set; }

    /// <summary>False from the moment it is collected or popped, so that neither can happen twice.</summary>
    public bool IsOnBoard { get; private set; }

    /// <summary>From 1 to 0 and back while it is teleported.</summary>
    public float Scale => _teleportLeft > 0 ? MathF.Abs(_teleportLeft - TeleportSeconds) / TeleportSeconds : 1;

    /// <summary>The game time of its last hard knock.</summary>
    public double KnockedAt { get; set; }

    /// <summary>How many balls this one stands for.</summary>
    public float GetBallValue() => _ballValue;

    public void SetBallValueForDepop(float value) => _ballValue = value;

    public void Initialize(Vector2 position, Vector2 velocity, float ballValue, BallType ballType)
    {
        PlaceAt(position);
        (Velocity, _ballValue, BallType) = (velocity, ballValue, ballType);
        (_usedEffectors, _usedBouncers, _teleportLeft) = (0, 0, 0);
        (IsHeld, IsOnBoard, KnockedAt) = (false, true, double.MinValue);
    }

    public bool HasUsed(BallEffector effector) => ((_usedEffectors | _usedBouncers) & effector.Bit) != 0;

    public void AddEffector(BallEffector effector)
    {
        if (effector is BallBouncer) _usedBouncers |= effector.Bit;
        else _usedEffectors |= effector.Bit;
    }

    /// <summary>Lets every effector act on it again, except the bouncers.</summary>
    public void ClearUsedEffectors() => _usedEffectors = 0;

    /// <summary>
    /// The value always multiplies; when the board may hold no more bodies, this one takes the value of the missing copies.
    /// </summary>
    public void GetMultiplied(int multiplier)
    {
        Velocity = Maths.MoveTowards(Vector2.Zero, Velocity, MaxVelocityAfterMultiplied);
        var value = _ballValue;
        for (var i = 1; i < multiplier; i++)
        {
            if (!spawner.CanSpawnMultipliedBall())
            {
                _ballValue += value;
                continue;
            }

            // Copies start almost in the ball's place: any further away they could appear behind a wall or past a gate.
            var direction = (-Vector2.UnitY).Rotated(spawner.Random.Range(-CopiesSpreadDegrees, CopiesSpreadDegrees));
            var velocity = Velocity with { X = Velocity.X + direction.X * CopiesKick };
            var copy = spawner.AddBall(Position + direction * BoardField.BallRadius / 4, velocity, value, BallType);
            (copy._usedEffectors, copy._usedBouncers) = (_usedEffectors, _usedBouncers);
        }
        spawner.ReportMultiplied(multiplier);
    }

    public void GetPopped(float value)
    {
        _ballValue -= value;
        if (_ballValue <= 0) IsOnBoard = false;
    }

    public void GetCollected()
    {
        if (!IsOnBoard) return;
        IsOnBoard = false;
        spawner.ReportCollected(this);
    }

    /// <summary>Shrinks, jumps and grows back with the velocity that it had.</summary>
    public void Teleport(Vector2 position) => (IsHeld, _teleportLeft, _teleportTarget) = (true, 2 * TeleportSeconds, position);

    internal void AdvanceTeleport(float seconds)
    {
        if (_teleportLeft <= 0) return;
        _teleportLeft -= seconds;
        if (!IsHeld || _teleportLeft > TeleportSeconds) return;
        IsHeld = false;
        PlaceAt(_teleportTarget);
    }
}
