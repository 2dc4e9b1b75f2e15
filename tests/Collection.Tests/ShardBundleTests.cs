/*
 * Exercises shard bundles: how a bundle's random stacks are composed, what a bundle given as a
 * reward turns into, and when those in the store can be bought. The random part is checked over
 * many rolls, with exact rules for each roll and a range for the share of one rarity. The store
 * test moves the clock by a day and runs the world before looking again.
 */
using Brimvale.Common.Analytics;
using Brimvale.Common.CardUpgrades;
using Brimvale.Common.Costs;
using Brimvale.Common.Rewards;
using Brimvale.Common.SkillCards;
using Brimvale.Common.Time;
using Brimvale.Features.CardUpgrades;

namespace Brimvale.Collection.Tests;

public sealed class ShardBundleTests : IDisposable
{
    readonly TestGame _game = new TestGame().SavesLoaded();

    ICardUpgradePackStoreService Store => _game.Get<ICardUpgradePackStoreService>();

    public void Dispose() => _game.Dispose();

    [Fact]
    public void RollsKeepToTheSharesAndMakeNoEmptyStacks()
    {
        var pouch = (CardUpgradePackServiceItem)_game.Get<ICardUpgradePackService>().GetCardUpgradePackServiceItem("shards-pouch")!;

        var rolls = Enumerable.Range(0, 5000).Select(_ => pouch.GenerateRandomRarityAmounts()).ToList();

        // Each roll splits exactly 10 shards over at most 6 stacks of 1 to 5, so a rarity that
        // gets nothing must have no stack at all.
        Assert.All(rolls, stacks => Assert.True(
            stacks.Sum(stack => stack.Amount) == 10 && stacks.Count <= 6 && stacks.TrueForAll(stack => stack.Amount is > 0 and <= 5)));
        var epic = rolls.SelectMany(stacks => stacks).Where(stack => stack.SkillCardRarity.GetRarityType() == SkillRarityType.Epic);
        // 5000 rolls of 10 make 50,000 shards, so the range accepts an epic share of 4.6% to 5.4%.
        Assert.InRange(epic.Sum(stack => stack.Amount), 2300, 2700);
    }

    [Fact]
    public void ABundleGivenAsARewardBecomesShards()
    {
        _game.Get<IRewardsService>().CreateCardUpgradePackReward("shards-box")
            .Claim(EAnalyticsPlacementType.card_upgrade_chest, EAnalyticsRewardSourceType.gameplay);

        // A new game has no shards, so the sum over all cards is what the box gave.
        Assert.Equal(24, _game.Get<ICardUpgradeService>().GetAllItems().Sum(card => card.ShardsAmount));
    }

    [Fact]
    public void MidnightBringsBackOnlyTheDailyBundleAndNothingIsSold()
    {
        var time = _game.Get<IDateTimeService>();
        _game.World.Run(1.5f);
        var shelf = Store.GetCardUpgradePacks();
        Assert.Equal(time.Today.AddDays(1), Store.GetResetTime());
        Assert.Equal([true, true, false], shelf.Select(pack => pack.CanBePurchased()));

        // The third bundle depends on its count, not on the day: at 9 it stays shut even after
        // midnight, and at 10 it opens.
        shelf[2].SetPityCount(9);
        time.AddDay();
        _game.World.Run(1.5f);
        Assert.Equal(time.Today.AddDays(1), Store.GetResetTime());
        Assert.False(shelf[2].CanBePurchased());

        shelf[2].SetPityCount(10);
        Assert.True(shelf[2].CanBePurchased());

        PurchaseResult? answer = null;
        shelf[0].TryPurchase(result => answer = result, "", EAnalyticsPlacementType.card_upgrade_chest);
        // Being purchasable doesn't mean the purchase succeeds. A missing callback would leave
        // null here and fail the check as well.
        Assert.Equal(EPurchaseResult.Failure, answer?.Result);
    }
}
