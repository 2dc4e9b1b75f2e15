using Brimvale.Common.Time;
using Brimvale.Features.Wallets;

namespace Brimvale.Features.PurpleStars;

public sealed class PurpleStarsDailyPacksData : BaseData
{
    const int MostPlaces = 100;

    /// <summary>When the row ends.</summary>
    [SavedDate(EClock.Server, Days = 1)] public string refreshDate = "";

    public int collectedPurpleStarsToday;
    public int startedChaptersToday;
    public bool[] openedPacks = [];
    public int totalOpenedPacks;
    public int pendingPurpleStars;

    /// <summary>Stars of earlier days: those in packs that nobody has opened, and those from before the game had packs.</summary>
    public int keptPurpleStars;

    /// <summary>The row's first packs are of earlier days. They stay what they were: this is where each stood in its own row.</summary>
    public List<int> keptPlaces = [];

    /// <summary>What a pack of this row costs.</summary>
    public int packPrice = 3;

    public bool useLooserBracket;
    public int gamesSinceTrainingPacks;

    long Stars => (long)collectedPurpleStarsToday + pendingPurpleStars;

    public DateTime GetResetDate() => StoredDate.Read(refreshDate);

    /// <summary>A save without a date is from before the packs.</summary>
    public void KeepOldStars()
    {
        if (refreshDate != "") return;
        (keptPurpleStars, pendingPurpleStars) = (keptPurpleStars + pendingPurpleStars, 0);
        refreshDate = StoredDate.Write(default);
    }

    /// <summary>Where a pack of this row stood in that of its own day.</summary>
    public int PlaceOf(int index) => index < keptPlaces.Count ? keptPlaces[index]
        : index < openedPacks.Length ? index
        : index - keptPlaces.Count;

    /// <summary>Begins another row. Packs that are full go on into it; so do pending stars, unless they have filled one of them.</summary>
    public void BeginDay(string nextRefresh)
    {
        // The first row follows the training packs, whose last stars are not carried on.
        var isFirst = GetResetDate() == default;
        var price = Math.Max(1L, packPrice);
        var room = price * openedPacks.Length;
        var won = Math.Clamp(collectedPurpleStarsToday, 0, room);
        var late = isFirst ? 0 : Math.Clamp(pendingPurpleStars, 0, room - won);
        var spent = price * CountOpened();
        var old = Math.Max(0, keptPurpleStars - Math.Max(0, spent - won - late));
        var left = old + Math.Max(0, won + late - spent);
        var kept = isFirst ? old : Math.Max(old, left - left % price);

        var full = (int)Math.Min(MostPlaces, (keptPurpleStars + won + late) / price);
        keptPlaces = isFirst ? [] : [.. Enumerable.Range(0, full).Where(index => !openedPacks.ElementAtOrDefault(index)).Select(PlaceOf)];
        keptPurpleStars = int.CreateSaturating(kept);
        pendingPurpleStars -= (int)(late - Math.Min(late, left - kept));
        (refreshDate, collectedPurpleStarsToday, openedPacks) = (nextRefresh, 0, new bool[openedPacks.Length]);
    }

    // The copy of an earlier day goes on to the later one. What either has opened is open, and today's stars come from the copy with more.
    public override void MergeWith(BaseData data)
    {
        var other = Merging.Same(this, data);
        KeepOldStars();
        other.KeepOldStars();
        useLooserBracket |= other.useLooserBracket;
        gamesSinceTrainingPacks = Math.Max(gamesSinceTrainingPacks, other.gamesSinceTrainingPacks);

        var order = other.GetResetDate().CompareTo(GetResetDate());
        if (order > 0) BeginDay(other.refreshDate);
        if (order < 0) other.BeginDay(refreshDate);

        var beforeToday = Math.Max(totalOpenedPacks - CountOpened(), other.totalOpenedPacks - other.CountOpened());
        ForgetOpened(beforeToday);
        other.ForgetOpened(beforeToday);
        if (other.keptPurpleStars > keptPurpleStars) (keptPurpleStars, keptPlaces) = (other.keptPurpleStars, other.keptPlaces);
        if (other.Stars > Stars)
        {
            (startedChaptersToday, packPrice) = (other.startedChaptersToday, other.packPrice);
            (collectedPurpleStarsToday, pendingPurpleStars) = (other.collectedPurpleStarsToday, other.pendingPurpleStars);
        }

        openedPacks = [.. Enumerable.Range(0, Math.Max(openedPacks.Length, other.openedPacks.Length))
            .Select(i => openedPacks.ElementAtOrDefault(i) || other.openedPacks.ElementAtOrDefault(i))];
        totalOpenedPacks = beforeToday + CountOpened();
    }

    public int CountOpened() => openedPacks.Count(opened => opened);

    /// <summary>A device that stands open over midnight keeps packs that another one had opened by then.</summary>
    void ForgetOpened(int beforeToday)
    {
        var unknown = Math.Max(0L, beforeToday - (totalOpenedPacks - CountOpened()));
        keptPurpleStars = (int)Math.Max(0, keptPurpleStars - unknown * Math.Max(1, packPrice));
        keptPlaces = [.. keptPlaces.Skip((int)unknown)];
    }
}
