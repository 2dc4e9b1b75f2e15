/*
 * Keeps the player's season in step with the server's. Calls that send a score go through
 * SendInTurn, one at a time, and TakeAnswer decides whether an answer is kept, leads back to an
 * earlier season or turns to a new one. Turning sums up the old season, resets the rating and lets
 * CloseSeason send EndSeason, followed by a sync. AskIfDue starts asks on frame ticks, and reading
 * SeasonServerData can start one too; _isAsking, _isSeasonTransitionInProgress and _nextTryAt hold
 * them back.
 */
using Brimvale.Common.Pantheon;

namespace Brimvale.Features.Pantheon;

public sealed partial class PantheonSeasonService
{
    const double SecondsBetweenTries = 15;

    // The server keeps the score that reaches it last, so each call waits for the answer to the one before.
    readonly Queue<Action> _calls = [];

    IPantheonSeasonServerData? _seasonServerData;
    bool _isSeasonTransitionInProgress;
    bool _isAsking;

    /// <summary>The score that the server has last confirmed to this run of the game.</summary>
    long? _scoreKnownToServer;

    double _nextTryAt;

    public event Action? OnServerDataChanged;

    public IPantheonSeasonServerData? SeasonServerData
    {
        // Reading this can rate an abandoned match and send a request. It may return null while
        // the answer is awaited, so callers should listen to OnServerDataChanged as well.
        get
        {
            ResolveAbandonedBattle();
            if (_seasonServerData == null) Ask();
            return _seasonServerData;
        }
    }

    /// <summary>
    /// The name is looked up anew from the league type at each read, which makes a new copy each
    /// time; compare summaries by value, not by reference.
    /// </summary>
    public PantheonPreviousSeasonSummary? PreviousSeasonSummary => _repository.GetPreviousSeasonSummary() is { } summary
        ? summary with { HighestLeagueName = NameOf(summary.HighestReachedLeagueType) }
        : null;

    public int PreviousSeasonSummaryId => _repository.GetPreviousSeasonSummaryId();
    public bool ShouldShowSeasonChangedPopup => PreviousSeasonSummary != null;

    public Task CatchUp() => _repository.CatchUp();

    public void MarkSeasonChangedPopupShown() => _repository.SetLastSeasonPopupShown();

    public void ProcessSeasonReset()
    {
        ClearBattleInProgress();
        if (ShouldDemoteOnSeasonReset)
        {
            // Goes one league down but not below the first: index 3 becomes 2, and 0 stays 0. An
            // unknown league has index -1 and also ends at 0.
            _currentLeagueItem = _leagueItems.ElementAtOrDefault(Math.Max(0, _leagueItems.IndexOf(_currentLeagueItem!) - 1));
            _repository.SetScore(_currentLeagueItem?.StartPoints ?? 0);
            _repository.SetLeague(_currentLeagueItem?.LeagueType ?? EPantheonLeagueType.Wood);
        }

        _repository.SetRatingDeviation(_ranking.DefaultRd);
        _repository.SetVolatility(_ranking.DefaultVolatility);
        _repository.SetLastMatchDate(DateTime.MinValue);
        _repository.SetMatchHistory([]);
        // Raised last, so that listeners find the score, league and rating already reset.
        if (ShouldDemoteOnSeasonReset) OnCurrentLeagueChanged?.Invoke();
    }

    public void SyncSeason(int leagueId, long score, Action<IPantheonSeasonServerData>? successCallback, Action? failCallback) =>
        SendInTurn((onAnswer, onFailure) => _backend.SyncSeason(leagueId, score, onAnswer, onFailure), successCallback, failCallback);

    public void GetSeasonLeaderboard(int seasonId, Action<IPantheonLeaderboardData>? successCallback, Action? failCallback) =>
        _backend.GetSeasonLeaderboard(seasonId, successCallback, failCallback);

    public void EndSeason(int newLeagueId, long score, Action<IPantheonSeasonServerData>? successCallback, Action? failCallback) =>
        SendInTurn((onAnswer, onFailure) => _backend.EndSeason(newLeagueId, score, onAnswer, onFailure), successCallback, failCallback);

    public void DebugSetSeasonConfig(
        long seasonStartUnix, int seasonLengthDays, Action? successCallback = null, Action? failCallback = null) =>
        _backend.DebugSetSeasonConfig(seasonStartUnix, seasonLengthDays, () =>
        {
            _repository.ForgetLaterSeasons();
            successCallback?.Invoke();
        }, failCallback);

    void SendInTurn(Action<Action<IPantheonSeasonServerData>, Action> call, Action<IPantheonSeasonServerData>? onAnswer, Action? onFailure)
    {
        // A call stays at the head of the queue while it runs, so a count of 1 means that nothing
        // else is under way. With A running, B makes the count 2 and waits until A's Finish starts
        // it. The backend must report each call once, by answer or by failure, for the queue to
        // move on properly.
        _calls.Enqueue(() => call(answer => Finish(() => onAnswer?.Invoke(answer)), () => Finish(onFailure)));
        if (_calls.Count == 1) _calls.Peek()();

        void Finish(Action? follow)
        {
            try
            {
                // Runs before the dequeue, so a call made inside the callback queues up behind
                // this one. The finally block moves the queue on even if the callback throws.
                follow?.Invoke();
            }
            finally
            {
                _calls.Dequeue();
                if (_calls.TryPeek(out var next)) next();
            }
        }
    }

    /// <summary>
    /// At the start of the game, when the season is over, and for a result that the server has missed; but never in the middle of a match.
    /// </summary>
    void AskIfDue()
    {
        if (_isBattleMarkedByCurrentSession || !_time.ServerTimeAvailable || _calls.Count > 0) return;
        // The known score is null until a first answer, which differs from any saved score. Later,
        // 1200 confirmed against 1230 saved makes an ask due.
        var hasMissed = _repository.IsLoaded() && _scoreKnownToServer != _repository.GetScore();
        if (_seasonServerData == null || hasMissed || _time.ServerNow >= _seasonServerData.EndTime) Ask();
    }

    void Ask()
    {
        if (_isAsking || _isSeasonTransitionInProgress || _currentLeagueItem == null || !_backend.IsInitialized) return;
        // This spaces out asks from the frame tick and from the getter alike. Match results call
        // Sync directly and do not wait for it.
        if (_clock.RealTime < _nextTryAt) return;

        _isAsking = true;
        _nextTryAt = _clock.RealTime + SecondsBetweenTries;
        Sync(answer =>
        {
            // Cleared before the answer is handled, so an exception there cannot block later asks.
            _isAsking = false;
            TakeAnswer(answer);
        }, () => _isAsking = false);
    }

    void Sync(Action<IPantheonSeasonServerData> onAnswer, Action? onFailure = null)
    {
        // Taken when the call is queued, not when it is answered. If the score changes in between,
        // the confirmed value is still the one sent, and AskIfDue sees the difference.
        var score = _repository.GetScore();
        SyncSeason((int)_repository.GetLeague(), score, answer =>
        {
            _scoreKnownToServer = score;
            onAnswer(answer);
        }, onFailure);
    }

    void TakeAnswer(IPantheonSeasonServerData answer)
    {
        if (answer.State == EPantheonSeasonState.DISABLED) return;
        // With 7 as the latest season saved here, an answer for 8 turns the season, an ongoing 6
        // goes back to it, and 7 is simply kept. Going back reloads the league, since the score
        // may be another.
        if (answer.CurrentSeasonId > _repository.GetLatestSeasonId())
        {
            TurnSeason(answer);
            return;
        }

        if (answer.CurrentSeasonId < _repository.GetLatestSeasonId() && answer.State == EPantheonSeasonState.ONGOING)
        {
            _repository.ReturnTo(answer.CurrentSeasonId, _time.ServerNow);
            OnRepositoryLoaded();
        }

        Keep(answer);

        // The game has moved on already, but the server has not heard of it.
        if (answer.State == EPantheonSeasonState.FINISHED && !_isSeasonTransitionInProgress) CloseSeason();
    }

    void Keep(IPantheonSeasonServerData answer)
    {
        _seasonServerData = answer;
        _repository.SetSeasonId(answer.CurrentSeasonId);
        _repository.SetSeasonEndDate(answer.EndTime);
        OnServerDataChanged?.Invoke();
    }

    void TurnSeason(IPantheonSeasonServerData answer)
    {
        // Must come before the reset, which empties the match history. Summed up afterwards, the
        // season would seem unplayed and no summary would be saved.
        var summary = Summarise(answer);
        // The old data is dropped, so that SeasonServerData does not show the last season while
        // the new one is being opened.
        _seasonServerData = null;
        _repository.LeaveSeason(_time.ServerNow);
        _repository.SetSeasonId(answer.CurrentSeasonId);
        _repository.SetSeasonEndDate(answer.EndTime);

        if (summary.HasPlayedAtLeastOneMatch) _repository.AddPreviousSeasonSummary(summary);
        ProcessSeasonReset();
        // If the repository resumes a season, the league in memory must be worked out again from
        // its score. This comes before CloseSeason, which sends that score and league.
        if (_repository.TryResumeSeason(hasPlayedSince: summary.HasPlayedAtLeastOneMatch)) OnRepositoryLoaded();
        CloseSeason();
    }

    PantheonPreviousSeasonSummary Summarise(IPantheonSeasonServerData answer)
    {
        var (highest, matches) = (_repository.GetHighestReachedLeague(), _repository.GetMatchHistory());
        // The final place comes from the league's leaderboard, not the whole season's, and is 0 if
        // the player is not on it.
        var rank = answer.SeasonLeagueLeaderboardData?.PlayerLeaderboardItem?.RankedUserInfo.GetRank() ?? 0;
        return new(NameOf(highest), highest, matches.Count(match => match.IsWin), rank, matches.Count > 0);
    }

    /// <summary>Tells the server where the player begins the new season, and asks how it stands.</summary>
    void CloseSeason()
    {
        // While this is set, Ask does nothing and TakeAnswer does not close the season a second
        // time. Each way out below must clear it.
        _isSeasonTransitionInProgress = true;
        EndSeason((int)_repository.GetLeague(), _repository.GetScore(), answer =>
        {
            if (answer.State == EPantheonSeasonState.DISABLED) _isSeasonTransitionInProgress = false;
            else Sync(FinishTransition, () => Fail("Pantheon season rollover sync failed after EndSeason. "
                + "Leaderboards may stay outdated until the next sync."));
        }, () => Fail("Pantheon season rollover completed locally, but EndSeason failed. Server data will refresh on the next sync."));

        void FinishTransition(IPantheonSeasonServerData answer)
        {
            _isSeasonTransitionInProgress = false;
            // Keeps the answer directly instead of through TakeAnswer, so that a state of FINISHED
            // does not start another EndSeason.
            if (answer.State != EPantheonSeasonState.DISABLED) Keep(answer);
        }

        void Fail(string message)
        {
            _isSeasonTransitionInProgress = false;
            _log.Warning(message);
        }
    }
}
