namespace Brimvale.Common.Pantheon;

/// <summary>One entry of the player's match history.</summary>
public sealed record PantheonMatchRecordInfo(bool IsWin, int VictoryWaves, int LosingWave, float ScoreChange,
    EPantheonLeagueType LeagueBefore, DateTime MatchDate);

/// <summary>What the end-of-season screen tells of the season that is over.</summary>
public sealed record PantheonPreviousSeasonSummary(string HighestLeagueName, EPantheonLeagueType HighestReachedLeagueType,
    int WonBattlesCount, int LeaguePosition, bool HasPlayedAtLeastOneMatch);
