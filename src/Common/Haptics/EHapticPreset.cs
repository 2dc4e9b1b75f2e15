namespace Brimvale.Common.Haptics;

/// <summary>The patterns in which a device can vibrate.</summary>
public enum EHapticPreset
{
    Selection = 0,
    Success = 1,
    Warning = 2,
    Failure = 3,
    LightImpact = 4,
    MediumImpact = 5,
    HeavyImpact = 6,
}
