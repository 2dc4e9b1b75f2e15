/*
 * Follows a league match from start to finish and sends events for both and for unlocked units.
 * StartGame stores a match record with a snapshot of the counters, the Register methods and the
 * second tick fill it, and FinishGame adds the match to the snapshot, reports it and clears the
 * record. Counters live in the repository and the match in the running store, so a match can
 * outlive the run it began in. Such a match is pending, and is settled before a new one is
 * recorded.
 */
using Brimvale.Common.Analytics;
using Brimvale.Common.Battle;
using Brimvale.Common.Campaign;
using Brimvale.Common.Heroes;
using Brimvale.Common.Pantheon;
using Brimvale.Common.PlayerLevel;
using Brimvale.Common.Time;
using Brimvale.Engine.Injection;

namespace Brimvale.Features.Pantheon;

public sealed class PantheonAnalyticsService(IAnalyticsService analytics, PantheonAnalyticsRepository repository,
    PantheonRunningMatchRepository running, IPantheonService league, IPantheonSeasonService season, IPantheonUnitsService units,
    IHeroesService heroes, IBlueStarsService blueStars, IMainChapterInfoProvider chapters, IDateTimeService time,
    PantheonMatchDescriptions descriptions)
    : IPantheonAnalyticsService, IInitializable, IDisposable
{
    const string GAME_START_EVENT_NAME = "pantheon_game_start";
    const string GAME_FINISH_EVENT_NAME = "pantheon_game_finish";
    const string UNIT_UNLOCKED_EVENT_NAME = "pantheon_unit_unlocked";

    /// <summary>A match of an earlier run waits to be reported.</summary>
    bool _shouldResolvePendingMatch;

    /// <summary>
    /// Set while the season settles the abandoned battle, so that a tick or a StartGame coming in
    /// meanwhile does not settle it twice.
    /// </summary>
    bool _isResolvingPendingMatch;

    /// <summary>None while an earlier run's match waits.</summary>
    PantheonAnalyticsActiveMatchData? Match => _shouldResolvePendingMatch ? null : running.GetActiveMatch();

    /// <summary>
    /// Both documents are needed: the counters come from one and the match from the other. Until
    /// then starts, finishes, wave records and ticks are dropped, not queued.
    /// </summary>
    bool IsLoaded => repository.IsLoaded() && running.IsLoaded();

    string LeagueId => season.CurrentLeagueItem?.LeagueType.ToString().ToLowerInvariant() ?? "";

    public void Initialize()
    {
        time.OnSecondTick += HandleSecondTick;
        units.OnUnitUnlocked += HandleUnitUnlocked;
        running.WhenLoaded(FindPendingMatch);
    }

    public void Dispose()
    {
        time.OnSecondTick -= HandleSecondTick;
        units.OnUnitUnlocked -= HandleUnitUnlocked;
    }

    public void StartGame()
    {
        if (!IsLoaded) return;
        // The order matters: a new season first empties its counters, then a leftover match is
        // added to the totals, and the snapshot below is taken after both.
        FollowSeason();
        ResolvePendingMatch();
        if (running.GetActiveMatch() != null) return;

        var (hero, opponent) = (IdOf(league.GetPlayerHeroDefinition()), IdOf(league.GetOpponentHeroDefinition()));
        var (seasonCounters, allCounters) = (repository.GetSeasonAggregates(), repository.GetLifetimeAggregates());
        PantheonAnalyticsActiveMatchData match = new()
        {
            SeasonId = season.SeasonId,
            GameId = repository.GetNextGameId(),
            HeroId = hero,
            EnemyHeroId = opponent,
            HeroLevel = heroes.GetHeroServiceItem(hero)?.GetLevel() ?? 0,
            MaxChapterCompleted = chapters.GetTopCompletedChapter(),
            GameSeasonDurationSeconds = seasonCounters.GameDurationSeconds,
            PantheonGameDurationSeconds = allCounters.GameDurationSeconds,
            StartingCardsJson = descriptions.OfStartingCards(hero),
            BarracksJson = descriptions.OfBarracks(),
            SeasonAggregatesAtStart = seasonCounters with { },
            LifetimeAggregatesAtStart = allCounters with { },
        };
        // Moves on at the start and not at the finish, so a match that is dropped without a report
        // still uses up its number.
        repository.SetNextGameId(match.GameId + 1);
        repository.SetLastActiveGameId(match.GameId);
        running.SetActiveMatch(match);
        Track(GAME_START_EVENT_NAME, new()
        {
            ["season_id"] = match.SeasonId,
            ["game_id"] = match.GameId,
            ["league_id"] = LeagueId,
            ["hero_id"] = hero,
            ["enemy_hero_id"] = opponent,
            ["hero_level"] = match.HeroLevel,
            ["blue_star_count"] = blueStars.GetAmount(),
            ["max_chapter_completed"] = match.MaxChapterCompleted,
            ["score"] = season.Score,
            ["rating_deviation"] = season.RatingDeviation,
            ["volatility"] = season.Volatility,
            ["winrate_window"] = season.LastRatingDelta,
        });
    }

    /// <summary>
    /// The wave number comes from the finished list: with two waves finished this opens wave 3. A
    /// second call before that wave completes opens wave 3 afresh, without the cards, start health
    /// and seconds gathered so far.
    /// </summary>
    public void UpdateCurrentWave(bool isBonusWave) => Record(match =>
        match.CurrentWave = new() { WaveNumber = match.FinishedWaves.Count + 1, IsBonusWave = isBonusWave });

    public void RegisterCurrentWaveHeroStartHp(int heroHpStartPercent) =>
        Record(match => match.CurrentWave.HeroHpStartPercent = Percent(heroHpStartPercent));

    public void RegisterCompletedWave(int heroHpPercent, int enemyHeroHpPercent, int heroDamageTakenPercent) => Record(match =>
    {
        var wave = match.CurrentWave;
        if (HasFinished(match, wave.WaveNumber)) return;
        // Lists are copied and the seconds fixed here, because CurrentWave goes on collecting
        // cards and ticking until the next UpdateCurrentWave. Health is held between 0 and 100,
        // but damage has no upper bound, so 130 stays 130.
        match.FinishedWaves.Add(new()
        {
            WaveNumber = wave.WaveNumber,
            IsBonusWave = wave.IsBonusWave,
            HeroHpStartPercent = Percent(wave.HeroHpStartPercent),
            HeroHpPercent = Percent(heroHpPercent),
            EnemyHeroHpPercent = Percent(enemyHeroHpPercent),
            HeroDamageTakenPercent = Math.Max(0, heroDamageTakenPercent),
            WaveDurationSeconds = wave.WaveDurationSeconds,
            CardIdsShown = [.. wave.CardIdsShown],
            PickedCardIds = [.. wave.PickedCardIds],
        });
    });

    public void RegisterSkillSelectionCardsShown(IReadOnlyList<string>? cardIds) =>
        Record(match => match.CurrentWave.CardIdsShown.AddRange(Named(cardIds)));

    public void RegisterPickedCards(IReadOnlyList<string>? cardIds) =>
        Record(match => match.CurrentWave.PickedCardIds.AddRange(Named(cardIds)));

    public void RegisterTakeAllShown(TakeAllData? takeAllData)
    {
        if (takeAllData == null) return;
        Record(match => match.TakeAllShown.Add(new()
        {
            Type = takeAllData.TakeAllType,
            WaveNumber = match.CurrentWave.WaveNumber,
            CardIds = [.. takeAllData.CardIds],
        }));
    }

    // It comes with every frame, and is saved with the next second.
    public void SetDeckResumeVisibilityData(float battlePhaseDurationSec, float panelVisibleDurationSec)
    {
        if (Match is not { } match) return;
        match.DeckResumeBattlePhaseDurationSec = battlePhaseDurationSec;
        match.DeckResumePanelVisibleDurationSec = panelVisibleDurationSec;
    }

    public void FinishGame(bool isWon, bool isForfeit)
    {
        // Reads the store and not Match, which is null while a match is pending:
        // ResolvePendingMatch relies on this to finish that very match. A second finish finds no
        // match and does nothing.
        if (!IsLoaded || running.GetActiveMatch() is not { } match) return;
        FollowSeason();
        List<bool> waves = [.. match.FinishedWaves.Select(wave => wave.IsBonusWave)];
        // A wave cut short counts as played. With waves 1 and 2 finished and bonus wave 3 running,
        // there are 2 ordinary waves and 1 bonus wave; if wave 3 is already in the list, it is not
        // added twice.
        if (!HasFinished(match, match.CurrentWave.WaveNumber)) waves.Add(match.CurrentWave.IsBonusWave);
        var victoryWaves = waves.Count(isBonus => isBonus);
        var ordinaryWaves = waves.Count - victoryWaves;
        // Totals grow from the snapshot of the start and not from the stored counters, so working
        // them out again for the same match gives the same result.
        var seasonCounters = Count(match.SeasonAggregatesAtStart, match.GameSeasonDurationSeconds);
        var allCounters = Count(match.LifetimeAggregatesAtStart, match.PantheonGameDurationSeconds);
        Track(GAME_FINISH_EVENT_NAME, new()
        {
            ["season_id"] = match.SeasonId,
            ["game_id"] = match.GameId,
            ["league_id"] = LeagueId,
            ["hero_id"] = match.HeroId,
            ["enemy_hero_id"] = match.EnemyHeroId,
            ["blue_star_count"] = blueStars.GetAmount(),
            ["hero_level"] = match.HeroLevel,
            ["max_chapter_completed"] = match.MaxChapterCompleted,
            ["starting_cards"] = match.StartingCardsJson,
            ["barracks"] = match.BarracksJson,
            ["score"] = season.Score,
            ["rating_deviation"] = season.RatingDeviation,
            ["volatility"] = season.Volatility,
            ["winrate_window"] = season.LastRatingDelta,
            ["game_duration"] = match.GameDurationSeconds,
            ["game_season_duration"] = match.GameSeasonDurationSeconds,
            ["pantheon_game_duration"] = match.PantheonGameDurationSeconds,
            ["is_won"] = isWon,
            ["is_forfeit"] = isForfeit,
            ["season_games_count"] = seasonCounters.GamesCount,
            ["pantheon_games_count"] = allCounters.GamesCount,
            ["season_won_games_count"] = seasonCounters.WonGamesCount,
            ["season_forfeit_games_count"] = seasonCounters.ForfeitGamesCount,
            ["pantheon_won_games_count"] = allCounters.WonGamesCount,
            ["pantheon_forfeit_games_count"] = allCounters.ForfeitGamesCount,
            ["waves_played_count"] = ordinaryWaves,
            ["season_waves_played_count"] = seasonCounters.WavesPlayedCount,
            ["pantheon_waves_played_count"] = allCounters.WavesPlayedCount,
            ["victory_waves_played_count"] = victoryWaves,
            ["season_victory_waves_played_count"] = seasonCounters.VictoryWavesPlayedCount,
            ["pantheon_victory_waves_played_count"] = allCounters.VictoryWavesPlayedCount,
            ["wave_finish"] = descriptions.OfWaves(match.FinishedWaves),
            ["take_all_shown"] = PantheonMatchDescriptions.OfTakeAllOffers(match.TakeAllShown),
        });

        // A match begun in season 3 and finished in season 4 reports the totals of season 3 but
        // leaves the stored ones of season 4 untouched, as FollowSeason has already switched them.
        // The lifetime totals take the match either way.
        if (season.SeasonId == match.SeasonId) repository.SetSeasonAggregates(seasonCounters);
        repository.SetLifetimeAggregates(allCounters);
        repository.SetLastActiveGameId(match.GameId);
        running.ClearActiveMatch();
        // A direct call can finish a pending match too; with the flag left set, the next tick or
        // start would ask the season to settle it again.
        _shouldResolvePendingMatch = false;

        // Adds one match to the counters. The seconds replace the old total, since they already
        // include it: 600 before and a match of 45 arrive here as 645. Bonus waves enter the
        // totals when the match is won; after a loss they are left out.
        PantheonAnalyticsCountersData Count(PantheonAnalyticsCountersData before, int seconds) => before with
        {
            GamesCount = before.GamesCount + 1,
            WonGamesCount = before.WonGamesCount + (isWon ? 1 : 0),
            ForfeitGamesCount = before.ForfeitGamesCount + (isForfeit ? 1 : 0),
            WavesPlayedCount = before.WavesPlayedCount + ordinaryWaves,
            VictoryWavesPlayedCount = before.VictoryWavesPlayedCount + (isWon ? victoryWaves : 0),
            GameDurationSeconds = seconds,
        };
    }

    static string IdOf(IHeroDefinition? hero) => hero?.GetDefinitionId() ?? "";
    static int Percent(int value) => Math.Clamp(value, 0, 100);
    static IEnumerable<string> Named(IReadOnlyList<string>? cardIds) => (cardIds ?? []).Where(id => !string.IsNullOrEmpty(id));

    static bool HasFinished(PantheonAnalyticsActiveMatchData match, int wave) =>
        match.FinishedWaves.Exists(finished => finished.WaveNumber == wave);

    /// <summary>
    /// Applies one change to the current match and saves it. Without loaded data or a match, or
    /// while an earlier one is pending, the change is dropped, so a leftover record keeps what it
    /// had.
    /// </summary>
    void Record(Action<PantheonAnalyticsActiveMatchData> change)
    {
        if (!IsLoaded || Match is not { } match) return;
        change(match);
        running.Save();
    }

    void Track(string name, Dictionary<string, object> properties) =>
        analytics.TrackCustomEvent(name, "custom", EAnalyticaProviderType.ZarnokAnalytics, properties);

    // The season's document is loaded a little later, so the match is reported with the first second.
    void FindPendingMatch()
    {
        // Must not run again: a later load event would take the match of this run for a leftover
        // one, which could then be forfeited.
        running.OnRepositoryDataLoaded -= FindPendingMatch;
        _shouldResolvePendingMatch = running.GetActiveMatch() != null;
    }

    void FollowSeason()
    {
        // Any difference counts as a new season, not just a higher number. The counters then start
        // from zero; otherwise the next snapshot would carry the old season's games into the new
        // one.
        if (!IsLoaded || season.SeasonId == repository.GetTrackedSeasonId()) return;
        repository.SetTrackedSeasonId(season.SeasonId);
        repository.SetSeasonAggregates(new());
    }

    void ResolvePendingMatch()
    {
        if (!_shouldResolvePendingMatch || _isResolvingPendingMatch) return;
        _isResolvingPendingMatch = true;
        try
        {
            // The season may have counted it already, when something asked for the score.
            season.ResolveAbandonedBattle();
            // Once the season has settled the battle, the match is reported as a forfeited loss.
            // Otherwise its record is dropped, with no event and no change to the counters.
            if (season.HasResolvedAbandonedBattle) FinishGame(isWon: false, isForfeit: true);
            else running.ClearActiveMatch();
            _shouldResolvePendingMatch = false;
        }
        finally
        {
            // Reset even when settling throws. The pending flag then stays set, so the next tick
            // tries again.
            _isResolvingPendingMatch = false;
        }
    }

    void HandleSecondTick()
    {
        if (!IsLoaded) return;
        ResolvePendingMatch();
        if (running.GetActiveMatch() is not { } match) return;
        match.GameDurationSeconds++;
        match.GameSeasonDurationSeconds++;
        match.PantheonGameDurationSeconds++;
        match.CurrentWave.WaveDurationSeconds++;
        running.Save();
    }

    void HandleUnitUnlocked(IPantheonUnitServiceItem unit)
    {
        if (!IsLoaded) return;
        FollowSeason();
        // Between matches the unlock carries the number of the last match begun, or 0 when there
        // has been none.
        Track(UNIT_UNLOCKED_EVENT_NAME, new()
        {
            ["season_id"] = season.SeasonId,
            ["game_id"] = running.GetActiveMatch()?.GameId ?? repository.GetLastActiveGameId(),
            ["league_id"] = LeagueId,
            ["hero_id"] = IdOf(league.GetPlayerHeroDefinition()),
            ["unit_id"] = unit.DefinitionId,
            ["max_chapter_completed"] = chapters.GetTopCompletedChapter(),
        });
    }
}
