/*
 * Sorts screens into tablets and phones by physical diagonal and proportions, both of which must
 * fit for a tablet.
 */
using System.Numerics;
using Brimvale.Engine.Platform;

namespace Brimvale.UI.Widgets;

public enum EnumDeviceScreenType { Tablet, Phone }

public static class DeviceTypeScreenChecker
{
    const float LargestPhoneInches = 6.5f;

    public static float DeviceDiagonalSizeInInches(this Screen screen) =>
        new Vector2(screen.PixelWidth, screen.PixelHeight).Length() / screen.Dpi;

    /// <summary>A tablet is large and less than twice as long as it is wide.</summary>
    public static EnumDeviceScreenType GetDeviceType(this Screen screen)
    {
        // Max and Min make rotation irrelevant. 2048 by 1536 passes, as 2048 is below 3072; 2400
        // by 1080 fails, and so does exactly 2 to 1.
        var isSquat = Math.Max(screen.PixelWidth, screen.PixelHeight) < 2 * Math.Min(screen.PixelWidth, screen.PixelHeight);
        var isLarge = screen.DeviceDiagonalSizeInInches() > LargestPhoneInches;
        return isSquat && isLarge ? EnumDeviceScreenType.Tablet : EnumDeviceScreenType.Phone;
    }
}
