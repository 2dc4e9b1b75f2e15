namespace Brimvale.Common.GameConfigs.Configs;

/// <summary>Speeds the ball board up once it has run for a while; times are in seconds.</summary>
public sealed class BounceAndCollectSpeedUpConfig
{
    public bool Enabled;
    public float DelayBeforeAcceration;
    public float AccelerationDuration;
    public float TimeMultiplierValue;
}
