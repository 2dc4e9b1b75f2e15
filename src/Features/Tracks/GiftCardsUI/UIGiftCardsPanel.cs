/*
 * Creates a view for each card in the panel's data once the panel starts, choosing the template by
 * the card's type and handing the card over through Initialize.
 */
using Brimvale.Common.GiftCards;
using Brimvale.Common.GrowthHub;
using Brimvale.UI.Panels;

namespace Brimvale.UI.GiftCards;

/// <summary>Lists the gift cards that it is given.</summary>
public sealed class UIGiftCardsPanel : UIPanel<UIGiftCardsPanelData>, IUIGiftCardsPanel
{
    List<View> _views = [];
    SceneObject _giftCardsContainer;
    IInstantiator _instantiator;

    void Construct(IInstantiator instantiator) => _instantiator = instantiator;

    protected override void OnStarted()
    {
        base.OnStarted();
        foreach (var card in _panelData.GiftCardItems)
        {
            // A type without an entry in _views throws, and the cards after it get no view, so a
            // new card type needs its entry here first.
            var view = _views.Find(view => view.GiftCardType == card.CardType)
                ?? throw new KeyNotFoundException($"No UI Gift Card Prefab found for type {card.CardType}");
            _instantiator.Instantiate(view.Template, _giftCardsContainer).Initialize(card);
        }
    }

    public sealed class View
    {
        public EGiftCardType GiftCardType;
        public Template<AUIGiftCardItem> Template;
    }
}
