namespace Brimvale.Features.Battle.Projectiles;

/// <summary>The speed that all juggled projectiles of a battle share; the juggling attack resets it when it starts.</summary>
public sealed class JugglingPace
{
    const float SpeedMultiplierIncrement = 0.2f;
    const float MaxSpeedMultiplier = 2;

    int _throws;

    public void ResetSpeedMultiplier() => _throws = 0;

    /// <summary>The factor for the throw that begins now.</summary>
    public float NextThrow() => MathF.Min(1 + SpeedMultiplierIncrement * _throws++, MaxSpeedMultiplier);
}
