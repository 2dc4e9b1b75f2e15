/*
 * Looks for an offer with enough jokers of one type, first among one-time offers, then
 * limited-time and last endless ones.
 */
using Brimvale.Common.Jokers;
using Brimvale.Common.Offers;
using Brimvale.Common.Rewards;

namespace Brimvale.Features.KestrovaOffers;

public sealed class DirectJokerOffersService(IKestrovaOffersService offers) : IDirectJokerOffersService
{
    public bool TryGetOfferWithEnoughJokers(int amount, JokerType jokerType, out IOfferServiceItem? offer)
    {
        // False sorts before true, so a starter pack wins over other matches, which keep their
        // order.
        offer = offers.GetOneTimeOffers().Where(once => Holds(once.GetOfferInfo(), amount))
            .OrderBy(once => once.GetOfferInfo().GetOfferType() != EOfferType.StarterPack_OneTime).FirstOrDefault();
        offer ??= offers.GetLimitedTimeOffers().FirstOrDefault(limited => Holds(limited.GetOfferInfo(), amount));
        // An endless offer needs no minimum: asked for 50 jokers, it is accepted with 10.
        offer ??= offers.GetKestrovaEndlessOffers().FirstOrDefault(endless =>
            endless.GetOfferInfo().GetOfferType() == EOfferType.JokerSpecialOffer_1 && endless.IsValid()
            && Holds(endless.GetOfferInfo(), least: 0));
        return offer != null;

        // A single reward must hold the whole amount; two rewards of 5 don't answer a request for
        // 10.
        bool Holds(IOfferInfo info, int least) => info.GetRewards().Exists(reward =>
            reward.GetRewardData() is ISpecificJokersRewardInfo jokers and IAmountRewardInfo counted
            && jokers.GetJokerType() == jokerType && counted.GetAmount() >= least);
    }
}
