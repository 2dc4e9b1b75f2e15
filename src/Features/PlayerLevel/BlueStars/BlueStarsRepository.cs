/*
 * Gives BlueStarsService access to the star save beyond the plain balance, and keeps the daily
 * history short.
 */
using Brimvale.Features.Wallets;

namespace Brimvale.Features.BlueStars;

public sealed class BlueStarsRepository(IDataHandler handler) : WalletRepository<BlueStarsData, long>(handler)
{
    const int DaysKept = 10;

    public DateTime GetLastDayIncrease() => _data.LastDayIncrease;

    public void SetLastDayIncrease(DateTime lastDayIncrease) => Change(ref _data.LastDayIncrease, lastDayIncrease);

    public IReadOnlyList<long> GetDailyStarsCount() => _data.DailyStarsCount;

    public void AddDailyStarsCount(long stars)
    {
        // The list is changed in place, hence the explicit Save. With ten entries kept, the
        // eleventh pushes out the oldest, at index 0.
        _data.DailyStarsCount.Add(stars);
        if (_data.DailyStarsCount.Count > DaysKept) _data.DailyStarsCount.RemoveAt(0);
        Save();
    }

    public long GetLastStarsCountSeen() => _data.LastStarsCountSeen;

    public void SetLastStarsCountSeen(long amount) => Change(ref _data.LastStarsCountSeen, amount);
}
