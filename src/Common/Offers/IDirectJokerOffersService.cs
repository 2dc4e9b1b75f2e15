using Brimvale.Common.Jokers;

namespace Brimvale.Common.Offers;

/// <summary>Finds the live offer to propose to a player who lacks jokers.</summary>
public interface IDirectJokerOffersService
{
    bool HasOfferWithEnoughJokers(int amount, JokerType jokerType) => TryGetOfferWithEnoughJokers(amount, jokerType, out _);

    /// <summary>A starter pack first, then one-time and limited offers; last the endless one, however few jokers it holds.</summary>
    bool TryGetOfferWithEnoughJokers(int amount, JokerType jokerType, out IOfferServiceItem? offer);
}
