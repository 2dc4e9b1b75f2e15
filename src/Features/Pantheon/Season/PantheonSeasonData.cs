using System.ComponentModel.DataAnnotations;
using Brimvale.Common.Data;
using Brimvale.Common.Pantheon;

namespace Brimvale.Features.Pantheon;

public sealed class PantheonSeasonData : BaseData
{
    [Range(1, int.MaxValue)] public int SeasonId = 1;
    public EPantheonLeagueType League = EPantheonLeagueType.Wood;

    /// <summary>Of all seasons.</summary>
    public EPantheonLeagueType HighestReachedLeague = EPantheonLeagueType.Wood;

    public long Score;
    public float RatingDeviation;
    public float Volatility;
    public DateTime LastMatchDate = DateTime.MinValue;

    /// <summary>In all seasons: the armoury opens after a few, and not everybody plays as many in one.</summary>
    [Range(0, int.MaxValue)] public int TotalMatchesPlayed;

    /// <summary>Of this season, newest first.</summary>
    public List<PantheonMatchRecordInfo> MatchHistory = [];

    public DateTime SeasonEndDate = DateTime.MinValue;

    [Range(0, int.MaxValue)] public int LastSeasonPopupShownForSeasonId;

    /// <summary>How each season with a match went, by the one that followed it, until the player has seen it and been paid.</summary>
    public SortedDictionary<int, PantheonPreviousSeasonSummary> PreviousSeasonSummaries = [];

    public bool ExistingUserBlueStarsInitialScoreApplied;
    public bool ScoreMigration_3_2_3_Applied;

    /// <summary>The latest season ever entered. A clock that was set back leads to earlier ones, which must not end twice.</summary>
    [Range(1, int.MaxValue)] public int LatestSeasonId = 1;

    /// <summary>
    /// The copy that was played last holds. What was reached on the other is kept, and what was paid there is not paid again.
    /// </summary>
    public override void MergeWith(BaseData data)
    {
        var other = (PantheonSeasonData)data;
        if (other.Age.CompareTo(Age) > 0) TakePlace(other);
        LatestSeasonId = Math.Max(LatestSeasonId, other.LatestSeasonId);
        TotalMatchesPlayed = Math.Max(TotalMatchesPlayed, other.TotalMatchesPlayed);
        LastSeasonPopupShownForSeasonId = Math.Max(LastSeasonPopupShownForSeasonId, other.LastSeasonPopupShownForSeasonId);
        foreach (var (season, summary) in other.PreviousSeasonSummaries) PreviousSeasonSummaries.TryAdd(season, summary);
        foreach (var season in PreviousSeasonSummaries.Keys.Where(id => id <= LastSeasonPopupShownForSeasonId).ToList())
            PreviousSeasonSummaries.Remove(season);
        if (other.HighestReachedLeague > HighestReachedLeague) HighestReachedLeague = other.HighestReachedLeague;
        ExistingUserBlueStarsInitialScoreApplied |= other.ExistingUserBlueStarsInitialScoreApplied;
        ScoreMigration_3_2_3_Applied |= other.ScoreMigration_3_2_3_Applied;
    }

    (int, DateTime, long) Age => (LatestSeasonId, LastMatchDate, Score);

    void TakePlace(PantheonSeasonData other)
    {
        (SeasonId, SeasonEndDate) = (other.SeasonId, other.SeasonEndDate);
        (League, Score, RatingDeviation, Volatility) = (other.League, other.Score, other.RatingDeviation, other.Volatility);
        (LastMatchDate, MatchHistory) = (other.LastMatchDate, other.MatchHistory);
    }
}
