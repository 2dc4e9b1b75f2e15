using Brimvale.Common.Campaign;
using Brimvale.Common.Loading.Preload;
using Brimvale.Core.Constants;
using Brimvale.Engine.Templates;

namespace Brimvale.Features.Loading.Preload;

/// <summary>Gathers what the features want loaded for a change of scene, each template once.</summary>
public sealed class SceneDynamicPreloadProvider(Lazy<IReadOnlyList<IScenePreloadSource>> sources) : ISceneDynamicPreloadProvider
{
    public IReadOnlyList<Template>? GetDynamicPreloadAssets(string sceneToLoad, string? sceneToUnload)
    {
        var assets = sources.Value.SelectMany(source => source.GetAssets(sceneToLoad, sceneToUnload))
            .OfType<Template>().Distinct().ToList();
        return assets.Count > 0 ? assets : null;
    }
}

/// <summary>The scenery and the enemy looks of the selected chapter.</summary>
public sealed class ChapterPreloadSource(IMainChapterService mainChapterService) : IScenePreloadSource
{
    public IEnumerable<Template?> GetAssets(string sceneToLoad, string? sceneToUnload) =>
        sceneToLoad is ScenesNames.BATTLE or ScenesNames.DEMO_BATTLE ? BattleAssets(mainChapterService.GetSelectedChapterDefinition()) : [];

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
