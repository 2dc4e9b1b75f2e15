/*
 * Lists a chapter's scenery and its six unit skins as templates to preload, without loading them.
 * The two campaign battle scenes use the selected chapter, and ModesPreloadSource calls the static
 * helper with chapters of its own.
 */
using Brimvale.Common.Campaign;
using Brimvale.Common.Loading.Preload;
using Brimvale.Core.Constants;

namespace Brimvale.Features.Loading.Preload;

/// <summary>The scenery and the enemy looks of the selected chapter.</summary>
public sealed class ChapterPreloadSource(IMainChapterService mainChapterService) : IScenePreloadSource
{
    public IEnumerable<Template?> GetAssets(string sceneToLoad, string? sceneToUnload) =>
        sceneToLoad is ScenesNames.BATTLE or ScenesNames.DEMO_BATTLE ? BattleAssets(mainChapterService.GetSelectedChapterDefinition()) : [];

    /// <summary>
    /// A null chapter gives seven nulls, not an empty list; SceneDynamicPreloadProvider filters
    /// them out.
    /// </summary>
    public static IEnumerable<Template?> BattleAssets(IChapterDefinition? chapter)
    {
        var skins = chapter?.GetUnitSkinContainer();
        return
        [
            chapter?.GetEnvironmentPrefabReference(),
            skins?.NormalMeleeUnitRef, skins?.NormalRangeUnitRef,
            skins?.EliteMeleeUnitRef, skins?.EliteRangeUnitRef,
            skins?.BossMeleeUnitRef, skins?.BossRangeUnitRef,
        ];
    }
}
