/*
 * Tests the guild shop: its daily stock, purchases, the merging of two saves and the reading of
 * its pools from a sheet. The tests of the running shop open a game with Open, and since each test
 * keeps one folder, a second game continues from the save of the first. Days pass by moving the
 * game's clock and then running the world for a moment, so that the shop can notice. The merge and
 * sheet tests work on plain data and need no game.
 */
using Brimvale.Common.CardUpgrades;
using Brimvale.Common.Guild;
using Brimvale.Common.Time;
using Brimvale.Common.Utilities;
using Brimvale.Engine;
using Brimvale.Features.Guilds;

namespace Brimvale.Guilds.Tests;

public sealed class GuildShopTests : IDisposable
{
    readonly TemporaryFolder _folder = new();

    [Fact]
    public void WhatIsSoldStaysSoldUntilTheNextDay()
    {
        List<(EGuildShopRewardType, int, int)> stock;
        using (var game = Open())
        {
            var shop = Shop(game);
            Tokens(game).SetAmount(100);
            Assert.True(shop.HasFreeItemAvailable());
            // The first slot is the free one and sells once; HasFreeItemAvailable turns false with
            // it.
            Assert.Equal([true, false], [Buys(game, 0), Buys(game, 0)]);
            Assert.False(shop.HasFreeItemAvailable());
            Assert.Equal([true, true, false], [Buys(game, 1), Buys(game, 1), Buys(game, 1)]);
            // The two purchases from slot 1 took 80 of the 100 tokens; its refused third one cost
            // nothing.
            Assert.Equal(20, Tokens(game).GetAmount());
            Assert.False(Buys(game, 2));
            Assert.Equal(20, Tokens(game).GetAmount());
            // Taken after the purchases, so the comparison below covers the counts of what was
            // bought as well as the goods.
            stock = Stock(shop);
        }

        using var later = Open();
        Assert.Equal(stock, Stock(Shop(later)));
        later.Get<IDateTimeService>().AddDay();
        later.World.Run(2);
        Assert.True(Shop(later).HasFreeItemAvailable());
        Assert.All(Shop(later).GetSlots(), slot => Assert.Equal(0, slot.PurchasedCount));
    }

    [Fact]
    public void EverySlotHoldsSomethingThatThePlayerCanUseAndSee()
    {
        using var game = Open();
        var shop = Shop(game);
        // The stock changes from day to day, so a single day would prove little.
        for (var day = 0; day < 20; day++)
        {
            Assert.Equal(6, shop.GetSlots().Count);
            Assert.All(shop.GetSlots(),
                slot => Assert.True(!slot.IsSoldOut && shop.TryGetSlotRewardPreview(slot, out _), $"{slot.RewardType}"));
            game.Get<IDateTimeService>().AddDay();
            game.World.Run(2);
        }
    }

    [Fact]
    public void ACardThatHasReachedItsLastLevelGivesWayToAnother()
    {
        using var game = Open();
        var (shop, cards) = (Shop(game), game.Get<ICardUpgradeService>());
        // Not every stock contains a card, so days pass until one does.
        while (shop.GetSlots().All(slot => slot.RolledCardDefinitionId == null))
        {
            game.Get<IDateTimeService>().AddDay();
            game.World.Run(2);
        }

        var sold = shop.GetSlots().First(slot => slot.RolledCardDefinitionId != null);
        var card = cards.GetServiceItem(sold.RolledCardDefinitionId!)!;
        // Exactly the shards still missing for the last level, after which more of this card would
        // be useless to the player.
        card.AddShards(card.GetMissingShardsForMaxLevel());
        var nextStock = shop.GetResetTime();
        game.World.Run(2);
        shop.RefreshNow();

        Assert.True(shop.TryGetSlot(sold.SlotIndex, out var now));
        Assert.NotEqual(sold.RolledCardDefinitionId, now.RolledCardDefinitionId);
        Assert.False(now.IsSoldOut);
        // Only the slot was replaced: the time of the next stock must not move, or a refresh would
        // put off the new day.
        Assert.Equal(nextStock, shop.GetResetTime());
    }

    [Theory]
    [InlineData(0, 1)]
    [InlineData(-1, 0)]
    [InlineData(1, 2)]
    public void OfTwoSavesTheLaterStockHoldsAndWithinOneWhateverWasBought(int hoursLater, int bought)
    {
        var now = new DateTime(2026, 3, 2);
        var here = new GuildShopData { ResetTime = now, SlotStates = [new() { RolledPoolItemIndex = 3 }] };
        here.MergeWith(new GuildShopData
        {
            ResetTime = now.AddHours(hoursLater),
            SlotStates = [new() { PurchasedCount = hoursLater > 0 ? 2 : 1 }],
        });

        // With equal times the higher count wins, so 0 and 1 give 1, and the pool item stays 3. An
        // older stock changes nothing. A later one replaces the slot whole, with its count of 2
        // and pool item 0.
        Assert.Equal((bought, hoursLater > 0 ? 0 : 3), (here.SlotStates[0].PurchasedCount, here.SlotStates[0].RolledPoolItemIndex));
    }

    [Fact]
    public void PoolsComeFromADesignersSheet()
    {
        var (pools, log) = (new GuildShopRewardPoolsConfig(), new MemoryLog());

        pools.ParsePoolsCsv(CsvParser.Parse("""
            Pool ID,Reward Type,Quantity,Purchase Limit
            a,coins,100,1
            a,Diamonds,5 (10),2
            b,Designs,3,1
            b,Elephants,3,1
            b,Designs,(3),1
            """), log);

        Assert.Equal(["a", "b"], pools.Pools.Select(pool => pool.PoolId));
        // In "5 (10)" the number in brackets is the Quantity and the one before it the
        // FtueQuantity; a plain 100 leaves FtueQuantity at 0. Reward types are read whatever their
        // case.
        Assert.Equal(
            [(100, 0, 1), (10, 5, 2)], pools.Pools[0].Items.Select(item => (item.Quantity, item.FtueQuantity, item.PurchaseLimit)));
        // The unknown type and the amount with nothing before its brackets are both left out.
        Assert.Single(pools.Pools[1].Items);
        Assert.Contains(log.Messages, message => message.Contains("Elephants"));
    }

    public void Dispose() => _folder.Dispose();

    static IGuildShopService Shop(TestGame game) => game.Get<IGuildShopService>();
    static IGuildTokensService Tokens(TestGame game) => game.Get<IGuildTokensService>();

    static List<(EGuildShopRewardType, int, int)> Stock(IGuildShopService shop) =>
        [.. shop.GetSlots().Select(slot => (slot.RewardType, slot.RewardQuantity, slot.PurchasedCount))];

    static bool Buys(TestGame game, int slot)
    {
        bool? isBought = null;
        Shop(game).TryPurchaseSlot(slot, (result, granted) =>
        {
            // The callback has to come once and before TryPurchaseSlot returns: a second call
            // fails here, and none at all makes the Value below throw.
            Assert.Null(isBought);
            isBought = result.HasSucceeded;
            Assert.Equal(result.HasSucceeded, granted.Count > 0);
        });
        return isBought!.Value;
    }

    TestGame Open() => new TestGame(dataFolder: _folder.Path).AtHome(chaptersWon: 20);
}
