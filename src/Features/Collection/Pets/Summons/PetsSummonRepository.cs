/*
 * Gives the summon service its saved progress to read, and changes it through the base class's
 * Change. The total of copies grows with each summon and falls only by an explicit reset. A daily
 * refill takes two calls, one for the number and one for the date, and the date decides when the
 * next refill is due.
 */
using Brimvale.Common.Data;

namespace Brimvale.Features.Pets;

public sealed class PetsSummonRepository(IDataHandler handler, PetsSummonData data, PetsSummonConfig config)
    : DataRepository<PetsSummonData>(handler, data)
{
    public long TotalSummonedCopiesCount => _data.TotalSummonedCopiesCount;
    public int DailyRvSummonsAvailable => _data.DailyRvSummonsAvailable;
    public DateTime LastTimeDailyRvSummonsAvailableUpdated => _data.LastDailyRvSummonsAvailableUpdated;
    public bool SkipSummonAnimation => _data.SkipSummonAnimation;

    /// <summary>
    /// Adds in Int128 and cuts the sum off at long.MaxValue, so the total cannot wrap round to a
    /// negative. A negative amount counts as 0: 100 plus -5 stays 100.
    /// </summary>
    public void AddSummonedCopiesAmount(long amount) =>
        Change(ref _data.TotalSummonedCopiesCount, long.CreateSaturating((Int128)TotalSummonedCopiesCount + Math.Max(amount, 0)));

    public void ResetTotalSummonedCopies() => Change(ref _data.TotalSummonedCopiesCount, 0);
    public void ResetDailyRvSummonsAvailable() => Change(ref _data.DailyRvSummonsAvailable, config.DailyRvSummonsAllowed);
    /// <summary>
    /// Stops at 0, the lower end of the range declared for the saved field.
    /// </summary>
    public void DecrementDailyRvSummonsAvailable() => Change(ref _data.DailyRvSummonsAvailable, Math.Max(DailyRvSummonsAvailable - 1, 0));
    public void SetLastTimeDailyRvSummonsAvailableUpdate(DateTime date) => Change(ref _data.LastDailyRvSummonsAvailableUpdated, date);
    public void SetSkipSummonAnimation(bool skip) => Change(ref _data.SkipSummonAnimation, skip);
}
