/*
 * Plays a rewarded break through the standalone ad client, bound here in place of the game's usual
 * mediation. The break is either left with Back after a second or sat through, and the one answer
 * it gives must be true just in the second case.
 */
using Brimvale.Common.Ads;
using Zarnok.Ads;
using Zarnok.Ombra;

namespace Brimvale.Outside.Tests.Analytics;

public sealed class HousePluginTests
{
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void StandaloneABreakGoesThroughTheClientAndRewardsOnlyWhoSitsThroughIt(bool leaves)
    {
        using var game = new TestGame(bind: services => services.Rebind<IAdMediation>().To<OmbraMediation>()).AtHome(chaptersWon: 3);
        var (ads, answers) = (game.Get<IAdsService>(), new List<bool>());
        game.World.RunUntil(game.World.Scheduler.Until(ads.IsRewardedVideoAvailable));
        Assert.True(game.Get<OmbraSdk>().IsSdkInitialized());

        // Nobody has begun a show, so this is worth nothing, then or later.
        game.Get<OmbraSdkCallbacks>().ForwardEvent("""{ "name": "OnRewardedAdHiddenEvent" }""");
        game.World.Run(0.1f);
        ads.ShowRewardedVideo(answers.Add, ERewardedVideoTag.PickAllSkillsMainChapter);
        game.World.Run(1);
        Assert.Empty(answers);
        if (leaves) game.Player.Back();
        // Waiting for the next video as well leaves a second, mistaken answer time to arrive. The
        // list must then hold one item: false when leaves is true, true otherwise.
        game.World.RunUntil(game.World.Scheduler.Until(() => answers.Count > 0 && ads.IsRewardedVideoAvailable()));

        Assert.Equal([!leaves], answers);
        Assert.Contains("\"rv_count_since_install\":1", game.Get<OmbraSdk>().LogSdkDebugInfo());
        game.ThrowOnErrors();
    }
}
