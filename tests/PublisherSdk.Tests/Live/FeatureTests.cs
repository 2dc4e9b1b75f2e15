/*
 * Plays the live operations as a game would and checks what players get: which features are shown,
 * how chains and wheels move on, and what is reported. The tests build a LiveScene, act through
 * its client or a feature, let the scene stand in for store and video player, then compare status,
 * inventory and events. Where a restart matters, two scenes share a TemporaryFolder, and the first
 * is disposed before the second opens.
 */
using Zarnok.Live.Offers;

namespace Brimvale.PublisherSdk.Tests;

public sealed class FeatureTests
{
    [Fact]
    public void TheSamplesDocumentsAreReadWhole()
    {
        using var scene = new LiveScene();
        var shop = scene.Kestrova.ShopManager;

        Assert.Equal((13, 0), (scene.Client.GetActiveFeatures().Count, scene.Client.GetInvalidFeatures().Count));
        Assert.Equal("-50%", scene.Feature<Offer>("crown").visual.GetHighlightTextByKey(" DISCOUNT "));
        // The index starts again at 0 for each run, here of two, three and two products, so it
        // does not identify a product across the whole shop.
        Assert.Equal([0, 1, 0, 1, 2, 0, 1], shop.GameShop.ShopProducts.Select(product => product.productIndex));

        var hamper = shop.GetProductByIapId("brimvale.sample.hamper")!;
        Assert.Equal((Zarnok.Live.Shop.Size.LARGE, true), (hamper.size, hamper.CanUse()));
        hamper.CompletePurchase();
        Assert.False(hamper.CanUse());
        // A record in the sample documents that the reader complains about fails here, even when
        // the counts above still hold.
        Assert.Empty(scene.Log.Errors.Concat(scene.Log.Warnings));
    }

    [Fact]
    public void OnlyTheEndOfTheShownFeatureLetsTheNextOneIn()
    {
        // Offers appends the given members to its defaults, so o3 carries two triggers members and
        // the later one must count. It therefore stays out of the queue that "Menu" fills with o0,
        // o1 and o2.
        using var scene = new LiveScene(LiveScene.Offers("", "", "", "triggers:['Elsewhere']"));

        // The offers say 'Menu', so this also checks that a trigger is matched whatever its case.
        scene.Client.Trigger("MENU");
        // Neither change concerns the feature on screen: o3 was not shown and o1 is still waiting.
        // Letting the next one in on either would put o2 on top of o0.
        scene.Feature<Offer>("o3").SetStatus("Closed");
        scene.Feature<Offer>("o1").InvalidateFeature();
        Assert.Equal(["o0"], scene.Shown);
        Assert.Equal("InQueue", scene.Feature<Offer>("o2").Status);

        scene.Feature<Offer>("o0").SetStatus("Closed");
        // The invalidated o1 is passed over, although it stood before o2.
        Assert.Equal(["o0", "o2"], scene.Shown);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void AFeatureThatCannotBeShownBlocksNeitherTheQueueNorItself(bool throws)
    {
        using var scene = new LiveScene(LiveScene.Offers("", ""));
        // The handler runs inside ShowFeature, so the client is still in the middle of showing
        // when the feature closes or the exception comes. The throw replaces the argument, so
        // SetStatus is not reached in that case.
        scene.OnShow = feature => feature.SetStatus(throws ? throw new InvalidOperationException() : "Closed");

        scene.Client.Trigger("Menu");
        scene.Client.Trigger("Menu");

        // The first pair shows that o0 does not hold up o1, the second that neither is left marked
        // as showing.
        Assert.Equal(["o0", "o1", "o0", "o1"], scene.Shown);
    }

    [Fact]
    public void ABegunChainStaysAsItWasOverARestartAndRestsWhenItIsComplete()
    {
        using var folder = new TemporaryFolder();
        string changed;
        using (var first = new LiveScene(folder: folder.Path))
        {
            first.BuyStep(first.Feature<NPO>("mill-stairs"));
            first.BuyStep(first.Feature<NPO>("mill-stairs"));
            // Replace changes nothing when it finds no match, so the searched text must have the
            // payload's exact spacing.
            changed = first.Client.payload.Replace("\"quantity\": 1500", "\"quantity\": 1");
        }

        using var scene = new LiveScene(changed, folder.Path);
        var chain = scene.Feature<NPO>("mill-stairs");
        Assert.Equal(2, chain.CurrentStep);
        // Two steps were restored from the folder, and three more complete the chain of five.
        for (var step = 0; step < 3; step++) scene.BuyStep(chain);

        Assert.Equal(("NPOCompleted", true, false), (chain.Status, chain.AllPurchased, chain.CanUse()));
        // The inventory is new in this scene, so the sum covers the last three steps. The 1500 is
        // the amount from before the change; had the new document been used, 1 would stand in its
        // place.
        Assert.Equal((1000 - 400 + 1500, 4), (scene.Has("Coins"), scene.Has("Keys")));
        // With the chain complete nothing is left to protect, so a reload takes up the changed
        // quantity in the fifth step.
        scene.World.RunUntil(scene.Kestrova.Reload());
        Assert.Equal(1, scene.Feature<NPO>("mill-stairs").Features[4].GetAllFeatureItems()[0].quantity);
    }

    [Fact]
    public void ABegunChainThatItsCampaignHasDroppedMakesWayForTheNext()
    {
        using var folder = new TemporaryFolder();
        string changed;
        using (var first = new LiveScene(folder: folder.Path))
        {
            first.BuyStep(first.Feature<NPO>("mill-stairs"));
            // The id is renamed throughout the payload, so the begun chain is gone from the
            // campaign as well as from the offers.
            changed = first.Client.payload.Replace("mill-stairs", "hill-stairs");
        }

        using var scene = new LiveScene(changed, folder.Path);

        // Progress belongs to the dropped chain and must not pass to its successor, which would
        // otherwise start at step 1.
        Assert.Equal(0, scene.Feature<NPO>("hill-stairs").CurrentStep);
        Assert.Empty(scene.Client.GetInvalidFeatures());
    }

    [Fact]
    public void AnEndlessChainChangesWithItsDocumentOnlyBetweenTwoRounds()
    {
        const string step = "{type:'1PO',title:'step',price:{type:'FREE'},reward:{items:[{itemId:'keys',quantity:1}]}}";
        const string document = "{items:[{id:'keys',name:'Keys'}],campaigns:[{id:'c',name:'Rounds',offerIds:['round']}],offers:[" +
            $"{{id:'round',type:'NPO',campaign:'Rounds',isChained:true,isEndless:true,triggers:['Menu'],Features:[{step},{step}]}}]}}";
        using var folder = new TemporaryFolder();

        var richer = document.Replace("quantity:1", "quantity:5");

        // The first scene buys step one of the old document for 1 key. The second is served the
        // richer one in mid-round and still pays 1. That ends the round, so the third begins with
        // the new document and pays 5.
        Assert.Equal([1, 1, 5], new[] { document, richer, richer }.Select(BuyOneStep));

        // Plays one session over the shared folder. The inventory starts without keys, so the
        // result is what this one step paid.
        int BuyOneStep(string served)
        {
            using var scene = new LiveScene(served, folder.Path);
            scene.BuyStep(scene.Feature<NPO>("round"));
            return scene.Has("Keys");
        }
    }

    [Fact]
    public void ALatePaymentBuysWhatItWasMadeForWhateverWasBoughtMeanwhile()
    {
        const string step = "{type:'1PO',title:'step',price:{type:'FREE'},reward:{items:[{itemId:'keys',quantity:1}]}}";
        using var scene = new LiveScene(LiveScene.Offers(
            $"type:'NPO',isChained:true,buyAllPrice:{{type:'IAP',productId:'all'}},Features:[{step},{step},{step}]"));
        var chain = scene.Feature<NPO>("o0");

        // This leaves an order for "all" open at the store. Buying a step and closing the chain
        // afterwards must not detach the payment from it.
        chain.PurchaseAllFeatures();
        scene.BuyStep(chain);
        chain.SetStatus("Closed");

        Assert.True(scene.StoreDelivers("all"));
        // The free step gave 1 key and the late payment gives 3, for the full set that was
        // ordered, although one of its steps had been taken in the meantime.
        Assert.Equal(("NPOCompleted", 1 + 3), (chain.Status, scene.Has("Keys")));
    }

    [Fact]
    public void AnEndlessChainStartsOver()
    {
        using var scene = new LiveScene();
        var chain = scene.Feature<NPO>("treadmill");

        for (var step = 0; step < 3; step++) scene.BuyStep(chain);

        // The third step leads back to step 0 instead of to NPOCompleted. Cycles count from 1, so
        // the second round is cycle 2.
        Assert.Equal(("Idle", 0, 2, true), (chain.Status, chain.CurrentStep, chain.CurrentCycle, chain.CanUse()));
    }

    [Fact]
    public void ASetIsBoughtWholeForItsOwnPriceAndReportedSo()
    {
        using var scene = new LiveScene();
        var set = scene.Feature<NPO>("either-or");
        // Start-up has already reported events, which would upset the exact list below.
        scene.Events.Clear();

        set.PurchaseAllFeatures();

        // The set costs 50 of 100 diamonds and brings 600 coins and 2 keys. It is reported as a
        // single transaction, with the rewards joined into one name.
        Assert.Equal(("NPOCompleted", 50, 1600, 2), (set.Status, scene.Has("Diamonds"), scene.Has("Coins"), scene.Has("Keys")));
        Assert.Equal(["offer_product_clicked", "non_cash_transaction"], scene.Events.Select(report => report.Name));
        var values = scene.Events[1].Values;
        Assert.Equal(["BuyAll_either-or", "Coins-600_Keys-2", "50"], [values["reward_id"], values["reward_name"], values["currency_cost"]]);
    }

    [Fact]
    public void AWheelLocksAtItsRerollLimitUntilTheNextDay()
    {
        using var scene = new LiveScene();
        var wheel = scene.Feature<Spin>("millers-wheel");
        scene.Events.Clear();

        wheel.SpinWheel();
        // The video in the middle is abandoned, so that reroll fails and does not count. The third
        // attempt is thus the second counted one, which reaches the limit.
        foreach (var isWatched in new[] { true, false, true })
        {
            wheel.Reroll();
            scene.WatchVideo(isWatched);
        }

        Assert.Equal((2, false, true), (wheel.RerollCount, wheel.CanUse(), wheel.ShouldDisplayBadges));
        Assert.Equal(
            "offer_product_clicked spin_roll_result non_cash_transaction spin_reroll spin_roll_result non_cash_transaction_failed " +
            "non_cash_transaction spin_reroll spin_limit_reached spin_roll_result",
            string.Join(' ', scene.Events.Select(report => report.Name)));

        // This is midnight, twelve hours after the scene's start at noon, so the limit goes by the
        // calendar day and not by 24 hours passed. An index of -1 means that nothing has been
        // drawn.
        scene.Clock.Now = new DateTime(2026, 3, 3);
        Assert.Equal((true, 0, -1), (wheel.CanUse(), wheel.RerollCount, wheel.RewardIndex));
    }

    [Fact]
    public void AWheelGrantsWhatItDrewNeverTwiceRunningAndNeverWithoutWeight()
    {
        using var scene = new LiveScene();
        var wheel = scene.Feature<Spin>("lucky-dip");
        // Weights of 0 leave indexes 0 and 2 to draw from. As no index may come twice running, the
        // draws must alternate.
        wheel.probabilities = [1, 0, 3, 0];

        var draws = Enumerable.Range(0, 4).Select(_ =>
        {
            wheel.SpinWheel();
            return wheel.RewardIndex;
        }).ToList();

        // Holds for 0, 2, 0, 2 as for 2, 0, 2, 0, since 2 minus one index gives the other. Both
        // orders draw each prize twice, so the totals below do not depend on chance.
        Assert.Equal([2 - draws[1], 2 - draws[0], draws[0], draws[1]], draws);
        Assert.Equal((0, 110, 2, "SpinCompleted"), (scene.Has("Coins"), scene.Has("Diamonds"), scene.Has("Keys"), wheel.Status));
        // The coins are at 0 by now, and the further spin ends in Idle instead of SpinCompleted.
        wheel.SpinWheel();
        Assert.Equal("Idle", wheel.Status);
    }

    [Fact]
    public void AShowingIsReportedWithItsSource()
    {
        using var scene = new LiveScene();
        scene.Events.Clear();

        scene.Feature<NPO>("treadmill").TryTrigger(null, forceTrigger: true);

        Assert.Equal(["offer_try_to_show", "offer_shown"], scene.Events.Select(report => report.Name));
        // Comparing one joined string fixes the names, the values and their order. Without a
        // trigger the source is empty and the showing counts as opened from the badge.
        Assert.Equal(
            "offer_id=treadmill offer_name=The Treadmill offer_type=NPO offer_campaign_name= offer_campaign_id= offer_open_source=badge " +
            "trigger_source= endless_offer_cycle_count=1 offer_step_number=1 offer_step_total=3 offer_step_type=REWARD_VIDEO",
            string.Join(' ', scene.Events[1].Values.Select(pair => $"{pair.Key}={pair.Value}")));
    }

    [Fact]
    public void AReloadTellsTheSubscribersAgainAndASecondStartDropsThem()
    {
        using var scene = new LiveScene();
        var (calls, old) = (0, scene.Feature<Offer>("welcome"));

        scene.Kestrova.SubscribeOnInitFinishedEvent(() => calls++);
        scene.World.RunUntil(scene.Kestrova.Reload());
        scene.Start();
        // This object dates from before the second start. It must not reach the screen, so Shown
        // holds just the wheel of the new client.
        old.TryTrigger("mainmenu");
        scene.Client.Trigger("Wheel");

        // Subscribing after initialization, the reload and the second start could each raise the
        // count; exactly two calls must come of them.
        Assert.Equal(2, calls);
        Assert.Equal(["millers-wheel"], scene.Shown);
    }
}
