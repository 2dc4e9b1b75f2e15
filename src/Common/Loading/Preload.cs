using Brimvale.Common.Heroes;

namespace Brimvale.Common.Loading.Preload;

/// <summary>Names the fixed list of templates that a kind of scene needs at once.</summary>
public enum PreloadContextId
{
    None = 0,
    MainMenu_Default = 10,
    Battle_Default = 20,
    Battle_Tutorial = 21,
    BattleRush_Default = 30,
    InfiniteWaves_Default = 40,
    GuildBossRaid_Default = 50,
    DemoBattle_Default = 60,
    AutoBattle_Default = 70,
}

/// <summary>Loads templates ahead for a scene and holds them until that scene is unloaded.</summary>
public interface IScenePreloadService
{
    /// <summary>What is preloaded under this name lasts until any scene is unloaded.</summary>
    const string DEFAULT_SCENE_NAME = "DefaultScene";

    Task PreloadAsync(PreloadContextId contextId, string sceneName);
    Task PreloadDynamicAsync(Template? reference, string sceneName = DEFAULT_SCENE_NAME);
    Task PreloadDynamicAsync(IEnumerable<Template>? references, string sceneName = DEFAULT_SCENE_NAME);
    void ReleaseDynamic(Template? reference, string sceneName = DEFAULT_SCENE_NAME);
}

public interface IPreloadContextResolver
{
    PreloadContextId Resolve(string sceneName);
}

/// <summary>What a scene will need given the state of the game, such as the chosen chapter's scenery.</summary>
public interface ISceneDynamicPreloadProvider
{
    /// <summary>None when there is nothing to load.</summary>
    IReadOnlyList<Template>? GetDynamicPreloadAssets(string sceneToLoad, string? sceneToUnload);
}

/// <summary>One feature's share of <see cref="ISceneDynamicPreloadProvider"/>'s answer; a mode binds one for its own scenes.</summary>
public interface IScenePreloadSource
{
    IEnumerable<Template?> GetAssets(string sceneToLoad, string? sceneToUnload);
}

/// <summary>Keeps the templates of the heroes in use loaded.</summary>
public interface IHeroesPreloadService
{
    /// <summary>Preloads the hero that the scene will show.</summary>
    Task PreloadHeroForScene(string sceneName);

    Task PreloadHero(IHeroDefinition? heroDefinition);
}
