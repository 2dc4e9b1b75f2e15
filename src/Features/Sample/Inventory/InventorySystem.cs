using Brimvale.Engine.Storage;

namespace Zarnok.Live.Sample;

/// <summary>The sample's items by name, kept in the stored settings.</summary>
public sealed class InventorySystem
{
    const string INVENTORY_KEYS = "InventoryKeys";

    // Names come from documents, and must not be able to name another setting.
    const string AmountPrefix = "Inventory.";

    readonly Dictionary<string, int> _inventory = [];
    readonly IStoredSettings _stored;

    public InventorySystem(IStoredSettings stored)
    {
        _stored = stored;
        LoadInventory();
    }

    /// <summary>With the item's name and its new amount.</summary>
    public event Action<string, int>? OnItemUpdated;

    public int GetItemAmount(string itemName) => _inventory.GetValueOrDefault(itemName);

    public bool ContainsItem(string itemName) => _inventory.ContainsKey(itemName);

    public void AddItem(string itemName, int amount)
    {
        _inventory[itemName] = int.CreateSaturating((long)GetItemAmount(itemName) + amount);
        Changed(itemName);
    }

    public bool RemoveItem(string itemName, int amount)
    {
        if (!ContainsItem(itemName) || _inventory[itemName] < amount) return false;
        if ((_inventory[itemName] -= amount) == 0) _inventory.Remove(itemName);
        Changed(itemName);
        return true;
    }

    public void ClearInventory()
    {
        var names = _inventory.Keys.ToList();
        _inventory.Clear();
        SaveInventory();
        foreach (var name in names) OnItemUpdated?.Invoke(name, 0);
    }

    /// <summary>Reaches the disk at the end of the frame, in one write with the price, a chain's step and the granted receipt.</summary>
    public void SaveInventory()
    {
        _stored.SetString(INVENTORY_KEYS, string.Join(',', _inventory.Keys.Select(Uri.EscapeDataString)));
        foreach (var (name, amount) in _inventory) _stored.SetInt(AmountPrefix + name, amount);
    }

    public void LoadInventory()
    {
        _inventory.Clear();
        var names = _stored.GetString(INVENTORY_KEYS).Split(',', StringSplitOptions.RemoveEmptyEntries).Select(Uri.UnescapeDataString);
        foreach (var name in names) _inventory[name] = _stored.GetInt(AmountPrefix + name);
    }

    void Changed(string itemName)
    {
        SaveInventory();
        OnItemUpdated?.Invoke(itemName, GetItemAmount(itemName));
    }
}
