using Brimvale.Common.Gear;
using Brimvale.Common.Heroes;

namespace Brimvale.Features.Customization;

/// <summary>How far the player has come with heroes and gear, as the conditions of cosmetics count it.</summary>
static class UnlockMeasures
{
    public static int CountUnlocked(this IHeroesService heroes, Func<IHeroServiceItem, bool> counts) =>
        heroes.GetHeroServiceItems().Count(hero => hero.IsUnlocked() && counts(hero));

    /// <summary>No perk waits for a higher level any more, or the whole talent tree is learnt.</summary>
    public static bool HasAllPerks(this IHeroServiceItem hero) =>
        AllOfSome(hero.GetPerks(), perk => !perk.IsLocked())
        || AllOfSome(hero.GetTreePerks(), perk => perk.Status == TreePerkStatus.Acquired);

    public static bool HasSetOfRarity(this IGearService gear, IGearRarityDefinition rarity) => gear.AllSetDefinitions.Any(set => AllOfSome(
        gear.GetRegularDefinitionsForSet(set), piece => gear.GetBestItemForDefinition(piece)?.RarityDefinition.Rarity >= rarity.Rarity));

    public static bool HasSGradeSet(this IGearService gear) =>
        gear.AllSetDefinitions.Any(set => AllOfSome(gear.GetSGradeDefinitionsForSet(set), gear.Owns));

    public static bool HasAllSGradeGear(this IGearService gear) => AllOfSome(gear.SGradeGearDefinitions, gear.Owns);

    static bool Owns(this IGearService gear, IGearDefinition piece) => gear.GetBestItemForDefinition(piece) != null;

    static bool AllOfSome<T>(IReadOnlyList<T> items, Func<T, bool> holds) => items.Count > 0 && items.All(holds);
}
