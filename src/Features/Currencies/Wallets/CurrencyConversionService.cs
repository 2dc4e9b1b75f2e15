/*
 * Converts between diamonds and other goods at the rates of the economy service. A rate quoted per
 * diamond is multiplied to go from diamonds and divided to go back, and results reckoned in float
 * are rounded up to whole units, save for dollars. Designs, and coins where the caller gives no
 * chapter, also depend on the top completed chapter, which is asked for at each call. Nothing is
 * stored or spent here, so the calls need no order.
 */
using System.Numerics;
using Brimvale.Common.Campaign;
using Brimvale.Common.Currencies;
using Brimvale.Common.Economy;
using Brimvale.Common.Mining;
using Brimvale.Common.SkillCards;

namespace Brimvale.Features.Wallets;

public sealed class CurrencyConversionService(IEconomyService economy, Lazy<IMainChapterService> chapters) : ICurrencyConversionService
{
    /// <summary>
    /// The answer changes as the player completes chapters. The chapter service is resolved only
    /// when a conversion first needs it, since it comes in as a Lazy.
    /// </summary>
    public BigInteger GetCoinsForDiamondsAmount(long diamonds) =>
        economy.GetCoinsForDiamondsAmount(diamonds, chapters.Value.GetTopCompletedChapter());

    public long GetDiamondsForCoinsAmount(BigInteger coins) => economy.GetDiamondsForCoinsAmount(coins);
    public int GetDiamondsFromDollars(float dollars) => RoundUp(economy.GetDiamondsPerDollar() * dollars);
    public int GetDiamondsForHeroCardsAmount(int amount) => RoundUp(amount / economy.GetHeroCardsPerDiamond());
    public int GetDiamondsForHeroTokensAmount(int amount) => RoundUp(amount / economy.GetHeroTokensPerDiamond());
    public int GetHeroTokensForDiamondsAmount(int diamonds) => RoundUp(diamonds * economy.GetHeroTokensPerDiamond());
    public int GetDiamondsForHeroUnlockCardsAmount(int amount) => RoundUp(amount / economy.GetHeroUnlockCardsPerDiamond());

    /// <summary>
    /// The economy service looks the rarity up by its number, so the order of the enum's values
    /// matters here.
    /// </summary>
    public int GetDiamondsForSpecificRarityCardUpgradeAmount(SkillRarityType rarity, int amount) =>
        economy.GetDiamondsPerSpecificCardUpgradeRarity((int)rarity) * amount;

    public BigInteger GetCoinsForDiamondsAmount(long diamonds, int chapterNumber) =>
        economy.GetCoinsForDiamondsAmount(diamonds, chapterNumber);

    /// <summary>
    /// The cast makes the division fractional, and the result is left unrounded.
    /// </summary>
    public float GetDollarsFromDiamonds(long diamondValue) => (float)diamondValue / economy.GetDiamondsPerDollar();

    /// <summary>
    /// Rounds twice: the price of one hour first, then the total. At 0.3 diamonds per energy and 12
    /// energy per hour, an hour costs 3.6, so 4, and 2.5 hours cost 10, where one rounding would
    /// give 9.
    /// </summary>
    public int GetPlaytimeHoursInDiamonds(float hours) =>
        RoundUp(RoundUp(economy.GetDiamondsPerEnergy() * economy.GetEnergyPerHour()) * hours);

    public int GetHeroCardsForDiamondsAmount(long diamonds) => RoundUp(economy.GetHeroCardsPerDiamond() * diamonds);
    public int GetHeroUnlockCardsForDiamondsAmount(long diamonds) => RoundUp(economy.GetHeroUnlockCardsPerDiamond() * diamonds);
    public int GetDesignsForDiamondsAmount(long diamonds) => RoundUp(DesignsPerDiamond * diamonds);
    /// <summary>
    /// Both directions round up, so a trip there and back need not end where it began. At 0.4
    /// designs per diamond, 1 diamond gives 1 design, but 1 design costs 3 diamonds.
    /// </summary>
    public long GetDiamondsForDesignsAmount(int designs) => RoundUpLong(designs / DesignsPerDiamond);
    public long GetSpecificGearRarityValueInDiamonds(int rarity) => economy.GetSpecificEquipmentRarityCostInDiamonds(rarity);
    public long GetDiamondsForSpecificGearRarity(int rarity) => GetSpecificGearRarityValueInDiamonds(rarity);
    public int GetDiamondsForRandomGearRarity(int rarity) => economy.GetRandomEquipmentRarityCostInDiamonds(rarity);
    /// <summary>
    /// The rate is the price of a key, so the diamonds are divided by it.
    /// </summary>
    public uint GetRareChestKeysForDiamondsAmount(uint amount) => (uint)RoundUp(amount / economy.GetBlueKeyDiamondsCost());
    public uint GetEpicChestKeysForDiamondsAmount(uint amount) => (uint)RoundUp(amount / economy.GetPurpleKeyDiamondsCost());
    public long GetDungeonsTicketsForDiamondsAmount(long diamonds) => RoundUpLong(economy.GetDungeonsTicketsPerDiamond() * diamonds);
    public long GetDiamondsForDungeonsTicketsAmount(long tickets) => RoundUpLong(tickets / economy.GetDungeonsTicketsPerDiamond());
    public long GetPetEggsForDiamondsAmount(long diamonds) => RoundUpLong(economy.GetPetEggsPerDiamond() * diamonds);
    public long GetPetFoodForDiamondsAmount(long diamonds) => RoundUpLong(economy.GetPetFoodPerDiamond() * diamonds);
    public long GetSpiritStonesForDiamondsAmount(long diamonds) => RoundUpLong(economy.GetSpiritStonesPerDiamond() * diamonds);
    public long GetEverStonesForDiamondsAmount(long diamonds) => RoundUpLong(economy.GetEverStonesPerDiamond() * diamonds);

    /// <summary>
    /// Rarities count from 1 here and from 0 in the economy service. The cast comes first, so the
    /// product is reckoned in long.
    /// </summary>
    public long GetDiamondsForSpecificRarityPetCopyAmount(int rarity, int amount) =>
        (long)amount * economy.GetDiamondsPerSpecificRarityPetCopy(rarity - 1);

    /// <summary>
    /// The switch binds tighter than the product: 3 bombs are worth 3 * 10 = 30 diamonds. A tool
    /// not named here counts as 1.
    /// </summary>
    public long GetDiamondsForMiningTool(long amount, MiningToolType toolType) => amount * toolType switch
    {
        MiningToolType.Pickaxe => 5,
        MiningToolType.Bomb or MiningToolType.Drill => 10,
        _ => 1,
    };

    /// <summary>
    /// Energy links the two: 6 designs and 2 diamonds per energy make 3 designs per diamond.
    /// </summary>
    float DesignsPerDiamond =>
        economy.GetDesignsPerEnergyForChapter(chapters.Value.GetTopCompletedChapter()) / economy.GetDiamondsPerEnergy();

    static long RoundUpLong(float value) => (long)MathF.Ceiling(value);
    /// <summary>
    /// A whole value stays as it is and 2.01 becomes 3, so a positive amount gives at least 1 and
    /// zero gives 0.
    /// </summary>
    static int RoundUp(float value) => (int)MathF.Ceiling(value);
}
