using System.ComponentModel.DataAnnotations;
using System.Runtime.Serialization;
using Brimvale.Common.Data;
using Brimvale.Common.Pantheon;
using Brimvale.Common.Time;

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
    [SavedDate(EClock.Server)] public DateTime LastMatchDate = DateTime.MinValue;

    /// <summary>In all seasons: the armoury opens after a few, and not everybody plays as many in one.</summary>
    [Range(0, int.MaxValue)] public int TotalMatchesPlayed;

    /// <summary>Of this season, newest first.</summary>
    public List<PantheonMatchRecordInfo> MatchHistory = [];

    [SavedDate(EClock.Server, Days = 60)] public DateTime SeasonEndDate = DateTime.MinValue;

    [Range(0, int.MaxValue)] public int LastSeasonPopupShownForSeasonId;

    /// <summary>How each season with a match went, by the one that followed it, until the player has seen it and been paid.</summary>
    public SortedDictionary<int, PantheonPreviousSeasonSummary> PreviousSeasonSummaries = [];

    PantheonPreviousSeasonSummary? _olderSummary;
    int _olderSummarySeason;

    /// <summary>Older saves have only the last summary, and beside it the season that followed. Both are only read.</summary>
    public PantheonPreviousSeasonSummary? PreviousSeasonSummary { set => _olderSummary = value; }

    public int SummarySeasonId { set => _olderSummarySeason = value; }

    public bool ExistingUserBlueStarsInitialScoreApplied;
    public bool ScoreMigration_3_2_3_Applied;

    /// <summary>The season that the game is in. The server may not have heard that the one before has ended.</summary>
    [Range(1, int.MaxValue)] public int LatestSeasonId = 1;

    public List<LeftLeagueSeason> LeftSeasons = [];

    [OnDeserialized]
    void ReadOlderSummary(StreamingContext context)
    {
        if (_olderSummary != null && _olderSummarySeason > LastSeasonPopupShownForSeasonId)
            PreviousSeasonSummaries.TryAdd(_olderSummarySeason, _olderSummary);
        _olderSummary = null;
    }

    /// <summary>
    /// The copy that was played last holds. What was reached on the other is kept, and what was paid there is not paid again. An earlier
    /// season waits among those that were left, since a wrong clock may have led past it.
    /// </summary>
    public override void MergeWith(BaseData data)
    {
        var other = (PantheonSeasonData)data;
        other.LeftSeasons.ForEach(Keep);
        if (other.LatestSeasonId != LatestSeasonId) Keep((other.LatestSeasonId < LatestSeasonId ? other : this).Copy());
        if (other.Age.CompareTo(Age) > 0) TakePlace(other);
        LatestSeasonId = Math.Max(LatestSeasonId, other.LatestSeasonId);
        LeftSeasons.RemoveAll(left => left.SeasonId == LatestSeasonId);
        TotalMatchesPlayed = Math.Max(TotalMatchesPlayed, other.TotalMatchesPlayed);
        LastSeasonPopupShownForSeasonId = Math.Max(LastSeasonPopupShownForSeasonId, other.LastSeasonPopupShownForSeasonId);
        foreach (var (season, summary) in other.PreviousSeasonSummaries) PreviousSeasonSummaries.TryAdd(season, summary);
        foreach (var season in PreviousSeasonSummaries.Keys.Where(id => id <= LastSeasonPopupShownForSeasonId).ToList())
            PreviousSeasonSummaries.Remove(season);
        if (other.HighestReachedLeague > HighestReachedLeague) HighestReachedLeague = other.HighestReachedLeague;
        ExistingUserBlueStarsInitialScoreApplied |= other.ExistingUserBlueStarsInitialScoreApplied;
        ScoreMigration_3_2_3_Applied |= other.ScoreMigration_3_2_3_Applied;
    }

    public void LeaveSeason(DateTime now)
    {
        var season = Copy();
        if (season.SeasonEndDate > now) season.SeasonEndDate = now;
        LeftSeasons.Leave(season);
    }

    /// <summary>
    /// The season may be one to which a wrong clock has led before. What was won or lost there stands, unless the player has come further
    /// since.
    /// </summary>
    public bool TryResumeSeason(bool hasPlayedSince)
    {
        if (TakeBackSeason() is not { } left) return false;
        if (left.Score < Score && (hasPlayedSince || left.MatchHistory.Count == 0)) return false;
        Resume(left);
        return true;
    }

    public override bool GoBack(IDateTimeService time)
    {
        var earlier = LeftSeasons.FindAll(left => left.SeasonId < LatestSeasonId && left.SeasonEndDate > time.ServerNow);
        if (earlier.Count > 0) ReturnTo(earlier.Min(left => left.SeasonId), time.ServerNow);
        return earlier.Count > 0;
    }

    /// <summary>
    /// A wrong clock had ended this season. A result that was told of stands, though it came too early, so the same matches tell of no
    /// second one; and the next end is the one that was told of.
    /// </summary>
    public void ReturnTo(int seasonId, DateTime now)
    {
        LeaveSeason(now);
        LatestSeasonId = SeasonId = seasonId;
        if (TakeBackSeason() is { } left) Resume(left);
        if (LastSeasonPopupShownForSeasonId > seasonId || PreviousSeasonSummaries.Keys.Any(id => id > seasonId)) MatchHistory = [];
        LastSeasonPopupShownForSeasonId = Math.Min(LastSeasonPopupShownForSeasonId, seasonId + 1);
        foreach (var later in PreviousSeasonSummaries.Keys.Where(id => id > seasonId + 1).ToList())
        {
            PreviousSeasonSummaries.TryAdd(seasonId + 1, PreviousSeasonSummaries[later]);
            PreviousSeasonSummaries.Remove(later);
        }
    }

    (int, DateTime, long) Age => (LatestSeasonId, LastMatchDate, Score);

    LeftLeagueSeason Copy() => new()
    {
        SeasonId = LatestSeasonId,
        League = League,
        Score = Score,
        RatingDeviation = RatingDeviation,
        Volatility = Volatility,
        LastMatchDate = LastMatchDate,
        SeasonEndDate = SeasonEndDate,
        MatchHistory = MatchHistory,
    };

    void Keep(LeftLeagueSeason season)
    {
        var known = LeftSeasons.Find(left => left.SeasonId == season.SeasonId);
        if (known != null && (known.LastMatchDate, known.Score).CompareTo((season.LastMatchDate, season.Score)) >= 0) return;
        if (known != null) LeftSeasons.Remove(known);
        LeftSeasons.Leave(season);
    }

    LeftLeagueSeason? TakeBackSeason() => LeftSeasons.TakeBack(season => season.SeasonId == LatestSeasonId);

    void Resume(LeftLeagueSeason left)
    {
        (League, Score, RatingDeviation, Volatility) = (left.League, left.Score, left.RatingDeviation, left.Volatility);
        (LastMatchDate, SeasonEndDate, MatchHistory) = (left.LastMatchDate, left.SeasonEndDate, left.MatchHistory);
    }

    void TakePlace(PantheonSeasonData other)
    {
        (SeasonId, SeasonEndDate) = (other.SeasonId, other.SeasonEndDate);
        (League, Score, RatingDeviation, Volatility) = (other.League, other.Score, other.RatingDeviation, other.Volatility);
        (LastMatchDate, MatchHistory) = (other.LastMatchDate, other.MatchHistory);
    }
}
