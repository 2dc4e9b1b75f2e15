/*
 * Tests the bazaar, a shelf of six stalls whose goods are sold at a growing discount and replaced
 * when time runs out or the last one is taken. Most tests act on a game with gear unlocked and
 * reach the stalls through the bulk sale service; Buy turns the purchase callback into a plain
 * result. Others work on the saved data, checking that it survives a restart and how the rolls of
 * two devices are merged.
 */
using Brimvale.Common.Campaign;
using Brimvale.Common.CardUpgrades;
using Brimvale.Common.Cheats;
using Brimvale.Common.Currencies;
using Brimvale.Common.Data;
using Brimvale.Common.Jokers;
using Brimvale.Common.PlayerLevel;
using Brimvale.Common.Rewards;
using Brimvale.Common.Shop;
using Brimvale.Features.BulkSale;

namespace Brimvale.Shop.Tests.Shelves;

public sealed class BazaarTests : IDisposable
{
    readonly TestGame _game = new TestGame().AtHome(ShopVisits.ChaptersToTheShop).WithLevelOf(FeatureEnum.Gear);

    IBulkSaleService Sale => _game.Get<IBulkSaleService>();
    /// <summary>
    /// The service is asked again on each use, so this shows the current roll; an item kept in a
    /// variable still belongs to the roll it was taken from.
    /// </summary>
    IReadOnlyList<IBulkSaleServiceItem> Items => Sale.GetBulkSaleItems();
    ICoinsService Coins => _game.Get<ICoinsService>();
    IDiamondsService Diamonds => _game.Get<IDiamondsService>();

    public void Dispose() => _game.Dispose();

    [Fact]
    public void EachThingTakenMakesTheRestCheaperAndTheLastBringsNewGoods()
    {
        List<long> paid = [];
        // The copy keeps the loop on the first six goods, because buying the last of them brings a
        // new roll.
        foreach (var item in Items.ToList())
        {
            var inCoins = item.GetCurrencyType() == GenericBulkSaleCurrencyType.Coins;
            // The player owns exactly the price in the right currency and nothing in the other, so
            // a sale that asks for more or for the wrong currency fails.
            Coins.SetAmount(inCoins ? item.GetDiscountedPrice() : 0);
            Diamonds.SetAmount(inCoins ? 0 : item.GetDiscountedPrice());
            paid.Add(item.GetDiscountedPrice());
            Assert.True(Buy(item));
        }

        Assert.Equal([0, 400, 630, 1440, 25, 88], paid);
        Assert.Equal((6, 10, true), (Items.Count(item => !item.IsPurchased()), Sale.GetBulkSaleDiscountPercent(), Sale.HasFreeItem));
    }

    [Fact]
    public void NothingIsSoldTwiceUnpaidOrAfterItsTime()
    {
        var (free, dear) = (Items[0], Items[1]);
        Assert.Equal([true, false], [Buy(free), Buy(free)]);
        Coins.SetAmount(dear.GetDiscountedPrice() - 1);
        Assert.False(Buy(dear));

        // Back by 1 and forward by 1.3 is a net shift of 0.3, at which the old roll must still
        // stand with its free item taken. The next 0.04 makes it 0.34, past the end of the roll.
        _game.MoveClock(-1);
        _game.MoveClock(1.3f);
        Assert.False(Sale.HasFreeItem);

        _game.MoveClock(0.04f);
        _game.RunUntil(() => Sale.HasFreeItem, withinSeconds: 2);
        // The coins are now plentiful, so only the age of the item, which belongs to the replaced
        // roll, can stop the sale.
        Coins.SetAmount(10_000);
        Assert.False(Buy(dear));
    }

    [Fact]
    public void EveryRollFillsAllStallsWithWhatThePlayerCanUse()
    {
        HashSet<ERewardType> kinds = [];
        for (var roll = 0; roll < 40; roll++)
        {
            Sale.CreateNewBulkSaleItems();
            Assert.Equal(6, Items.Count);
            kinds.UnionWith(Items.Select(item => item.GetReward().GetPreview().GetRewardType()));
        }

        Assert.Equal(8, kinds.Count);
        // Pets are not unlocked in this game, so their eggs must stay out of the goods.
        Assert.DoesNotContain(ERewardType.PetEggs, kinds);
    }

    [Theory]
    [InlineData(28, 3)]
    [InlineData(29, 9)]
    public void JokersComeInMultiplesLateInTheGame(int chaptersWon, int jokers)
    {
        _game.Get<IMainChapterService>().SetTopCompletedChapter(chaptersWon);
        // The first pass always rolls, since the goods on the stalls were made before the chapter
        // was set. Further rolls follow only until the third stall holds jokers of a specific
        // kind.
        for (var roll = 0; roll < 40 && (roll == 0 || Items[2].GetReward().GetPreview() is not ISpecificJokersRewardInfo); roll++)
            Sale.CreateNewBulkSaleItems();

        Assert.Equal(jokers, ((IAmountRewardInfo)Items[2].GetReward().GetPreview()).GetAmount());
    }

    [Fact]
    public void EveryKindOfGoodsCanBeBoughtRollAfterRoll()
    {
        _game.WithLevelOf(FeatureEnum.Pets);
        var bought = 0;
        Sale.OnBulkSaleItemPurchased += () => bought++;
        // The cheat page's last button does the buying. The test only counts the purchases, so the
        // handler has to be attached before the button runs.
        _game.Get<IReadOnlyList<ICheatPage>>().OfType<BulkSaleCheats>().Single().GetCheats().OfType<CheatButton>().Last().Run();

        _game.RunUntil(() => bought >= 200, withinSeconds: 2);
    }

    [Fact]
    public void ARestartKeepsTheGoodsAndWhatWasTaken()
    {
        var folder = Directory.CreateTempSubdirectory("brimvale-bazaar").FullName;
        try
        {
            // Arguments run from left to right, so the first visit takes the free item and closes
            // its game before the second one opens the same folder and only reads.
            Assert.Equal(Visit(takesTheFreeOne: true), Visit(takesTheFreeOne: false));
        }
        finally
        {
            Directory.Delete(folder, recursive: true);
        }

        List<(ERewardType, bool, long)> Visit(bool takesTheFreeOne)
        {
            using var game = new TestGame(dataFolder: folder).SavesLoaded();
            var items = game.Get<IBulkSaleService>().GetBulkSaleItems();
            if (takesTheFreeOne) Assert.True(Buy(items[0]));
            return [.. items.Select(item =>
                (item.GetReward().GetPreview().GetRewardType(), item.IsPurchased(), item.GetDiscountedPrice()))];
        }
    }

    /// <summary>
    /// Equal end hours unite what was taken: "x--" and "-x-" give "xx-". Otherwise the later roll
    /// holds, but a free item taken in the earlier one stays taken if the ends are near. Ends at 15
    /// and 8 give "x--", while ends at 16 and 8, a full eight hours apart, carry nothing over.
    /// </summary>
    [Theory]
    [InlineData(8, "x--", 8, "-x-", "xx-")]
    [InlineData(8, "xx-", 16, "---x", "---x")]
    [InlineData(16, "---", 8, "xx-", "---")]
    [InlineData(8, "xx-", 9, "---x", "x--x")]
    [InlineData(15, "---", 8, "xx-", "x--")]
    [InlineData(0, "", 8, "x--", "x--")]
    public void OfTwoDevicesTheLaterRollHoldsWithAllThatWasTakenOfIt(int ourEnd, string ours, int theirEnd, string theirs, string sold)
    {
        var data = Roll(ourEnd, ours);
        data.MergeWith(Roll(theirEnd, theirs));

        Assert.Equal(sold, string.Concat(data.BulkSaleItemDatas.Select(item => item.IsPurchased ? 'x' : '-')));
        Assert.Equal(Math.Max(ourEnd, theirEnd), data.SaleResetTime.Hour);

        // The price of 100 * index makes stall 0 the free one, which the merge treats differently
        // from the rest.
        static RevampBulkSaleData Roll(int endHour, string stalls) => new()
        {
            SaleResetTime = DateTime.MinValue.AddHours(endHour),
            BulkSaleItemDatas = [.. stalls.Select((mark, index) =>
                new BulkSaleItemData { ItemIndex = index, InitialPrice = 100 * index, IsPurchased = mark == 'x' })],
        };
    }

    [Fact]
    public void TheFreeItemThatASellOutBroughtOutlastsAMergeWithTheRollBefore()
    {
        var data = new RevampBulkSaleData();
        var repository = new BulkSaleRepository(_game.Get<IDataHandler>(), data);
        var noon = DateTime.MinValue.AddHours(12);
        repository.SetSale([new BulkSaleItemData { IsPurchased = true }], noon);
        // This keeps the list and time of the first roll before the second SetSale changes the
        // data. The ends are one hour apart, which would normally carry the taken free item over,
        // but here the roll was sold out and the new free item is a fresh one.
        var before = new RevampBulkSaleData { BulkSaleItemDatas = data.BulkSaleItemDatas, SaleResetTime = data.SaleResetTime };
        repository.SetSale([new BulkSaleItemData()], noon.AddHours(1));

        before.MergeWith(data);
        Assert.False(before.BulkSaleItemDatas.Single().IsPurchased);
    }

    [Fact]
    public void OnceNoCardNeedsCoinsTheStallsAreWorthSaving()
    {
        var (before, cards) = (PricesInCoins(), _game.Get<ICardUpgradeService>().GetUnlockedItems());
        // One card that can still be upgraded is enough to keep the prices as they were; only when
        // the first card is full too do they jump.
        foreach (var card in cards.Skip(1)) card.SetLevel(card.GetMaxLevel());
        Assert.Equal(before, PricesInCoins());

        cards[0].SetLevel(cards[0].GetMaxLevel());
        Assert.InRange(PricesInCoins(), 5 * before, 20 * before);

        long PricesInCoins()
        {
            _game.Get<IBulkSaleService>().CreateNewBulkSaleItems();
            // The initial price is summed, so the discount plays no part in the comparison.
            return _game.Get<IBulkSaleService>().GetBulkSaleItems()
                .Where(stall => stall.GetCurrencyType() == GenericBulkSaleCurrencyType.Coins).Sum(stall => stall.GetInitialPrice());
        }
    }

    static bool Buy(IBulkSaleServiceItem item)
    {
        // The value stays null until the callback runs, so a purchase that has not answered by the
        // time TryPurchase returns fails the test. The callback also checks that goods are granted
        // exactly when the sale succeeds.
        bool? isSold = null;
        item.TryPurchase((result, granted) =>
        {
            Assert.Equal(result.HasSucceeded, granted.Count > 0);
            isSold = result.HasSucceeded;
        });
        return isSold!.Value;
    }
}
