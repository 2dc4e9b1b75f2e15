/*
 * Carries one movement of an item into or out of a player's possession: the constructor takes what
 * moved, how much and which way, and the other fields stay null, or an empty map, until the caller
 * sets them.
 */
namespace Zarnok.Analytics;

public enum ItemType { soft_currency, hard_currency, consumable, persistent, other, unknown }

public enum TransactionType { In, Out }

public readonly record struct ItemTransactionInfo(string itemName, ItemType itemType);

/// <summary>Something that the player got or gave.</summary>
public sealed class ItemTransactionParameters(ItemTransactionInfo item, double nbUnits, TransactionType transactionType)
{
    public ItemTransactionInfo item = item;
    public double nbUnits = nbUnits;
    public TransactionType transactionType = transactionType;
    public string? level;
    public double? unitCost;
    public Enum? currencyUsed;
    public double? balance;
    public string? iapLocalCurrency, placement, subPlacement, placementId;
    public Dictionary<string, object> eventContextProperties = [];
}
