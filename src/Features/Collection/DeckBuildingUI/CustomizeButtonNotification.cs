using Brimvale.Common.DeckBuilding;
using Brimvale.Common.Heroes;

namespace Brimvale.UI.DeckBuilding;

/// <summary>The badge of the deck builder's second tab: a card or a slot has not been seen yet.</summary>
public sealed class CustomizeButtonNotification : Component
{
    SceneObject _genericNotification;

    IDeckBuildingNotificationsService _news;
    IDeckBuildingService _deckBuilding;
    IHeroServiceItem? _hero;

    void Construct(IDeckBuildingNotificationsService news, IDeckBuildingService deckBuilding) =>
        (_news, _deckBuilding) = (news, deckBuilding);

    public void SetHeroServiceItem(IHeroServiceItem heroServiceItem)
    {
        _hero = heroServiceItem;
        UpdateNotification();
    }

    protected override void OnEnabled()
    {
        _deckBuilding.OnCardShown += UpdateNotification;
        _deckBuilding.OnCardUnlocked += UpdateNotification;
    }

    protected override void OnDisabled()
    {
        _deckBuilding.OnCardShown -= UpdateNotification;
        _deckBuilding.OnCardUnlocked -= UpdateNotification;
    }

    // The slots are asked first, since that question also takes the first ones as seen.
    void UpdateNotification() =>
        _genericNotification.SetActive(_hero != null && (_news.GetHaveSeenUnlockedSlot(_hero) || _news.GetHaveUnseenCard(_hero)));
}
