/*
 * Builds the modifiers for a hero under cheats, anew at each call. It starts from those of the
 * equipped hero and adds one for each stat that the stars influence: a multiplier while
 * OverridePower is on, otherwise a new base value.
 */
using System.Numerics;
using Brimvale.Common.Campaign;
using Brimvale.Common.Heroes;
using Brimvale.Common.PlayerLevel;

namespace Brimvale.Features.Cheats;

/// <summary>The equipped hero's own stats, with a made-up power on top or with made-up values in their place.</summary>
public sealed class ChapterStatsCheatsStatsProvider(
    IChapterStatsCheatsService cheats, IBlueStarsPowerService power, IMainChapterService chapters, IHeroesService heroes)
    : IMetaStatsProvider
{
    const string POWER_INFLUENCER_ID = "CHEAT_influence";

    /// <summary>
    /// Subscribers are never called, so modifiers must be asked for again after an override
    /// changes.
    /// </summary>
    public event Action? OnStatsChanged { add { } remove { } }

    public IEnumerable<MetaStatModifier> GetMetaStatAttributeModifiers()
    {
        var hero = heroes.GetHeroServiceItem(chapters.GetEquippedHeroId())?.GetHeroMetaStatsProvider();
        // Copied into a list before the hero's provider is disposed. Without a hero the list
        // starts empty.
        List<MetaStatModifier> modifiers = [.. hero?.GetMetaStatAttributeModifiers() ?? []];
        (hero as IDisposable)?.Dispose();

        foreach (var stat in power.Config.InfluencedStats)
        {
            // A replaced value must stand alone, so the hero's own modifiers of that stat go; a
            // multiplier needs them to stay.
            if (!cheats.OverridePower) modifiers.RemoveAll(own => own.StatAttribute == stat.StatAttribute);
            // An influence of 0.5 and a HeroPower of 3 give 1.5.
            var modifier = cheats.OverridePower
                ? new StatModifier(stat.Influence * cheats.HeroPower, StatModType.PercentMult)
                : new StatModifier(ValueOf(stat.StatAttribute), StatModType.ChangeBaseValue);
            modifiers.Add(new MetaStatModifier(stat.StatAttribute, modifier, POWER_INFLUENCER_ID));
        }
        return modifiers;
    }

    /// <summary>
    /// An influenced stat other than these three gets a base of 0.
    /// </summary>
    BigInteger ValueOf(StatAttribute stat) =>
        stat == SA.Attack ? cheats.Atk : stat == SA.Health ? cheats.HP : stat == SA.Defense ? cheats.Def : 0;
}
