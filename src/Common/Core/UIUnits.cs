namespace Brimvale.Core.Constants;

/// <summary>Seconds in which a unit's picture fades in the interface.</summary>
public static class UIUnits
{
    public const float HIDE_DURATION = 0.1f;
    public const float SHOW_DURATION = 0.2f;
}
