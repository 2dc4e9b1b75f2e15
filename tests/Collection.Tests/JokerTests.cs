/*
 * Covers jokers, which turn into card shards, pay for costs and come as rewards. The tests set up
 * the stock or the chapter, run the action and read back the amounts left.
 */
using Brimvale.Common.Analytics;
using Brimvale.Common.Campaign;
using Brimvale.Common.CardUpgrades;
using Brimvale.Common.Jokers;
using Brimvale.Common.Rewards;
using Brimvale.Engine.Definitions;
using Brimvale.Engine.Injection;

namespace Brimvale.Collection.Tests;

public sealed class JokerTests : IDisposable
{
    readonly TestGame _game = new TestGame().SavesLoaded();

    IJokersService Jokers => _game.Get<IJokersService>();

    public void Dispose() => _game.Dispose();

    /// <summary>
    /// The first row works. In the second, one joker is too few for two shards, and in the third
    /// the card itself is refused although there are enough.
    /// </summary>
    [Theory]
    [InlineData("ya_mark", 5, true)]
    [InlineData("ya_mark", 1, false)]
    [InlineData("cm_edge", 5, false)]
    public void TwoJokersBecomeTwoShardsOrNothingChanges(string id, int owned, bool works)
    {
        foreach (var type in Enum.GetValues<JokerType>()) Jokers.SetAmount(type, owned);
        var card = _game.Get<ICardUpgradeService>().GetServiceItem(id)!;
        List<bool> answers = [];

        Jokers.TransformJokersInto(card, 2, () => answers.Add(true), () => answers.Add(false), EAnalyticsPlacementType.card_upgrade_jokers);

        Assert.Equal([works], answers);
        Assert.Equal(works ? 2 : 0, card.ShardsAmount);
        // One joker goes for each shard, all from the third type: 5, 5, 3 when it works. A refusal
        // gives no shards, so the same line covers both outcomes.
        Assert.Equal([owned, owned, owned - card.ShardsAmount], Enum.GetValues<JokerType>().Select(Jokers.GetAmount));
    }

    [Fact]
    public void ACostTellsOnlyWhenTheCountCrossesItsPrice()
    {
        var flips = 0;
        Jokers.CreateCost(JokerType.Epic, 3).OnAffordableChanged += () => flips++;

        // With a price of 3, the step from 2 to 3 flips it and 9 doesn't. Taking 50 from 9 stops
        // at 0 and flips it back.
        foreach (var count in new[] { 1, 2, 3, 9 }) Jokers.SetAmount(JokerType.Epic, count);
        Jokers.SubstractAmount(JokerType.Epic, 50);

        Assert.Equal((2, 0), (flips, Jokers.GetAmount(JokerType.Epic)));
        Assert.Throws<ArgumentException>(() => Jokers.CreateCost(JokerType.Epic, 0));
    }

    [Theory]
    [InlineData(28, 3)]
    [InlineData(29, 9)]
    public void ARewardOfTwoAmountsGrowsWithItsChapter(int chaptersWon, int amount)
    {
        // Set before the reward is generated, since the amount depends on it: the larger one
        // starts at 29 chapters won.
        _game.Get<IMainChapterService>().SetTopCompletedChapter(chaptersWon);

        var definition = _game.Get<DefinitionLibrary>().Get<RewardDefinition>("hero-jokers-3-then-9");
        var reward = definition.GetReward(_game.Get<Container>()).Single();
        reward.Claim(EAnalyticsPlacementType.card_upgrade_chest, EAnalyticsRewardSourceType.gameplay);

        Assert.Equal(amount, Jokers.GetAmount(JokerType.Hero));
    }
}
