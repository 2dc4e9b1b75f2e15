/*
 * Chooses between snapshot and player separately for hero, blue stars, gear and pets, so one
 * opponent can be a mixture of both. PantheonBotHeroBuildFactory gets its providers here and has
 * CollectStats fold them, while PantheonBotNetPowerRequestFactory uses CreateNetPowerRequest to
 * turn finished stats into a power request. Nothing is remembered between calls, so pass the same
 * snapshot to each of them for one opponent.
 */
using Brimvale.Common.Gear;
using Brimvale.Common.Heroes;
using Brimvale.Common.Pantheon;
using Brimvale.Common.Pets;
using Brimvale.Common.PlayerLevel;

namespace Brimvale.Features.Pantheon.Opponents;

/// <summary>Finds for each part of an opponent what to make it from: another player's data, or else the player's own.</summary>
public sealed class PantheonBotBuildSources(IHeroesService heroes, IHeroStatsService heroStats, IBlueStarsPowerService blueStars,
    IGearService gear, IPetsService pets, IPetsDefinitionProvider petDefinitions, IPantheonService pantheon)
{
    /// <summary>All bonuses together, folded into the base values that a battle starts from.</summary>
    public static RuntimeStatsContainer CollectStats(IEnumerable<IMetaStatsProvider> providers)
    {
        // The container lives for this call only. Providers have to be registered before the stats
        // are created and collapsed, or their bonuses would be missing from the base values.
        using var container = new MetaStatsContainer();
        foreach (var provider in providers) container.RegisterProvider(provider);
        var stats = container.CreateRuntimeStatsContainer();
        stats.CollapseStatsIntoBaseValues();
        return stats;
    }

    /// <param name="perks">Nothing for those that belong to the snapshot or the player.</param>
    public IMetaStatsProvider CreateBotHeroProvider(
        IHeroDefinition hero, IPantheonBotSnapshot? snapshot, IReadOnlyList<IPantheonBotSnapshotHeroPerkData>? perks = null)
    {
        // An empty list is not null: it means no perks at all and stops both fallbacks. The
        // factory relies on this for a beginner.
        perks ??= snapshot is { Hero.HasRemoteData: true } ? snapshot.Hero.Perks : GetLocalPerks();
        return new PantheonRemoteHeroMetaStatsProvider(hero, heroes, heroStats, GetBotHeroLevel(hero, snapshot), perks);
    }

    /// <summary>
    /// A negative amount means that the snapshot knows no blue stars, while zero is a real amount:
    /// 0 gives a remote provider, -1 the player's own.
    /// </summary>
    public IMetaStatsProvider CreateBlueStarsProvider(IPantheonBotSnapshot? snapshot) =>
        snapshot is { BlueStars.Amount: >= 0 and var amount }
            ? new PantheonRemoteBlueStarsMetaStatsProvider(blueStars, amount)
            : blueStars.GetMetaStatsProvider();

    /// <summary>
    /// Gear is taken as a whole. A snapshot that has gear data without modifiers gives no bonus,
    /// not the player's gear.
    /// </summary>
    public IMetaStatsProvider CreateGearProvider(IPantheonBotSnapshot? snapshot) => snapshot is { Gear.HasRemoteData: true }
        ? new PantheonStaticMetaStatsProvider(snapshot.Gear.MetaStatModifiers)
        : gear.GetMetaStatsProvider();

    /// <summary>
    /// Chooses its source by the same condition as CreateGearProvider, so that the listed items
    /// belong to the stats. Keep the two in step.
    /// </summary>
    public (IReadOnlyList<EquippedSGearItemInfo> SGrade, IReadOnlyList<EquippedRegularGearItemInfo> Regular) GetEquippedGear(
        IPantheonBotSnapshot? snapshot)
    {
        if (snapshot is { Gear.HasRemoteData: true }) return (snapshot.Gear.EquippedSGearItems, snapshot.Gear.EquippedRegularGearItems);

        var worn = gear.EquippedItems;
        return (
            [
                .. worn.OfType<ISGradeGearServiceItem>().Select(item => new EquippedSGearItemInfo(
                    item.Definition.GetDefinitionId(), item.SGradeEnchantmentLevel, item.RarityDefinition.Rarity, item.Level)),
            ],
            [
                .. worn.Where(item => item is not ISGradeGearServiceItem).Select(item => new EquippedRegularGearItemInfo(
                    item.Definition.GetDefinitionId(), item.RarityDefinition.Rarity, item.Level)),
            ]);
    }

    /// <summary>The opponent's power also counts gear and pets for what they do beyond stats.</summary>
    public NetPowerRequest CreateNetPowerRequest(
        RuntimeStatsContainer stats, string heroDefinitionId, float heroCoefficient, IPantheonBotSnapshot? snapshot)
    {
        // S grade items count twice, by rarity and level among all gear and by enchantment on
        // their own: 3 regular and 2 S grade items give 5 gear inputs and 2 S gear inputs. Pet
        // rarity is passed on one lower, so 1 becomes 0.
        var (sGrade, regular) = GetEquippedGear(snapshot);
        return new NetPowerRequest(stats, EStatsValueType.CurrentValue, EHeroCoefficientSet.None, heroCoefficient, heroDefinitionId,
            [
                .. regular.Select(item => new NetPowerGearInput(item.RarityIndex, item.Level)),
                .. sGrade.Select(item => new NetPowerGearInput(item.RarityIndex, item.Level)),
            ],
            [.. sGrade.Select(item => new NetPowerSGearInput(item.EnchantmentLevel))],
            [.. GetPetTeam(snapshot).Select(pet => new NetPowerPetInput(pet.GetRarityDefinition().Value - 1))]);
    }

    /// <summary>
    /// Slots whose pet has no definition drop out of a remote team.
    /// </summary>
    IEnumerable<IPetDefinition> GetPetTeam(IPantheonBotSnapshot? snapshot) => snapshot is { Pets.HasRemoteData: true }
        ? snapshot.Pets.Slots.Select(slot => petDefinitions.GetPetDefinition(slot.EquippedPetDefinitionId)).OfType<IPetDefinition>()
        : pets.EquippedPets.Select(pet => pet.PetDefinition);

    // Whoever they are, they fight at the level of the player's hero.
    int GetBotHeroLevel(IHeroDefinition hero, IPantheonBotSnapshot? snapshot)
    {
        // With the player's hero at level 12 and 30 in the snapshot, the result is 12. The
        // snapshot's level counts only if the player's hero or its service item is missing; after
        // that comes the player's own copy of the bot's hero, and finally 1.
        var level = pantheon.GetPlayerHeroDefinition() is { } own && heroes.GetHeroServiceItem(own.GetDefinitionId()) is { } item
            ? item.GetLevel()
            : snapshot is { Hero.HasRemoteData: true }
                ? snapshot.Hero.SelectedHeroLevel
                : heroes.GetHeroServiceItem(hero.GetDefinitionId())?.GetLevel() ?? 1;
        return Math.Max(1, level);
    }

    /// <summary>
    /// Covers all heroes that the service lists, not just the one that fights. Perks that are
    /// acquired but not equipped come along, marked as such.
    /// </summary>
    List<IPantheonBotSnapshotHeroPerkData> GetLocalPerks() =>
    [
        .. from hero in heroes.GetHeroServiceItems()
        from perk in hero.GetPerks()
        where perk.IsEquipped() || perk.IsAcquired()
        select new PantheonBotSnapshotHeroPerkData(
            hero.GetDefinitionId(), perk.GetPerkDefinition().GetDefinitionId(), perk.IsEquipped()),
    ];
}
