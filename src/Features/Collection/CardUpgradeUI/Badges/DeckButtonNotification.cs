/*
 * Shows one badge for two kinds of news: an upgrade the service reports for the current hero's
 * cards, or news in the deck builder for the hero set here. It is worked out anew on enabling,
 * when a hero is set and when upgrades become available or cease to be.
 */
using Brimvale.Common.CardUpgrades;
using Brimvale.Common.DeckBuilding;
using Brimvale.Common.Heroes;
using Brimvale.UI.Widgets;

namespace Brimvale.UI.CardUpgrades;

/// <summary>The badge of the hero screen's way to his cards: one can be upgraded, or his deck builder has something new.</summary>
public sealed class DeckButtonNotification : AUIHeroTopPanelNotification
{
    SceneObject genericNotification;

    ICardUpgradeNotificationsService _upgrades;
    IDeckBuildingNotificationsService? _deckBuilding;

    /// <summary>
    /// Without a hero or a deck building service, which is optional, there is no deck news.
    /// </summary>
    bool HasDeckNews => _heroServiceItem is { } hero && _deckBuilding != null
        && (_deckBuilding.GetHaveSeenUnlockedSlot(hero) || _deckBuilding.GetHaveUnseenCard(hero));

    void Construct(ICardUpgradeNotificationsService upgrades, IDeckBuildingNotificationsService? deckBuilding = null) =>
        (_upgrades, _deckBuilding) = (upgrades, deckBuilding);

    public override void SetHeroServiceItem(IHeroServiceItem heroServiceItem)
    {
        // The base call comes first, because the update reads the hero.
        base.SetHeroServiceItem(heroServiceItem);
        UpdateNotification();
    }

    protected override void OnEnabled()
    {
        _upgrades.OnUpgradeAvailabilityChanged += UpdateNotification;
        UpdateNotification();
    }

    protected override void OnDisabled() => _upgrades.OnUpgradeAvailabilityChanged -= UpdateNotification;

    void UpdateNotification() => genericNotification.SetActive(_upgrades.HasCanUpgradeCurrentHeroCardsNotification() || HasDeckNews);
}
