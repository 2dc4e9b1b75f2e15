/*
 * Holds the player's score and the league that follows from it. The constructor builds the leagues
 * from the config, registers for the loading of both repositories and hooks AskIfDue to the frame
 * tick until Dispose. The score lives in the repository, while _currentLeagueItem and
 * _previousHighestReachedLeague are copies in memory that OnRepositoryLoaded and EnterLeague keep
 * in line with it. Getters that read through Settled first rate an abandoned match. The cheat
 * override changes what the league getters return, not what is saved.
 */
using Brimvale.Common.Cheats;
using Brimvale.Common.Pantheon;
using Brimvale.Common.PlayerLevel;
using Brimvale.Common.Time;

namespace Brimvale.Features.Pantheon;

/// <summary>
/// The player's glory and league. Other files of this class rate the matches and follow the seasons of the server.
/// </summary>
public sealed partial class PantheonSeasonService : IPantheonSeasonService, IDisposable
{
    readonly IPantheonSeasonConfig _config;
    readonly IPantheonRankingConfig _ranking;
    readonly PantheonSeasonRepository _repository;
    readonly PantheonRunningMatchRepository _match;
    readonly IPantheonBackendService _backend;
    readonly IDateTimeService _time;
    readonly IPantheonCheatsService _cheats;
    readonly PantheonRankingCalculator _calculator;
    readonly IBlueStarsService _blueStars;
    readonly PantheonSeasonMigrations _migrations;
    readonly GameClock _clock;
    readonly ILog _log;

    /// <summary>
    /// In the order of the config, which must run from lowest to highest: the next league and the
    /// demotion are found by index, and the last entry has no upper limit.
    /// </summary>
    readonly List<IPantheonSeasonLeagueItem> _leagueItems = [];
    IPantheonSeasonLeagueItem? _currentLeagueItem;
    /// <summary>
    /// The highest league saved so far, held here so that EnterLeague can tell a new record from a
    /// return to a league already reached.
    /// </summary>
    EPantheonLeagueType _previousHighestReachedLeague = EPantheonLeagueType.Wood;

    public PantheonSeasonService(IPantheonSeasonConfig config, IPantheonRankingConfig ranking, PantheonSeasonRepository repository,
        PantheonRunningMatchRepository match, IPantheonBackendService backend, IDateTimeService time, IPantheonCheatsService cheats,
        PantheonRankingCalculator calculator, IBlueStarsService blueStars, PantheonSeasonMigrations migrations, GameClock clock, ILog log)
    {
        (_config, _ranking, _repository, _match) = (config, ranking, repository, match);
        (_backend, _time, _cheats) = (backend, time, cheats);
        (_calculator, _blueStars, _migrations, _clock, _log) = (calculator, blueStars, migrations, clock, log);
        foreach (var league in config.LeagueConfigs)
            _leagueItems.Add(new PantheonSeasonLeagueItem(league, isLastLeague: league == config.LeagueConfigs[^1]));
        migrations.Initialize(this);
        // Registered after the leagues are built, since the callback looks up the league for the
        // saved score.
        repository.WhenLoaded(OnRepositoryLoaded);
        match.WhenLoaded(ResolveAbandonedBattle);
        time.OnFrameTick += AskIfDue;
    }

    public event Action? OnHighestLeagueReachedChanged;
    public event Action? OnCurrentLeagueChanged;

    public bool ShouldDemoteOnSeasonReset => _config.ShouldDemoteOnSeasonReset;
    /// <summary>
    /// Counts the matches played, not the records kept, which stop at a limit.
    /// </summary>
    public int MatchHistoryCount => _repository.GetTotalMatchesPlayed();
    public int SeasonId => _repository.GetSeasonId();
    public DateTime SeasonEndDate => _repository.GetSeasonEndDate();
    public IReadOnlyList<IPantheonSeasonLeagueItem> AllLeagueItems => _leagueItems;
    /// <summary>
    /// Reading this may rate an abandoned match first, with all that follows: saving, events and a
    /// sync.
    /// </summary>
    public long Score => Settled.GetScore();
    public float RatingDeviation => Settled.GetRatingDeviation();
    public float Volatility => Settled.GetVolatility();
    public DateTime LastMatchDate => Settled.GetLastMatchDate();
    public float LastRatingDelta => _calculator.CalculateRatingDelta(_repository.GetMatchHistory(), _ranking);

    public EPantheonLeagueType HighestLeagueReached
    {
        get
        {
            // Read even when the override will replace it, so that an abandoned match is settled
            // either way.
            var highest = Settled.GetHighestReachedLeague();
            return _cheats.IsLeagueOverrideEnabled ? _cheats.LeagueOverride : highest;
        }
    }

    public IPantheonSeasonLeagueItem? CurrentLeagueItem
    {
        get
        {
            ResolveAbandonedBattle();
            // An override that names a league missing from the config falls back to the real one.
            return (_cheats.IsLeagueOverrideEnabled ? FindLeague(_cheats.LeagueOverride) : null) ?? _currentLeagueItem;
        }
    }

    /// <summary>The saved place in the league, with every match counted.</summary>
    PantheonSeasonRepository Settled
    {
        get
        {
            ResolveAbandonedBattle();
            return _repository;
        }
    }

    /// <summary>
    /// Null in the last league, as the index after it lies outside the list.
    /// </summary>
    public IPantheonSeasonLeagueItem? TryGetNextLeagueItem() =>
        CurrentLeagueItem is { } current ? _leagueItems.ElementAtOrDefault(_leagueItems.IndexOf(current) + 1) : null;

    public bool SetScore(long score)
    {
        _repository.SetScore(Math.Max(0, score));
        // Null here means that there are no leagues at all. The score has been saved by then,
        // although the method returns false.
        if (GetLeagueForScore(score) is not { } league) return false;

        EnterLeague(league);
        // Raised even if the league is the same as before, unlike after a match.
        OnCurrentLeagueChanged?.Invoke();
        // The cached leaderboards belong to the old score. Until an answer comes, reading
        // SeasonServerData asks again.
        _seasonServerData = null;
        if (_backend.IsInitialized) Sync(TakeAnswer);
        return true;
    }

    public void TryApplyExistingUserPantheonUnlockMigrationIfNeeded() => _migrations.TryApplyExistingUserPantheonUnlockMigrationIfNeeded();
    public void TryApplyScoreMigration_3_2_3() => _migrations.TryApplyScoreMigration_3_2_3();

    public IReadOnlyList<PantheonMatchRecordInfo> DebugGetMatchHistory() => _repository.GetMatchHistory();
    public void DebugSetSigma(float sigma) => _repository.SetVolatility(sigma);
    public bool DebugSetScore(long score) => SetScore(score);
    public void DebugSetRatingDeviation(float ratingDeviation) => _repository.SetRatingDeviation(Math.Max(0, ratingDeviation));

    public void DebugSetDelta(float delta)
    {
        _repository.SetLastMatchDate(DateTime.MinValue);
        _repository.SetMatchHistory([]);
        _repository.SetTotalMatchesPlayed(0);
    }

    public void Dispose() => _time.OnFrameTick -= AskIfDue;

    // Also after a merge, which may bring another league.
    void OnRepositoryLoaded()
    {
        var before = _currentLeagueItem;
        // The score decides, and the saved league is overwritten to match it.
        _currentLeagueItem = GetLeagueForScore(_repository.GetScore());
        if (_currentLeagueItem != null) _repository.SetLeague(_currentLeagueItem.LeagueType);
        // Must come before ResolveAbandonedBattle, which may enter a league and compare it with
        // this value. With a stale one, a league reached long ago could be announced as a new
        // record.
        _previousHighestReachedLeague = _repository.GetHighestReachedLeague();
        ResolveAbandonedBattle();
        // The first load has no league before it and so raises nothing here.
        if (before != null && before != _currentLeagueItem) OnCurrentLeagueChanged?.Invoke();
    }

    IPantheonSeasonLeagueItem? FindLeague(EPantheonLeagueType type) => _leagueItems.Find(item => item.LeagueType == type);

    /// <summary>
    /// Falls back to the name of the enum value if the config has no such league.
    /// </summary>
    string NameOf(EPantheonLeagueType league) => FindLeague(league)?.Name ?? league.ToString();

    IPantheonSeasonLeagueItem? GetLeagueForScore(long score)
    {
        if (_leagueItems.Count == 0) return null;
        if (score < _leagueItems[0].StartPoints) return _leagueItems[0];
        // The start belongs to a league and the end does not: with leagues of 0 to 100 and 100 to
        // 200, a score of 100 is in the second. A score in a gap between leagues is logged and
        // placed in the last one.
        var league = _leagueItems.Find(item => score >= item.StartPoints && (score < item.EndPoints || item.IsLastLeague));
        if (league == null) _log.Error($"No pantheon season league found for score: {score}. This should not happen");
        return league ?? _leagueItems[^1];
    }

    void EnterLeague(IPantheonSeasonLeagueItem league)
    {
        _currentLeagueItem = league;
        _repository.SetLeague(league.LeagueType);
        // Compares enum values, so their numbers must rise with the leagues. After a fall and a
        // climb back, the current league changes but the highest is neither saved nor announced
        // again.
        if (league.LeagueType <= _previousHighestReachedLeague) return;
        _previousHighestReachedLeague = league.LeagueType;
        _repository.SetHighestReachedLeague(league.LeagueType);
        OnHighestLeagueReachedChanged?.Invoke();
    }
}
