/*
 * Holds one price per card for each listed rarity and answers lookups from that list.
 * ParseCardPricesCsv rebuilds the list from the rows of a sheet, whose column names are the two
 * header constants.
 */
using Brimvale.Common.SkillCards;
using Brimvale.Common.Utilities;
using Brimvale.Engine.Definitions;

namespace Brimvale.Features.Guilds;

/// <summary>What a shard is worth in guild tokens, for whoever sets the slots' prices.</summary>
public sealed class GuildShopCardPricesConfig : Definition
{
    public const string RARITY_HEADER = "Rarity";
    public const string PRICE_PER_CARD_HEADER = "Price per card";

    List<CardRarityPriceEntry> _entries = [];

    /// <summary>
    /// A missing rarity gives false and a price of 0, so the result, not the price, tells whether
    /// there is an entry. The first match wins: with Rare at 10 and again at 12, the answer is 10.
    /// </summary>
    public bool TryGetPricePerCard(SkillRarityType rarity, out int price)
    {
        var entry = _entries.Find(each => each.RarityType == rarity);
        price = entry?.PricePerCard ?? 0;
        return entry != null;
    }

    /// <summary>For designers: takes the prices from a sheet.</summary>
    public void ParseCardPricesCsv(ParsedCsv parsedCsv, ILog log)
    {
        // A sheet without rows leaves the present prices as they are; past this point they are
        // replaced, not merged.
        if (parsedCsv.Rows is not { } rows) return;
        _entries = [];
        foreach (var cells in rows.Where(cells => cells.ContainsKey(RARITY_HEADER) && cells.ContainsKey(PRICE_PER_CARD_HEADER)))
        {
            if (!GuildSheets.TryRead(cells, RARITY_HEADER, out SkillRarityType rarity))
                log.Warning($"[GuildShopCardPricesConfig] Failed to parse Rarity '{cells[RARITY_HEADER]}'.");
            else if (int.TryParse(cells[PRICE_PER_CARD_HEADER], out var price)) _entries.Add(new(rarity, price));
        }
    }
}

public sealed class CardRarityPriceEntry
{
    SkillRarityType _rarityType;
    int _pricePerCard;

    public CardRarityPriceEntry() { }
    public CardRarityPriceEntry(SkillRarityType rarityType, int pricePerCard) => (_rarityType, _pricePerCard) = (rarityType, pricePerCard);

    public SkillRarityType RarityType => _rarityType;
    public int PricePerCard => _pricePerCard;
}
