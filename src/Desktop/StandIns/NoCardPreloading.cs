/*
 * Answers each preload request with an already completed task, so an awaiting caller goes straight
 * on with no card loaded, and the hero id is not looked at.
 */
using Brimvale.Common.SkillCards;

namespace Brimvale.Desktop.StandIns;

/// <summary>Cards are read when they are first asked for.</summary>
public sealed class NoCardPreloading : ISkillCardsPreloadService
{
    public Task PreloadCommonCardsAsync() => Task.CompletedTask;
    public Task PreloadHeroCardsAsync(string heroDefinitionId) => Task.CompletedTask;
    public Task PreloadPantheonBattleCardsAsync() => Task.CompletedTask;
    public Task PreloadPantheonHeroCardsAsync(string heroDefinitionId) => Task.CompletedTask;
}
