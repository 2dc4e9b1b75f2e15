/*
 * Reads and changes the saved purchase counts and random group choices. A change is saved at once,
 * except the set-up done on loading. Daily counts pass through a check that clears them when a new
 * device day has begun, while group choices are judged by server time and dropped when they are
 * over.
 */
using Brimvale.Common.Costs;
using Brimvale.Common.Data;
using Brimvale.Common.Offers;
using Brimvale.Common.Time;

namespace Brimvale.Features.KestrovaOffers;

public sealed class KestrovaOffersRepository(IDataHandler handler, KestrovaOffersData data, IDateTimeService time, IIAPService purchases)
    : DataRepository<KestrovaOffersData>(handler, data), IKestrovaOffersRepository
{
    const string StarterPackPurchaseGroupId = "StarterPack";

    // Sold outside the live offers, yet they count for the group.
    static readonly string[] StarterPacksProductIdBodys = ["starterpack3", "starterpack4"];

    public int GetDailyPurchaseCount(string offerId)
    {
        EnsureDailyResetIfNewDay();
        return _data.DailyPurchaseCountByOfferId.GetValueOrDefault(offerId);
    }

    public int GetGlobalPurchaseCount(string purchaseGroupId) =>
        _data.GlobalPurchaseCountByPurchaseGroup.GetValueOrDefault(purchaseGroupId);

    public void RecordPurchase(string offerId, string purchaseGroupId)
    {
        // Reading the count first clears it if a new day has begun, so the first purchase of that
        // day is stored as 1. The clearing empties the same dictionary instead of replacing it,
        // which matters because the target is evaluated before the count.
        _data.DailyPurchaseCountByOfferId[offerId] = GetDailyPurchaseCount(offerId) + 1;
        if (purchaseGroupId.Length > 0)
            _data.GlobalPurchaseCountByPurchaseGroup[purchaseGroupId] = GetGlobalPurchaseCount(purchaseGroupId) + 1;
        Save();
    }

    public string? GetSelectedOfferIdForRandomGroup(string randomGroupId)
    {
        if (!_data.SelectedOfferByRandomGroupId.TryGetValue(randomGroupId, out var selection)) return null;
        if (!time.IsOver(selection.GetEnd(), EClock.Server)) return selection.SelectedOfferId;
        _data.SelectedOfferByRandomGroupId.Remove(randomGroupId);
        Save();
        return null;
    }

    public void SetSelectedOfferForRandomGroup(string randomGroupId, string offerId, DateTime expirationDateUtc)
    {
        if (randomGroupId.Length == 0) return;
        _data.SelectedOfferByRandomGroupId[randomGroupId] = RandomGroupSelection.Of(offerId, expirationDateUtc);
        Save();
    }

    protected override void OnDataNotFound()
    {
        _data.LastDailyResetDateTime = time.Now;
        CountStarterPack();
    }

    protected override void OnDataFound() => CountStarterPack();

    void CountStarterPack()
    {
        // Runs at each load, so TryAdd is needed: it sets the count to 1 only when the group has
        // none, and a count of 2 already saved stays 2. Owning both packs still counts once.
        if (StarterPacksProductIdBodys.Any(purchases.IsPurchased))
            _data.GlobalPurchaseCountByPurchaseGroup.TryAdd(StarterPackPurchaseGroupId, 1);
    }

    void EnsureDailyResetIfNewDay()
    {
        if (!time.IsNewDay(_data.LastDailyResetDateTime, EClock.Device)) return;
        _data.LastDailyResetDateTime = time.Now;
        _data.DailyPurchaseCountByOfferId.Clear();
        Save();
    }
}
