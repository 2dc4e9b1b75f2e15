using Brimvale.Common.Funds;
using Brimvale.Common.GiftCards;

namespace Brimvale.Common.GrowthHub;

/// <summary>The funds and gift cards that the player is shown.</summary>
public interface IGrowthHubService
{
    event Action? OnAvailableChanged;
    event Action? OnClaimableGiftCardsChanged;
    event Action? OnClaimableFundChanged;

    bool IsAvailable { get; }
    bool ExistsClaimableFund { get; }
    IReadOnlyList<IGiftCardServiceItem> GiftCardItems { get; }
    IReadOnlyList<IFundServiceItem> FundItems { get; }
}
