/*
 * Listens for a change of hero between Initialize and Dispose and starts a preload that nobody
 * waits for. The hero already equipped at Initialize is not loaded until the event is raised.
 */
using Brimvale.Common.Campaign;
using Brimvale.Common.SkillCards;
using Brimvale.Engine.Injection;

namespace Brimvale.Features.HeroDecks;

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
            // A failed preload ends as a warning, so it does not reach whoever raised the event.
            log.Warning($"[EquippedHeroCardsPreloadHandler] Failed to preload cards for hero {heroId}: {failure.Message}");
        }
    }
}
