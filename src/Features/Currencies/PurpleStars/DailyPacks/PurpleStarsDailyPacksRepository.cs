/*
 * Holds the saved state of the daily purple star packs: the row of opened flags, the stars
 * collected and pending, and the running counters. Simple values are written through Change, while
 * BeginDay writes the data directly and ends with Save. Loading ends in OnDataFound whether or not
 * saved data existed, so the row gets the configured length either way.
 */
using Brimvale.Common.Time;

namespace Brimvale.Features.PurpleStars;

public sealed class PurpleStarsDailyPacksRepository(IDataHandler handler, PurpleStarsDailyPacksData data, PurpleStarsConfig config)
    : DataRepository<PurpleStarsDailyPacksData>(handler, data)
{
    public int CollectedToday { get => _data.collectedPurpleStarsToday; set => Change(ref _data.collectedPurpleStarsToday, value); }
    public int Pending { get => _data.pendingPurpleStars; set => Change(ref _data.pendingPurpleStars, value); }
    public int PlaceOf(int index) => _data.PlaceOf(index);
    /// <summary>
    /// Widened to long before adding, so two large int counts cannot overflow.
    /// </summary>
    public long InRow => (long)_data.collectedPurpleStarsToday + _data.keptPurpleStars;
    public int TotalOpenedPacks { get => _data.totalOpenedPacks; set => Change(ref _data.totalOpenedPacks, value); }
    public bool UseLooserBracket { get => _data.useLooserBracket; set => Change(ref _data.useLooserBracket, value); }
    public int GamesSinceTrainingPacks { get => _data.gamesSinceTrainingPacks; set => Change(ref _data.gamesSinceTrainingPacks, value); }

    public IReadOnlyList<bool> GetOpenedPacks() => _data.openedPacks;

    public DateTime GetPacksResetDate() => _data.GetResetDate();

    /// <summary>
    /// The index is checked first, so a bad one throws before the flag or the total changes.
    /// </summary>
    public void SetOpenedPack(int index)
    {
        RequireInRow(index, nameof(index));
        _data.openedPacks[index] = true;
        TotalOpenedPacks++;
    }

    public void BeginDay(DateTime nextReset)
    {
        _data.BeginDay(StoredDate.Write(nextReset));
        _data.packPrice = config.PackStarsPrice;
        Save();
    }

    public void RequireInRow(int index, string name)
    {
        if (index < 0 || index >= _data.openedPacks.Length)
            throw new ArgumentOutOfRangeException(name, "Index is out of range of openedPacks array.");
    }

    protected override void OnDataNotFound() => OnDataFound();

    protected override void OnDataFound()
    {
        _data.KeepOldStars();
        // A row of another length is replaced by closed packs; the count below then finds none
        // open and the stored total stands.
        if (_data.openedPacks.Length != config.MaxDailyChests) _data.openedPacks = new bool[config.MaxDailyChests];
        _data.totalOpenedPacks = Math.Max(_data.totalOpenedPacks, _data.CountOpened());
    }
}
