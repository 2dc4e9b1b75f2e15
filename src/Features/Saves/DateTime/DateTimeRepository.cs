/*
 * Gives access to the saved play time, and calls Save only when the number of seconds differs.
 */
using Brimvale.Common.Data;

namespace Brimvale.Features.Time;

public sealed class DateTimeRepository(IDataHandler dataHandler, DateTimeData data) : DataRepository<DateTimeData>(dataHandler, data)
{
    public long GetPlaytime() => _data.PlayTime;

    public void SetPlaytime(long seconds)
    {
        if (_data.PlayTime == seconds) return;
        _data.PlayTime = seconds;
        Save();
    }
}
