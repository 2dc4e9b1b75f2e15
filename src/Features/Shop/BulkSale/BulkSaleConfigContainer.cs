using Brimvale.Common.Jokers;
using Brimvale.Common.Shop;
using Brimvale.Engine.Definitions;

namespace Brimvale.Features.BulkSale;

public sealed class BulkSaleConfigContainer : Definition
{
    /// <summary>The top completed chapter from which the jokers of the bazaar and of live offers are multiplied.</summary>
    public int MaxChapterFtueForJokerRewards = 29;

    public int MultiplierRareJokerRewards = 4;
    public int MultiplierEpicJokerRewards = 4;
    public int MultiplierUniqueJokerRewards = 3;

    /// <summary>In the order in which they are shown.</summary>
    List<BulkSaleSlotItem> _slotConfigs = [];

    public IReadOnlyList<BulkSaleSlotItem> GetSlotConfigs() => _slotConfigs;
    public BulkSaleSlotItem? GetSlotConfigByIndex(int index) => _slotConfigs.ElementAtOrDefault(index);

    public int GetJokerMultiplier(JokerType type, int topCompletedChapter) => type switch
    {
        _ when topCompletedChapter < MaxChapterFtueForJokerRewards => 1,
        JokerType.Hero => MultiplierUniqueJokerRewards,
        JokerType.Epic => MultiplierEpicJokerRewards,
        _ => MultiplierRareJokerRewards,
    };

    protected override void OnLoaded()
    {
        if (_slotConfigs.Count == 0 || _slotConfigs.Exists(slot => slot.GetAllowedItems().Count == 0))
            throw new FormatException("_slotConfigs needs at least one slot, and each slot an allowed item");
    }
}

public sealed class BulkSaleSlotItem
{
    GenericBulkSaleCurrencyType _currencyType;

    /// <summary>Before the discount, whichever item is rolled.</summary>
    long _price;

    List<BulkSaleItemQuantity> _allowedItems = [];

    /// <summary>For a player whose cards are all at their top, and who has no other use for coins. None leaves the slot as it is.</summary>
    BulkSaleSlotItem? _withoutCards;

    public BulkSaleSlotItem? WithoutCards => _withoutCards;
    public GenericBulkSaleCurrencyType GetCurrencyType() => _currencyType;
    public long GetPrice() => _price;
    public IReadOnlyList<BulkSaleItemQuantity> GetAllowedItems() => _allowedItems;
}

public sealed class BulkSaleItemQuantity
{
    EBulkSaleProviderType _providerType;
    int _quantity;

    public EBulkSaleProviderType GetProviderType() => _providerType;
    public int GetQuantity() => _quantity;
}
