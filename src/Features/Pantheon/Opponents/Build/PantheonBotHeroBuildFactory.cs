/*
 * Builds the hero of either lane with stats, pets, cards, gear and troops. CreateBuildContext
 * first settles the snapshot, whether the bot is a beginner and whether pets count. It then
 * gathers one provider for each source of bonuses, has PantheonBotBuildSources fold them into one
 * set of stats, and fills the context with the remaining parts.
 */
using Brimvale.Common.GameConfigs.Configs;
using Brimvale.Common.Heroes;
using Brimvale.Common.Pantheon;
using Brimvale.Common.Pets;
using Brimvale.Common.SkillCards;
using Brimvale.Common.Tutorial;
using Brimvale.Common.Units;

namespace Brimvale.Features.Pantheon.Opponents;

/// <summary>
/// The opponent comes from the snapshot, and from the player's own save wherever that holds nothing. Until the first match is over they
/// are a beginner without gear, pets and perks.
/// </summary>
public sealed class PantheonBotHeroBuildFactory(PantheonBotBuildSources sources, PantheonPetUnitsFactory petUnits,
    PantheonStartingCards cards, PantheonLaneTroopsFactory troops, IHeroesService heroes, IPetsService pets,
    CurrentOpponent opponent, ITutorialService tutorial, GameConfig gameConfig)
    : IPantheonBotHeroBuildFactory
{
    public IPantheonBotHeroBuildContext CreateBuildContext(string heroDefinitionId, bool isBotLane)
    {
        var hero = heroes.GetHeroDefinition(heroDefinitionId);
        // Without a snapshot the later steps fall back to the player's own data, which is how the
        // same path serves the player's lane.
        var snapshot = isBotLane ? opponent.Snapshot : null;
        // A beginner still gets a hero level, blue stars, preselected cards and troops.
        var isBeginner = isBotLane && !tutorial.GetPantheonGameplayCompleted();
        var hasPets = !isBeginner && gameConfig.PetsConfig.IsEnabled;

        // An unknown hero has no provider, but the build goes on with the other bonuses.
        var heroProvider = hero == null ? null
            : isBotLane ? sources.CreateBotHeroProvider(hero, snapshot, isBeginner ? [] : null)
            : heroes.GetHeroServiceItem(heroDefinitionId)?.GetHeroMetaStatsProvider();
        // Must stay alive until CollectStats has read it, so it is released only when the method
        // ends. A provider that is not disposable gives null here, which using ignores.
        using var following = heroProvider as IDisposable;
        // Null marks a source that does not apply; OfType drops it before the stats are folded.
        IMetaStatsProvider?[] providers =
        [
            heroProvider,
            sources.CreateBlueStarsProvider(snapshot),
            isBeginner ? null : sources.CreateGearProvider(snapshot),
            !hasPets ? null : petUnits.TryCreateTeamProvider(snapshot) ?? pets.MetaStatsProvider,
        ];
        var stats = PantheonBotBuildSources.CollectStats(providers.OfType<IMetaStatsProvider>());
        var (sGrade, regular) = isBeginner ? ([], []) : sources.GetEquippedGear(snapshot);
        return new PantheonBotHeroBuildContext(
            new UnitWithStats(heroDefinitionId, stats),
            isBeginner ? [] : petUnits.CreateUnits(snapshot),
            isBeginner ? [] : petUnits.CreateMetaData(snapshot),
            cards.GetPreselectedCards(heroDefinitionId, isBotLane),
            isBeginner || hero == null ? [] : GetPermaCards(hero, snapshot),
            troops.Create(snapshot),
            sGrade, regular, snapshot != null && IsUsed(snapshot, hero != null, isBeginner, hasPets), snapshot?.SourceUserId ?? "");
    }

    /// <summary>
    /// Repeats the conditions under which the parts above are taken, so change them together. A
    /// beginner whose snapshot holds nothing but gear gives false, as that gear is not worn. Blue
    /// stars count from 0 up.
    /// </summary>
    static bool IsUsed(IPantheonBotSnapshot snapshot, bool hasHero, bool isBeginner, bool hasPets) =>
        (hasHero && snapshot.Hero.HasRemoteData) || snapshot.BlueStars.Amount >= 0 || (!isBeginner && snapshot.Gear.HasRemoteData)
        || (hasPets && (snapshot.Pets.HasRemoteData || snapshot.PetsBuild.HasRemoteData));

    /// <summary>
    /// A perk's id is also the id of its perma card. Perks without a matching card of this hero,
    /// and cards without a skill, drop out.
    /// </summary>
    List<ISkillCardDefinition> GetPermaCards(IHeroDefinition hero, IPantheonBotSnapshot? snapshot)
    {
        var heroId = hero.GetDefinitionId();
        // Snapshot perks carry a hero id and may belong to other heroes, hence the extra filter;
        // those of a service item are its own.
        var worn = snapshot is { Hero.HasRemoteData: true }
            ? snapshot.Hero.Perks.Where(perk => perk.IsEquipped && perk.HeroDefinitionId == heroId).Select(perk => perk.PerkId)
            : heroes.GetHeroServiceItem(heroId)?.GetPerks().Where(perk => perk.IsEquipped())
                .Select(perk => perk.GetPerkDefinition().GetDefinitionId());
        var known = hero.GetPermaCards(gameConfig.NewDecksConfig.IsEnabled);
        return [.. (worn ?? []).Select(id => known.Find(card => card.GetDefinitionId() == id)?.GetSkill()).OfType<ISkillCardDefinition>()];
    }
}
