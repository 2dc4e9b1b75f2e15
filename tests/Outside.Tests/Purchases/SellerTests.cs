/*
 * Runs purchases through the purchase service with receivers that write their id and outcome into
 * one shared list, so a test can assert who heard what and in which order. Seller makes a cost for
 * the starter product, StartPurchase opens the test store's sheet, and pressing one of its buttons
 * decides the outcome. Waiting purchases from an earlier run are imitated by adding ids to the
 * save data. xUnit makes a new instance for each case, so neither the game nor the list carries
 * over.
 */
using Brimvale.Common.Costs;
using Brimvale.Common.Data;
using Brimvale.Common.Purchases;
using Brimvale.Engine.Definitions;
using Brimvale.Features.Monetization;
using Zarnok;

namespace Brimvale.Outside.Tests.Purchases;

/// <summary>Several sellers of one product, and sellers that come and go.</summary>
public sealed class SellerTests : IDisposable
{
    readonly TestGame _game = new TestGame().AtHome(chaptersWon: 2);
    readonly List<string> _heard = [];

    IIAPService Service => _game.Get<IIAPService>();

    /// <summary>
    /// Tests add ids to the object this returns and expect the service to act on them, so it has to
    /// be the live save data and not a copy. Single throws unless exactly one repository holds such
    /// data.
    /// </summary>
    IAPData Saved => _game.Get<IDataHandler>().GetRepositories().Select(each => each.GetDataToSave()).OfType<IAPData>().Single();

    public void Dispose()
    {
        // An exception from Dispose still fails the test that has just run, so errors are asked
        // for while the game exists.
        _game.ThrowOnErrors();
        _game.Dispose();
    }

    [Theory]
    [InlineData("pay", "asker Success")]
    [InlineData("cancel", "asker Failure")]
    public void OnlyTheSellerWhoAskedHearsHowItEnded(string choice, string outcome)
    {
        // The id matches the seller of the same name below, which makes that seller one that waits
        // since an earlier run. It sells the same product, yet must neither hear of the asker's
        // purchase nor lose its place.
        Saved.PendingPurchaseIds.Add("killed");
        var (_, asker, late) = (Seller("killed"), Seller("asker"), Seller("late"));
        _game.World.Run(1);

        asker.StartPurchase();
        late.StartPurchase();
        Assert.True(Service.IsPurchaseInFlight("asker"));
        _game.Player.PressWhenReady(choice);

        // The late seller is refused as soon as it asks, while the sheet is still open, so its
        // entry comes before the asker's outcome.
        Assert.Equal(["late PurchaseAlreadyInProgress", outcome], _heard);
        Assert.Equal(["killed"], Saved.PendingPurchaseIds);
        Assert.False(Service.IsPurchaseInFlight("asker"));
    }

    [Fact]
    public void OneReceiptPaysOneOfTwoSellersThatWaitSinceAnEarlierRun()
    {
        // Three entries but two sellers: the id "first" is there twice, and a single receipt has
        // to clear both of its entries, leaving only "second".
        Saved.PendingPurchaseIds.AddRange(["first", "first", "second"]);
        _ = (Seller("first"), Seller("second"));
        _game.World.Run(1);
        // Buying from the store directly goes past the service, so no seller has asked and the
        // receipt has to find one that waits.
        _game.Get<Pemberkit>().Purchase("brimvale.starter");
        _game.Player.PressWhenReady("pay");

        Assert.Equal(["first Success"], _heard);
        Assert.Equal(["second"], Saved.PendingPurchaseIds);
    }

    [Fact]
    public void AnOfferThatGoesWithItsGrantIsRecordedAndItsRestorationPaysNobody()
    {
        // Declared before it is assigned because the callback captures the variable. The callback
        // disposes the cost from inside HandlePurchaseSuccess, while the purchase is still being
        // delivered, and the record must be made all the same.
        IAPCost? once = null;
        once = Seller("once", onGranted: () => once!.Dispose());
        once.StartPurchase();
        _game.Player.PressWhenReady("pay");
        Assert.True(Service.IsPurchased("starter"));

        // This seller would be paid if a restored purchase were taken for a fresh receipt. The
        // list of outcomes must stay at the one success from above.
        Saved.PendingPurchaseIds.Add("waiting");
        Seller("waiting");
        _game.World.Run(1);
        RestorePurchasesResult? restored = null;
        // The answer comes through a callback, so the game is run until it has arrived.
        _game.Get<IIAPRestoreService>().RestorePurchases(result => restored = result);
        _game.RunUntil(() => restored != null);

        Assert.Equal(["once Success"], _heard);
        Assert.Empty(restored!.Value.RestoredProductIds);
        Assert.Single(Saved.PurchasedItems);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    public void ASellerOfTwoProductsIsPaidForEither(int bought)
    {
        // One receiver, and so one purchase id, stands behind both costs. Both exist before either
        // is started, so the second must not displace the first: index 0 buys the starter, index 1
        // the quiet product.
        var receiver = new Receiver("both", _heard, null);
        var costs = Array.ConvertAll(["buy-starter", "buy-quiet"], id => Service.CreateCost(Product(id), receiver));
        _game.World.Run(1);
        costs[bought].StartPurchase();
        _game.Player.PressWhenReady("pay");

        Assert.Equal(["both Success"], _heard);
    }

    [Fact]
    public void ASellerThatLeavesWhileTheStoreDecidesBlocksNothing()
    {
        var gone = Seller("gone");
        gone.StartPurchase();
        // The seller leaves with the sheet still open, so the cancellation below has nobody to
        // tell but must still end the purchase and take the spinner away.
        gone.Dispose();
        _game.Player.PressWhenReady("cancel");
        _game.World.Run(1);
        Assert.False(_game.ShowsSpinner());

        Seller("next").StartPurchase();
        _game.Player.PressWhenReady("pay");
        // One entry proves two things: the seller that left heard nothing, and the next one wasn't
        // refused because of a purchase in progress.
        Assert.Equal(["next Success"], _heard);
    }

    [Fact]
    public void BeforeTheSavesAreLoadedAPurchaseFailsAtOnce()
    {
        using var game = new TestGame();
        game.RunUntil(() => game.Scene == Core.Constants.ScenesNames.BOOTSTRAP);
        var product = game.Get<DefinitionLibrary>().Get<IAPProductDefinition>("buy-starter");
        // No frame is run between this call and the assertion, so the failure has to be reported
        // before StartPurchase returns.
        game.Get<IIAPService>().CreateCost(product, new Receiver("early", _heard, null)).StartPurchase();

        Assert.Equal(["early Failure"], _heard);
        // Dispose runs after this method and works on the field's game, so that game's world is
        // made current again.
        _game.World.MakeCurrent();
    }

    [Fact]
    public void AMergeLosesNeitherDevicesPurchasesAndCountsNoneTwice()
    {
        // Each product keeps the larger of its two counts: gems 2 against 1 gives 2, quiet 1
        // against 1 gives 1, fund 0 against 1 gives 1. That is four items at a price of 1, hence a
        // total of 4 rather than 3 + 3.
        var (here, there) = (Bought("gems", "gems", "quiet"), Bought("gems", "quiet", "fund"));
        (here.GrantedReceipts, there.GrantedReceipts, there.PendingPurchaseIds) = (["a", "b"], ["b", "c"], ["theirs"]);
        here.MergeWith(there);
        // Merging the same data again must change nothing, as devices can meet more than once.
        here.MergeWith(there);

        Assert.Equal(["gems", "gems", "quiet", "fund"], here.PurchasedItems.Select(item => item.ProductId));
        Assert.Equal(4, here.TotalSpent);
        Assert.Equal(["a", "b", "c"], here.GrantedReceipts.Order());
        Assert.Empty(here.PendingPurchaseIds);

        static IAPData Bought(params string[] ids) =>
            new() { TotalSpent = ids.Length, PurchasedItems = [.. ids.Select(id => new PurchasedItemData { ProductId = id, Price = 1 })] };
    }

    /// <summary>
    /// The symbol is a regular expression, so the dollar sign is escaped and the yen sign may have
    /// either width. An empty or unknown code falls back to a dollar sign in front of the amount.
    /// </summary>
    [Theory]
    [InlineData("JPY", "[¥￥]", true)]
    [InlineData("PLN", "zł", false)]
    [InlineData("", @"\$", true)]
    [InlineData("no such code", @"\$", true)]
    public void ACurrencyIsWrittenAsInItsCountryOrElseAsDollars(string code, string symbol, bool comesFirst)
    {
        var currencies = new CurrencyCodeMapper();

        Assert.Matches(symbol, currencies.GetSymbol(code));
        Assert.Equal(comesFirst, currencies.StartsWithCurrencySymbol(code));
    }

    IAPCost Seller(string id, Action? onGranted = null) =>
        Service.CreateCost(Product("buy-starter"), new Receiver(id, _heard, onGranted));

    IAPProductDefinition Product(string id) => _game.Get<DefinitionLibrary>().Get<IAPProductDefinition>(id);

    /// <summary>
    /// Its id is both the purchase id the service sees, which is what ties it to a pending entry,
    /// and the first word of each line it writes.
    /// </summary>
    sealed class Receiver(string id, List<string> heard, Action? onGranted) : IPurchaseResultDelegate
    {
        public string GetPurchaseId() => id;
        public void TakeOver(IPurchaseResultDelegate earlier) { }
        public void HandlePurchaseFailure(string errorMessage) => heard.Add($"{id} Failure");
        public void HandlePurchaseDeferred() => heard.Add($"{id} Deferred");
        public void HandlePurchaseAlreadyInProgress() => heard.Add($"{id} PurchaseAlreadyInProgress");

        public void HandlePurchaseSuccess()
        {
            heard.Add($"{id} Success");
            onGranted?.Invoke();
        }
    }
}
