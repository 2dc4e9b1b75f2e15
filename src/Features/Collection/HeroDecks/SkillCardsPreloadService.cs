/*
 * Reads the drawings of skill cards ahead of use. Each public method gathers one group of cards
 * from the decks service and hands the list to Read, which asks the art library for every card's
 * icon and drops the result. An empty list does nothing.
 */
using Brimvale.Common.DeckBuilding;
using Brimvale.Common.GameConfigs.Configs;
using Brimvale.Common.SkillCards;
using Brimvale.Engine.Drawing;

namespace Brimvale.Features.HeroDecks;

/// <summary>The cards themselves come with their decks; what is left to read ahead is their drawings.</summary>
public sealed class SkillCardsPreloadService(IHeroDecksService decks, ArtLibrary art, GameConfig gameConfig) : ISkillCardsPreloadService
{
    public Task PreloadCommonCardsAsync() => Read(decks.GetCommonCards(includeLocked: false));

    /// <summary>
    /// Deck-building cards join the equipped ones only while the config enables deck building.
    /// </summary>
    public Task PreloadHeroCardsAsync(string heroDefinitionId) => Read(
        [.. decks.GetSkillCardsForHeroDefinition(heroDefinitionId, CardStatus.Equipped),
         .. gameConfig.DeckBuildingConfig.IsEnabled ? decks.GetDeckBuildingCardsForHeroDefinition(heroDefinitionId) : []]);

    public Task PreloadPantheonBattleCardsAsync() => Read([.. decks.GetPantheonHexCards(), .. decks.GetPantheonHealCards()]);

    public Task PreloadPantheonHeroCardsAsync(string heroDefinitionId) => Read(
        [.. decks.GetPantheonSkillCardsForHeroDefinition(heroDefinitionId),
         .. decks.GetPantheonPreselectableSkillCardsForHeroDefinition(heroDefinitionId)]);

    Task Read(List<ISkillCardDefinition> cards)
    {
        foreach (var card in cards) art.Get(card.GetIcon());
        // The loop has run on the caller's thread by now, so there is nothing left to await.
        return Task.CompletedTask;
    }
}
