using Brimvale.Common.Pantheon;
using Brimvale.Common.Time;

namespace Brimvale.Features.Pantheon;

/// <summary>How the player stood in a season from which the clock has led away.</summary>
public sealed class LeftLeagueSeason
{
    public int SeasonId;
    public EPantheonLeagueType League;
    public long Score;
    public float RatingDeviation, Volatility;
    [SavedDate(EClock.Server)] public DateTime LastMatchDate;
    [SavedDate(EClock.Server, Days = SavedDateAttribute.Any)] public DateTime SeasonEndDate;
    public List<PantheonMatchRecordInfo> MatchHistory = [];
}
