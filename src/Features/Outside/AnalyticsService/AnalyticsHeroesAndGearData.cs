/*
 * Flattens a finished game's report into the fields that TrackGameFinished writes as JSON under
 * hero_used. The constructor does the work: it copies the hero and pet figures, gives each gear
 * and pet slot a fixed key, and turns lists of cards and offers into maps with numbered keys. The
 * JSON writer takes the member names as they stand, so renaming a field or a record parameter
 * changes the report. ZarnokAnalyticsService also builds one from a default report at start-up, so
 * the constructor has to cope with empty data.
 */
using System.Globalization;
using Brimvale.Common.Analytics;
using Brimvale.Common.Gear;

namespace Brimvale.Features.Analytics;

/// <summary>
/// One place in the report: the item's name goes into dim and its level into metric. The defaults
/// make a blank entry, which stands for an empty slot.
/// </summary>
public sealed record AnalyticsMetaDataEntry(string key = "", string dim = "", int metric = 0, string rarity = "",
    string gear_category = "");

/// <summary>What the player fought a wave with. The names and the order of the fields are those of the report.</summary>
public sealed class AnalyticsHeroesAndGearData
{
    public int nb_gears_equipped, nb_heroes_unlocked, max_level_hero;
    public string avg_level_hero, bluestar_count, hero_power;
    public string? chapter_power_ratio, power_increase_percent;
    public int nb_pets_equipped, nb_pets_slots_unlocked, pets_build_level, pets_summon_level;
    public AnalyticsPetsOwnedRarityLevel pets_owned_level;
    public AnalyticsPetsOwnedRarityNumber nb_pets_owned;

    // The hero, six pieces of gear, eight free places and three pets.
    public AnalyticsMetaDataEntry key_a, key_b, key_c, key_d, key_e, key_f, key_g;
    public AnalyticsMetaDataEntry key_h = new(), key_i = new(), key_j = new(), key_k = new();
    public AnalyticsMetaDataEntry key_l = new(), key_m = new(), key_n = new(), key_o = new();
    public AnalyticsMetaDataEntry key_p, key_r, key_s;

    /// <summary>The picked cards.</summary>
    public Dictionary<string, string> key_t = [];

    public int maxed_shared_card_count, maxed_hero_card_count;

    // The offers to take all cards, the cards shown, the offers taken and the cards bought with a video.
    public Dictionary<string, string>? key_u, key_v, key_w, key_x;

    public AnalyticsHeroesAndGearData(GameFinishedReport report)
    {
        var heroes = report.HeroesData;
        (nb_heroes_unlocked, max_level_hero, avg_level_hero) = (heroes.UnlockedHeroesCount, heroes.MaxLevelHero, heroes.AverageLevelHero);
        (bluestar_count, hero_power) = (heroes.BlueStarsCount, heroes.HeroPower);
        (chapter_power_ratio, power_increase_percent) = (Ratio(heroes.ChapterRatio), Ratio(heroes.PowerIncreasePercent));
        (maxed_shared_card_count, maxed_hero_card_count) = (heroes.MaxedSharedCards, heroes.MaxedHeroCards);
        key_a = new("hero", heroes.EquippedHeroName, heroes.EquippedHeroLevel);

        var gear = report.EquippedGearData;
        // Counts the whole list, so two pieces in one slot count as 2 here, although only the last
        // of them gets into a key.
        nb_gears_equipped = gear.Count;
        (key_b, key_c, key_d) = (Gear(gear, GearSlotType.Weapon), Gear(gear, GearSlotType.Ring), Gear(gear, GearSlotType.Gloves));
        (key_e, key_f, key_g) = (Gear(gear, GearSlotType.Helmet), Gear(gear, GearSlotType.Armor), Gear(gear, GearSlotType.Boots));

        var pets = report.PetsData;
        (nb_pets_equipped, nb_pets_slots_unlocked) = (pets.AnalyticsEquippedPetsData.Count, pets.NumberOfPetSlotsUnlocked);
        (pets_build_level, pets_summon_level) = (pets.PetBuildLevel, pets.PetsSummonLevel);
        (pets_owned_level, nb_pets_owned) = (pets.PetsOwnedLevel, pets.PetsOwnedRarityNumber);
        (key_p, key_r, key_s) = (Pet(pets, 0), Pet(pets, 1), Pet(pets, 2));

        foreach (var (i, card) in report.EquippedCardsData.Index())
        {
            // A second card at upgrade level 2 gives CardSlot_1 with its id and CardSlot_upgrade_1
            // with "2"; below level 1 the upgrade is an empty text, but its key stays.
            key_t[$"CardSlot_{i}"] = card.ID;
            key_t[$"CardSlot_upgrade_{i}"] = card.UpgradeLevel >= 1 ? $"{card.UpgradeLevel}" : "";
        }

        // TakeAllData must not be null, while the three lists after it may be: null stays null in
        // the report, and an empty list gives an empty map.
        key_u = Picks("TakeAll", report.TakeAllData.Select(Pick));
        key_v = report.SkillSelectionCardsShown?.Index().ToDictionary(shown => $"SkillSelectionCard_{shown.Index}", shown => shown.Item.ID);
        key_w = Picks("TakenTakeAll", report.TakenTakeAllData?.Select(Pick));
        key_x = Picks("SkillPurchase", report.TakenSkillPurchaseData?.Select(Pick));
    }

    /// <summary>
    /// 1.256 becomes "1.26", with a point in any locale. Exactly 0 becomes null, while 0.001 is
    /// still written as "0.00".
    /// </summary>
    static string? Ratio(float ratio) => ratio == 0 ? null : ratio.ToString("F2", CultureInfo.InvariantCulture);

    static AnalyticsMetaDataEntry Gear(List<AnalyticsGearData> equipped, GearSlotType slot) =>
        equipped.FindLast(gear => gear.Slot == slot) is { } worn
            ? new($"{slot}", worn.Name, worn.Level, worn.Rarity, worn.GearCategory)
            : new();

    /// <summary>
    /// A pet whose slot is not 0, 1 or 2 gets no key, though nb_pets_equipped counts it.
    /// </summary>
    static AnalyticsMetaDataEntry Pet(AnalyticsPetsData pets, int slot) =>
        pets.AnalyticsEquippedPetsData.FindLast(pet => pet.Slot == slot) is { } taken
            ? new($"PetSlot_{slot}", taken.Name, taken.Level, taken.Rarity)
            : new();

    static CardPick Pick(AnalyticsTakeAllData offer) => new(offer.Type, offer.WaveIndex, offer.CardsData);
    /// <summary>
    /// A purchase has no type, and the null makes Picks leave out the Type key.
    /// </summary>
    static CardPick Pick(AnalyticsSkillCardPurchaseData purchase) => new(null, purchase.WaveIndex, purchase.CardsData);

    /// <summary>
    /// With the prefix TakeAll, a first offer of type T in wave 5 with cards a and b gives
    /// TakeAllType_0 = T, TakeAllWaveIndex_0 = 5, TakeAllCard_0_0 = a and TakeAllCard_0_1 = b. Null
    /// cards give no card keys.
    /// </summary>
    static Dictionary<string, string>? Picks(string prefix, IEnumerable<CardPick>? picks)
    {
        if (picks == null) return null;
        var map = new Dictionary<string, string>();
        foreach (var (i, pick) in picks.Index())
        {
            if (pick.Type != null) map[$"{prefix}Type_{i}"] = pick.Type;
            map[$"{prefix}WaveIndex_{i}"] = $"{pick.WaveIndex}";
            foreach (var (j, card) in (pick.Cards ?? []).Index()) map[$"{prefix}Card_{i}_{j}"] = card.ID;
        }
        return map;
    }

    sealed record CardPick(string? Type, int WaveIndex, List<AnalyticsCardsData>? Cards);
}
