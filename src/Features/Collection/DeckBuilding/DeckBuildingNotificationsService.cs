/*
 * Works out whether a hero's badges for talents, cards and slots should be lit. The answers are
 * false while deck building is switched off or its save is not loaded.
 */
using Brimvale.Common.DeckBuilding;
using Brimvale.Common.GameConfigs.Configs;
using Brimvale.Common.Heroes;

namespace Brimvale.Features.DeckBuilding;

public sealed class DeckBuildingNotificationsService(IDeckBuildingService deckBuilding, IHeroDecksService decks, GameConfig gameConfig)
    : IDeckBuildingNotificationsService
{
    bool IsOn => gameConfig.DeckBuildingConfig.IsEnabled && deckBuilding.IsLoaded();

    /// <summary>
    /// Only the first perk not yet acquired counts, even if a later one could be bought; a perk
    /// without a token cost passes as affordable.
    /// </summary>
    public bool GetHavePerkNotification(IHeroServiceItem hero) => IsOn && hero.IsUnlocked()
        && hero.GetTreePerks().FirstOrDefault(perk => perk.Status != TreePerkStatus.Acquired) is { } next
        && next.CanBePurchased() && next.HeroTokensCostInfo?.IsAffordable() != false;

    public bool GetHaveUnseenCard(IHeroServiceItem hero) => IsOn
        && decks.GetDeckBuildingCardsForHeroDefinition(hero.GetDefinitionId()).Select(card => card.GetDefinitionId())
            .Any(cardId => deckBuilding.IsOwned(cardId, hero.GetDefinitionId()) && !deckBuilding.GetIsCardShown(cardId));

    public bool GetHaveSeenUnlockedSlot(IHeroServiceItem hero)
    {
        if (!IsOn) return false;

        // The slots that a deck starts with are no news.
        var heroId = hero.GetDefinitionId();
        // With 2 initial slots, 0 seen and 3 open, 2 is stored and 2 < 3 lights the badge; with 2
        // open it stays off.
        var seen = Math.Max(deckBuilding.GetLastSlotShown(heroId), deckBuilding.InitialEquippedCards);
        deckBuilding.SetLastSlotShown(heroId, seen);
        return seen < deckBuilding.GetSlotsAmount(heroId);
    }
}
