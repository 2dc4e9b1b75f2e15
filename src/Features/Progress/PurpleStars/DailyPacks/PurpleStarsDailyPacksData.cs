using System.Globalization;
using Brimvale.Features.Wallets;

namespace Brimvale.Features.PurpleStars;

public sealed class PurpleStarsDailyPacksData : BaseData
{
    /// <summary>When the row ends.</summary>
    public string refreshDate = "";

    public int collectedPurpleStarsToday;
    public int startedChaptersToday;
    public bool[] openedPacks = [];
    public int totalOpenedPacks;
    public int pendingPurpleStars;

    /// <summary>Stars that were won before the game had packs. They fill row after row until they are used up.</summary>
    public int keptPurpleStars;

    public bool useLooserBracket;
    public int gamesSinceTrainingPacks;

    long Stars => (long)collectedPurpleStarsToday + pendingPurpleStars + keptPurpleStars;

    public DateTime GetResetDate() =>
        DateTime.TryParseExact(refreshDate, "o", CultureInfo.InvariantCulture, DateTimeStyles.RoundtripKind, out var date) ? date : default;

    public void SetResetDate(DateTime date) => refreshDate = date.ToString("o", CultureInfo.InvariantCulture);

    /// <summary>A save without a date is from before the packs.</summary>
    public void KeepOldStars()
    {
        if (refreshDate != "") return;
        (keptPurpleStars, pendingPurpleStars) = (keptPurpleStars + pendingPurpleStars, 0);
        SetResetDate(default);
    }

    // The later day wins. Within one day, what either has opened is open, and the stars come from the copy that has more.
    public override void MergeWith(BaseData data)
    {
        var other = Merging.Same(this, data);
        KeepOldStars();
        other.KeepOldStars();
        useLooserBracket |= other.useLooserBracket;
        gamesSinceTrainingPacks = Math.Max(gamesSinceTrainingPacks, other.gamesSinceTrainingPacks);

        var order = other.GetResetDate().CompareTo(GetResetDate());
        if (order > 0 || (order == 0 && other.Stars > Stars))
        {
            (refreshDate, startedChaptersToday) = (other.refreshDate, other.startedChaptersToday);
            (collectedPurpleStarsToday, pendingPurpleStars) = (other.collectedPurpleStarsToday, other.pendingPurpleStars);
            keptPurpleStars = other.keptPurpleStars;
        }

        if (order != 0)
        {
            if (order > 0) openedPacks = other.openedPacks;
            totalOpenedPacks = Math.Max(totalOpenedPacks, other.totalOpenedPacks);
            return;
        }

        var beforeToday = Math.Max(totalOpenedPacks - CountOpened(), other.totalOpenedPacks - other.CountOpened());
        openedPacks = [.. Enumerable.Range(0, Math.Max(openedPacks.Length, other.openedPacks.Length))
            .Select(i => openedPacks.ElementAtOrDefault(i) || other.openedPacks.ElementAtOrDefault(i))];
        totalOpenedPacks = beforeToday + CountOpened();
    }

    public int CountOpened() => openedPacks.Count(opened => opened);
}
