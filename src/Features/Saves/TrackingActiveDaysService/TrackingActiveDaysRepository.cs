/*
 * Reads and changes the saved count of active days.
 */
using Brimvale.Common.Data;

namespace Brimvale.Features.Time;

public sealed class TrackingActiveDaysRepository(IDataHandler dataHandler, TrackingActiveDaysData data)
    : DataRepository<TrackingActiveDaysData>(dataHandler, data)
{
    public DateTime GetLastCheckDate() => _data.LastCheckDate;

    public int GetAmountOfActiveDays() => _data.AmountOfActiveDays;

    /// <summary>
    /// Doesn't check the date: a second call for the same day counts it again, so the caller must
    /// ask first.
    /// </summary>
    public void CountDay(DateTime date)
    {
        _data.LastCheckDate = date;
        _data.AmountOfActiveDays++;
        Save();
    }
}
