/*
 * Checks which players are spared full-screen ads, judged by the campaign that brought them, the
 * days since they came and the dollars they spent. A stub attribution hands the campaign over as
 * soon as it is started, and the steppable clock moves the days. The same start on a shared folder
 * shows that the campaign outlives its loss from the save.
 */
using Brimvale.Common.Analytics;
using Brimvale.Common.GameConfigs.Configs;
using Brimvale.Common.Time;
using Zarnok.Analytics;

namespace Brimvale.Outside.Tests.Analytics;

public sealed class SegmentationTests
{
    /// <summary>
    /// At day 13 a buyer's campaign still spares the player and at day 14 no longer does, unless 50
    /// dollars were spent within those two weeks. The same 50 spent on day 15 come too late. Other
    /// campaigns, or none, show ads from day 0.
    /// </summary>
    [Theory]
    [InlineData("spring_roas-iap_de", 13, 0, 0, false)]
    [InlineData("spring_roas-iap_de", 14, 0, 49, true)]
    [InlineData("spring_roas-iap_de", 14, 0, 50, false)]
    [InlineData("spring_roas-iap_de", 15, 15, 50, true)]
    [InlineData("ROAS-Hybrid", 0, 0, 0, true)]
    [InlineData("", 0, 0, 0, true)]
    public void ThoseWhoCameToBuyAreSparedForTwoWeeksOrForGood(string campaign, int day, int dayOfPurchase, float dollars, bool seesAds)
    {
        using var game = Start(campaign);
        var time = (SteppedTimeProvider)game.Get<TimeProvider>();

        time.Skip(TimeSpan.FromDays(dayOfPurchase));
        game.Get<AnalyticsManager>().TrackPurchaseRewarded(new IAPAnalyticsInfo { UsdPrice = dollars });
        // A restored purchase must not add to the sum: 49 + 49 would pass 50 and turn the second
        // case around.
        game.Get<AnalyticsManager>().TrackPurchaseRewarded(new IAPAnalyticsInfo { UsdPrice = dollars, PurchaseRestored = true });
        time.Skip(TimeSpan.FromDays(day - dayOfPurchase));

        Assert.Equal(seesAds, game.Get<IUACampaignSegmentationService>().ShouldShowFullScreenAd());
    }

    [Fact]
    public void TheDeviceRemembersACampaignThatTheSaveHasLost()
    {
        using var folder = new TemporaryFolder();
        using (var first = Start("ROAS-IAP", folder.Path))
        {
            first.Get<IUACampaignSegmentationService>().CampaignSegmentationRepository.EraseCampaign();
            first.World.Run(1);
        }

        using var game = Start("ROAS-IAA", folder.Path);

        // The second start is offered ROAS-IAA, but the first campaign must win. The log covers
        // both runs, so the capture may appear just once.
        Assert.Contains("- Campaign: ROAS-IAP", game.Get<IUACampaignSegmentationService>().GetDebugInfo());
        Assert.Single(game.Logged("segment_capture"));
    }

    static TestGame Start(string campaign, string? folder = null)
    {
        var game = new TestGame(dataFolder: folder, bind: services => services.Rebind<IAttribution>().FromInstance(new Campaign(campaign)));
        // The config is changed after the saves have loaded, so the attribution has already
        // reported by the time a test asks about ads.
        game.SavesLoaded().Get<GameConfig>().UASegmentationConfig.IsEnabled = true;
        return game;
    }

    sealed class Campaign(string name) : IAttribution
    {
        public AttributionData? Data => null;

        public void Start(Action<AttributionAnalyticsInfo> onChanged) => onChanged(new(Network: "posters", Campaign: name));
    }
}
