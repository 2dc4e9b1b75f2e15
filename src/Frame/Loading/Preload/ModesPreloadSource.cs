/*
 * Maps the scene of each mode to the templates that it needs, with
 * ChapterPreloadSource.BattleAssets doing the work for the modes that have chapters. The services
 * are optional: a missing one leads to null entries, which SceneDynamicPreloadProvider drops.
 */
using Brimvale.Common.BattleRush;
using Brimvale.Common.Guild;
using Brimvale.Common.InfiniteWaves;
using Brimvale.Common.Loading.Preload;
using Brimvale.Common.Pantheon;
using Brimvale.Core.Constants;

namespace Brimvale.Features.Loading.Preload;

/// <summary>The scenery and the enemy looks of the modes beside the campaign.</summary>
public sealed class ModesPreloadSource(IGuildBossRaidService? raid = null, IPantheonService? league = null,
    IBattleRushService? rush = null, IInfiniteWavesBattleService? waves = null) : IScenePreloadSource
{
    /// <summary>
    /// The scene being left plays no part here; a scene that isn't listed adds nothing.
    /// </summary>
    public IEnumerable<Template?> GetAssets(string sceneToLoad, string? sceneToUnload) => sceneToLoad switch
    {
        ScenesNames.BATTLE_RUSH => ChapterPreloadSource.BattleAssets(rush?.GetCurrentDifficultyChapterDefinition()),
        ScenesNames.INFINITE_WAVES => ChapterPreloadSource.BattleAssets(waves?.GetCurrentChapterDefinition()),
        ScenesNames.GUILD_BOSS_RAID =>
            ChapterPreloadSource.BattleAssets(raid?.GetBalancingServiceItem()?.GetCurrentDifficultyChapterDefinition()),
        ScenesNames.PANTHEON => [league?.PlayerEnvironmentPrefabReference, league?.BotEnvironmentPrefabReference],
        _ => [],
    };
}
