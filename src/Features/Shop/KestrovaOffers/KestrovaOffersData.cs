/*
 * Holds the saved state of the live offers: purchases per offer for the current device day,
 * purchases per group without a daily reset, and the offer drawn for each random group. MergeWith
 * joins another save into this one by a rule for each: the later day or the larger count wins, and
 * of two draws the one that ends later.
 */
using System.Globalization;
using Brimvale.Common.Data;
using Brimvale.Common.Time;

namespace Brimvale.Features.KestrovaOffers;

public sealed class KestrovaOffersData : BaseData
{
    [SavedDate(EClock.Device)] public DateTime LastDailyResetDateTime;

    /// <summary>By the offer's name.</summary>
    public Dictionary<string, int> DailyPurchaseCountByOfferId = [];

    public Dictionary<string, int> GlobalPurchaseCountByPurchaseGroup = [];
    public Dictionary<string, RandomGroupSelection> SelectedOfferByRandomGroupId = [];

    public override void MergeWith(BaseData data)
    {
        var other = (KestrovaOffersData)data;
        // A later day replaces both the date and the counts, as counts of an earlier day no longer
        // apply. An earlier day in the other save changes nothing.
        if (other.LastDailyResetDateTime.Date > LastDailyResetDateTime.Date)
            (LastDailyResetDateTime, DailyPurchaseCountByOfferId) = (other.LastDailyResetDateTime, new(other.DailyPurchaseCountByOfferId));
        // Of one day each device knows its own purchases, whichever of them began it first.
        else if (other.LastDailyResetDateTime.Date == LastDailyResetDateTime.Date)
            KeepLarger(DailyPurchaseCountByOfferId, other.DailyPurchaseCountByOfferId);

        KeepLarger(GlobalPurchaseCountByPurchaseGroup, other.GlobalPurchaseCountByPurchaseGroup);
        foreach (var (group, theirs) in other.SelectedOfferByRandomGroupId)
        {
            // On a tie the own choice stays. An unreadable end counts as the earliest date, so a
            // readable later end replaces it.
            if (SelectedOfferByRandomGroupId.TryGetValue(group, out var own) && theirs.GetEnd() <= own.GetEnd()) continue;
            SelectedOfferByRandomGroupId[group] = RandomGroupSelection.Of(theirs.SelectedOfferId, theirs.GetEnd());
        }
    }

    static void KeepLarger(Dictionary<string, int> own, Dictionary<string, int> others)
    {
        // Takes the larger count, not the sum, so merging the same save twice counts nothing
        // double: 2 and 3 give 3. A key missing here is taken over.
        foreach (var (key, count) in others) own[key] = Math.Max(count, own.GetValueOrDefault(key, count));
    }
}

/// <summary>The offer of a random group that the player gets, and until when.</summary>
public sealed class RandomGroupSelection
{
    public string SelectedOfferId = "";
    [SavedDate(EClock.Server, Days = 60)] public string ExpirationDateUtcIso = "";

    public static RandomGroupSelection Of(string offerId, DateTime end) =>
        new() { SelectedOfferId = offerId, ExpirationDateUtcIso = end.ToString("o", CultureInfo.InvariantCulture) };

    /// <summary>A choice whose end can't be read has ended.</summary>
    public DateTime GetEnd() =>
        DateTime.TryParse(ExpirationDateUtcIso, CultureInfo.InvariantCulture, DateTimeStyles.RoundtripKind, out var end) ? end : default;
}
