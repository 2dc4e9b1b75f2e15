/*
 * Checks the league's rating sums and the remote configuration they run on. Tuned builds a
 * configuration from an override in JSON, and the empty one serves as Defaults for the calculator.
 * Rate takes the same two steps for each match: the outcome from the waves first, then the new
 * score, deviation and volatility. Expected numbers depend on the default settings, so a change to
 * those moves them.
 */
using Brimvale.Common.Pantheon;
using Brimvale.Engine;
using Brimvale.Features.Pantheon;

namespace Brimvale.Pantheon.Tests;

public sealed class RankingTests
{
    static readonly DateTime Today = new(2026, 12, 26);
    static readonly PantheonRemoteConfigService Defaults = Tuned("");

    readonly PantheonRankingCalculator _calculator = new(Defaults);

    [Theory]
    [InlineData(true, 0, 0, 250.2)]
    [InlineData(true, 5, 0, 2502)]
    [InlineData(false, 0, 3, 0)]
    public void AFirstMatchMovesFar(bool isWin, int victoryWaves, int losingWave, float score)
    {
        // Zeros, no history and the earliest date stand for a player never rated. The deviation
        // comes out near 3537, so the calculator puts starting values in place of the zeros. Five
        // victory waves make the gain ten times as large, and a loss leaves the score at 0.
        var result = Rate(0, 0, 0, isWin, victoryWaves, losingWave, DateTime.MinValue, []);
        Assert.Equal(score, result.NewScore, tolerance: 1f);
        Assert.InRange(result.NewRd, 3536, 3539);
        Assert.InRange(result.NewVolatility, 0.07f, 0.08f);
    }

    /// <summary>
    /// With a deviation of 700 and four recent wins, one more win adds only 10 while a loss takes
    /// 104: the result that wasn't expected moves the score more.
    /// </summary>
    [Theory]
    [InlineData(true, 0, 0, 10)]
    [InlineData(false, 0, 3, -104)]
    public void ASettledPlayerMovesLittle(bool isWin, int victoryWaves, int losingWave, float change)
    {
        var wins = Enumerable.Repeat(new PantheonMatchRecordInfo(true, 0, 0, 10, EPantheonLeagueType.Wood, Today), 4).ToList();
        var result = Rate(1000, 700, 0.08f, isWin, victoryWaves, losingWave, Today, wins);
        Assert.Equal(1000 + change, result.NewScore, tolerance: 1f);
        Assert.InRange(result.NewRd, 715, 725);
    }

    /// <summary>
    /// Thirty days raise the deviation from 700 to 1300. One minute less than a day counts as no
    /// day at all and leaves it alone.
    /// </summary>
    [Theory]
    [InlineData(30 * 1440, 1300)]
    [InlineData(1439, 700)]
    public void OnlyWholeDaysMakeARatingLessSure(int minutes, float deviation) => Assert.Equal(deviation,
        _calculator.CalculateRdAfterInactivity(700, 0.08f, Today.AddMinutes(minutes), Today, Defaults), tolerance: 0.1f);

    [Theory]
    [InlineData(399, 0)]
    [InlineData(400, 200)]
    public void WhoHasTheStarsOfTheLeagueAfterNextGainsAWholeLeague(long blueStars, float bonus)
    {
        using var game = new TestGame().SavesLoaded();
        Assert.Equal(bonus, game.Get<IPantheonSeasonService>().GetBlueStarsScoreBonus(blueStars));
    }

    /// <summary>
    /// The defaults are 2500, 700 and 1.4. An override that can't be read is dropped whole: in the
    /// third case the good Q of 600 is lost along with the bad RdMin.
    /// </summary>
    [Theory]
    [InlineData("""{"Ranking":{"Q":600}}""", 600, 700, 1.4f)]
    [InlineData("""{"Waves":{"WavePowerMultipliers":[2, 3]}}""", 2500, 700, 2)]
    [InlineData("""{"Ranking":{"Q":600,"RdMin":"much"}}""", 2500, 700, 1.4f)]
    [InlineData("""{"Ranking":null}""", 2500, 700, 1.4f)]
    [InlineData("no json", 2500, 700, 1.4f)]
    public void AnOverrideChangesWhatItNamesAndASpoiltOneNothing(string json, float q, float rdMin, float firstWave)
    {
        var tuned = Tuned(json);
        // Waves count from 1, so wave 1 takes the first entry of the list. Wave 3 lies past the
        // end of [2, 3] and gets the default 1.4.
        Assert.Equal((q, rdMin, firstWave, 1.4f), (tuned.Q, tuned.RdMin, tuned.GetWavePowerMultiplier(1), tuned.GetWavePowerMultiplier(3)));
    }

    [Fact]
    public void ACoefficientOfZeroIsNotUsed()
    {
        var tuned = Tuned(
            """{"HeroBalance":{"HeroCoefficients":[{"HeroId":"a","Coefficient":0},{"HeroId":"b","Coefficient":2},{"HeroId":"c"}]}}""");
        // Only "b" has a usable coefficient. Zero, a missing number and a null hero give the
        // neutral 1.
        Assert.Equal([1, 2, 1, 1], new[] { "a", "b", "c", null }.Select(tuned.GetHeroBalanceCoefficient));
    }

    static PantheonRemoteConfigService Tuned(string json) =>
        new(new(), new() { PantheonRemoteOverrideConfig = new() { PantheonRemoteConfig = json } }, new MemoryLog());

    /// <summary>
    /// Plays the match on Today, so last decides how long the player was away.
    /// </summary>
    PantheonRankingResult Rate(float score, float deviation, float volatility, bool isWin, int victoryWaves, int losingWave, DateTime last,
        List<PantheonMatchRecordInfo> history)
    {
        var outcome = _calculator.CalculateMatchOutcome(isWin, victoryWaves, losingWave, Defaults);
        return _calculator.ProcessMatchResult(
            score, deviation, volatility, outcome, isWin, victoryWaves, losingWave, Today, last, EPantheonLeagueType.Wood, history);
    }
}
