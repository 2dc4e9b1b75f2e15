namespace Brimvale.Common.SkillCards;

/// <summary>Loads skill cards before a battle needs them.</summary>
public interface ISkillCardsPreloadService
{
    Task PreloadCommonCardsAsync();
    Task PreloadHeroCardsAsync(string heroDefinitionId);
    Task PreloadPantheonBattleCardsAsync();
    Task PreloadPantheonHeroCardsAsync(string heroDefinitionId);
}
