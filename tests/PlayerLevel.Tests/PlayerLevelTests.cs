/*
 * Checks how blue stars turn into player levels, chests, unlocked features and a power multiplier.
 * The tests change the number of stars through the currency service and then ask the level or
 * power service, which must follow without being told. Expected numbers come from the game's real
 * configuration, so a change to its tables has to be matched here.
 */
using Brimvale.Common.Currencies;
using Brimvale.Common.MetaStats;
using Brimvale.Common.Numbers;
using Brimvale.Common.PlayerLevel;
using Brimvale.Common.Time;

namespace Brimvale.PlayerLevel.Tests;

public sealed class PlayerLevelTests : IDisposable
{
    readonly TestGame _game = new TestGame().SavesLoaded();

    IBlueStarsService Stars => _game.Get<IBlueStarsService>();
    IPlayerLevelService Levels => _game.Get<IPlayerLevelService>();
    IBlueStarsPowerService Power => _game.Get<IBlueStarsPowerService>();

    public void Dispose() => _game.Dispose();

    /// <summary>
    /// The missing stars give the thresholds: level 1 begins at 8, level 2 at 8 + 10 = 18, level 4
    /// at 35 + 11 = 46. Level 110 is the last, so nothing is missing there.
    /// </summary>
    [Theory]
    [InlineData(7, 0, 1)]
    [InlineData(8, 1, 10)]
    [InlineData(35, 3, 11)]
    [InlineData(4379, 59, 1)]
    [InlineData(99999, 110, 0)]
    public void TheLevelFollowsTheStarsUpAndDown(long stars, int level, long missing)
    {
        // Starting from 500 makes the small amounts test a falling level and the large ones a
        // rising level.
        Stars.SetAmount(500);
        Stars.SetAmount(stars);
        Assert.Equal((level, missing), (Levels.GetPlayerLevel(), Levels.GetMissingStarsForNextLevel()));
    }

    [Fact]
    public void ChestsOpenInOrderAndOnlyOnce()
    {
        Assert.Empty(Levels.OpenNextReward());
        // 18 stars are exactly level 2, so two chests are due, with 2 and 3 rewards. The third
        // call finds none and returns an empty list.
        Stars.AddAmount(18);

        Assert.Equal([2, 3, 0], [Levels.OpenNextReward().Count, Levels.OpenNextReward().Count, Levels.OpenNextReward().Count]);
        Assert.Equal(40, _game.Get<IDiamondsService>().GetAmount());
        Assert.True(_game.Get<ICoinsService>().GetAmount() > 0);
    }

    [Fact]
    public void AFeatureOpensAtItsLevelAndAnUnlistedOneAtOnce()
    {
        Assert.True(Levels.IsFeatureLevelReached(FeatureEnum.Armory));
        // Reaching the level and having unlocked the feature are separate questions: the first is
        // already true here, the second is not.
        Assert.False(Levels.HasUnlocked(FeatureEnum.Armory));
        // One star below the threshold must not be enough, and the next star must be.
        Stars.SetAmount(Levels.GetRequiredStarsAtLevel(Levels.GetFeatureUnlockLevel(FeatureEnum.Jokers)) - 1);
        Assert.False(Levels.IsFeatureLevelReached(FeatureEnum.Jokers));
        Stars.AddAmount(1);
        Assert.True(Levels.IsFeatureLevelReached(FeatureEnum.Jokers));
    }

    [Fact]
    public void TheLastTenDaysAreRemembered()
    {
        for (var day = 1; day <= 12; day++)
        {
            Stars.SetAmount(day);
            _game.Get<IDateTimeService>().AddDay();
            // The world has to run after the date moves, so that the change of day is noticed
            // before the stars change again.
            _game.World.Run(1.1f);
        }

        // Ten days hold the values 3 to 12, with the latest at index 0. Days 1 and 2 have dropped
        // out, and index 50 falls back to the oldest value, 3.
        Assert.Equal([12, 11, 3], new[] { 0, 1, 50 }.Select(Stars.GetPreviousDayCumulatedStars));
    }

    /// <summary>
    /// Growth compounds by about 0.25% per star up to 100 and by about 0.14% from there. At 101
    /// stars the old rate would give 1.28683, which the tolerance of about 0.0006 tells apart from
    /// 1.28542.
    /// </summary>
    [Theory]
    [InlineData(0, 1)]
    [InlineData(100, 1.28362)]
    [InlineData(101, 1.28542)]
    [InlineData(1200, 3.4185)]
    public void PowerGrowsRangeByRangeAndLeadsBackToItsStars(long stars, double power)
    {
        Assert.Equal(power, (double)Power.GetPowerAtStars(stars), tolerance: power / 2000);
        Assert.Equal(stars, Power.GetBlueStarsAtPower(Power.GetPowerAtStars(stars)));
    }

    [Fact]
    public void PowerEndsAtItsMaximum()
    {
        // MaxLevel is a number of stars here, and more stars than that add no power.
        Assert.Equal(Power.GetPowerAtStars(Power.Config.MaxLevel), Power.GetPowerAtStars(long.MaxValue));
        // 10 to the power of 400 is beyond what a double can hold, and the search for its stars
        // must still end at the maximum.
        Assert.Equal(Power.Config.MaxLevel, Power.GetBlueStarsAtPower(BigFloat.Pow(10, 400)));
    }

    /// <summary>
    /// Columns are found by their header, quotes are removed and a malformed row is skipped, so the
    /// first table is used and its range is 30 - 10 = 20. A missing column, an unreadable number or
    /// a lack of rows leads to the built-in table, which begins with a range of 100.
    /// </summary>
    [Theory]
    [InlineData("Multiplier,MinBluestar,MaxBluestar\n\"2\",10,30\nnot,a,whole,row", 20)]
    [InlineData("MinBluestar,MaxBluestar,Factor\n10,30,2", 100)]
    [InlineData("MinBluestar,MaxBluestar,Multiplier\n10,30,two", 100)]
    [InlineData("MinBluestar,MaxBluestar,Multiplier", 100)]
    public void ABrokenTableOfRangesGivesWayToTheBuiltInOne(string csv, int firstRange) =>
        Assert.Equal(firstRange, Power.Config.CreatePowerPerRangeList(csv)[0].Range);

    [Fact]
    public void StarsStrengthenTheHero()
    {
        // The provider is fetched once, before there are any stars, and must show the later bonus
        // without being fetched again.
        var bonus = Power.GetMetaStatsProvider();
        Assert.All(bonus.GetMetaStatAttributeModifiers(), stat => Assert.Equal(0, (double)stat.Modifier.Value));

        Stars.AddAmount(100);

        var attack = bonus.GetMetaStatAttributeModifiers().Single(stat => stat.StatAttribute == StatVocabulary.SA.Attack).Modifier;
        Assert.Equal(StatModType.PercentMult, attack.Type);
        // This is the multiplier at 100 stars as a percentage: (1.28362 - 1) * 100.
        Assert.Equal(28.36, (double)attack.Value, tolerance: 0.01);
    }
}
