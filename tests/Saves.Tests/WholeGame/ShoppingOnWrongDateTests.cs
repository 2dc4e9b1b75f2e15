using Brimvale.Common.Data;
using Brimvale.Common.SeasonPass;
using Brimvale.Common.Time;

namespace Brimvale.Saves.Tests.WholeGame;

/// <summary>
/// The player takes and buys all that there is while the date is wrong. From then on it must come round as often as ever, and what was
/// bought must last. Like <see cref="WrongDateTests"/>, this holds every chore and purchase of the careers to it.
/// </summary>
public sealed class ShoppingOnWrongDateTests
{
    /// <summary>On the first, what was taken before may still be shut; and one machine has not heard of the other.</summary>
    const int Days = 3;

    /// <summary>In mid-season, so that a pass that is gone at the end was lost.</summary>
    static readonly DateTimeOffset FirstDay = new(2027, 1, 19, 0, 0, 0, TimeSpan.Zero);

    static readonly TimeSpan LongestDelay = TimeSpan.FromDays(2);

    /// <summary>It comes once, and may have come on the wrong date.</summary>
    const string Letters = "ReadPost";

    static readonly Lazy<Life> Usual = new(() => Live(0, ECareerTrouble.None));

    [Theory]
    [InlineData(3, ECareerTrouble.TwoMachines)]
    [InlineData(40, ECareerTrouble.None)]
    [InlineData(40, ECareerTrouble.TwoMachines)]
    [InlineData(-28, ECareerTrouble.TwoMachines)]
    [InlineData(-9000, ECareerTrouble.None)]
    public void NothingIsLostAndNothingStaysShut(int daysAhead, ECareerTrouble trouble)
    {
        var (usual, life) = (Usual.Value, Live(daysAhead, trouble));

        Assert.Empty(usual.Takings[Days].Except(life.Takings[Days]));
        Assert.All(CountsOf(life), taken => Assert.InRange(taken.Value, 0, CountsOf(usual).GetValueOrDefault(taken.Key) + 1));
        Assert.All(life.Dates, date =>
            Assert.InRange(date.Value, default, Max(usual.Dates.GetValueOrDefault(date.Key), life.LastEvening) + LongestDelay));

        // A card whose days are over by the right date has paid them all at once.
        Func<string, bool> lasts = daysAhead < 0 ? bought => !bought.Contains("card") : _ => true;
        Assert.Contains("the season's pass", life.Owned);
        Assert.Equal(usual.Owned.Where(lasts), life.Owned.Where(lasts));
    }

    // As on a machine with two systems that disagree. A gift of the day would else come every second day.
    [Fact]
    public void WhoStartsInAnotherTimeZoneEachTimeHasAsManyDays()
    {
        using var career = new Career(seed: 1, firstDay: FirstDay);
        career.BeginAt(chapter: 25);
        for (var day = 0; day <= Days; day++)
        {
            career.TravelTo(day % 2 == 0 ? 10 : -8);
            var takings = WrongDateTests.TakingsOf(career, () => career.VisitHome(() => EarnSeasonPoints(career)));
            if (day > 0) Assert.Empty(Usual.Value.Takings[Days].Except(takings));
        }
    }

    static Life Live(int daysAhead, ECareerTrouble trouble)
    {
        using var career = new Career(seed: 1, trouble: trouble, firstDay: FirstDay);
        career.BeginAt(chapter: 25);

        // Once on each machine.
        for (var machine = 0; machine < 2; machine++) career.VisitHome(() => EarnSeasonPoints(career));
        var isOffline = trouble == ECareerTrouble.TwoMachines;
        Life life = new([Take(() => career.ShopWithWrongDate(daysAhead, isOffline))], [], [], default);
        for (var day = 1; day <= Days; day++) life.Takings.Add(Take(() => career.VisitHome(Look)));
        return life;

        List<string> Take(Action visit) => [.. WrongDateTests.TakingsOf(career, visit).Except([Letters])];

        void Look()
        {
            EarnSeasonPoints(career);
            life = life with
            {
                Owned = [.. career.Owned],
                Dates = WrongDateTests.DatesIn(career.Game.Get<IDataHandler>().SerializeDataToJson()),
                LastEvening = career.Game.Get<IDateTimeService>().Now,
            };
        }
    }

    /// <summary>As in a battle. Their rewards are taken at the next visit.</summary>
    static void EarnSeasonPoints(Career career) => career.Game.Get<ISeasonPassService>().AddXP(WrongDateTests.PointsADay);

    static Dictionary<string, int> CountsOf(Life life) =>
        life.Takings.SelectMany(day => day).CountBy(source => source).ToDictionary();

    static DateTime Max(DateTime first, DateTime second) => first > second ? first : second;

    /// <param name="Takings">By day, what there was to take. The first is that of the wrong date.</param>
    /// <param name="Owned">At the end, like the dates in the save.</param>
    sealed record Life(List<List<string>> Takings, List<string> Owned, Dictionary<string, DateTime> Dates, DateTime LastEvening);
}
