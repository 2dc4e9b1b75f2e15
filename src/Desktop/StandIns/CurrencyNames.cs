/*
 * Answers each currency question with a fixed word, or with a family name, a slash and the kind
 * for currencies that come in several kinds. It holds no state and looks nothing up, so the same
 * question gets the same answer at any time.
 */
using Brimvale.Common.Analytics;
using Brimvale.Common.Gear;
using Brimvale.Common.Jokers;
using Brimvale.Common.Mining;

namespace Brimvale.Desktop.StandIns;

/// <summary>Plain names for the currencies, until the analytics bring their own.</summary>
sealed class CurrencyNames : IAnalyticsCurrencyTypeProvider
{
    public string GetNotTrackableCurrencyType() => "NotTrackable";
    public string GetCoinCurrencyType() => "Coin";
    public string GetDiamondCurrencyType() => "Diamond";
    public string GetHeroTokenCurrencyType() => "HeroToken";
    /// <summary>
    /// The part after the slash is the value's own text, so renaming a slot type would change the
    /// name reported here.
    /// </summary>
    public string GetDesignCurrencyType(GearSlotType gearSlotType) => $"Design/{gearSlotType}";
    public string GetSeasonPassXpCurrencyType() => "SeasonPassXp";
    public string GetSGearTokenCurrencyType() => "SGearToken";
    public string GetRareCrateKeyCurrencyType() => "RareCrateKey";
    public string GetEpicCrateKeyCurrencyType() => "EpicCrateKey";
    public string GetSKeyCurrencyType() => "SKey";
    public string GetGuildTokenCurrencyType() => "GuildToken";
    public string GetJokerCurrencyType(JokerType jokerType) => $"Joker/{jokerType}";
    public string GetBlueStarCurrencyType() => "BlueStar";
    public string GetPurpleStarCurrencyType() => "PurpleStar";
    public string GetYellowStarCurrencyType() => "YellowStar";
    public string GetCharmKeyCurrencyType() => "CharmKey";
    public string GetMiningToolCurrencyType(MiningToolType miningToolType) => $"MiningTool/{miningToolType}";
    public string GetPetEggCurrencyType() => "PetEgg";
    public string GetPetFoodCurrencyType() => "PetFood";
    public string GetSpiritStoneCurrencyType() => "SpiritStone";
    public string GetEverStoneCurrencyType() => "EverStone";
    /// <summary>
    /// The id is put in as it comes: "x" gives "HeroCard/x", and null or an empty id gives
    /// "HeroCard/".
    /// </summary>
    public string GetHeroCardCurrencyType(string heroId) => $"HeroCard/{heroId}";
}
