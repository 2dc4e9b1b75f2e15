using Brimvale.Common.Rewards;

namespace Brimvale.Common.Pantheon;

/// <summary>The league's season, and the player's place in it.</summary>
public interface IPantheonSeasonService
{
    event Action? OnRankedBattleWon;

    event Action? OnRankedBattleLost;

    IReadOnlyList<IPantheonSeasonLeagueItem> AllLeagueItems { get; }

    /// <summary>League battles played, in all seasons.</summary>
    int MatchHistoryCount { get; }

    /// <summary>A season has ended whose result the player has not seen.</summary>
    bool ShouldShowSeasonChangedPopup { get; }

    PantheonPreviousSeasonSummary? PreviousSeasonSummary { get; }

    /// <summary>Also drops the summary.</summary>
    void MarkSeasonChangedPopupShown();

    // Each of the two changes an older save, once.
    void TryApplyExistingUserPantheonUnlockMigrationIfNeeded();
    void TryApplyScoreMigration_3_2_3();
}

/// <summary>One step of the ladder.</summary>
public interface IPantheonSeasonLeagueItem
{
    EPantheonLeagueType LeagueType { get; }
    string Name { get; }
    IReadOnlyList<RewardDefinition?> SeasonEndRewardDefinitions { get; }
}
