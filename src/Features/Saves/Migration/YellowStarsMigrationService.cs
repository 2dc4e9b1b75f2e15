/*
 * Works out how many yellow stars the player's present levels are worth, by adding up the table's
 * entries for gear, pets, cards and heroes. It changes nothing, so the answer depends on when it
 * is asked: RevampProgress asks after setting the new levels. RevampMigrationHandler waits for
 * IsReady before it starts. The parts are summed as long, and only the total is brought into the
 * range of an int.
 */
using Brimvale.Common.CardUpgrades;
using Brimvale.Common.Currencies;
using Brimvale.Common.Data;
using Brimvale.Common.Gear;
using Brimvale.Common.Heroes;
using Brimvale.Common.Pets;

namespace Brimvale.Features.Migration;

/// <summary>Without the table of yellow stars, no upgrade earns any.</summary>
public sealed class YellowStarsMigrationService(
    IDataHandler saves, IGearService gear, ICardUpgradeService cards, IHeroesService heroes, IYellowStarsRewardsConfig? table = null,
    IPetsService? pets = null, IPetsBuildService? petBuilds = null) : IYellowStarsMigrationService
{
    /// <summary>
    /// The first level that counts for each kind. A gear slot, pet build or hero at level 1 has
    /// earned nothing yet.
    /// </summary>
    const int GEAR_REWARD_START_LEVEL = 2, PET_BUILD_REWARD_START_LEVEL = 2, HERO_REWARD_START_LEVEL = 2;
    const int CARD_REWARD_START_LEVEL = 0, SGEAR_ENHANCEMENT_REWARD_START_LEVEL = 1;

    public bool IsReady => cards.IsInitialized && saves.IsAllDataLoaded();

    public int CalculateTotalYellowStars() =>
        table == null ? 0 : (int)Math.Clamp(ForGear(table) + ForPets(table) + ForCards(table) + ForHeroes(table), 0, int.MaxValue);

    /// <summary>
    /// Both ends count: from 2 to 4 adds levels 2, 3 and 4. For a slot at level 0 the count would
    /// be -1, at which Enumerable.Range throws; Math.Max makes it an empty sum.
    /// </summary>
    static long Sum(int first, int last, Func<int, int> starsAt) =>
        Enumerable.Range(first, Math.Max(0, last - first + 1)).Sum(level => (long)starsAt(level));

    /// <summary>
    /// An S-grade item earns for its creation even when it was never enhanced, and a negative entry
    /// for the creation counts as 0.
    /// </summary>
    long ForGear(IYellowStarsRewardsConfig stars) =>
        Enum.GetValues<GearSlotType>().Sum(slot => Sum(GEAR_REWARD_START_LEVEL, gear.GetSlotLevel(slot), stars.GetYellowStarsForGearLevel))
        + gear.AllItems.OfType<ISGradeGearServiceItem>().Sum(item => Math.Max(0, stars.GetYellowStarsForSGearCreation())
            + Sum(SGEAR_ENHANCEMENT_REWARD_START_LEVEL, item.SGradeEnchantmentLevel, stars.GetYellowStarsForSGearEnhancement));

    /// <summary>
    /// Without the pet services this part is 0. A pet earns only for levels above the one it starts
    /// at: with a start of 3 and a level of 5, for 4 and 5.
    /// </summary>
    long ForPets(IYellowStarsRewardsConfig stars) =>
        Sum(PET_BUILD_REWARD_START_LEVEL, petBuilds?.PetBuildLevel ?? 0, stars.GetYellowStarsForPetBuildLevel)
        + (pets?.AllPets ?? []).Where(pet => pet.State == EPetState.Owned && pet.PetDefinition?.GetRarityDefinition() != null)
            .Sum(pet => Sum(Math.Max(pet.PetDefinition.StartLevel + 1, 1), pet.Level,
                level => stars.GetYellowStarsForPetLevelUp(pet.PetDefinition.GetRarityDefinition(), level)));

    // A card earns its stars for the level that it leaves.
    long ForCards(IYellowStarsRewardsConfig stars) => cards.GetAllItems(ECardUpgradePoolScope.CoreOnly)
        .Sum(card => Sum(CARD_REWARD_START_LEVEL, card.Level - 1, level => stars.GetYellowStarsForCardLevelUp(card, level)));

    /// <summary>
    /// A locked hero earns nothing, and perks are added to the stars for levels.
    /// </summary>
    long ForHeroes(IYellowStarsRewardsConfig stars) => heroes.GetHeroServiceItems().Where(hero => hero.IsUnlocked())
        .Sum(hero => Sum(HERO_REWARD_START_LEVEL, hero.GetLevel(), stars.GetYellowStarsForHeroLevel) + hero.GetPerks()
            .Where(perk => perk.IsAcquired()).Sum(perk => (long)stars.GetYellowStarsForHeroPerk(perk.GetPerkDefinition().GetPerkType())));
}
