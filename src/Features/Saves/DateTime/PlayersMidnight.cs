using System.Globalization;
using Brimvale.Engine.Storage;

namespace Brimvale.Features.Time;

/// <summary>
/// By which time zone the player's days turn. Whoever starts in another one each time, on a machine with two systems for example, would
/// else find a day that has been already, and lose every second one. So such a zone holds only from the second day on which it is found.
/// One in which it is a later day already costs a traveller none, and holds at once.
/// </summary>
public sealed class PlayersMidnight(IStoredSettings settings, TimeProvider device)
{
    const string ZoneKey = "clock.zone", NewZoneKey = "clock.new_zone", SinceKey = "clock.new_zone_since", LastDayKey = "clock.last_day";

    TimeSpan? _deviceZone;
    TimeSpan _distance;
    DateTime _today;

    // In summer a zone is still the same.
    TimeSpan DeviceZone => device.LocalTimeZone.BaseUtcOffset;

    public DateTime GetLocalNow()
    {
        var now = device.GetLocalNow().DateTime;
        if (_deviceZone == DeviceZone && (now + _distance).Date == _today) return now + _distance;

        _deviceZone = DeviceZone;
        _distance = FindZone(DeviceZone, now) - DeviceZone;
        _today = (now + _distance).Date;
        settings.SetString(LastDayKey, Written(_today));
        return now + _distance;
    }

    static string Written(DateTime day) => day.ToString("yyyy-MM-dd", CultureInfo.InvariantCulture);

    TimeSpan FindZone(TimeSpan found, DateTime now)
    {
        var (minutes, day) = ((int)found.TotalMinutes, Written(device.GetUtcNow().UtcDateTime));
        var settled = settings.GetInt(ZoneKey, minutes);
        var isLaterDay = string.CompareOrdinal(Written(now), settings.GetString(LastDayKey)) > 0;
        if (settled != minutes && !isLaterDay && (settings.GetInt(NewZoneKey, settled) != minutes || settings.GetString(SinceKey) == day))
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
