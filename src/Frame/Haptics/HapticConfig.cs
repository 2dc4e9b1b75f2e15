using Brimvale.Engine.Definitions;

namespace Brimvale.Features.Haptics;

public interface IHapticConfig
{
    /// <summary>The least seconds of game time between two vibrations.</summary>
    float GetMinTimeBetweenHaptic();
}

public sealed class HapticConfig : Definition, IHapticConfig
{
    float _minTimeBetweenHaptic = 0.1f;

    public float GetMinTimeBetweenHaptic() => _minTimeBetweenHaptic;
}
