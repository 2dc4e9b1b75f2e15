using Brimvale.Common.Pantheon;

namespace Brimvale.UI.Pantheon;

static class LeagueLookups
{
    const long LastInFull = 99_999;

    /// <summary>In full as long as there is room: every point counts.</summary>
    public static string FormatGlory(long glory) => glory > LastInFull ? NumberFormatter.Format(glory, 1000) : $"{glory}";

    /// <summary>-1 before the league of the player is known.</summary>
    public static int GetCurrentLeagueIndex(this IPantheonSeasonService season)
    {
        foreach (var (index, league) in season.AllLeagueItems.Index())
        {
            if (league.LeagueType == season.CurrentLeagueItem?.LeagueType) return index;
        }
        return -1;
    }

    /// <summary>The badge of the league in which somebody with so much glory plays.</summary>
    public static string? GetLeagueIcon(this IPantheonSeasonService season, long points) =>
        season.AllLeagueItems.LastOrDefault(league => league.StartPoints <= Math.Max(0, points))?.Icon;
}
