using Brimvale.Common.CardUpgrades;
using Brimvale.Common.DeckBuilding;
using Brimvale.Common.GameConfigs.Configs;
using Brimvale.Common.Heroes;

namespace Brimvale.UI.CardUpgrades;

/// <summary>A card can be looked at before its hero has joined or his deck builder has it, but not upgraded.</summary>
public sealed class CardUpgradePermission(
    IHeroesService heroes, IHeroDecksService decks, GameConfig gameConfig, IDeckBuildingService? deckBuilding = null)
{
    /// <param name="contextHeroId">The hero in whose deck the card was opened, if any.</param>
    public bool Allows(ICardUpgradeServiceItem card, string? contextHeroId) =>
        HeroOf(card, contextHeroId) is null || (HasHero(card, contextHeroId) && !IsLockedByDeckBuilder(card));

    public bool HasHero(ICardUpgradeServiceItem card, string? contextHeroId) =>
        HeroOf(card, contextHeroId) is not { } hero || heroes.GetHeroServiceItem(hero)?.IsUnlocked() == true;

    string? HeroOf(ICardUpgradeServiceItem card, string? contextHeroId)
    {
        if (!string.IsNullOrEmpty(contextHeroId)) return contextHeroId;
        return card.IsHeroCard ? decks.GetHeroesUsingSkill(card.CardDefinition).FirstOrDefault()?.GetDefinitionId() : null;
    }

    bool IsLockedByDeckBuilder(ICardUpgradeServiceItem card) => gameConfig.DeckBuildingConfig.IsEnabled
        && decks.GetHeroesUsingSkill(card.CardDefinition).Exists(hero => hero.UseDeckBuilder()
            && deckBuilding?.GetCardStatus(card.DefinitionId, hero.GetDefinitionId()) is CardStatus.Unlockable or CardStatus.Locked);
}
