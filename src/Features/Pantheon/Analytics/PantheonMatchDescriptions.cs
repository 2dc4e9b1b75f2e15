/*
 * Turns parts of a match into one-line JSON for the analytics events. The public methods build a
 * JObject and pass it to Write; OfWaves and OfBarracks nest in it the objects that the two
 * Describe overloads make for a wave and a unit. Cards and units that cannot be found do not stop
 * a report: they leave a default value, the recorded id or no key.
 */
using Brimvale.Common.CardUpgrades;
using Brimvale.Common.Pantheon;
using Brimvale.Common.Units;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Brimvale.Features.Pantheon;

/// <summary>Writes what a report tells in one text: cards, troops and waves, as compact JSON.</summary>
public sealed class PantheonMatchDescriptions(
    IPantheonUnitsService units, IPantheonHeroSelectedCardsService startingCards, ICardUpgradeService cards)
{
    /// <summary>
    /// Pairs a key with the grade and attack that find its slot. The keys come out in this order,
    /// since JObject keeps the order of insertion.
    /// </summary>
    static readonly (string Key, UnitGradeType Grade, UnitAttackType Attack)[] Places =
    [
        ("slot_boss", UnitGradeType.Boss, UnitAttackType.Melee),
        ("slot_e_m", UnitGradeType.Elite, UnitAttackType.Melee),
        ("slot_n_m", UnitGradeType.Normal, UnitAttackType.Melee),
        ("slot_e_r", UnitGradeType.Elite, UnitAttackType.Ranged),
        ("slot_n_r", UnitGradeType.Normal, UnitAttackType.Ranged),
    ];

    /// <summary>
    /// Two cards give starting_card_count 2, then a name and a level under _1 and _2. A card
    /// without a service item gets level 0.
    /// </summary>
    public string OfStartingCards(string heroId)
    {
        var equipped = startingCards.GetAllHeroEquippedSkillCardDefinitions(heroId).ConvertAll(card => card.GetDefinitionId());
        JObject text = new() { ["starting_card_count"] = equipped.Count };
        for (var index = 0; index < equipped.Count; index++)
        {
            text[$"starting_card_name_{index + 1}"] = equipped[index];
            text[$"starting_card_level_{index + 1}"] = cards.GetServiceItem(equipped[index])?.Level ?? 0;
        }

        return Write(text);
    }

    public string OfBarracks()
    {
        JObject text = [];
        foreach (var (key, grade, attack) in Places)
        {
            // A slot that is missing or empty leaves its key out, so a barracks without units
            // gives {}.
            if (units.GetSlotServiceItem(grade, attack)?.EquippedPantheonUnitServiceItem is { } unit) text[key] = Describe(unit);
        }

        return Write(text);
    }

    public string OfWaves(List<PantheonAnalyticsFinishedWaveData> waves)
    {
        JObject text = [];
        // The key is the place in the list, counted from 1; the wave's own number is not written.
        for (var index = 0; index < waves.Count; index++) text[$"wave_{index + 1}"] = Describe(waves[index]);
        return Write(text);
    }

    public static string OfTakeAllOffers(List<PantheonAnalyticsTakeAllShownData> offers)
    {
        JObject text = [];
        for (var index = 0; index < offers.Count; index++)
        {
            // If the second offer came in wave 5 with cards a and b, the keys are take_all_wave_2
            // = 5, take_all_card_2_1 = a and take_all_card_2_2 = b. An empty type gets no key.
            var (number, offer) = (index + 1, offers[index]);
            text[$"take_all_wave_{number}"] = offer.WaveNumber;
            if (offer.Type != "") text[$"take_all_type_{number}"] = offer.Type;
            for (var card = 0; card < offer.CardIds.Count; card++) text[$"take_all_card_{number}_{card + 1}"] = offer.CardIds[card];
        }

        return Write(text);
    }

    static string Write(JObject text) => text.ToString(Formatting.None);

    static JObject Describe(IPantheonUnitServiceItem unit)
    {
        JObject text = new() { ["unit_id"] = unit.DefinitionId, ["unlocked_slots_count"] = unit.UnlockedModifierSlots.Count };
        foreach (var slot in unit.UnlockedModifierSlots)
        {
            // Slot indexes are raised by one for the keys, so index 0 is written as 1. An unlocked
            // slot without a modifier keeps its key with an empty text, while a locked slot has no
            // key.
            text[$"modifier_slot_level_{slot.SlotIndex + 1}"] = slot.Level;
            text[$"equipped_modifier_id_{slot.SlotIndex + 1}"] = slot.EquippedModifierServiceItem?.DefinitionId ?? "";
        }

        return text;
    }

    JObject Describe(PantheonAnalyticsFinishedWaveData wave)
    {
        JObject text = new()
        {
            ["hero_hp_start"] = wave.HeroHpStartPercent,
            ["hero_hp"] = wave.HeroHpPercent,
            ["hero_damage_taken"] = wave.HeroDamageTakenPercent,
            ["enemy_hero_hp"] = wave.EnemyHeroHpPercent,
            ["wave_duration"] = wave.WaveDurationSeconds,
        };
        for (var index = 0; index < wave.CardIdsShown.Count; index++)
        {
            // A card without a definition keeps its recorded id and gets an empty type, so the
            // numbering has no gap.
            var card = cards.GetServiceItem(wave.CardIdsShown[index])?.CardDefinition;
            text[$"card_available_{index + 1}"] = card?.GetDefinitionId() ?? wave.CardIdsShown[index];
            text[$"card_available_{index + 1}_type"] = card == null ? "" : card.IsHeroCard() ? "Hero" : "Hex";
        }

        for (var index = 0; index < wave.PickedCardIds.Count; index++)
        {
            text[$"card_picked_{index + 1}"] =
                cards.GetServiceItem(wave.PickedCardIds[index])?.CardDefinition.GetDefinitionId() ?? wave.PickedCardIds[index];
        }

        return text;
    }
}
