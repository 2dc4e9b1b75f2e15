using Brimvale.Common.Heroes;

namespace Brimvale.Common.Loading.Preload;

/// <summary>Keeps the templates of the heroes in use loaded.</summary>
public interface IHeroesPreloadService
{
    /// <summary>Preloads the hero that the scene will show.</summary>
    Task PreloadHeroForScene(string sceneName);

    Task PreloadHero(IHeroDefinition? heroDefinition);
}
