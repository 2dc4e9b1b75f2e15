/*
 * Reads and changes the saved shelf state, finding entries by bundle id and making them on first
 * request.
 */
using Brimvale.Common.Data;

namespace Brimvale.Features.CardUpgrades;

public sealed class CardUpgradePackStoreRepository(IDataHandler handler, CardUpgradePackStoreData data)
    : DataRepository<CardUpgradePackStoreData>(handler, data)
{
    public DateTime GetResetTime() => _data.ResetTime;

    public void SetResetTime(DateTime time) => Change(ref _data.ResetTime, time);

    /// <summary>Not to be kept: a merge replaces every entry.</summary>
    public CardUpgradePackStoreItemData GetOrCreateItem(string packDefinitionId, bool defaultCanBePurchased)
    {
        // The default counts only for a new entry; a saved one keeps its own flag. Should an id
        // occur twice, the last entry wins.
        if (_data.PacksInStore.FindLast(pack => pack.PackDefinitionId == packDefinitionId) is { } saved) return saved;

        _data.PacksInStore.Add(new() { PackDefinitionId = packDefinitionId, CanBePurchased = defaultCanBePurchased });
        // Adding to the list does not go through Change, so it is saved here.
        Save();
        return _data.PacksInStore[^1];
    }

    public void SetCanBePurchased(CardUpgradePackStoreItemData item, bool value) => Change(ref item.CanBePurchased, value);

    public void SetPityCount(CardUpgradePackStoreItemData item, int count) => Change(ref item.PityCount, count);
}
