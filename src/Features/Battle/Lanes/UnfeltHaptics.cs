/*
 * Swallows the calls that would vibrate, but reads and changes the mute setting on the wrapped
 * service, so that setting stays shared with the rest of the scene.
 */
using Brimvale.Common.Haptics;

namespace Brimvale.Features.Battle.Lanes;

/// <summary>Nothing that happens in the rival's lane is felt.</summary>
public sealed class UnfeltHaptics(IHapticService haptics) : IHapticService
{
    public void Vibrate(EHapticPreset preset) { }
    public void TriggerDefault() { }

    public bool IsMuted() => haptics.IsMuted();
    public void Mute() => haptics.Mute();
    public void UnMute() => haptics.UnMute();
    public void ToggleMute() => haptics.ToggleMute();
}
