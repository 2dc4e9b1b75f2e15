/*
 * Supplies the text that callers pass as the currencyType of TrackCurrencyEarned and
 * TrackCurrencySpent; IAnalyticsService hands out the provider. Most currencies have a method of
 * their own, while those that come in kinds take the kind as an argument.
 */
using Brimvale.Common.Gear;
using Brimvale.Common.Jokers;
using Brimvale.Common.Mining;

namespace Brimvale.Common.Analytics;

/// <summary>The name under which each currency is reported.</summary>
public interface IAnalyticsCurrencyTypeProvider
{
    /// <summary>The name of a currency that is not reported at all.</summary>
    string GetNotTrackableCurrencyType();

    string GetCoinCurrencyType();
    string GetDiamondCurrencyType();
    string GetHeroTokenCurrencyType();
    /// <summary>
    /// The slot is part of the question, so designs of different slots can be reported under
    /// different names.
    /// </summary>
    string GetDesignCurrencyType(GearSlotType gearSlotType);
    string GetSeasonPassXpCurrencyType();
    string GetSGearTokenCurrencyType();
    string GetRareCrateKeyCurrencyType();
    string GetEpicCrateKeyCurrencyType();
    string GetSKeyCurrencyType();
    string GetGuildTokenCurrencyType();
    string GetJokerCurrencyType(JokerType jokerType);
    string GetBlueStarCurrencyType();
    string GetPurpleStarCurrencyType();
    string GetYellowStarCurrencyType();
    string GetCharmKeyCurrencyType();
    string GetMiningToolCurrencyType(MiningToolType miningToolType);
    string GetPetEggCurrencyType();
    string GetPetFoodCurrencyType();
    string GetSpiritStoneCurrencyType();
    string GetEverStoneCurrencyType();
    /// <summary>
    /// Takes the hero's identifier as text, so a new hero needs no new member here.
    /// </summary>
    string GetHeroCardCurrencyType(string heroId);
}
