/*
 * Finds a hero's deck by his id, with FindDeck giving null for an unknown hero and GetDeck
 * throwing for an unknown or empty id.
 */
using Brimvale.Engine.Definitions;

namespace Brimvale.Features.HeroDecks;

/// <summary>One deck a hero.</summary>
public sealed class GameModeHeroDeckConfig : Definition
{
    List<HeroDeckConfig> _heroDecksConfigs = [];

    public HeroDeckConfig? FindDeck(string heroDefinitionId) => _heroDecksConfigs.Find(deck => deck.HeroDefinitionId == heroDefinitionId);

    public HeroDeckConfig GetDeck(string heroDefinitionId) => string.IsNullOrEmpty(heroDefinitionId)
        ? throw new ArgumentException("HeroDefinitionId is null or empty")
        : FindDeck(heroDefinitionId) ?? throw new ArgumentException($"HeroDeckConfig not found for HeroDefinitionId: {heroDefinitionId}");

    /// <summary>
    /// Find stops at the first match, so a second deck for the same hero would be silently ignored;
    /// loading fails instead.
    /// </summary>
    protected override void OnLoaded()
    {
        if (_heroDecksConfigs.GroupBy(deck => deck.HeroDefinitionId).FirstOrDefault(decks => decks.Count() > 1) is { } twice)
            throw new InvalidDataException($"Duplicate HeroDefinitionId in HeroDecksConfig: {twice.Key}");
    }
}
