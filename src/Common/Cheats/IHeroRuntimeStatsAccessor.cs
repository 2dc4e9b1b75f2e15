namespace Brimvale.Common.Cheats;

/// <summary>Knows the stats of the hero who is fighting. Unlike the cheats, it is there in every build.</summary>
public interface IHeroRuntimeStatsAccessor
{
    bool HasHero { get; }
    RuntimeStatsContainer? CurrentHeroStats { get; }

    void SetCurrentHeroStats(RuntimeStatsContainer stats);
    void Clear();
}
