/*
 * Picks the first gameplay scene, preloads the equipped hero, the skill cards and the scene's
 * assets side by side, then loads the scene. The services come out of the bootstrap scene's
 * container through LoadingUtilities, so that scene has to be loaded before this step. A failed
 * card preload is only logged, while a failed hero or asset preload ends the step with its
 * exception.
 */
using System.Diagnostics;
using Brimvale.Common.Campaign;
using Brimvale.Common.Loading.Preload;
using Brimvale.Common.SkillCards;
using Brimvale.Core.Constants;
using Brimvale.Engine.Scenes;
using Brimvale.Features.Loading.Preload;

namespace Brimvale.Features.Loading;

/// <summary>Loads the first gameplay scene: the battle for a player who has completed nothing yet, else the main menu.</summary>
public sealed class MainSceneLoadStep(SceneAssetsPreloader sceneAssets, LoadingUtilities loading, SceneLoader scenes, ILog log)
    : IWarmupStep, IWeightedWarmupStep
{
    public string Name => "Collecting balls...";
    public float Weight => 0.6f;
    public float Progress { get; private set; }

    public async Task ExecuteAsync()
    {
        // If either service is missing, the step logs an error and ends normally without loading a
        // scene.
        if (Require<IMainChapterService>() is not { } chapters || Require<ISkillCardsPreloadService>() is not { } cards) return;
        var scene = chapters.ShouldEnterBattleAtStart ? ScenesNames.BATTLE : ScenesNames.MAIN_MENU;
        var hero = chapters.GetEquippedHeroDefinition();
        // The three run at once, and progress stays at 0 until the slowest is done.
        await Task.WhenAll(
            loading.ResolveBootstrap<IHeroesPreloadService>()?.PreloadHero(hero) ?? Task.CompletedTask,
            PreloadCoreSkillCards(cards, hero?.GetDefinitionId()),
            sceneAssets.PreloadSceneAssets(scene, sceneToUnload: null));
        Progress = 0.5f;
        await scenes.LoadAsync(scene);
        Progress = 1;
    }

    T? Require<T>() where T : class
    {
        var service = loading.ResolveBootstrap<T>();
        if (service is null) log.Error($"[MainSceneLoadStep] {typeof(T).Name} not found.");
        return service;
    }

    async Task PreloadCoreSkillCards(ISkillCardsPreloadService cards, string? heroId)
    {
        var total = Stopwatch.StartNew();
        // A part keeps this word in the log if it did not finish; without a hero the line ends in
        // "hero: None, heroCards: skipped".
        var (common, heroCards) = ("skipped", "skipped");
        try
        {
            common = await Timed(cards.PreloadCommonCardsAsync);
            if (heroId is not null) heroCards = await Timed(() => cards.PreloadHeroCardsAsync(heroId));
        }
        catch (Exception failure)
        {
            log.Warning($"[MainSceneLoadStep] Skill cards preload failed: {failure.Message}");
        }
        log.Info($"[MainSceneLoadStep] Skill cards preload complete in {total.ElapsedMilliseconds} ms " +
                 $"(common: {common}, hero: {heroId ?? "None"}, heroCards: {heroCards}).");
    }

    /// <summary>
    /// Takes a delegate, not a task, so that the watch starts before the work does.
    /// </summary>
    static async Task<string> Timed(Func<Task> work)
    {
        var watch = Stopwatch.StartNew();
        await work();
        return $"{watch.ElapsedMilliseconds} ms";
    }
}
