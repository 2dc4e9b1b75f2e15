namespace Brimvale.Common.Pantheon;

/// <summary>The league's season, and the player's place in it.</summary>
public interface IPantheonSeasonService
{
    event Action? OnRankedBattleWon;

    event Action? OnRankedBattleLost;

    IReadOnlyList<IPantheonSeasonLeagueItem> AllLeagueItems { get; }
}

/// <summary>One step of the ladder.</summary>
public interface IPantheonSeasonLeagueItem
{
    EPantheonLeagueType LeagueType { get; }
    string Name { get; }
}
