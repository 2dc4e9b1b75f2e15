/*
 * Draws one card and draws it again when its data, its claim state or the date changes. Initialize
 * subscribes to the card and OnDestroyed unsubscribes. ShowTerms fills in what is set once and
 * UpdateVisuals what can change; UIGiftCardItem extends both.
 */
using Brimvale.Common.GiftCards;
using Brimvale.Common.PanelService;
using Brimvale.Common.Rewards;
using Brimvale.Engine.Interface;
using Brimvale.UI.Common.RewardsDisplay;
using Brimvale.UI.Widgets;

namespace Brimvale.UI.GiftCards;

/// <summary>A gift card's name and daily rewards, and the button that takes them.</summary>
public class UIGiftCardItemFree : AUIGiftCardItem
{
    protected UIButton _claimButton;
    protected IGiftCardServiceItem? _card;
    protected IPanelService _panels;

    Text _cardNameText;
    Text _unclaimedDaysText;
    UIRewardTiles _dailyRewardsContainer;

    void Construct(IPanelService panels) => _panels = panels;

    public override void Initialize(IGiftCardServiceItem giftCardServiceItem)
    {
        // A second call does nothing, so the handlers are not added twice and the view stays with
        // its first card.
        if (_card != null) return;
        _card = giftCardServiceItem;
        _card.OnDataChanged += UpdateVisuals;
        _card.OnClaimStateChanged += UpdateVisuals;
        _card.OnDateChangedWhileClaimable += UpdateVisuals;
        ShowTerms(_card);
        UpdateVisuals(_card);
    }

    protected override void OnDestroyed()
    {
        _card?.OnDataChanged -= UpdateVisuals;
        _card?.OnClaimStateChanged -= UpdateVisuals;
        _card?.OnDateChangedWhileClaimable -= UpdateVisuals;
    }

    protected virtual void ShowTerms(IGiftCardServiceItem card)
    {
        _cardNameText.SetKey(card.DisplayName.Key);
        // Shows the rewards of a single day, as this is not redrawn when unclaimed days pile up.
        _dailyRewardsContainer.SetRewards([.. card.GetDailyRewards(tryStackUnclaimedDays: false).Select(reward => reward.GetPreview())]);
    }

    protected virtual void UpdateVisuals(IGiftCardServiceItem card)
    {
        _claimButton.Dimmed = !card.CanClaimDailyReward;
        // One waiting day is the usual case and shows no count; the text appears from two days on.
        _unclaimedDaysText.Object.SetActive(card is { StackDailyRewards: true, UnclaimedDays: > 1 });
        _unclaimedDaysText.SetKey(card.AccumulatedUnclaimedDaysText.Key, card.UnclaimedDays);
    }

    protected void BUTTON_OnClaimClick()
    {
        // The claim's result decides: null or an empty list opens no panel.
        if (_card?.ClaimDailyReward() is { Count: > 0 } granted) _panels.Open<IRewardPanel>(new UIRewardPanelData([.. granted]));
    }
}
