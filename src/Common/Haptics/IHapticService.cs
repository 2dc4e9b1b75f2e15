namespace Brimvale.Common.Haptics;

/// <summary>Feedback by vibration, which the player can switch off.</summary>
public interface IHapticService
{
    bool IsMuted();
    void Mute();
    void UnMute();
    void ToggleMute();

    /// <summary>Plays a pattern, unless muted or the last one was a moment ago.</summary>
    void Vibrate(EHapticPreset preset);

    /// <summary>The device's plain vibration, whatever the mute and the spacing say.</summary>
    void TriggerDefault();

    void TriggerSelection() => Vibrate(EHapticPreset.Selection);
    void TriggerSuccess() => Vibrate(EHapticPreset.Success);
    void TriggerFailure() => Vibrate(EHapticPreset.Failure);
    void TriggerLightImpact() => Vibrate(EHapticPreset.LightImpact);
    void TriggerMediumImpact() => Vibrate(EHapticPreset.MediumImpact);
    void TriggerHeavyImpact() => Vibrate(EHapticPreset.HeavyImpact);
    void TriggerWarning() => Vibrate(EHapticPreset.Warning);
    void TriggerVibrate() => Vibrate(EHapticPreset.LightImpact);
}
