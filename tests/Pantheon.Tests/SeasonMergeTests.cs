using Brimvale.Common.Pantheon;
using Brimvale.Features.Pantheon;

namespace Brimvale.Pantheon.Tests;

public sealed class SeasonMergeTests
{
    static readonly DateTime Monday = new(2026, 12, 21);
    static readonly PantheonPreviousSeasonSummary Summary = new("Gold I", EPantheonLeagueType.Gold1, 4, 2, true);

    [Theory]
    [InlineData(3, 0, 3, 1, 200)]
    [InlineData(3, 1, 3, 0, 100)]
    [InlineData(4, 0, 3, 5, 100)]
    public void TheCopyThatWasPlayedLastHolds(int ownSeason, int ownDay, int theirSeason, int theirDay, long score)
    {
        var own = Played(ownSeason, ownDay, score: 100);
        own.HighestReachedLeague = EPantheonLeagueType.Epic1;
        own.TotalMatchesPlayed = 2;

        own.MergeWith(Played(theirSeason, theirDay, score: 200));

        Assert.Equal((score, EPantheonLeagueType.Epic1, 2), (own.Score, own.HighestReachedLeague, own.TotalMatchesPlayed));
    }

    [Theory]
    [InlineData(true, false, false)]
    [InlineData(false, true, false)]
    [InlineData(false, false, true)]
    public void AnEndThatWasPaidOnOneDeviceIsNotPaidOnTheOther(bool isPaidHere, bool isPaidThere, bool isStillOwed)
    {
        foreach (var theirDay in new[] { 0, 2 })
        {
            var own = Ended(isPaidHere, day: 1);
            own.MergeWith(Ended(isPaidThere, theirDay));
            Assert.Equal(isStillOwed, own.PreviousSeasonSummaries.Count > 0);
        }
    }

    static PantheonSeasonData Played(int season, int day, long score) =>
        new() { SeasonId = season, LatestSeasonId = season, LastMatchDate = Monday.AddDays(day), Score = score };

    static PantheonSeasonData Ended(bool isPaid, int day)
    {
        var data = Played(3, day, 100);
        if (isPaid) data.LastSeasonPopupShownForSeasonId = 3;
        else data.PreviousSeasonSummaries[3] = Summary;
        return data;
    }
}
