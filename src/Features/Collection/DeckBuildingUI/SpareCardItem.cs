using Brimvale.Common.CardUpgrades;
using Brimvale.Common.DeckBuilding;
using Brimvale.Engine.Interface;
using Brimvale.UI.CardUpgrades;

namespace Brimvale.UI.DeckBuilding;

/// <summary>A card that sits in no slot: pale under a lock until it is owned, then marked as new until it is clicked.</summary>
public sealed class SpareCardItem : Component
{
    const float LockedAlpha = 0.45f;

    CardSlot _card;
    CanvasGroup _fade;
    SceneObject _lock;
    SceneObject _notification;

    IDeckBuildingService _deckBuilding;

    public CardSlot View => _card;

    void Construct(IDeckBuildingService deckBuilding) => _deckBuilding = deckBuilding;

    public void Show(ICardUpgradeServiceItem card, string heroId, Action<SpareCardItem> onClick)
    {
        var isOwned = _deckBuilding.IsOwned(card.DefinitionId, heroId);
        _fade.Alpha = isOwned ? 1 : LockedAlpha;
        _lock.SetActive(!isOwned);
        _notification.SetActive(isOwned && !_deckBuilding.GetIsCardShown(card.DefinitionId));
        _card.Show(card, _ =>
        {
            // A look at a locked card must not use up the news of its arrival.
            if (isOwned) _deckBuilding.SetIsCardShown(card.DefinitionId, true);
            _notification.SetActive(false);
            onClick(this);
        });
    }
}
