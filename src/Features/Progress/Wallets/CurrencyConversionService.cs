/*
 * Converts between diamonds and other goods at the rates of the economy service. The coin
 * conversions and the card upgrade price pass on its results, while the others multiply or divide
 * by a rate and round up.
 */
using System.Numerics;
using Brimvale.Common.Campaign;
using Brimvale.Common.Currencies;
using Brimvale.Common.Economy;
using Brimvale.Common.SkillCards;

namespace Brimvale.Features.Wallets;

public sealed class CurrencyConversionService(IEconomyService economy, Lazy<IMainChapterService> chapters) : ICurrencyConversionService
{
    /// <summary>
    /// The amount depends on the top completed chapter. The chapter service is Lazy and is first
    /// needed here, not at construction.
    /// </summary>
    public BigInteger GetCoinsForDiamondsAmount(long diamonds) =>
        economy.GetCoinsForDiamondsAmount(diamonds, chapters.Value.GetTopCompletedChapter());

    public long GetDiamondsForCoinsAmount(BigInteger coins) => economy.GetDiamondsForCoinsAmount(coins);
    public int GetDiamondsFromDollars(float dollars) => RoundUp(economy.GetDiamondsPerDollar() * dollars);
    public int GetDiamondsForHeroCardsAmount(int amount) => RoundUp(amount / economy.GetHeroCardsPerDiamond());
    public int GetDiamondsForHeroTokensAmount(int amount) => RoundUp(amount / economy.GetHeroTokensPerDiamond());
    /// <summary>
    /// Rounding up here adds to what is received, whereas for the diamond prices it adds to the
    /// cost.
    /// </summary>
    public int GetHeroTokensForDiamondsAmount(int diamonds) => RoundUp(diamonds * economy.GetHeroTokensPerDiamond());
    public int GetDiamondsForHeroUnlockCardsAmount(int amount) => RoundUp(amount / economy.GetHeroUnlockCardsPerDiamond());

    public int GetDiamondsForSpecificRarityCardUpgradeAmount(SkillRarityType rarity, int amount) =>
        economy.GetDiamondsPerSpecificCardUpgradeRarity((int)rarity) * amount;

    /// <summary>
    /// 2.1 becomes 3 and 2 stays 2, so a positive fraction counts as a whole piece.
    /// </summary>
    static int RoundUp(float value) => (int)MathF.Ceiling(value);
}
