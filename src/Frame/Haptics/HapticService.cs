/*
 * Turns presets into vibrations of the device and passes questions of muting to the repository.
 * The only state here is the game time of the last vibration by preset, which Vibrate uses to keep
 * a least distance between two.
 */
using Brimvale.Common.Haptics;
using Brimvale.Engine.Platform;

namespace Brimvale.Features.Haptics;

public sealed class HapticService(IHapticRepository repository, IHapticConfig config, Device device, GameClock clock) : IHapticService
{
    /// <summary>
    /// Makes the first elapsed time infinite, so the first vibration passes even at time 0.
    /// </summary>
    double _lastVibration = double.NegativeInfinity;

    public bool IsMuted() => repository.IsMuted();

    public void Mute() => repository.Mute();

    public void UnMute() => repository.UnMute();

    public void ToggleMute()
    {
        if (IsMuted()) UnMute();
        else Mute();
    }

    public void Vibrate(EHapticPreset preset)
    {
        // With a minimum of 0.1, a call 0.05 seconds after a vibration is dropped. It doesn't
        // restart the interval, as the time is stored only after vibrating.
        if (IsMuted() || clock.Time - _lastVibration < config.GetMinTimeBetweenHaptic()) return;
        var (strength, seconds) = Pattern(preset);
        device.Vibrate(strength, seconds);
        _lastVibration = clock.Time;
    }

    public void TriggerDefault() => device.Vibrate(strength: 1, seconds: 0.4f);

    static (float Strength, float Seconds) Pattern(EHapticPreset preset) => preset switch
    {
        EHapticPreset.Selection => (0.3f, 0.02f),
        EHapticPreset.Success => (0.6f, 0.15f),
        EHapticPreset.Warning => (0.7f, 0.2f),
        EHapticPreset.Failure => (0.9f, 0.3f),
        EHapticPreset.LightImpact => (0.3f, 0.04f),
        EHapticPreset.MediumImpact => (0.6f, 0.08f),
        _ => (1, 0.16f),
    };
}
