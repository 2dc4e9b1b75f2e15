/*
 * Checks how the season data of two devices becomes one, calling MergeWith directly on data built
 * by Played and Ended, without a game. One copy's score wins as a whole, records and payments are
 * settled apart from it, and GoBack undoes a season entered too early. Days are counted from a
 * fixed Monday.
 */
using Brimvale.Common.Pantheon;
using Brimvale.Common.Time;
using Brimvale.Features.Pantheon;

namespace Brimvale.Pantheon.Tests;

public sealed class SeasonMergeTests
{
    static readonly DateTime Monday = new(2026, 12, 21);
    static readonly PantheonPreviousSeasonSummary Summary = new("Gold I", EPantheonLeagueType.Gold1, 4, 2, true);

    /// <summary>
    /// Within one season the later match decides, so 200 wins in the first case and 100 in the
    /// second. A later season comes before that: season 4 holds although season 3 was played five
    /// days after it.
    /// </summary>
    [Theory]
    [InlineData(3, 0, 3, 1, 200)]
    [InlineData(3, 1, 3, 0, 100)]
    [InlineData(4, 0, 3, 5, 100)]
    public void TheCopyThatWasPlayedLastHolds(int ownSeason, int ownDay, int theirSeason, int theirDay, long score)
    {
        var own = Played(ownSeason, ownDay, score: 100);
        // These two must survive even when the other copy's score is taken, as in the first case,
        // where that copy has only default values.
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
        // The other copy is once older and once newer than the own one of day 1. A payment on
        // either side must settle the summary whichever copy holds.
        foreach (var theirDay in new[] { 0, 2 })
        {
            var own = Ended(isPaidHere, day: 1);
            own.MergeWith(Ended(isPaidThere, theirDay));
            Assert.Equal(isStillOwed, own.PreviousSeasonSummaries.Count > 0);
        }
    }

    // It has never been in the season that runs, so no other record leads back.
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void ADeviceThatBeganInALaterSeasonByAWrongDateTakesNothing(bool isOtherWayRound)
    {
        var running = Played(3, day: 0, score: 2500);
        running.SeasonEndDate = Monday.AddDays(20);
        running.MatchHistory = [new(true, 1, 0, 20, EPantheonLeagueType.Gold2, Monday)];
        var ahead = new PantheonSeasonData { SeasonId = 4, LatestSeasonId = 4, SeasonEndDate = Monday.AddDays(48) };
        var (own, other) = isOtherWayRound ? (ahead, running) : (running, ahead);

        own.MergeWith(other);
        // The clock says that the time is available and gives the day after Monday for any other
        // question. That lies before the end of season 3, so season 4 can't have begun and the
        // merged data must return to 3.
        own.GoBack(Answering.As<IDateTimeService>((question, _) => question.Contains("Available") ? true : Monday.AddDays(1)));

        Assert.Equal((3, 3, 2500, 1), (own.SeasonId, own.LatestSeasonId, own.Score, own.MatchHistory.Count));
    }

    static PantheonSeasonData Played(int season, int day, long score) =>
        new() { SeasonId = season, LatestSeasonId = season, LastMatchDate = Monday.AddDays(day), Score = score };

    /// <summary>
    /// A season's end is either paid, marked by the popup's season id, or still owed, with its
    /// summary stored under the season's number.
    /// </summary>
    static PantheonSeasonData Ended(bool isPaid, int day)
    {
        var data = Played(3, day, 100);
        if (isPaid) data.LastSeasonPopupShownForSeasonId = 3;
        else data.PreviousSeasonSummaries[3] = Summary;
        return data;
    }
}
