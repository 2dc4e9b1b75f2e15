/*
 * Offers an empty list of gift cards and ignores requests to restore one.
 */
using Brimvale.Common.GiftCards;

namespace Brimvale.Desktop.StandIns;

sealed class NoGiftCards : IGiftCardsService
{
    public IReadOnlyList<IGiftCardServiceItem> AllGiftCards => [];

    public void TryRestoreGiftCardForProductId(string productIdBody) { }
}
