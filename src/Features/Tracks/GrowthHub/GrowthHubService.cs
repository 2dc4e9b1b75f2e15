/*
 * Looks up the funds and gift cards named in GrowthHubContent once, in the constructor, and keeps
 * the items in the content's order. The events of items and services are gathered into a few of
 * the hub's own, which carry no data: listeners read IsAvailable and ExistsClaimableFund again,
 * and both are worked out at each read.
 */
using Brimvale.Common.Funds;
using Brimvale.Common.GiftCards;
using Brimvale.Common.GrowthHub;
using Brimvale.Common.PlayerLevel;
using Brimvale.Engine.Definitions;
using Brimvale.Features.Funds;
using Brimvale.Features.GiftCards;

namespace Brimvale.Features.GrowthHub;

/// <summary>Which funds and gift cards are shown, and from which level.</summary>
public sealed class GrowthHubContent : Definition
{
    public List<GiftCardDefinition> GiftCardDefinitions = [];
    public List<FundDefinition> FundDefinitions = [];

    /// <summary>As the player sees it.</summary>
    public int UnlockingLevelRevamp = 5;
}

public sealed class GrowthHubService : IGrowthHubService
{
    readonly GrowthHubContent _content;
    readonly IFundsService _funds;
    readonly IGiftCardsService _giftCards;
    readonly IPlayerLevelService _levels;

    public GrowthHubService(GrowthHubContent content, IFundsService funds, IGiftCardsService giftCards, IPlayerLevelService levels)
    {
        (_content, _funds, _giftCards, _levels) = (content, funds, giftCards, levels);
        FundItems = [.. content.FundDefinitions.Select(fund => funds.GetFund(fund.FundId)).OfType<IFundServiceItem>()];
        // GetGiftCardItem returns null for an identifier that no card has, and OfType drops it, so
        // such an entry is left out without an error.
        GiftCardItems =
            [.. content.GiftCardDefinitions.Select(card => giftCards.GetGiftCardItem(card.CardDefinitionId))
                .OfType<IGiftCardServiceItem>()];
        foreach (var fund in FundItems) fund.OnClaimStateChanged += _ => OnClaimableFundChanged?.Invoke();
        foreach (var card in GiftCardItems) card.OnClaimStateChanged += _ => OnClaimableGiftCardsChanged?.Invoke();

        // A level may open the hub, or the pets' funds in it.
        levels.OnPlayerLevelChanged += AnnounceChange;
        funds.OnFundsListChanged += AnnounceChange;
        giftCards.OnGiftCardsListChanged += AnnounceChange;
    }

    public event Action? OnAvailableChanged, OnClaimableGiftCardsChanged, OnClaimableFundChanged;

    public IReadOnlyList<IFundServiceItem> FundItems { get; }
    public IReadOnlyList<IGiftCardServiceItem> GiftCardItems { get; }
    /// <summary>
    /// The player's level is raised by one to match the level in the content, so with 5 there the
    /// hub opens once GetPlayerLevel returns 4.
    /// </summary>
    public bool IsAvailable => _funds.IsLoaded() && _giftCards.IsLoaded() && _levels.GetPlayerLevel() + 1 >= _content.UnlockingLevelRevamp;
    public bool ExistsClaimableFund => FundItems.Any(fund => fund.IsClaimable);

    void AnnounceChange()
    {
        OnAvailableChanged?.Invoke();
        // The hub's panel listens to this event alone, so without it the locks on its buttons
        // would not follow a new level.
        OnClaimableFundChanged?.Invoke();
    }
}
