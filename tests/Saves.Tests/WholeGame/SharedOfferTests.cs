/*
 * Buys offers on two machines of one account and checks that neither sells what the other has
 * already sold, and that a payment under way survives a merge. Buy drives a purchase through the
 * player's buttons, while Starter and Daily read what is on offer at the moment.
 */
using Brimvale.Common.Analytics;
using Brimvale.Common.Costs;
using Brimvale.Common.Offers;
using Brimvale.Common.PlayerLevel;

namespace Brimvale.Saves.Tests.WholeGame;

/// <summary>The offers of one account on two machines.</summary>
public sealed class SharedOfferTests(ServerFixture server) : IClassFixture<ServerFixture>, IDisposable
{
    readonly Machine _desk = new Machine(server.Host).Start(chaptersWon: 12);

    public void Dispose() => _desk.Dispose();

    [Fact]
    public void AStarterThatWasBoughtOnOneMachineIsNotSoldByAPopupThatIsStillOpenOnTheOther()
    {
        _desk.Sync();
        using var laptop = _desk.Sibling().Start();
        laptop.Sync();
        // The offer is kept as an open popup would keep it, so it can still be pressed after it
        // has gone from the list.
        var onScreen = Starter(laptop)!;
        Buy(_desk, Starter(_desk)!, "pay");
        _desk.Sync();

        // Buying anything saves the record of purchases, which is how the laptop learns of the desk's.
        Buy(laptop, laptop.Get<IOneTimeOffersService>().GetOffers().Find(offer => offer != onScreen)!, "pay");
        laptop.Sync();

        Assert.Null(Starter(laptop));
        // The offer object is still there, but buying it must fail, or the account would pay twice
        // for one starter.
        Assert.Equal(EPurchaseResult.Failure, Buy(laptop, onScreen, "pay"));
        laptop.Sync();
        Assert.All([_desk, laptop], machine =>
        {
            // One offer was bought on each machine, and after a restart both must know of the two
            // purchases and show the one that is left.
            Assert.Single(machine.Start().Get<IOneTimeOffersService>().GetOffers());
            machine.Game.ThrowOnErrors();
        });
    }

    [Fact]
    public void APaymentThatIsOnItsWayOutlastsAMergeWithTheNextDaysOffers()
    {
        _desk.Game.WithLevelOf(FeatureEnum.Pets).World.Run(2);
        _desk.Sync();
        using var laptop = _desk.Sibling().Start();
        laptop.Sync();
        _desk.Game.World.MakeCurrent();
        _desk.Game.MoveClock(days: 1);
        _desk.Sync();
        // The names are taken after the clock has moved, so they are the next day's offers, which
        // the laptop is to receive during its payment.
        var next = Daily(_desk).Select(offer => offer.GetAnalyticsOfferName()).ToList();
        var paid = 0;
        laptop.Get<IIAPService>().OnPurchaseCompleted += result => paid += result.HasSucceeded ? 1 : 0;

        Buy(laptop, Daily(laptop)[0], "later");
        // Small steps let little game time pass, so the merge happens while the payment is still
        // open. The next line makes sure of that.
        laptop.Sync(stepSeconds: 0.02f);
        Assert.Equal(0, paid);
        // The desk's new offers must be among the laptop's, which may hold more besides, such as
        // the one being paid for.
        Assert.Subset(Daily(laptop).Select(offer => offer.GetAnalyticsOfferName()).ToHashSet(), next.ToHashSet());
        laptop.Game.World.Run(130);

        // Exactly one, so the payment was neither lost in the merge nor completed twice.
        Assert.Equal(1, paid);
        laptop.Game.ThrowOnErrors();
    }

    /// <summary>
    /// Gives null once the starter is no longer on offer, which is how a test sees that it is sold.
    /// </summary>
    static IOfferServiceItem? Starter(Machine machine) => machine.Get<IOneTimeOffersService>().GetOffers()
        .Find(offer => offer.GetOfferInfo().GetOfferType() == EOfferType.StarterPack_OneTime);

    static List<ILimitedTimeOfferServiceItem> Daily(Machine machine) => [.. machine.Get<ILimitedTimeOffersService>().GetOffers()];

    static EPurchaseResult? Buy(Machine machine, IOfferServiceItem offer, string button)
    {
        EPurchaseResult? result = null;
        machine.Game.World.MakeCurrent();
        offer.TryPurchase(outcome => result = outcome.Result, new("", EAnalyticsPlacementType.auto_resolve, 0, 0, "", null, null, null));
        // The outcome may come before any button is shown, as with a refusal. Then there is
        // nothing to press, and waiting for the button would be in vain.
        if (result is null) machine.Game.Player.PressWhenReady(button);
        machine.Game.World.Run(1);
        // Stays null while a payment has no outcome yet.
        return result;
    }
}
