/*
 * Gathers a hero's modifiers from their level, from the talents, skills and ultimates they wear,
 * and from bonus perks. The worn ones must belong to this hero, while a bonus is looked up on the
 * hero its perk entry names. A bonus listed twice counts once, and one of an unknown hero gives
 * nothing. The modifiers are gathered anew on each call.
 */
using Brimvale.Common.Heroes;
using Brimvale.Common.Pantheon;

namespace Brimvale.Features.Pantheon.Opponents;

/// <summary>What a hero has from their level and from the given perks, whoever owns them.</summary>
public sealed class PantheonRemoteHeroMetaStatsProvider(IHeroDefinition heroDefinition, IHeroesService heroesService,
    IHeroStatsService heroStatsService, int heroLevel, IReadOnlyList<IPantheonBotSnapshotHeroPerkData> perks) : AFixedMetaStatsProvider
{
    /// <summary>
    /// A level of 0 or less counts as 1, so the stats service isn't asked for a level below the
    /// first.
    /// </summary>
    readonly int _heroLevel = Math.Max(1, heroLevel);

    public override IEnumerable<MetaStatModifier> GetMetaStatAttributeModifiers() =>
    [
        .. heroStatsService.GetMetaStatModifiersForLevel(heroDefinition, _heroLevel),
        .. GetPerkModifiersForSelectedHero(),
        .. GetBonusModifiersForAllHeroes(),
    ];

    IEnumerable<MetaStatModifier> GetPerkModifiersForSelectedHero()
    {
        // The hero's id is compared too, because the list holds perks of several heroes.
        var worn = perks.Where(perk => perk.IsEquipped && perk.HeroDefinitionId == heroDefinition.GetDefinitionId())
            .Select(perk => perk.PerkId).ToHashSet();
        IEnumerable<IHeroStatBonusPerkDefinition> single = [.. heroDefinition.GetTalents(), .. heroDefinition.GetSkills()];
        // Ultimates are joined in separately because each gives several bonuses, where a talent or
        // skill gives one.
        return single.Where(perk => worn.Contains(perk.GetDefinitionId())).Select(perk => perk.GetMetaStatBonus())
            .Concat(heroDefinition.GetUltimateSkills().Where(perk => worn.Contains(perk.GetDefinitionId()))
                .SelectMany(perk => perk.GetMetaStatBonuses()))
            .SelectMany(bonus => bonus.CreateAttributeStatModifiers(""));
    }

    // Every hero has these, and nobody has to wear them.
    IEnumerable<MetaStatModifier> GetBonusModifiersForAllHeroes() =>
        from perk in perks.DistinctBy(perk => (perk.HeroDefinitionId, perk.PerkId))
        from bonus in heroesService.GetHeroDefinition(perk.HeroDefinitionId)?.GetBonuses() ?? []
        where bonus.GetDefinitionId() == perk.PerkId
        from modifier in bonus.GetMetaStatBonus().CreateAttributeStatModifiers("")
        select modifier;
}
