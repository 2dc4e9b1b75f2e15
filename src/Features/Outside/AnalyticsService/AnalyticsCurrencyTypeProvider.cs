/*
 * Supplies the texts under which currencies appear in analytics reports. Plain currencies come
 * straight from a field or a literal, hero cards get a name built from the hero's id, and jokers,
 * gear designs and mining tools are looked up in small lists by enum value. A design or tool that
 * isn't found goes through Missing, which logs it and returns an empty text, so the caller gets a
 * string and no exception. ZarnokAnalyticsService hands this provider out and asks it for the coin
 * name itself, to decide which coin reports to drop.
 */
using Brimvale.Common.Analytics;
using Brimvale.Common.Gear;
using Brimvale.Common.Jokers;
using Brimvale.Common.Mining;
using Brimvale.Engine.Definitions;

namespace Brimvale.Features.Analytics;

public sealed class AnalyticsCurrencyTypeProvider : Definition, IAnalyticsCurrencyTypeProvider
{
    string _notTrackableCurrencyType = "not_tracked";
    /// <summary>
    /// ZarnokAnalyticsService compares a report's currency with this text, case included, to stop
    /// coin reports above chapter 100, so a caller that spells the name itself must match it
    /// exactly.
    /// </summary>
    string _coinCurrencyType = "coins";
    string _diamondCurrencyType = "diamonds";
    string _heroTokenCurrencyType = "hero_level_up_token";
    string _seasonPassXpCurrencyType = "season_pass_xp";
    string _sGearTokenCurrencyType = "s_gear_token";
    string _rareCrateKeyCurrencyType = "rare_crate_key";
    string _epicCrateKeyCurrencyType = "epic_crate_key";
    string _guildTokenCurrencyType = "guildTokens";
    string _blueStarCurrencyType = "blue_star";
    string _purpleStarCurrencyType = "purple_star";
    string _yellowStarCurrencyType = "yellow_star";
    string _charmKeyCurrencyType = "charm_key";
    string _petEggCurrencyType = "pet_egg";
    string _petFoodCurrencyType = "pet_food";
    string _spiritStoneCurrencyType = "spirit_stone";
    string _everStoneCurrencyType = "ever_stone";

    /// <summary>The hero's id is added to it.</summary>
    string _heroCardCurrencyType = "hero_card";

    List<JokerCurrencyType> _jokerCurrencyTypes = [];

    /// <summary>
    /// Searched from the top, so if a slot had two entries only the first would count. A slot
    /// without an entry is logged when it is asked for.
    /// </summary>
    List<DesignCurrencyType> _designCurrencyTypes =
    [
        new() { GearSlotType = GearSlotType.Boots, CurrencyType = "boots_design" },
        new() { GearSlotType = GearSlotType.Helmet, CurrencyType = "helmet_design" },
        new() { GearSlotType = GearSlotType.Armor, CurrencyType = "armor_design" },
        new() { GearSlotType = GearSlotType.Gloves, CurrencyType = "gloves_design" },
        new() { GearSlotType = GearSlotType.Ring, CurrencyType = "ring_design" },
        new() { GearSlotType = GearSlotType.Weapon, CurrencyType = "weapon_design" },
    ];

    List<MiningToolCurrencyType> _miningToolCurrencyTypes =
    [
        new() { ToolType = MiningToolType.Pickaxe, CurrencyType = "mining_pickaxe" },
        new() { ToolType = MiningToolType.Bomb, CurrencyType = "mining_bomb" },
        new() { ToolType = MiningToolType.Drill, CurrencyType = "mining_drill" },
    ];

    /// <summary>
    /// Null until Construct has run; Missing then skips the logging and still returns its empty
    /// text.
    /// </summary>
    Lazy<ILog>? _log;

    void Construct(Lazy<ILog> log) => _log = log;

    public string GetNotTrackableCurrencyType() => _notTrackableCurrencyType;
    public string GetCoinCurrencyType() => _coinCurrencyType;
    public string GetDiamondCurrencyType() => _diamondCurrencyType;
    public string GetHeroTokenCurrencyType() => _heroTokenCurrencyType;
    public string GetSeasonPassXpCurrencyType() => _seasonPassXpCurrencyType;
    public string GetSGearTokenCurrencyType() => _sGearTokenCurrencyType;
    public string GetRareCrateKeyCurrencyType() => _rareCrateKeyCurrencyType;
    public string GetEpicCrateKeyCurrencyType() => _epicCrateKeyCurrencyType;
    public string GetSKeyCurrencyType() => "s_crate_key";
    public string GetGuildTokenCurrencyType() => _guildTokenCurrencyType;
    public string GetBlueStarCurrencyType() => _blueStarCurrencyType;
    public string GetPurpleStarCurrencyType() => _purpleStarCurrencyType;
    public string GetYellowStarCurrencyType() => _yellowStarCurrencyType;
    public string GetCharmKeyCurrencyType() => _charmKeyCurrencyType;
    public string GetPetEggCurrencyType() => _petEggCurrencyType;
    public string GetPetFoodCurrencyType() => _petFoodCurrencyType;
    public string GetSpiritStoneCurrencyType() => _spiritStoneCurrencyType;
    public string GetEverStoneCurrencyType() => _everStoneCurrencyType;
    /// <summary>
    /// An underscore joins the prefix and the id: the id "7" gives "hero_card_7".
    /// </summary>
    public string GetHeroCardCurrencyType(string heroId) => $"{_heroCardCurrencyType}_{heroId}";

    /// <summary>
    /// A joker type without an entry gives an empty text and logs nothing, unlike the two lookups
    /// below.
    /// </summary>
    public string GetJokerCurrencyType(JokerType jokerType) =>
        _jokerCurrencyTypes.Find(pair => pair.JokerType == jokerType)?.CurrencyType ?? "";

    /// <summary>
    /// Only a null result leads to Missing: an entry whose CurrencyType was left at its empty
    /// default would be returned as it is, without an error.
    /// </summary>
    public string GetDesignCurrencyType(GearSlotType gearSlotType) =>
        _designCurrencyTypes.Find(pair => pair.GearSlotType == gearSlotType)?.CurrencyType ?? Missing($"gear slot type: {gearSlotType}");

    public string GetMiningToolCurrencyType(MiningToolType miningToolType) =>
        _miningToolCurrencyTypes.Find(pair => pair.ToolType == miningToolType)?.CurrencyType
        ?? Missing($"mining tool type: {miningToolType}");

    /// <summary>
    /// Returns a text so that it can stand to the right of ??. The lazy log is first asked for
    /// here, when a lookup has failed.
    /// </summary>
    string Missing(string what)
    {
        _log?.Value.Error("No currency type found for " + what);
        return "";
    }

    sealed class JokerCurrencyType
    {
        public JokerType JokerType;
        public string CurrencyType = "";
    }

    sealed class DesignCurrencyType
    {
        public GearSlotType GearSlotType;
        public string CurrencyType = "";
    }

    sealed class MiningToolCurrencyType
    {
        public MiningToolType ToolType;
        public string CurrencyType = "";
    }
}
