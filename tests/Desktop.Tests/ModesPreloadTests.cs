/*
 * Checks that the preload source for the two side modes names the same assets as the campaign does
 * for the chapter each mode is played on.
 */
using Brimvale.Common.BattleRush;
using Brimvale.Common.Campaign;
using Brimvale.Common.InfiniteWaves;
using Brimvale.Common.Loading.Preload;
using Brimvale.Core.Constants;
using Brimvale.Features.Loading.Preload;

namespace Brimvale.Desktop.Tests;

public sealed class ModesPreloadTests
{
    [Theory]
    [InlineData(ScenesNames.BATTLE_RUSH, 3)]
    [InlineData(ScenesNames.INFINITE_WAVES, 7)]
    public void AModeReadsAheadWhatItsChapterWould(string scene, int chapter)
    {
        using var game = new TestGame().AtHome(chaptersWon: 8);
        var chapters = game.Get<IMainChapterService>();
        // Each fake returns one fixed chapter whatever is called, matching the 3 and 7 of the test
        // cases.
        var source = new ModesPreloadSource(rush: Answering.As<IBattleRushService>((_, _) => chapters.GetChapterDefinition(3)),
            waves: Answering.As<IInfiniteWavesBattleService>((_, _) => chapters.GetChapterDefinition(7)));
        chapters.SetSelectedChapterLevel(chapter);

        var campaigns = game.Get<ISceneDynamicPreloadProvider>().GetDynamicPreloadAssets(ScenesNames.BATTLE, ScenesNames.MAIN_MENU)!;
        // The source may yield nulls and repeats, which are dropped before comparing.
        Assert.Equal(campaigns, source.GetAssets(scene, ScenesNames.MAIN_MENU).Where(asset => asset != null).Distinct());
    }
}
