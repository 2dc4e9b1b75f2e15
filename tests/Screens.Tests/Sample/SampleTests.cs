/*
 * Drives the sample by pressing buttons by name in a SampleRun, then checks the inventory, the
 * visible texts and the state of the features. The restart tests give several runs one folder and
 * dispose of each before the next begins, so that stored progress carries over. SampleRun.Run
 * fails on logged errors as time passes, and Look adds a picture and a check for overflowing text.
 * The wheel tests share AssertPointsAtPrize, which compares the drawn wheel with the reward.
 */
using Brimvale.Desktop;
using Brimvale.Desktop.Outside;
using Brimvale.Engine.Interface;
using Brimvale.Engine.Storage;
using Zarnok.Analytics;
using Zarnok.Live.Core;
using Zarnok.Live.Offers;
using Zarnok.Live.Sample;

namespace Brimvale.Screens.Tests.Sample;

public sealed class SampleTests : IDisposable
{
    /// <summary>
    /// xUnit makes a new instance for every test case, so each case has its own folder and no
    /// progress leaks from one to another.
    /// </summary>
    readonly string _folder = Directory.CreateTempSubdirectory("brimvale-sample").FullName;

    public void Dispose() => Directory.Delete(_folder, recursive: true);

    [Fact]
    public void AReleaseHasNoSample() => Assert.False(LaunchOptions.Read(["--sample"], isDevelopmentBuild: false).RunsSample);

    [Fact]
    public void ATriggerShowsItsOffersOneAfterTheOtherAndTheGiftOnlyOnce()
    {
        using var sample = new SampleRun();
        sample.Look("home");
        sample.Press("trigger");
        sample.Look("gift");
        sample.Press("buy");
        Assert.Equal((1000, 200), (sample.Has("Coins"), sample.Has("Diamonds")));
        Assert.Contains("-50%", sample.Texts);
        sample.Look("crown");
        sample.Game.Player.Back();
        sample.Run(1);
        sample.Look("chain");
        sample.Press("close");
        Assert.False(sample.Sees("welcome"));

        sample.Press("trigger");
        Assert.True(sample.Sees("stairs-1"));
    }

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    public void BothWheelsStopOnWhatTheyGrant(int seed)
    {
        using var sample = new SampleRun(seed: seed);
        sample.Inventory.AddItem("Diamonds", 20);
        sample.Press("millers-wheel");
        sample.Look("wheel");
        sample.Press("spin");
        // Each pass gives the wheel 3 seconds to come to rest, compares picture and prize, then
        // earns a new draw by watching a break. Two passes use up the two rerolls.
        for (var reroll = 0; reroll < 2; reroll++)
        {
            sample.Run(3);
            AssertPointsAtPrize(sample, "millers-wheel");
            sample.Look("wheel-drawn");
            sample.WatchBreak("reroll");
        }
        sample.Run(3);
        // The limit and the pointer are checked on the reopened wheel, so closing it must lose
        // neither the spent rerolls nor the drawn prize.
        sample.Press("close", "millers-wheel");
        Assert.Contains("You reached the Spin limit of 2 rerolls!", sample.Texts);
        sample.Look("wheel-limit");
        var prize = AssertPointsAtPrize(sample, "millers-wheel");
        sample.Press("buy");
        Assert.Equal(prize.quantity, sample.Has(prize.item!.name));
        sample.Look("wheel-won");
        sample.Press("take", "millers-wheel");
        Assert.True(sample.Sees("spin"));

        // An empty inventory cannot pay for the dip, and the failed attempt must leave the button
        // ready for another. It also lets the prize be compared with the whole amount held
        // afterwards.
        sample.Inventory.ClearInventory();
        sample.Press("close", "lucky-dip", "buy");
        Assert.True(sample.Game.Player.CanPress("buy"));
        sample.Look("wheel-paid");
        sample.Inventory.AddItem("Coins", 250);
        sample.Press("buy");
        var inventory = sample.Game.World.Find<InventoryBar>()!.GetComponent<CanvasGroup>()!;
        // Press has let 1.1 seconds pass, so the wheel is still turning and the bar is hidden.
        // After 3.5 more the bar is back and the result can be read.
        Assert.Equal(0, inventory.Alpha);
        sample.Run(3.5f);
        Assert.Equal(1, inventory.Alpha);
        prize = AssertPointsAtPrize(sample, "lucky-dip");
        Assert.Equal(prize.quantity, sample.Has(prize.item!.name));
        Assert.Contains($"You've got {prize.quantity} {prize.item.name}!", sample.Texts);
    }

    [Fact]
    public void AWheelThatIsOrderedAgainWhileThePaymentWaitsStillStopsOnWhatItGrants()
    {
        using var sample = new SampleRun();
        sample.Feature<Spin>("lucky-dip").spinPrice = new RealCurrencyPrice { productId = "brimvale.sample.stairs" };
        sample.Game.Get<TestStoreConfig>().PayLaterSeconds = 6;
        // Three pauses of 1.1 seconds, 3.3 in all, lie between the press on later and the second
        // buy, so the wheel is ordered again while the 6 second payment is still open.
        sample.Press("lucky-dip", "buy", "later", "close", "lucky-dip", "buy");
        sample.Game.RunUntil(() => sample.Sees("take"));
        var prize = AssertPointsAtPrize(sample, "lucky-dip");
        Assert.Equal(prize.quantity, sample.Has(prize.item!.name));
    }

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    public void WildPressingBreaksNothingAndBlocksNoOffer(int seed)
    {
        using var sample = new SampleRun(seed: seed);
        var (world, player, dice) = (sample.Game.World, sample.Game.Player, new Random(seed));
        sample.Inventory.AddItem("Coins", 5000);
        sample.Inventory.AddItem("Diamonds", 500);
        for (var press = 0; press < 250; press++)
        {
            var buttons = world.FindAll<Button>().Where(button => button.IsActiveAndEnabled && button.Object.Name != "debugger")
                .Where(player.CanPress).ToList();
            if (buttons.Count > 0) player.Press(buttons[dice.Next(buttons.Count)]);
            sample.Run(dice.Next(4) == 0 ? 0.6f : 0.05f);
        }
        // Forty steps back close what the wild presses left open, so a feature that is still
        // InQueue or Shown afterwards is stuck and would hold up later offers.
        for (var press = 0; press < 40; press++)
        {
            player.Back();
            sample.Run(0.3f);
        }
        Assert.DoesNotContain(sample.Kestrova.FeatureClient.GetActiveFeatures(), feature => feature.Status is "InQueue" or "Shown");
    }

    [Fact]
    public void TheChainSurvivesARestartEvenInTheMiddleOfAPayment()
    {
        using (var first = new SampleRun(_folder))
        {
            first.Press("mill-stairs", "stairs-2/buy", "stairs-1/buy");
            first.WatchBreak("stairs-2/buy");
            first.Press("stairs-3/buy");
            Assert.Equal((100, 15, 0), (first.Has("Coins"), first.Has("Diamonds"), first.Has("Keys")));
            // The 100 coins left did not pay for the third step, so it is still to be bought after
            // the restart. With 300 more there are 400, and the second run spends them all.
            first.Inventory.AddItem("Coins", 300);
            first.Look("chain-midway");
        }
        using (var second = new SampleRun(_folder))
        {
            second.Press("mill-stairs");
            Assert.False(second.Sees("stairs-2"));
            second.Press("stairs-3/buy", "stairs-4/buy", "later");
        }
        // The second run ended with the payment for the fourth step put off. Its goods must arrive
        // without another press: steps three and four together take the diamonds from 15 to 185
        // and the keys from 0 to 3.
        using var third = new SampleRun(_folder);
        Assert.Equal((0, 185, 3), (third.Has("Coins"), third.Has("Diamonds"), third.Has("Keys")));
        third.Press("mill-stairs", "stairs-5/buy");
        Assert.Equal(1500, third.Has("Coins"));
        Assert.False(third.Sees("close") || third.Sees("mill-stairs"));
    }

    [Fact]
    public void AnEndlessChainComesRoundAndASetIsBoughtWhole()
    {
        using var sample = new SampleRun();
        sample.Inventory.AddItem("Coins", 50);
        sample.Inventory.AddItem("Diamonds", 40);
        sample.Press("treadmill");
        sample.WatchBreak("tread-1/buy");
        sample.Look("endless");
        sample.Press("tread-2/buy", "tread-3/buy");
        sample.WatchBreak("tread-1/buy");
        Assert.Equal((150, 50, 1), (sample.Has("Coins"), sample.Has("Diamonds"), sample.Has("Keys")));

        sample.Press("close", "either-or");
        sample.Look("set");
        sample.Press("buyAll/buy");
        // From (150, 50, 1) the set adds 600 coins and 2 keys and takes the last 50 diamonds, in
        // one purchase.
        Assert.Equal((750, 0, 3), (sample.Has("Coins"), sample.Has("Diamonds"), sample.Has("Keys")));
        Assert.False(sample.Sees("either-or"));
    }

    [Fact]
    public void AChainOfOneStepGoesOnAndABadgeEndsWithItsWindow()
    {
        using var sample = new SampleRun();
        var chain = sample.Feature<NPO>("treadmill");
        chain.Features.RemoveRange(0, 2);
        sample.Press("treadmill", "tread-3/buy", "tread-3/buy");
        Assert.Equal(2, sample.Has("Keys"));
        Assert.False(sample.Sees("locked"));

        // The crown's time ends 2 seconds from now. Closing the chain uses 1.1 of them, so the
        // badge is still there; one more second makes 2.1 and takes it away.
        sample.Feature<Offer>("crown").GetCondition<TimeConditions>()!.end = sample.Kestrova.Context.Clock.Now.AddSeconds(2);
        sample.Press("close");
        Assert.True(sample.Sees("crown"));
        sample.Run(1);
        Assert.False(sample.Sees("crown"));
    }

    [Fact]
    public void ClearAndRestoreBringTheCrownBackOnce()
    {
        using var sample = new SampleRun();
        sample.Press("crown", "buy", "cancel", "buy", "pay");
        Assert.Equal((1, 500), (sample.Has("Crown"), sample.Has("Coins")));
        Assert.False(sample.Sees("A Crown, Hardly Worn"));
        sample.Press("clear");
        Assert.DoesNotContain("500", sample.Texts);
        // The second restore must add no second crown, and the coins that came with the purchase
        // do not return.
        sample.Press("restore", "restore");
        Assert.Equal((1, 0), (sample.Has("Crown"), sample.Has("Coins")));
    }

    [Fact]
    public void TheShopGrantsOnceAndKeepsItsLimits()
    {
        using (var first = new SampleRun(_folder))
        {
            var events = new List<string>();
            first.Game.Get<AnalyticsManager>().OnTrackCustomEvent += (name, _, _, _, _) => events.Add(name);
            first.Press("openShop");
            first.Look("shop");
            Assert.Equal(7, events.Count(name => name == "shop_product_shown"));
            first.Press("shop-hamper/buy", "cancel", "shop-hamper/buy", "pay");
            Assert.False(first.Sees("shop-hamper"));
            first.Game.Get<TestStore>().QuitsRightAfterPaying = true;
            first.Press("shop-pinch/buy", "pay");
            Assert.Equal(300, first.Has("Diamonds"));
        }
        // The last purchase was paid for but not yet granted, so the first start raises 300
        // diamonds to 380. The second must find it settled and leave 380, not 460.
        for (var start = 0; start < 2; start++)
        {
            using var later = new SampleRun(_folder);
            later.Press("openShop");
            Assert.Equal(380, later.Has("Diamonds"));
            Assert.False(later.Sees("shop-hamper"));
        }
    }

    [Fact]
    public void ADocumentsWordsReachNoOtherSettingAndAFailingRewardGivesNothing()
    {
        using var sample = new SampleRun();
        var stored = sample.Game.Get<IStoredSettings>();
        sample.Inventory.AddItem("backend.token", 1);
        sample.Inventory.AddItem("a,b", 2);
        Assert.False(stored.HasKey("backend.token"));
        Assert.Equal(2, new InventorySystem(stored).GetItemAmount("a,b"));

        // The keys stand before the item that fails, so finding none afterwards shows that a
        // reward is given whole or not at all.
        var reward = new Reward { items = [new() { itemId = "keys", quantity = 1 }, new() { itemId = "moon", quantity = 1 }] };
        var transaction = new Transaction(sample.Kestrova.Context, "both", new FreePrice(), reward);
        Assert.False(sample.Game.Get<KestrovaSampleBridge>().RewardingMethod(transaction));
        Assert.Equal(0, sample.Has("Keys"));
    }

    [Fact]
    public void ATitleIsNoMarkupAndAnUnknownTypeDoesNotBlockTheQueue()
    {
        // Read as a format string, this title would throw at its unclosed brace, and read as
        // markup it would lose its tag. It must be drawn letter for letter.
        const string title = "<size=900>{0} {";
        using var sample = new SampleRun(offers: LiveDebuggerTests.Offers(2, $"title:'{title}'"));
        sample.Feature<Offer>("o0").type = "9PO";
        sample.Kestrova.FeatureClient.Trigger("Menu");
        // The world is run directly, since SampleRun.Run would throw on the very error this test
        // expects.
        sample.Game.World.Run(0.5f);
        Assert.Equal("Feature type not recognized: 9PO", Assert.Single(sample.Game.Log.Errors));
        Assert.Equal("Shown", sample.Feature<Offer>("o1").Status);
        Assert.Contains(title, sample.Texts);
    }

    /// <summary>
    /// Null stands for a feature never shown. The 30 minute countdown still passes after 0.4 hours,
    /// which is 24 minutes; with true it fails at 36 minutes and passes again at 13 hours. The
    /// clock starts on a Monday at noon, so 13 hours earlier is Sunday at 23:00, another day
    /// although less than 24 hours have gone. The weekly rows change only at 7 full days, so 6 days
    /// still fail.
    /// </summary>
    [Theory]
    [InlineData("Countdown(00:30:00,false)", null, false)]
    [InlineData("Countdown(00:30:00,false)", 0.4, true)]
    [InlineData("Countdown(00:30:00,true)", 0.6, false)]
    [InlineData("Countdown(00:30:00,true)", 13.0, true)]
    [InlineData("Rotation(0,1,Daily)", null, true)]
    [InlineData("Rotation(0,1,Daily)", 13.0, false)]
    [InlineData("Rotation(1,1,Weekly)", 6 * 24.0, false)]
    [InlineData("Rotation(1,1,Weekly)", 7 * 24.0, true)]
    [InlineData("Rotation(1,1,Weekly)", 14 * 24.0, false)]
    public void OperatorsGoByWhenTheFeatureWasShown(string tag, double? hoursSinceShown, bool passes)
    {
        using var sample = new SampleRun(offers: LiveDebuggerTests.Offers(1, $"offerConditions:{{tags:['{tag}']}}"));
        var offer = sample.Feature<Offer>("o0");
        if (hoursSinceShown is { } hours)
        {
            // A forced showing puts the time on the blackboard, and that time is then moved back
            // instead of running the clock forward. Without the showing there would be no time to
            // move.
            offer.TryTrigger("", forceTrigger: true);
            var (board, key) = tag.StartsWith("Rotation")
                ? (sample.Kestrova.GlobalBlackboard, ActivationDecorator.RotationFirstTimeShown)
                : (offer.Blackboard, ActivationDecorator.LastTimeShown);
            board.Set(key, board.Get<DateTime>(key).AddHours(-hours));
        }
        Assert.Equal(passes, offer.CanUse());
    }

    // By what is drawn: the picture that stands highest is the one under the pointer.
    static ItemToQuantity AssertPointsAtPrize(SampleRun sample, string id)
    {
        var spin = sample.Feature<Spin>(id);
        var pies = sample.Game.Player.Find("wheel").GetComponentsInChildren<WheelPie>();
        // Y grows downwards, so the smallest Y is the highest slice. The pies must stand in the
        // order of the spin's rewards for its place to equal RewardIndex.
        Assert.Equal(spin.RewardIndex, pies.IndexOf(pies.MinBy(pie => pie.GetComponentInChildren<Text>()!.ScreenRect.Center.Y)!));
        return spin.GetReward()!.items[0];
    }
}
