/*
 * Walks the progress tables out to chapter 1000 and checks that they still give usable values
 * there: required power, hero upgrade costs, funds and difficulty labels. A TestGame with loaded
 * saves supplies the services that answer for the tables. The tests set bounds on growth rather
 * than exact values, so the numbers can be tuned as long as they stay even.
 */
using Brimvale.Common.Campaign;
using Brimvale.Common.Currencies;
using Brimvale.Common.Economy;
using Brimvale.Common.Funds;
using Brimvale.Common.Heroes;
using Brimvale.Common.Rewards;

namespace Brimvale.Campaign.Tests;

/// <summary>Finds the table that ends on the way. A player who comes every evening needs far more than a year for it.</summary>
public sealed class FarEndTests : IDisposable
{
    const int FarEnd = 1000;

    /// <summary>From here on everything is meant to go on evenly.</summary>
    const int Late = 200;

    readonly TestGame _game = new TestGame().SavesLoaded();

    IEconomyService Economy => _game.Get<IEconomyService>();

    public void Dispose() => _game.Dispose();

    /// <summary>
    /// Covers chapters 200 to 999, since the second argument of Range is a count. Power may not
    /// fall and may rise by 6 percent at most.
    /// </summary>
    [Fact]
    public void NoChapterIsAWallBehindTheOneBefore() => Assert.All(Enumerable.Range(Late, FarEnd - Late), chapter =>
        Assert.InRange((double)Economy.GetRequiredPower(chapter) / (double)Economy.GetRequiredPower(chapter - 1), 1, 1.06));

    [Fact]
    public void AHeroCanGrowAsFarAsTheEnemiesDo()
    {
        const int CardsAreFull = 300, HeroLevelByThen = 45;
        var hero = _game.Get<IHeroesService>().GetHeroServiceItems()[0];
        var growth = (double)Economy.GetRequiredPower(FarEnd - 1) / (double)Economy.GetRequiredPower(CardsAreFull);
        // The levels from 45 to the hero's maximum have to multiply his power at least as much as
        // the required power grows from index 300 to 999.
        Assert.InRange(Math.Pow(Economy.GetHeroPowerPerLevel(), hero.GetMaxLevel() - HeroLevelByThen), growth, double.MaxValue);

        // Tokens are won in shares of a price, cards in numbers.
        for (var level = 33; level < hero.GetMaxLevel(); level++)
        {
            var (last, next) = (Economy.GetHeroTokensCostPerHeroLevel(level - 2), Economy.GetHeroTokensCostPerHeroLevel(level - 1));
            // A price of 100 has to be followed by one from 101 to 121. The cap at half of
            // int.MaxValue also keeps the cast in range.
            Assert.InRange(next, last + 1, (int)Math.Min(1.21 * last, int.MaxValue / 2));
            Assert.InRange(Economy.GetHeroCardsCostPerHeroLevel(level - 1), 1, Economy.GetHeroCardsCostPerHeroLevel(level - 2));
            Assert.NotEqual(0, _game.Get<IYellowStarsRewardsConfig>().GetYellowStarsForHeroLevel(level + 1));
        }

        // An operator may send the hero with all of it.
        var grown = _game.Get<IRewardsService>().CreateSpecificHeroReward(hero.GetDefinition(), hero.GetMaxLevel());
        // The lower bound also catches a value that has overflowed into the negative.
        Assert.InRange(grown.GetDiamondsValue(), 1_000_000, long.MaxValue);
    }

    [Fact]
    public void EveryFundPaysAllTheWay()
    {
        _game.Get<IMainChapterService>().SetTopCompletedChapter(FarEnd);
        Assert.All(_game.Get<IFundsService>().AllFunds, fund =>
        {
            var stages = fund.AllStageItems;
            // No two stages may share both their number and their first track.
            Assert.Equal(stages.Count, stages.Select(stage => (stage.StageNumber, stage.TrackItems[0].TrackId)).Distinct().Count());
            Assert.InRange(stages[^1].GetLevelForIndex(stages[^1].TotalLevels - 1), FarEnd, int.MaxValue);
            Assert.NotEmpty(stages[^1].TryClaimAllRewards());
        });
    }

    [Fact]
    public void NoLabelSoundsEasierThanTheOneBefore()
    {
        var chapters = _game.Get<IMainChapterService>();
        var labels = Enumerable.Range(1, FarEnd).Select(chapter => chapters.GetChapterDifficultyDefinition(chapter)).ToList();
        // Each change must bring a label not seen before. A, A, B has 2 labels and 1 change, so 2
        // = 1 + 1, while A, B, A has 2 labels but 2 changes and fails.
        Assert.Equal(labels.Distinct().Count(), 1 + labels.Zip(labels.Skip(1)).Count(pair => pair.First != pair.Second));
    }
}
