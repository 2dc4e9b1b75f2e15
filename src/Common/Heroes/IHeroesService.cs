namespace Brimvale.Common.Heroes;

/// <summary>The heroes and what the player has of them.</summary>
public interface IHeroesService
{
    IHeroDefinition? GetHeroDefinition(string heroId);
    IHeroServiceItem? GetHeroServiceItem(string heroId);
}
