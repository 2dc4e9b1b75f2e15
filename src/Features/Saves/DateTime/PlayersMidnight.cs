using System.Globalization;
using Brimvale.Engine.Storage;

namespace Brimvale.Features.Time;

/// <summary>
/// By which time zone the player's days turn. Whoever starts in another one each time, on a machine with two systems for example, would
/// else find a day that has been already, and lose every second one. So a new zone holds from the second day on which it is found.
/// </summary>
public sealed class PlayersMidnight(IStoredSettings settings, TimeProvider device)
{
    const string ZoneKey = "clock.zone", NewZoneKey = "clock.new_zone", SinceKey = "clock.new_zone_since";

    TimeSpan? _deviceZone;
    TimeSpan _distance;

    // In summer a zone is still the same.
    TimeSpan DeviceZone => device.LocalTimeZone.BaseUtcOffset;

    public DateTime GetLocalNow()
    {
        if (_deviceZone != DeviceZone) _distance = FindZone((_deviceZone = DeviceZone).Value) - DeviceZone;
        return device.GetLocalNow().DateTime + _distance;
    }

    TimeSpan FindZone(TimeSpan found)
    {
        var (minutes, day) = ((int)found.TotalMinutes, device.GetUtcNow().ToString("yyyy-MM-dd", CultureInfo.InvariantCulture));
        var settled = settings.GetInt(ZoneKey, minutes);
        if (settled != minutes && (settings.GetInt(NewZoneKey, settled) != minutes || settings.GetString(SinceKey) == day))
        {
            if (settings.GetInt(NewZoneKey, settled) != minutes) settings.SetString(SinceKey, day);
            settings.SetInt(NewZoneKey, minutes);
            return TimeSpan.FromMinutes(Math.Clamp(settled, -14 * 60, 14 * 60));
        }

        settings.SetInt(ZoneKey, minutes);
        settings.DeleteKey(NewZoneKey);
        return found;
    }
}
