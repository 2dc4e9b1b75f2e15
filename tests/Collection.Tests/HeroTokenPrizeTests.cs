/*
 * Checks that hero token prizes grow with the price of a hero's next level. At level 9 a prize of
 * 200 becomes 200 * 1,795 / 1,000 = 359, and one of 20 becomes 35.9, paid as 36. The plain amount
 * is the least that is paid, as at level 1.
 */
using Brimvale.Common.Campaign;
using Brimvale.Common.Heroes;
using Brimvale.Common.Rewards;
using Brimvale.Engine.Definitions;
using Brimvale.Engine.Injection;
using Brimvale.Features.Tracks;

namespace Brimvale.Collection.Tests;

public sealed class HeroTokenPrizeTests : IDisposable
{
    readonly TestGame _game = new TestGame().SavesLoaded();

    IHeroesService Heroes => _game.Get<IHeroesService>();

    public void Dispose() => _game.Dispose();

    [Theory]
    [InlineData(1, 20, 20)]
    [InlineData(9, 20, 36)]             // a level costs 1,795
    [InlineData(9, 200, 359)]
    [InlineData(20, 200, 5200)]         // and here 26,000
    [InlineData(20, 3000, 78_000)]
    public void APrizeGrowsWithWhatTheNextLevelCosts(int level, int tokens, int paid)
    {
        Heroes.GetHeroServiceItems()[0].SetLevel(level);
        Assert.Equal(paid, _game.Get<IHeroTokenPrizes>().GetAmount(tokens));
    }

    [Fact]
    public void DaysThatAreTakenAtOncePayAsMuchAsOneByOne()
    {
        Heroes.GetHeroServiceItems()[0].SetLevel(20);
        var daily = new TrackReward { Type = ETrackRewardType.HeroTokens, Amount = 150 };
        var (one, three) = (daily.GenerateReward(_game.Get<Container>()), daily.GenerateReward(_game.Get<Container>(), multiplier: 3));
        // One day pays 150 * 26 = 3,900, and the multiplier must give exactly three times that.
        Assert.Equal((3900, 11_700), (AmountOf(one!), AmountOf(three!)));
    }

    [Fact]
    public void NeitherTheLastLevelNorAYoungHeroMakesItSmaller()
    {
        var (old, young) = (Heroes.GetHeroServiceItems()[0], Heroes.GetHeroServiceItems()[1]);
        young.Unlock();
        List<int> paid = [];
        // The last round sets the highest level, which has no next price; the prize must still
        // hold.
        for (var level = 1; level <= old.GetMaxLevel(); level++)
        {
            old.SetLevel(level);
            paid.Add(Prize());
        }
        _game.Get<IMainChapterService>().EquipHero(young.GetDefinitionId());
        paid.Add(Prize());

        // Equal neighbours are allowed but no drop, so equipping the young hero must not pull the
        // prize below what the old one earned.
        Assert.Equal(paid.Order(), paid);

        int Prize() =>
            AmountOf(_game.Get<DefinitionLibrary>().Get<RewardDefinition>("tokens-20").GetReward(_game.Get<Container>()).Single());
    }

    /// <summary>
    /// The cast throws for a reward whose preview has no amount.
    /// </summary>
    static int AmountOf(IReward reward) => (int)((IAmountRewardInfo)reward.GetPreview()).GetAmount();
}
