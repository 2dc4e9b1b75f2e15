using Brimvale.Common.Rewards;

namespace Brimvale.Common.Pantheon;

/// <summary>The league's season, and the player's place in it. Reading the score counts a match that an earlier run left behind.</summary>
public interface IPantheonSeasonService
{
    event Action? OnServerDataChanged;
    event Action? OnHighestLeagueReachedChanged;
    event Action? OnCurrentLeagueChanged;

    /// <summary>Raised when score and league are up to date. A match that was left behind raises neither.</summary>
    event Action? OnRankedBattleWon;

    event Action? OnRankedBattleLost;

    bool ShouldDemoteOnSeasonReset { get; }

    /// <summary>Ranked matches of all seasons.</summary>
    int MatchHistoryCount { get; }

    int SeasonId { get; }

    /// <summary>The highest ever, in any season.</summary>
    EPantheonLeagueType HighestLeagueReached { get; }

    long Score { get; }
    float RatingDeviation { get; }
    float Volatility { get; }

    /// <summary>How the latest matches went, for reports.</summary>
    float LastRatingDelta { get; }

    DateTime LastMatchDate { get; }
    DateTime SeasonEndDate { get; }

    /// <summary>Lowest first.</summary>
    IReadOnlyList<IPantheonSeasonLeagueItem> AllLeagueItems { get; }

    IPantheonSeasonLeagueItem? CurrentLeagueItem { get; }

    /// <summary>What the server said last. Asking for it when there is nothing makes the game ask the server.</summary>
    IPantheonSeasonServerData? SeasonServerData { get; }

    /// <summary>Of the first season whose end the player has not seen.</summary>
    PantheonPreviousSeasonSummary? PreviousSeasonSummary { get; }

    /// <summary>The season that followed it.</summary>
    int PreviousSeasonSummaryId { get; }

    /// <summary>A season has ended whose result the player has not seen.</summary>
    bool ShouldShowSeasonChangedPopup { get; }

    /// <summary>Rates a ranked match.</summary>
    /// <param name="victoryWaves">Waves that the player met after the opponent's fall.</param>
    /// <param name="losingWave">The wave in which the player fell.</param>
    /// <param name="isWin">The opponent fell first.</param>
    void ProcessMatchResult(int victoryWaves, int losingWave, bool isWin);

    void ProcessSeasonReset();

    /// <summary>Takes over what another of the player's devices has played and been paid.</summary>
    Task CatchUp();

    /// <summary>The points that a win would bring on top, for a player who is stronger than their league.</summary>
    float GetBlueStarsScoreBonus(long playerBlueStarsAmount);

    // The course of a ranked match. If the game ends in the middle, the next start counts it from this.
    void MarkBattleStarted();
    void ClearBattleInProgress();
    void UpdateBattleWave(int waveNumber);
    void UpdateBattleIsBonusWave(bool isBonusWave);
    bool IsBattleInProgress();

    /// <summary>Counts a match that an earlier run of the game began and did not end.</summary>
    void ResolveAbandonedBattle();

    /// <summary>This run has counted one.</summary>
    bool HasResolvedAbandonedBattle { get; }

    /// <summary>Also drops the summary.</summary>
    void MarkSeasonChangedPopupShown();

    /// <summary>Nothing in the last league.</summary>
    IPantheonSeasonLeagueItem? TryGetNextLeagueItem();

    // Each of the two changes an older save, once.
    void TryApplyExistingUserPantheonUnlockMigrationIfNeeded();
    void TryApplyScoreMigration_3_2_3();

    bool SetScore(long score);

    // The server's calls. Exactly one of the two callbacks runs.
    void SyncSeason(int leagueId, long score, Action<IPantheonSeasonServerData>? successCallback, Action? failCallback);
    void GetSeasonLeaderboard(int seasonId, Action<IPantheonLeaderboardData>? successCallback, Action? failCallback);
    void EndSeason(int newLeagueId, long score, Action<IPantheonSeasonServerData>? successCallback, Action? failCallback);

    // For testers
    IReadOnlyList<PantheonMatchRecordInfo> DebugGetMatchHistory();
    void DebugSetSeasonConfig(long seasonStartUnix, int seasonLengthDays, Action? successCallback = null, Action? failCallback = null);
    void DebugSetSigma(float sigma);

    /// <summary>Forgets all matches; the number itself is not kept.</summary>
    void DebugSetDelta(float delta);

    bool DebugSetScore(long score);
    void DebugSetRatingDeviation(float ratingDeviation);
}

/// <summary>One step of the ladder.</summary>
public interface IPantheonSeasonLeagueItem
{
    EPantheonLeagueType LeagueType { get; }

    /// <summary>The least score of the league.</summary>
    int StartPoints { get; }

    /// <summary>The least score of the next one.</summary>
    int EndPoints { get; }

    string Name { get; }

    /// <summary>The Roman numeral after the name, or nothing.</summary>
    string NumberString { get; }

    bool IsLastLeague { get; }

    /// <summary>The badge's drawing.</summary>
    string Icon { get; }

    IReadOnlyList<RewardDefinition> SeasonEndRewardDefinitions { get; }
}
