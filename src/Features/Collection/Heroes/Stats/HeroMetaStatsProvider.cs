/*
 * Gathers the stat modifiers of one hero and signals when they may have changed. Nothing is
 * cached: OnStatsChanged carries no values, and listeners call GetMetaStatAttributeModifiers again
 * to have the list built anew. The two derived classes reuse that method and change only GetLevel
 * and Counts, which decide the level and the perks it works with. The constructor subscribes to
 * the hero and the services, so the owner must call Dispose, or they keep the provider alive and
 * go on calling it.
 */
using Brimvale.Common.Campaign;
using Brimvale.Common.Guild;
using Brimvale.Common.Heroes;

namespace Brimvale.Features.Heroes;

/// <summary>A hero's base stats with what its level, its perks, the bonuses of the whole roster and the guild add.</summary>
public class HeroMetaStatsProvider : IMetaStatsProvider, IDisposable
{
    protected readonly IHeroServiceItem _hero;
    readonly IHeroesService _heroes;
    readonly IHeroStatsService _stats;
    readonly IGuildPerksService? _guildPerks;
    readonly IScenarioHeroLevelProvider? _levelOverride;

    public HeroMetaStatsProvider(IHeroServiceItem hero, IHeroesService heroes, IHeroStatsService stats, IGuildPerksService? guildPerks,
        IScenarioHeroLevelProvider? levelOverride = null)
    {
        (_hero, _heroes, _stats, _guildPerks, _levelOverride) = (hero, heroes, stats, guildPerks, levelOverride);
        hero.OnHeroLevelChanged += RaiseStatsChanged;
        hero.OnHeroPerkChanged += RaiseStatsChanged;
        heroes.OnHeroBonusPerkChanged += RaiseStatsChanged;
        heroes.OnHeroTreePerkUnlocked += OnTreePerkUnlocked;
        guildPerks?.OnActivePerksChanged += RaiseStatsChanged;
    }

    public event Action? OnStatsChanged;

    public IEnumerable<MetaStatModifier> GetMetaStatAttributeModifiers()
    {
        // These come from the perks of the whole roster and need only be acquired, not equipped.
        // They don't pass through Counts, so the demo adds no bonuses here that the player lacks.
        var heroBonuses = _heroes.GetHeroServiceItems().SelectMany(hero => hero.GetPerks()).Where(perk => perk.IsAcquired())
            .Select(perk => perk.GetPerkDefinition()).OfType<IHeroBonusDefinition>();
        var treeTalents = _hero.GetTreePerks().Where(Counts).Select(node => node.Definition).OfType<ITalentTreePerkDefinition>();
        // Only the first ultimate card adds its bonuses. This matters for the demo, where Counts
        // lets all perks through and several ultimates would otherwise add up.
        MetaStatsBonus[] bonuses =
        [
            .. CountingPerks<IHeroTalentDefinition>().Select(perk => perk.GetMetaStatBonus()),
            .. treeTalents.Select(node => node.GetMetaStatBonus()),
            .. CountingPerks<IHeroSkillDefinition>().Select(perk => perk.GetMetaStatBonus()),
            .. heroBonuses.Select(perk => perk.GetMetaStatBonus()),
            .. CountingPerks<IUltimateCardDefinition>().Take(1).SelectMany(perk => perk.GetMetaStatBonuses()),
        ];
        var modifiers = _stats.GetMetaStatModifiersForLevel(_hero.GetDefinition(), GetLevel());
        // Adds to the list the stats service returned, so that service must hand out a new one on
        // each call, as HeroStatsService does.
        modifiers.AddRange(bonuses.SelectMany(bonus => bonus.CreateAttributeStatModifiers("")));
        modifiers.AddRange(_guildPerks?.GetGuildPerkStatModifiers() ?? []);
        return modifiers;
    }

    public void Dispose()
    {
        _hero.OnHeroLevelChanged -= RaiseStatsChanged;
        _hero.OnHeroPerkChanged -= RaiseStatsChanged;
        _heroes.OnHeroBonusPerkChanged -= RaiseStatsChanged;
        _heroes.OnHeroTreePerkUnlocked -= OnTreePerkUnlocked;
        _guildPerks?.OnActivePerksChanged -= RaiseStatsChanged;
    }

    /// <summary>
    /// Without a scenario override the hero's own level holds.
    /// </summary>
    protected virtual int GetLevel() => _levelOverride?.GetScenarioLevel(_hero.GetLevel()) ?? _hero.GetLevel();
    protected virtual bool Counts(IHeroPerkServiceItem perk) => perk.IsEquipped();
    protected virtual bool Counts(IHeroTreePerkServiceItem node) => node.Status == TreePerkStatus.Acquired;

    IEnumerable<T> CountingPerks<T>() => _hero.GetPerks().Where(Counts).Select(perk => perk.GetPerkDefinition()).OfType<T>();
    void RaiseStatsChanged() => OnStatsChanged?.Invoke();

    void OnTreePerkUnlocked(IHeroServiceItem hero, IHeroTreePerkServiceItem node)
    {
        // The service reports unlocked nodes for any hero, and only this one's can change these
        // stats.
        if (hero == _hero) RaiseStatsChanged();
    }
}

/// <summary>The hero as the next level would make it.</summary>
public sealed class HeroNextLevelMetaStatsProvider(IHeroServiceItem hero, IHeroesService heroes, IHeroStatsService stats,
    IGuildPerksService? guildPerks) : HeroMetaStatsProvider(hero, heroes, stats, guildPerks)
{
    protected override int GetLevel() => _hero.GetLevel() + 1;
}

/// <summary>The hero with all its perks, at the level of the last of them, for a try-out battle.</summary>
public sealed class HeroDemoMetaStatsProvider(IHeroServiceItem hero, IHeroesService heroes, IHeroStatsService stats,
    IGuildPerksService? guildPerks) : HeroMetaStatsProvider(hero, heroes, stats, guildPerks)
{
    /// <summary>
    /// Perks that require levels 3, 10 and 7 give level 10. A hero without perks gets level 1,
    /// since Max fails on an empty sequence of numbers. Tree nodes have no say in the level.
    /// </summary>
    protected override int GetLevel() => _hero.GetPerks().Select(perk => perk.GetRequiredLevel()).DefaultIfEmpty(1).Max();
    protected override bool Counts(IHeroPerkServiceItem perk) => true;
    protected override bool Counts(IHeroTreePerkServiceItem node) => true;
}
