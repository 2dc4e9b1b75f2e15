/*
 * Makes purchases for money by pressing the pay button, and lists those that are still running.
 * BuyForMoney sends each purchase through Pay, one after the other, and passes over events and
 * offers that aren't open. Owned asks the services afterwards, and looks at the same first stages
 * of the funds that BuyForMoney buys.
 */
using Brimvale.Common.Funds;
using Brimvale.Common.GiftCards;
using Brimvale.Common.LiveEvents;
using Brimvale.Common.Offers;
using Brimvale.Common.SeasonPass;

namespace Brimvale.Testing;

// For tests: no career spends money by itself.
sealed partial class Chores
{
    IEnumerable<IFundStageServiceItem> FirstFunds => Game.Get<IFundsService>().AllFunds.Select(fund => fund.AllStageItems[0]);

    /// <summary>One of all that is sold for a time, or at a time.</summary>
    public void BuyForMoney()
    {
        var (pass, days, road) = (Game.Get<ISeasonPassService>(), Game.Get<ISpecialDaysEventService>(), Game.Get<IBountyRoadService>());
        Pay(done => pass.TryPurchaseTier(SeasonPassTier.PremiumTier1, _ => done(), Placement));
        foreach (var card in Game.Get<IGiftCardsService>().AllGiftCards.Where(card => !card.IsFree))
            Pay(done => card.TryPurchase(_ => done()));
        foreach (var fund in FirstFunds) Pay(done => fund.TryPurchase(EFundTrackType.Tier1, _ => done()));
        if (days.IsEventAvailable()) Pay(done => days.TryPurchasePremium(_ => done(), null));
        // The pattern also fails on an empty road, or when its first item is free.
        if (road.GetIsAvailable() && road.BountyRoadItems is [{ IsFree: false } toll, ..])
            Pay(done => toll.TryPurchase(_ => done(), null));
        IEnumerable<IOfferServiceItem> offers = [.. Game.Get<IOneTimeOffersService>().GetOffers(),
            .. Game.Get<ILimitedOneTimeOffersService>().GetOffers(), .. Game.Get<ILimitedTimeOffersService>().GetOffers()];
        // Listed in full before the first purchase, since buying may change which offers are
        // valid.
        foreach (var offer in offers.Where(offer => offer.IsValid()).ToList())
            Pay(done => offer.TryPurchase(_ => done(), new("career", Placement, 0, 0, "", null, null, null)));
    }

    /// <summary>Also the cards that no screen sells or shows yet.</summary>
    public void TakeCardsOfTheDay()
    {
        foreach (var card in Game.Get<IGiftCardsService>().AllGiftCards.Where(card => card.CanClaimDailyReward)) card.ClaimDailyReward();
        ledger.Update(nameof(TakeCardsOfTheDay));
    }

    /// <summary>What was bought for a time and still runs.</summary>
    public IEnumerable<string> Owned()
    {
        // As an iterator, this asks the services only while the caller walks through the result.
        if (Game.Get<ISeasonPassService>().TierIsUnlocked(SeasonPassTier.PremiumTier1)) yield return "the season's pass";
        if (Game.Get<ISpecialDaysEventService>().IsPremiumPurchased()) yield return "the special days' pass";
        foreach (var card in Game.Get<IGiftCardsService>().GetActiveGiftCardItems()) yield return $"the card {card.CardDefinitionId}";
        foreach (var fund in FirstFunds) if (fund.GetFundTrackIsPurchased(EFundTrackType.Tier1)) yield return "a fund";
    }

    void Pay(Action<Action> purchase)
    {
        var isDone = false;
        purchase(() => isDone = true);
        // A purchase may end without a payment window, so either the callback or the button is
        // awaited. The button is pressed only if the callback hasn't come, and the callback has
        // the last word.
        Game.RunUntil(() => isDone || Game.Player.CanPress("pay"));
        if (!isDone) Game.Player.Press("pay");
        Game.RunUntil(() => isDone);
    }
}
