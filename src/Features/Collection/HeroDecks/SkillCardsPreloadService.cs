using Brimvale.Common.Campaign;
using Brimvale.Common.DeckBuilding;
using Brimvale.Common.Decks;
using Brimvale.Common.SkillCards;
using Brimvale.Engine;
using Brimvale.Engine.Drawing;
using Brimvale.Engine.Injection;

namespace Brimvale.Features.HeroDecks;

/// <summary>The cards themselves come with their decks; what is left to read ahead is their drawings.</summary>
public sealed class SkillCardsPreloadService(IHeroDecksService decks, ArtLibrary art) : ISkillCardsPreloadService
{
    public Task PreloadCommonCardsAsync() => Read(decks.GetCommonCards(includeLocked: false));

    public Task PreloadHeroCardsAsync(string heroDefinitionId) =>
        Read(decks.GetSkillCardsForHeroDefinition(heroDefinitionId, CardStatus.Equipped));

    public Task PreloadPantheonBattleCardsAsync() => Read([.. decks.GetPantheonHexCards(), .. decks.GetPantheonHealCards()]);

    public Task PreloadPantheonHeroCardsAsync(string heroDefinitionId) => Read(
        [.. decks.GetPantheonSkillCardsForHeroDefinition(heroDefinitionId),
         .. decks.GetPantheonPreselectableSkillCardsForHeroDefinition(heroDefinitionId)]);

    Task Read(List<ISkillCardDefinition> cards)
    {
        foreach (var card in cards) art.Get(card.GetIcon());
        return Task.CompletedTask;
    }
}

/// <summary>Preloads the cards of a hero as soon as he is equipped.</summary>
public sealed class EquippedHeroCardsPreloadHandler(IMainChapterService chapters, ISkillCardsPreloadService cards, ILog log)
    : IInitializable, IDisposable
{
    public void Initialize() => chapters.OnEquippedHeroChanged += OnEquippedHeroChanged;

    public void Dispose() => chapters.OnEquippedHeroChanged -= OnEquippedHeroChanged;

    void OnEquippedHeroChanged()
    {
        if (chapters.GetEquippedHeroDefinition() is { } hero) Preload(hero.GetDefinitionId()).LogFailure();
    }

    async Task Preload(string heroId)
    {
        try
        {
            await cards.PreloadHeroCardsAsync(heroId);
        }
        catch (Exception failure)
        {
            log.Warning($"[EquippedHeroCardsPreloadHandler] Failed to preload cards for hero {heroId}: {failure.Message}");
        }
    }
}
