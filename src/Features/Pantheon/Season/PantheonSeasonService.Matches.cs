/*
 * Rates finished ranked matches and remembers whether one is under way. MarkBattleStarted and the
 * wave updates write the running match to _match; ProcessMatchResult clears it, saves the new
 * rating in _repository, enters the league and syncs with the server. When a saved mark was not
 * set by this instance, ResolveAbandonedBattle rates that match from its saved wave. Getters
 * elsewhere in the class call it first, so that they show a score with that match counted.
 */
using Brimvale.Common.Pantheon;

namespace Brimvale.Features.Pantheon;

public sealed partial class PantheonSeasonService
{
    const int MATCH_HISTORY_MAX_COUNT = 150;

    bool _isResolvingAbandonedBattle;
    bool _isBattleMarkedByCurrentSession;

    public event Action? OnRankedBattleWon;
    public event Action? OnRankedBattleLost;

    public bool HasResolvedAbandonedBattle { get; private set; }

    public void ProcessMatchResult(int victoryWaves, int losingWave, bool isWin)
    {
        ClearBattleInProgress();
        // The mark is cleared before this check, so a match that is not rated does not later pass
        // for an abandoned one.
        if (!_cheats.RankingUpdatesEnabled) return;

        (victoryWaves, losingWave) = (Math.Max(0, victoryWaves), Math.Max(0, losingWave));
        var (score, date) = (_repository.GetScore(), _time.ServerNow);
        var leagueBefore = (_currentLeagueItem ?? GetLeagueForScore(score))?.LeagueType ?? EPantheonLeagueType.Wood;
        // The bonus goes by the score before the match, and a loss brings none.
        var bonus = isWin ? BonusAt(score, _blueStars.GetAmount()) : 0;
        var outcome = _calculator.CalculateMatchOutcome(isWin, victoryWaves, losingWave, _ranking);
        var result = _calculator.ProcessMatchResult(score, _repository.GetRatingDeviation(), _repository.GetVolatility(), outcome, isWin,
            victoryWaves, losingWave, date, _repository.GetLastMatchDate(), leagueBefore, _repository.GetMatchHistory());
        var change = bonus + (result.NewScore - score);
        // The saved score is whole and not below zero, while the match record keeps the raw
        // change. From 10 points, a change of -14.6 rounds to -15 and the score becomes 0, but the
        // record says -14.6.
        var newScore = Math.Max(0, score + (long)MathF.Round(change));

        _repository.SetLastMatchDate(date);
        _repository.SetScore(newScore);
        _repository.SetRatingDeviation(result.NewRd);
        _repository.SetVolatility(result.NewVolatility);
        Remember(new PantheonMatchRecordInfo(isWin, victoryWaves, losingWave, change, leagueBefore, date));

        if (GetLeagueForScore(newScore) is not { } league) return;
        EnterLeague(league);
        if (league.LeagueType != leagueBefore) OnCurrentLeagueChanged?.Invoke();
        // Sync reads score and league from the repository, so it must come after SetScore and
        // EnterLeague.
        Sync(TakeAnswer);
        if (_isResolvingAbandonedBattle) return;
        if (isWin) OnRankedBattleWon?.Invoke();
        else OnRankedBattleLost?.Invoke();
    }

    public float GetBlueStarsScoreBonus(long playerBlueStarsAmount) => BonusAt(Score, playerBlueStarsAmount);

    public void MarkBattleStarted()
    {
        _isBattleMarkedByCurrentSession = true;
        _match.SetBattleInProgress(true);
        _match.SetBattleInProgressWave(1);
        _match.SetBattleInProgressIsBonusWave(false);
    }

    public void ClearBattleInProgress()
    {
        _isBattleMarkedByCurrentSession = false;
        _match.SetBattleInProgress(false);
        _match.SetBattleInProgressWave(0);
        _match.SetBattleInProgressIsBonusWave(false);
    }

    public void UpdateBattleWave(int waveNumber) => _match.SetBattleInProgressWave(waveNumber);
    public void UpdateBattleIsBonusWave(bool isBonusWave) => _match.SetBattleInProgressIsBonusWave(isBonusWave);
    public bool IsBattleInProgress() => _repository.IsLoaded() && _match.IsLoaded() && _match.GetBattleInProgress();

    public void ResolveAbandonedBattle()
    {
        // The first flag stops re-entry, since listeners called during the rating may read a
        // getter that leads back here. The second keeps a match that is still being played from
        // being rated as left.
        if (_isResolvingAbandonedBattle || _isBattleMarkedByCurrentSession || !IsBattleInProgress()) return;

        HasResolvedAbandonedBattle = _isResolvingAbandonedBattle = true;
        try
        {
            var wave = Math.Max(0, _match.GetBattleInProgressWave());
            // Leaving in a bonus wave counts as a win with at least one wave won, so a saved wave
            // 0 becomes 1. Leaving in ordinary wave 7 is a loss at wave 7.
            if (_match.GetBattleInProgressIsBonusWave()) ProcessMatchResult(Math.Max(1, wave), 0, isWin: true);
            else ProcessMatchResult(0, wave, isWin: false);
        }
        finally
        {
            _isResolvingAbandonedBattle = false;
        }
    }

    float BonusAt(long score, long blueStars) => _calculator.CalculateBlueStarsScoreBonus(score, blueStars, _config.LeagueConfigs);

    void Remember(PantheonMatchRecordInfo match)
    {
        var total = _repository.GetTotalMatchesPlayed();
        // The newest match goes first, and at most 149 older ones follow it. The total is counted
        // apart, so it goes on rising past the 150 that are kept.
        _repository.SetMatchHistory([match, .. _repository.GetMatchHistory().Take(MATCH_HISTORY_MAX_COUNT - 1)]);
        _repository.SetTotalMatchesPlayed(total + 1);
    }
}
