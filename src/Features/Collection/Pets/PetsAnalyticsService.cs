/*
 * Reports the pets to analytics: one event for an applied build, one for the power the pets give,
 * and a snapshot of the collection. Both events end in Track, which puts the highest completed
 * chapter into the session context before sending. The figures are read from the pet, build and
 * summon services at the moment of the call. RegisterMainChapterService has to be called before
 * the events are tracked, as both read the chapters.
 */
using Brimvale.Common.Analytics;
using Brimvale.Common.Campaign;
using Brimvale.Common.Localization;
using Brimvale.Common.Pets;
using Brimvale.Common.PlayerLevel;
using Brimvale.Common.Players;
using Newtonsoft.Json;

namespace Brimvale.Features.Pets;

public sealed class PetsAnalyticsService(IPetsService pets, IPetsBuildService builds, IPetsSummonService summons,
    IAnalyticsService analytics, ILocalizationService localization, Lazy<IPlayerStatisticService> statistics,
    Lazy<IPlayerPowerService> playerPower, Lazy<IPetsPowerService> petsPower) : IPetsAnalyticsService
{
    /// <summary>
    /// Comes through RegisterMainChapterService and not the constructor; GetAnalyticsPetsData works
    /// without it.
    /// </summary>
    IMainChapterService _chapters;

    public void RegisterMainChapterService(IMainChapterService mainChapterService) => _chapters = mainChapterService;

    public void TrackPetBuildApplied(IPetBuildServiceItem petBuildServiceItem)
    {
        // A build whose pet is not in the collection sends nothing.
        if (pets.GetPetServiceItem(petBuildServiceItem.PetDefinitionId) is not { } pet) return;

        Dictionary<string, object> properties = new()
        {
            ["pet_name"] = pet.PetDefinition.GetName(),
            ["pet_rarity"] = RarityOf(pet),
            ["pet_level"] = pet.Level,
            ["pets_build_level"] = builds.PetBuildLevel,
        };
        // Zip stops at the shorter side: three build slots fill key_a to key_c, and a sixth slot
        // would be left out.
        foreach (var (letter, slot) in "abcde".Zip(petBuildServiceItem.CurrentBuildSlots)) properties[$"key_{letter}"] = Describe(slot);
        Track("pet_build_confirm", properties);
    }

    public void TrackPetsPowerUpdate()
    {
        if (_chapters.GetEquippedHeroDefinition() is not { } hero) return;

        var chapter = _chapters.GetSelectedChapterLevel();
        // Losses are looked up under the selected chapter minus one, and the running attempt is
        // added: two losses give "3". Both parameters must be in the context before Track sends
        // the event.
        analytics.AddZKASessionContextParameter("attempt_count", $"{statistics.Value.GetLoseCountOnChapter(chapter - 1) + 1}");
        analytics.AddZKASessionContextParameter("macro_level", $"{chapter}");
        var (withPets, without) = (playerPower.Value.GetHeroTruePower(hero, true), playerPower.Value.GetHeroTruePower(hero, false));
        // The percentage is the share of the hero's power that vanishes without pets, as a
        // fraction: 200 with and 150 without give 0.25. A power of zero gives 0 and avoids the
        // division.
        Track("pet_power_update", new()
        {
            ["pets_base_power"] = BigFloat.ClampToFloat(petsPower.Value.GetPetsPower()),
            ["pets_power_percentage"] = withPets > 0 ? 1 - BigFloat.ClampToFloat(without / withPets) : 0f,
        });
    }

    public AnalyticsPetsData GetAnalyticsPetsData()
    {
        // A lookup answers an absent key with an empty sequence, so a rarity without owned pets
        // yields 0 for both number and level sum.
        var owned = pets.OwnedPets.ToLookup(RarityOf);
        return new AnalyticsPetsData
        {
            AnalyticsEquippedPetsData = [.. pets.EquippedPets.Select(Describe)],
            NumberOfPetSlotsUnlocked = pets.AllSlots.Count(slot => !slot.IsLocked),
            PetBuildLevel = builds.PetBuildLevel,
            PetsSummonLevel = summons.SummonLevel,
            PetsOwnedLevel = PerRarity<AnalyticsPetsOwnedRarityLevel>(rarity => owned[rarity].Sum(pet => pet.Level)),
            PetsOwnedRarityNumber = PerRarity<AnalyticsPetsOwnedRarityNumber>(rarity => owned[rarity].Count()),
        };
    }

    void Track(string eventName, Dictionary<string, object> properties)
    {
        analytics.AddZKASessionContextParameter("max_chapter_completed", $"{_chapters.GetTopCompletedChapter()}");
        analytics.TrackCustomEvent(eventName, "custom", EAnalyticaProviderType.ZarnokAnalytics, properties);
    }

    /// <summary>
    /// Takes only a pet that sits in a slot, as EquippedSlot is read without a check. The rarity is
    /// always given in English, so that reports do not vary with the player's language.
    /// </summary>
    AnalyticsEquippedPetData Describe(IPetServiceItem pet) => new()
    {
        Name = pet.PetDefinition.GetName(),
        Slot = pet.EquippedSlot!.SlotIndex,
        Level = pet.Level,
        Rarity = localization.GetTranslation(pet.PetDefinition.GetRarityDefinition().Name, LanguageCode.English),
    };

    /// <summary>
    /// A slot without a rolled stat is still written, with blank texts and 0, so its key stays in
    /// the event.
    /// </summary>
    static string Describe(IPetBuildSlotServiceItem slot) => JsonConvert.SerializeObject(slot.CreateMetaStatModifier() is { } rolled
        ? new AnalyticsPetBuildMetaDataEntry($"BuildSlot_{slot.BuildSlotIndex}", rolled.Id, (float)rolled.Modifier.Value,
            slot.EquippedPetStatGradeDefinition!.GradeSymbol)
        : new AnalyticsPetBuildMetaDataEntry("", "", 0, ""));

    static string RarityOf(IPetServiceItem pet) => pet.PetDefinition.GetRarityDefinition().GetDefinitionId();

    /// <summary>
    /// The names passed to count must equal the rarity definition ids from RarityOf; pets of a
    /// rarity with another id are missing from the figures.
    /// </summary>
    static T PerRarity<T>(Func<string, int> count) where T : AnalyticsPetRarities, new() => new()
    {
        Common = count("Common"),
        Great = count("Great"),
        Rare = count("Rare"),
        Epic = count("Epic"),
        Legendary = count("Legendary"),
        Mythic = count("Mythic"),
        Immortal = count("Immortal"),
    };

    /// <summary>
    /// The parameter names become the JSON keys, so renaming one changes what is sent.
    /// </summary>
    sealed record AnalyticsPetBuildMetaDataEntry(string key, string dim, float metric, string grade);
}
