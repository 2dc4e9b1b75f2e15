namespace Brimvale.Common.Cheats;

/// <summary>Tells the developer tools whose stats are the fighting hero's.</summary>
public interface IHeroRuntimeStatsAccessor
{
    void SetCurrentHeroStats(RuntimeStatsContainer stats);

    void Clear();
}
