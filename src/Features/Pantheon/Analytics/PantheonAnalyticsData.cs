/*
 * Holds the counters that outlive a match and the record of the match in play.
 * PantheonAnalyticsData keeps the next match number and two sets of counters, one for the tracked
 * season and one for all seasons, and can merge with another such document.
 * PantheonAnalyticsActiveMatchData collects one match: waves pass from CurrentWave to
 * FinishedWaves, and the counters as they stood at the start stay beside them, so that the finish
 * can add to them.
 */
using System.ComponentModel.DataAnnotations;
using Brimvale.Common.Data;

namespace Brimvale.Features.Pantheon;

/// <summary>What the reports of league matches count.</summary>
public sealed class PantheonAnalyticsData : BaseData
{
    [Range(1, int.MaxValue)] public int NextGameId = 1;
    [Range(0, int.MaxValue)] public int LastActiveGameId;
    [Range(0, int.MaxValue)] public int TrackedSeasonId;

    public PantheonAnalyticsCountersData SeasonAggregates = new();
    public PantheonAnalyticsCountersData LifetimeAggregates = new();

    // The larger counts hold.
    public override void MergeWith(BaseData data)
    {
        var other = (PantheonAnalyticsData)data;
        NextGameId = Math.Max(NextGameId, other.NextGameId);
        LastActiveGameId = Math.Max(LastActiveGameId, other.LastActiveGameId);
        // The set with more games is taken whole, so that wins, waves and seconds still belong to
        // the same games.
        if (other.LifetimeAggregates.GamesCount > LifetimeAggregates.GamesCount) LifetimeAggregates = other.LifetimeAggregates;
        // Tuples compare the season first and the games second: season 4 with 1 game replaces
        // season 3 with 20, and within one season 12 games replace 10. Number and counters move
        // together, so the counters stay with their season.
        if ((other.TrackedSeasonId, other.SeasonAggregates.GamesCount).CompareTo((TrackedSeasonId, SeasonAggregates.GamesCount)) > 0)
            (TrackedSeasonId, SeasonAggregates) = (other.TrackedSeasonId, other.SeasonAggregates);
    }
}

/// <summary>
/// A record, so that a with expression makes a changed copy and leaves the earlier counters as they
/// were.
/// </summary>
public sealed record PantheonAnalyticsCountersData
{
    public int GamesCount;
    public int WonGamesCount;
    public int ForfeitGamesCount;
    public int WavesPlayedCount;
    public int VictoryWavesPlayedCount;
    public int GameDurationSeconds;
}

public sealed class PantheonAnalyticsActiveMatchData
{
    public int SeasonId;
    public int GameId;
    public string HeroId = "";
    public string EnemyHeroId = "";
    public int HeroLevel;
    public int MaxChapterCompleted;

    // Of this match alone, and with all before it in the season and ever
    public int GameDurationSeconds;
    public int GameSeasonDurationSeconds;
    public int PantheonGameDurationSeconds;

    public float DeckResumeBattlePhaseDurationSec;
    public float DeckResumePanelVisibleDurationSec;
    public string StartingCardsJson = "{}";
    public string BarracksJson = "{}";
    public PantheonAnalyticsCountersData SeasonAggregatesAtStart = new();
    public PantheonAnalyticsCountersData LifetimeAggregatesAtStart = new();
    public PantheonAnalyticsCurrentWaveData CurrentWave = new();
    public List<PantheonAnalyticsFinishedWaveData> FinishedWaves = [];
    public List<PantheonAnalyticsTakeAllShownData> TakeAllShown = [];
}

public sealed class PantheonAnalyticsCurrentWaveData
{
    /// <summary>
    /// The first wave is open as soon as the match record exists, before any call of
    /// UpdateCurrentWave.
    /// </summary>
    public int WaveNumber = 1;
    public bool IsBonusWave;
    public int WaveDurationSeconds;
    public int HeroHpStartPercent;
    public List<string> CardIdsShown = [];
    public List<string> PickedCardIds = [];
}

public sealed class PantheonAnalyticsFinishedWaveData
{
    public int WaveNumber;
    public bool IsBonusWave;
    public int HeroHpStartPercent;
    public int HeroHpPercent;
    public int HeroDamageTakenPercent;
    public int EnemyHeroHpPercent;
    public int WaveDurationSeconds;
    public List<string> CardIdsShown = [];
    public List<string> PickedCardIds = [];
}

public sealed class PantheonAnalyticsTakeAllShownData
{
    public string Type = "";
    public int WaveNumber;
    public List<string> CardIds = [];
}
