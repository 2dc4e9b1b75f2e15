/*
 * Plays ranked seasons against LeagueClerk, which stands for the league server, and checks what
 * outlasts a season's end, a restart or a cut line. One data folder outlives the games started
 * over it, so Restart shows that a result was saved and not just held in memory. The tests first
 * play matches and set the clerk's Rank, then call Turn, because the season ends there and its
 * summary is made from what stands by then.
 */
using Brimvale.Common.Pantheon;

namespace Brimvale.Pantheon.Tests;

public sealed class SeasonTests : IDisposable
{
    readonly TemporaryFolder _folder = new();
    TestGame _game;

    public SeasonTests() => _game = Start(season: 1);

    IPantheonSeasonService Season => _game.Get<IPantheonSeasonService>();

    public void Dispose()
    {
        _game.Dispose();
        _folder.Dispose();
    }

    /// <summary>
    /// The end moves the player down one league, from Gold2 to Gold1, with a score of 1950, while
    /// the match history keeps its one entry.
    /// </summary>
    [Fact]
    public void ASeasonEndsOnceAndItsRewardWaitsThroughAnIdleOne()
    {
        Season.SetScore(2500);
        Season.ProcessMatchResult(victoryWaves: 2, losingWave: 0, isWin: true);
        LeagueClerk.Of(_game).Rank = 3;
        Turn(2);

        Assert.Equal((3, 1, true), (Summary!.LeaguePosition, Summary.WonBattlesCount, Season.ShouldShowSeasonChangedPopup));
        Assert.Equal((EPantheonLeagueType.Gold1, 1950, 1), (Season.CurrentLeagueItem!.LeagueType, Season.Score, Season.MatchHistoryCount));

        // Season 2 passes without a match. Its end must not replace the unseen summary of season
        // 1, so position 3 is still there in season 3.
        Restart(season: 3);
        Assert.Equal((3, EPantheonLeagueType.Gold2), (Summary!.LeaguePosition, Summary.HighestReachedLeagueType));
        Season.MarkSeasonChangedPopupShown();

        Restart(season: 3);
        Turn(4);
        Assert.False(Season.ShouldShowSeasonChangedPopup);
    }

    [Fact]
    public void WhoPlaysOnceASeasonGetsToTheArmouryAndIsPaidForEach()
    {
        // The number of the new season doubles as the rank, so the league position later tells
        // which season a summary belongs to: 2 for the first, 3 for the second.
        for (var season = 2; season <= 3; season++)
        {
            Lose();
            LeagueClerk.Of(_game).Rank = season;
            Turn(season);
        }

        Assert.Equal(2, Season.MatchHistoryCount);
        for (var season = 2; season <= 3; season++)
        {
            // The older summary comes first, and marking it as shown makes room for the next one.
            Restart(season: 3);
            Assert.Equal(season, Summary!.LeaguePosition);
            Season.MarkSeasonChangedPopupShown();
        }

        Assert.False(Season.ShouldShowSeasonChangedPopup);
    }

    [Fact]
    public void AClockThatGoesBackAndForthEndsNoSeasonTwice()
    {
        Season.SetScore(2500);
        Lose();
        Turn(2);
        Season.MarkSeasonChangedPopupShown();
        var score = Season.Score;

        Turn(1);
        Lose();
        Turn(2);

        // The loss played after the clock went back counts as the second match. The score may fall
        // by that loss, at most 300, but not by another season's end.
        Assert.Equal((2, false, 2), (Season.SeasonId, Season.ShouldShowSeasonChangedPopup, Season.MatchHistoryCount));
        Assert.InRange(Season.Score, score - 300, score);
    }

    [Fact]
    public void GloryWonAfterALookAheadIsKeptWhenThatSeasonComes()
    {
        Season.SetScore(2500);
        Turn(2);
        Turn(1);
        Season.SetScore(4500);
        Lose();
        var league = Season.CurrentLeagueItem;

        // Season 2 was already entered once at 2500. Coming back to it must start from the league
        // reached since, so that league is now exactly one step above the current one.
        Turn(2);
        Assert.Equal(league, Season.TryGetNextLeagueItem());
    }

    [Fact]
    public void ANewcomerInALaterSeasonHearsOfNoEnd()
    {
        Turn(7);
        Assert.Equal((7, false), (Season.SeasonId, Season.ShouldShowSeasonChangedPopup));
    }

    [Fact]
    public void AnEndThatTheServerDidNotHearOfIsNotRepeatedHere()
    {
        Season.SetScore(2900);
        Lose();
        LeagueClerk.Of(_game).IsLineCut = true;
        Turn(2);
        Restart(season: 2);
        // The end was worked out while the line was cut. Meeting a server in season 2 again must
        // leave the score at 1950, the result of a single end.
        Assert.Equal((1950, 1, true), (Season.Score, Season.MatchHistoryCount, Season.ShouldShowSeasonChangedPopup));
    }

    [Fact]
    public void TheServerHearsOfOneScoreAfterTheOther()
    {
        _game.World.Run(1);
        var server = LeagueClerk.Of(_game);
        // Running the world first lets the scores sent at the start arrive, so clearing the list
        // leaves just those of this test.
        server.HeardScores.Clear();
        server.IsSlow = true;
        Season.SetScore(300);
        Season.SetScore(100);
        Season.SetScore(500);
        // While the answer to 300 is outstanding, 100 and 500 wait. Giving an answer can queue the
        // next one, hence the loop until the queue is empty.
        Assert.Equal([300], server.HeardScores);

        while (server.Answers.TryDequeue(out var answer)) answer();
        Assert.Equal([300, 100, 500], server.HeardScores);
    }

    /// <summary>
    /// A cut-off match is judged by its last wave: wave 7 is a loss at 7, while a bonus wave means
    /// a win with the waves reached, and wave 0 still counts as 1.
    /// </summary>
    [Theory]
    [InlineData(7, false, false, 0, 7)]
    [InlineData(0, true, true, 1, 0)]
    [InlineData(3, true, true, 3, 0)]
    public void AMatchThatTheGamesEndCutsShortCountsOnceAtTheNextStart(int wave, bool isBonus, bool isWin, int victoryWaves, int losingWave)
    {
        Season.SetScore(1000);
        Season.MarkBattleStarted();
        Season.UpdateBattleWave(wave);
        Season.UpdateBattleIsBonusWave(isBonus);
        Assert.Equal((1000, 0), (Season.Score, Season.MatchHistoryCount));

        Restart(season: 1);
        // The second restart would add another entry if the first had not cleared the started
        // battle.
        Restart(season: 1);

        var match = Assert.Single(Season.DebugGetMatchHistory());
        Assert.Equal((isWin, victoryWaves, losingWave), (match.IsWin, match.VictoryWaves, match.LosingWave));
        Assert.Equal(isWin, Season.Score > 1000);
    }

    [Fact]
    public void AWinIntoANewLeagueTellsInOrder()
    {
        List<string> told = [];
        Season.OnHighestLeagueReachedChanged += () => told.Add("highest");
        Season.OnCurrentLeagueChanged += () => told.Add("current");
        Season.OnServerDataChanged += () => told.Add("server");
        Season.OnRankedBattleWon += () => told.Add("won");
        for (var match = 0; match < 3; match++) Season.ProcessMatchResult(victoryWaves: 5, losingWave: 0, isWin: true);

        // Later wins may add more events, so just the first four are compared.
        Assert.Equal(["highest", "current", "server", "won"], told.Take(4));
        Assert.Equal(Season.HighestLeagueReached, Season.CurrentLeagueItem!.LeagueType);
    }

    PantheonPreviousSeasonSummary? Summary => Season.PreviousSeasonSummary;

    void Lose() => Season.ProcessMatchResult(0, losingWave: 4, isWin: false);

    /// <summary>
    /// Writing back the same score changes nothing in itself, but it makes the service talk to the
    /// server and so notice the new season.
    /// </summary>
    void Turn(int season)
    {
        LeagueClerk.Of(_game).Season = season;
        Season.SetScore(Season.Score);
    }

    void Restart(int season)
    {
        _game.World.Run(0.1f);
        _game.Dispose();
        _game = Start(season);
        _game.World.Run(1);
    }

    TestGame Start(int season) => new TestGame(dataFolder: _folder.Path, bind: LeagueClerk.In(season)).SavesLoaded();
}
