/*
 * Gives access to the player's saved season state and keeps the rules that tie its fields
 * together. Plain setters go through Change, while methods that replace a collection or move
 * between seasons work on the data directly. Loading ends in Mend whether or not data was found,
 * so the rating values are usable afterwards. SeasonId may lag behind LatestSeasonId, the season
 * that the game is in, and summaries are filed under the latter.
 */
using Brimvale.Common.Data;
using Brimvale.Common.Pantheon;

namespace Brimvale.Features.Pantheon;

public sealed class PantheonSeasonRepository(IDataHandler handler, PantheonSeasonData data, IPantheonRankingConfig ranking)
    : DataRepository<PantheonSeasonData>(handler, data)
{
    public int GetSeasonId() => _data.SeasonId;

    public void SetSeasonId(int seasonId)
    {
        Change(ref _data.SeasonId, seasonId);
        // The latest season only rises here: setting season 4 while the latest is 5 leaves it at
        // 5.
        Change(ref _data.LatestSeasonId, Math.Max(_data.LatestSeasonId, seasonId));
    }

    public int GetLatestSeasonId() => _data.LatestSeasonId;

    /// <summary>
    /// Changes only the data in memory; unlike ReturnTo, it does not call Save.
    /// </summary>
    public void LeaveSeason(DateTime now) => _data.LeaveSeason(now);

    public bool TryResumeSeason(bool hasPlayedSince)
    {
        if (!_data.TryResumeSeason(hasPlayedSince)) return false;
        Save();
        return true;
    }

    public void ReturnTo(int seasonId, DateTime now)
    {
        _data.ReturnTo(seasonId, now);
        Save();
    }

    /// <summary>For testers, who move the seasons of everybody: those that come after this one have never been.</summary>
    public void ForgetLaterSeasons()
    {
        _data.LatestSeasonId = _data.SeasonId;
        // AddPreviousSeasonSummary ignores seasons up to this id, so leaving it high would swallow
        // the results of the seasons to come.
        _data.LastSeasonPopupShownForSeasonId = Math.Min(_data.LastSeasonPopupShownForSeasonId, _data.SeasonId);
        Save();
    }

    public EPantheonLeagueType GetLeague() => _data.League;
    public void SetLeague(EPantheonLeagueType league) => Change(ref _data.League, league);
    public EPantheonLeagueType GetHighestReachedLeague() => _data.HighestReachedLeague;
    public void SetHighestReachedLeague(EPantheonLeagueType league) => Change(ref _data.HighestReachedLeague, league);
    /// <summary>
    /// A negative stored score reads as 0.
    /// </summary>
    public long GetScore() => Math.Max(0, _data.Score);
    public void SetScore(long score) => Change(ref _data.Score, score);
    public float GetRatingDeviation() => _data.RatingDeviation;
    public void SetRatingDeviation(float ratingDeviation) => Change(ref _data.RatingDeviation, ratingDeviation);
    public float GetVolatility() => _data.Volatility;
    public void SetVolatility(float volatility) => Change(ref _data.Volatility, volatility);
    public DateTime GetLastMatchDate() => _data.LastMatchDate;
    public void SetLastMatchDate(DateTime lastMatchDate) => Change(ref _data.LastMatchDate, lastMatchDate);
    public int GetTotalMatchesPlayed() => _data.TotalMatchesPlayed;
    public void SetTotalMatchesPlayed(int total) => Change(ref _data.TotalMatchesPlayed, Math.Max(0, total));
    public IReadOnlyList<PantheonMatchRecordInfo> GetMatchHistory() => _data.MatchHistory;

    public void SetMatchHistory(List<PantheonMatchRecordInfo>? matchHistory)
    {
        _data.MatchHistory = matchHistory ?? [];
        // The total spans all seasons, so a shorter history does not lower it: 12 played and 3
        // records stay 12.
        _data.TotalMatchesPlayed = Math.Max(_data.TotalMatchesPlayed, _data.MatchHistory.Count);
        Save();
    }

    public DateTime GetSeasonEndDate() => _data.SeasonEndDate;
    public void SetSeasonEndDate(DateTime seasonEndDate) => Change(ref _data.SeasonEndDate, seasonEndDate);

    /// <summary>The first that has not been shown yet, on whichever device.</summary>
    public PantheonPreviousSeasonSummary? GetPreviousSeasonSummary() => _data.PreviousSeasonSummaries.FirstOrDefault().Value;

    /// <summary>
    /// The dictionary is sorted, so the first key is the earliest season waiting. With none
    /// waiting, the latest season's id is returned.
    /// </summary>
    public int GetPreviousSeasonSummaryId() => _data.PreviousSeasonSummaries.Keys.FirstOrDefault(_data.LatestSeasonId);

    /// <summary>It ended with the season that is now the latest, unless a wrong clock had ended it before.</summary>
    public void AddPreviousSeasonSummary(PantheonPreviousSeasonSummary summary)
    {
        // If the result filed under season 5 has been shown and the latest is still 5, a second
        // one is dropped, so the player is not told of the same end twice.
        if (_data.LatestSeasonId <= _data.LastSeasonPopupShownForSeasonId) return;
        _data.PreviousSeasonSummaries[_data.LatestSeasonId] = summary;
        Save();
    }

    /// <summary>Also drops the summary.</summary>
    public void SetLastSeasonPopupShown()
    {
        // The id has to be read before the removal; afterwards the first key would be that of the
        // next summary.
        _data.LastSeasonPopupShownForSeasonId = GetPreviousSeasonSummaryId();
        _data.PreviousSeasonSummaries.Remove(_data.LastSeasonPopupShownForSeasonId);
        Save();
    }

    public bool GetExistingUserBlueStarsInitialScoreApplied() => _data.ExistingUserBlueStarsInitialScoreApplied;

    public void SetExistingUserBlueStarsInitialScoreApplied(bool applied) =>
        Change(ref _data.ExistingUserBlueStarsInitialScoreApplied, applied);

    public bool GetScoreMigration_3_2_3_Applied() => _data.ScoreMigration_3_2_3_Applied;
    public void SetScoreMigration_3_2_3_Applied(bool applied) => Change(ref _data.ScoreMigration_3_2_3_Applied, applied);

    protected override void OnDataNotFound() => Mend();
    protected override void OnDataFound() => Mend();

    /// <summary>
    /// Repairs the data after loading. New data has 0 for deviation and volatility, which IsUsable
    /// rejects, so a new player gets the configured defaults here.
    /// </summary>
    void Mend()
    {
        if (!IsUsable(_data.RatingDeviation)) SetRatingDeviation(ranking.DefaultRd);
        if (!IsUsable(_data.Volatility)) SetVolatility(ranking.DefaultVolatility);
        SetTotalMatchesPlayed(Math.Max(_data.TotalMatchesPlayed, _data.MatchHistory.Count));
        // Setting the id to itself is not idle: it raises a LatestSeasonId that lags. Data with
        // season 7 and the initial latest of 1 ends with 7 in both.
        SetSeasonId(_data.SeasonId);
    }

    /// <summary>
    /// NaN fails the first comparison, and infinity the second test.
    /// </summary>
    static bool IsUsable(float number) => number > 0 && float.IsFinite(number);
}
