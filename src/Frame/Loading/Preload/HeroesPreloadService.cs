/*
 * Keeps hero templates loaded, with the hero's id as their owner. Heroes are added when a caller
 * asks or when the equipped hero changes, and are released only when a scene unloads. The equipped
 * hero and the forced one are spared then. Initialize and Dispose attach and detach the two events
 * behind this.
 */
using Brimvale.Common.Addressable;
using Brimvale.Common.Campaign;
using Brimvale.Common.Guild;
using Brimvale.Common.Heroes;
using Brimvale.Common.Loading.Preload;
using Brimvale.Core.Constants;
using Brimvale.Engine.Injection;
using Brimvale.Engine.Scenes;

namespace Brimvale.Features.Loading.Preload;

/// <summary>Holds the equipped hero's templates and those of a hero whom a mode imposes; other heroes' go with the next scene.</summary>
public sealed class HeroesPreloadService(
    IHeroDefinitionProvider heroes, IMainChapterService chapters, Lazy<IGuildBossRaidTransitionService> raid,
    IAddressableService addressables, SceneLoader scenes) : IHeroesPreloadService, IInitializable, IDisposable
{
    readonly HeldTemplates _held = new(addressables);
    /// <summary>
    /// The hero that the coming or running mode imposes, or null when it imposes none.
    /// </summary>
    string? _forcedHeroId;

    public void Initialize()
    {
        chapters.OnEquippedHeroChanged += OnEquippedHeroChanged;
        scenes.SceneUnloaded += OnSceneUnloaded;
    }

    public void Dispose()
    {
        chapters.OnEquippedHeroChanged -= OnEquippedHeroChanged;
        scenes.SceneUnloaded -= OnSceneUnloaded;
    }

    public Task PreloadHeroForScene(string sceneName)
    {
        // Overwritten on each call, so preparing any other scene also clears it.
        _forcedHeroId = sceneName switch
        {
            ScenesNames.DEMO_BATTLE => chapters.GetEquippedDemoHeroId(),
            ScenesNames.GUILD_BOSS_RAID => raid.Value.GetSelectedHeroID(),
            _ => null,
        };
        // A mode that names no hero falls back to the equipped one.
        var hero = string.IsNullOrEmpty(_forcedHeroId) ? chapters.GetEquippedHeroDefinition() : heroes.GetDefinition(_forcedHeroId);
        return PreloadHero(hero);
    }

    public Task PreloadHero(IHeroDefinition? heroDefinition) => heroDefinition is not { } hero
        ? Task.CompletedTask
        : _held.Hold(hero.GetDefinitionId(), [hero.GetUnitPrefab(), hero.GetBackgroundUIPrefab(), hero.GetHeroIllustrationPrefab()]);

    void OnEquippedHeroChanged() => PreloadHero(chapters.GetEquippedHeroDefinition()).LogFailure();

    void OnSceneUnloaded(string sceneName)
    {
        // Cleared before the release below: after a raid played with hero B while A is equipped, B
        // goes and A stays.
        if (sceneName is ScenesNames.DEMO_BATTLE or ScenesNames.GUILD_BOSS_RAID) _forcedHeroId = null;
        // The equipped id is read only once the chapters are loaded; until then nothing is
        // released.
        if (!chapters.Loaded) return;
        var equippedHeroId = chapters.GetEquippedHeroId();
        // ReleaseAll removes owners during the loop, hence the copy.
        foreach (var heroId in _held.Owners.Where(id => id != equippedHeroId && id != _forcedHeroId).ToList()) _held.ReleaseAll(heroId);
    }
}
