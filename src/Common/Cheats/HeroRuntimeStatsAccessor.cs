/*
 * Keeps a single reference to the fighting hero's stats; HasHero is derived from it, so the two
 * can't disagree.
 */
namespace Brimvale.Common.Cheats;

public sealed class HeroRuntimeStatsAccessor : IHeroRuntimeStatsAccessor
{
    public bool HasHero => CurrentHeroStats != null;
    public RuntimeStatsContainer? CurrentHeroStats { get; private set; }

    public void SetCurrentHeroStats(RuntimeStatsContainer stats) => CurrentHeroStats = stats;
    public void Clear() => CurrentHeroStats = null;
}
