/*
 * Follows money from the order to the goods, through restarts, refusals, late deliveries and
 * damaged files. Pending purchases live in a receipts file in the data folder, so tests of a
 * restart place an order in one scene, dispose of it and deliver in a second scene over the same
 * folder. StoreDelivers tells whether a delivery was taken, and the inventory, which starts at
 * 1000 coins, shows what was granted. OrderCartful sets up the order that several tests share.
 */
using Zarnok.Live.Core;
using Zarnok.Live.Offers;

namespace Brimvale.PublisherSdk.Tests;

public sealed class TransactionTests : IDisposable
{
    const string Crown = "brimvale.sample.crown";
    const string Cartful = "brimvale.sample.cartful";

    readonly TemporaryFolder _folder = new();

    public void Dispose() => _folder.Dispose();

    [Fact]
    public void APurchaseThatARestartInterruptsFinishesOnItsOfferOnceHoweverOftenTheSdkReloads()
    {
        // Disposing the scene here cuts the purchase off between the order and the payment.
        using (var first = new LiveScene(folder: _folder.Path)) OrderCartful(first);

        using var scene = new LiveScene(folder: _folder.Path);
        scene.Start();
        scene.Start();

        // With the constructor's start the SDK has started three times in this scene. Had each
        // added the pending order anew, the second delivery would be taken too.
        Assert.Equal([true, false], [scene.StoreDelivers(Cartful), scene.StoreDelivers(Cartful)]);
        // 1000 coins at the start and 5000 from one grant; a second grant would give 11000.
        Assert.Equal((6000, "NPOCompleted"), (scene.Has("Coins"), scene.Feature<NPO>("weekend-stall").Status));
    }

    [Fact]
    public void AskingAgainAfterARestartLeavesOneOrder()
    {
        using (var first = new LiveScene(folder: _folder.Path)) OrderCartful(first);

        using var scene = new LiveScene(folder: _folder.Path);
        // The order from before the restart is still pending, and this one must take its place
        // instead of joining it.
        OrderCartful(scene);

        Assert.Equal([true, false], [scene.StoreDelivers(Cartful), scene.StoreDelivers(Cartful)]);
    }

    [Fact]
    public void NeitherAnOldPurchaseNorAnEditedReceiptPaysForAnything()
    {
        using (var first = new LiveScene(folder: _folder.Path)) OrderCartful(first);
        var file = Path.Combine(_folder.Path, "publisher", "kestrova_local_transactions.json");
        // The receipt now promises Crown instead of Coins and claims to be owed already. The file
        // may be edited only after the first scene has let go of it.
        File.WriteAllText(file, File.ReadAllText(file).Replace("\"Coins\"", "\"Crown\"").Replace("\"uuid\"", "\"isOwed\":true,\"uuid\""));

        using var scene = new LiveScene(folder: _folder.Path);
        // A restored purchase is an old one, so it does not settle the open order, whatever the
        // receipt claims.
        Assert.False(scene.StoreDelivers(Cartful, isRestored: true));
        Assert.Equal(1000, scene.Has("Coins"));
        Assert.True(scene.StoreDelivers(Cartful));
        // The goods follow the offer and not the receipt: the 5000 coins arrive and no Crown does.
        Assert.Equal((6000, 0), (scene.Has("Coins"), scene.Has("Crown")));
    }

    [Fact]
    public void MoneyWhoseGoodsCouldNotBeGrantedIsStillOwed()
    {
        using var scene = new LiveScene { RefusesRewards = true };
        var stall = OrderCartful(scene);
        // A refused delivery returns false and leaves the order open, so the same product can be
        // delivered again.
        Assert.False(scene.StoreDelivers(Cartful));
        Assert.Equal("Idle", stall.Status);

        scene.RefusesRewards = false;

        Assert.True(scene.StoreDelivers(Cartful));
        Assert.Equal((6000, "NPOCompleted"), (scene.Has("Coins"), stall.Status));
    }

    [Fact]
    public void ACurrencyWhoseGoodsCouldNotBeGrantedIsNotAskedForTwice()
    {
        // The coins are taken and the goods refused, and the scene ends with that debt in the
        // folder.
        using (var first = new LiveScene(folder: _folder.Path) { RefusesRewards = true }) first.Feature<Offer>("evening-tea").Purchase();

        using var scene = new LiveScene(folder: _folder.Path);
        scene.Feature<Offer>("evening-tea").Purchase();
        // The first purchase after the restart settles the debt: 20 diamonds arrive and the fresh
        // 1000 coins stay untouched. The next one is ordinary and costs 300.
        Assert.Equal((1000, 120), (scene.Has("Coins"), scene.Has("Diamonds")));
        scene.Feature<Offer>("evening-tea").Purchase();
        Assert.Equal((700, 140), (scene.Has("Coins"), scene.Has("Diamonds")));
    }

    /// <summary>
    /// The price is two videos. The count shows that the second is begun only after the first was
    /// watched to its end.
    /// </summary>
    [Theory]
    [InlineData(new[] { true, true }, "PurchaseRewarded")]
    [InlineData(new[] { true, false }, "PurchaseFailed")]
    [InlineData(new[] { false }, "PurchaseFailed")]
    public void EveryVideoOfAPriceMustBeWatched(bool[] videos, string outcome)
    {
        using var scene = new LiveScene();
        var offer = scene.Feature<Offer>("second-look");

        offer.Purchase();
        foreach (var isWatched in videos) scene.WatchVideo(isWatched);

        Assert.Equal((outcome, videos.Length), (offer.Status, scene.Videos.Count));
    }

    [Fact]
    public void WhatIsOwnedForGoodIsNoLongerSoldAndIsRestoredOnce()
    {
        using (var buyer = new LiveScene())
        {
            buyer.Feature<Offer>("crown").Purchase();
            buyer.StoreDelivers(Crown);
            Assert.Equal("crown", Assert.Single(buyer.Client.GetInvalidFeatures()).id);
        }

        // No folder is shared, so this scene knows nothing of the purchase, as on a new device.
        using var scene = new LiveScene(start: false);
        // Before the start there is no offer to match the product to, so the delivery is not
        // taken.
        Assert.False(scene.StoreDelivers(Crown, isRestored: true));
        scene.Start();
        Assert.True(scene.StoreDelivers(Crown, isRestored: true));
        Assert.Equal((1, 1000), (scene.Has("Crown"), scene.Has("Coins")));

        // Emptying the inventory makes a second grant by the next start visible.
        scene.Inventory.Clear();
        scene.Start();
        Assert.Equal(0, scene.Has("Crown"));
    }

    [Fact]
    public void TheArchiveStopsGrowing()
    {
        using var scene = new LiveScene(LiveScene.Offers(""));

        // Free purchases complete at once, so none stays pending, and five more than the limit are
        // made to push the oldest out.
        for (var count = 0; count < TransactionReceipts.MostArchived + 5; count++) scene.Feature<Offer>("o0").Purchase();

        var receipts = LiveJson.Read<TransactionReceipts>(scene.Context.Files.Read("kestrova_local_transactions.json")!);
        Assert.Equal((0, TransactionReceipts.MostArchived), (receipts.pendingTransactions.Count, receipts.archivedTransactions.Count));
    }

    [Theory]
    [InlineData("{")]
    [InlineData("[]")]
    [InlineData("{pendingTransactions:[null,{},{price:{type:'IAP'},rewards:[null]}],features:[null],'key':null}")]
    [InlineData("{pendingTransactions:[{price:7}],features:[{type:'?'}]}")]
    public void DamagedFilesStopNothing(string text)
    {
        // The same text goes into four kinds of file. It ranges from broken JSON and a wrong root
        // to readable records with nulls, missing members and wrong types.
        foreach (var name in new[] { "local_transactions", "campaigns_cache_Stairs", "blackboard_Kestrova_Global", "local_shop_cache" })
        {
            _folder.Write($"publisher/kestrova_{name}.json", text);
        }

        using var scene = new LiveScene(folder: _folder.Path);
        scene.BuyStep(scene.Feature<NPO>("mill-stairs"));

        // The first step still works and brings 100 coins.
        Assert.Equal(1100, scene.Has("Coins"));
    }

    /// <summary>
    /// Orders the third product of the stall without paying for it. The check expects it to be the
    /// scene's sole order, so call this once per scene.
    /// </summary>
    static NPO OrderCartful(LiveScene scene)
    {
        var stall = scene.Feature<NPO>("weekend-stall");
        stall.SelectedFeature = stall.Features[2];
        stall.Purchase();
        Assert.Equal([Cartful], scene.Orders);
        return stall;
    }
}
