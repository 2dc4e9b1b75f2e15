/*
 * Pins down when an offer may appear: frequency and daily caps, time windows, cooldowns, purchase
 * limits and the operators written as tags, along with the countdown's wording. The offer tests
 * open a live scene on a document that holds the rule, move its clock by hand or store counts, and
 * then ask the feature. Counts and dates are persisted, so reopening the same folder continues
 * where the disposed scene stopped.
 */
using System.Globalization;
using Zarnok.Live.Core;
using Zarnok.Live.Offers;
using Zarnok.Live.Utils;

namespace Brimvale.PublisherSdk.Tests;

public sealed class ConditionTests
{
    /// <summary>
    /// Stands before each window rule; an endDate in the rule repeats the key, and the later one
    /// counts.
    /// </summary>
    const string Year = "startDate:'2026-01-01',endDate:'2027-01-01'";

    [Fact]
    public void AFeatureComesAtEveryThirdAttemptTwiceADayAlsoOverARestart()
    {
        using var folder = new TemporaryFolder();
        var document = LiveScene.Offers("offerConditions:{frequency:3,capping:2}");
        using (var first = new LiveScene(document, folder.Path)) Assert.Equal("x.", Attempts(first, 2));

        using var scene = new LiveScene(document, folder.Path);
        // With the first run the day reads x..x.... in all: attempts 1 and 4 are shown, and
        // attempt 7 is held back by the cap of two. The next day the cap is free again.
        Assert.Equal(".x....", Attempts(scene, 6));
        scene.Clock.Now = new DateTime(2026, 3, 3);
        Assert.Equal("x..x", Attempts(scene, 4));

        static string Attempts(LiveScene scene, int count) => string.Concat(Enumerable.Range(0, count).Select(_ =>
        {
            var feature = scene.Feature<Offer>("o0");
            var isShown = feature.TryTrigger("menu");
            feature.SetStatus("Closed");
            return isShown ? 'x' : '.';
        }));
    }

    /// <summary>
    /// Date and hour ends are exclusive. Allowed days run to 23:59:59, so Saturday noon with Sunday
    /// allowed leaves 1.11:59:59, and repeated days count once. The earliest end wins, as with
    /// 15:00 against 20:00. Relative windows count minutes from the first showing: 60 end at 13:00,
    /// or at 12:45 if "to" comes first, while 1440 run past 23:59 to noon the next day.
    /// </summary>
    [Theory]
    [InlineData("", "2026-03-02 23:59:30", "304.00:00:30")]
    [InlineData("", "2027-01-01 00:00:00", "00:00:00")]
    [InlineData("day:[]", "2026-03-02 12:00:00", "00:00:00")]
    [InlineData("day:['Sunday','Saturday']", "2026-03-07 12:00:00", "1.11:59:59")]
    [InlineData("day:[0,1,2,3,4,5,6,6]", "2026-12-30 00:00:00", "2.00:00:00")]
    [InlineData("day:[1,2,2,3,4,5,5]", "2026-03-06 23:00:00", "00:59:59")]
    [InlineData("activeTime:{from:'08:00:00',to:'20:00:00'}", "2026-03-02 08:00:00", "12:00:00")]
    [InlineData("activeTime:{from:'08:00:00',to:'20:00:00'}", "2026-03-02 20:00:00", "00:00:00")]
    [InlineData("activeTime:{from:'08:00:00',to:'20:00:00'},endDate:'2026-03-02T15:00'", "2026-03-02 12:00:00", "03:00:00")]
    [InlineData("day:[1,2,3,4,5],endDate:'2026-03-03T15:00'", "2026-03-02 12:00:00", "1.03:00:00")]
    [InlineData("activeTime:{from:'20:00:00',to:'08:00:00'}", "2026-03-02 22:00:00", "00:00:00")]
    [InlineData("activeTime:{type:'Relative',duration:60,to:'23:59:00'}", "2026-03-02 12:30:00", "00:30:00")]
    [InlineData("activeTime:{type:'Relative',duration:60,to:'23:59:00'}", "2026-03-02 13:00:01", "00:00:00")]
    [InlineData("activeTime:{type:'Relative',duration:60,to:'12:45:00'}", "2026-03-02 12:30:00", "00:15:00")]
    [InlineData("activeTime:{type:'Relative',duration:1440,to:'23:59:00'}", "2026-03-02 23:00:00", "13:00:00")]
    public void AWindowFirstShownOnMondayNoonHasThisMuchLeft(string rule, string now, string left)
    {
        using var scene = new LiveScene(LiveScene.Offers($"offerConditions:{{{Year},{rule}}}"));
        var feature = scene.Feature<Offer>("o0");
        // The showing at the scene's starting time anchors relative windows, so it has to precede
        // the clock change.
        feature.SetStatus("Shown");

        scene.Clock.Now = DateTime.Parse(now, CultureInfo.InvariantCulture);

        var expected = TimeSpan.Parse(left, CultureInfo.InvariantCulture);
        Assert.Equal((expected, expected > TimeSpan.Zero), (feature.GetCondition<TimeConditions>()!.GetRemainingTime(), feature.CanUse()));
    }

    [Fact]
    public void APurchaseRestsItsWholeCampaignOverARestartAndCountsTowardsItsLimit()
    {
        using var folder = new TemporaryFolder();
        using (var first = new LiveScene(folder: folder.Path)) first.Feature<Offer>("rota-keys").Purchase();

        using var scene = new LiveScene(folder: folder.Path);
        var campaign = scene.Client.GetCampaigns()[0];
        scene.Clock.Now += TimeSpan.FromHours(11.5);
        scene.Client.Trigger("ShopClosed");
        Assert.Empty(scene.Shown);
        Assert.StartsWith("Still in cooldown: 11", campaign.errorMessage);

        scene.Inventory["Diamonds"] = 1000;
        // The rest lasts longer than 11.5 hours and is over after 12, so each pass may buy again.
        // With the purchase before the restart the loop brings the total to six, which is the
        // limit: nine more days don't free the campaign.
        for (var purchases = 1; purchases < 6; purchases++)
        {
            scene.Clock.Now += TimeSpan.FromHours(12);
            Assert.True(campaign.CanUse());
            scene.Feature<Offer>("rota-coins").Purchase();
        }
        scene.Clock.Now += TimeSpan.FromDays(9);
        Assert.False(campaign.CanUse());
        // The campaign object fetched earlier must become usable, so the reset has to reach it in
        // place.
        scene.Client.ResetCampaigns();
        Assert.True(campaign.CanUse());
    }

    /// <summary>
    /// Null means that the tag yields no operator and the offer stays usable. With 3 tries and 2
    /// triggers stored, Frequency(4,3) passes but (3,3) and (4,2) don't, so each count must stay
    /// below its number. The last purchase is 24 hours old, enough for 24 but not for 25. At noon,
    /// a Time that starts then passes and one that ends then doesn't; a repeat every 7 days misses,
    /// as the 60 days since 1 January leave a remainder of 4.
    /// </summary>
    [Theory]
    [InlineData("plain", null)]
    [InlineData("(1,2)", null)]
    [InlineData("Unknown(1)", null)]
    [InlineData("Frequency((1),2)", null)]
    [InlineData("Frequency(0,2)", null)]
    [InlineData("Frequency(1)", null)]
    [InlineData("Frequency(x,)", null)]
    [InlineData("Frequency($triedCount,9)", null)]
    [InlineData("Frequency( 4, 3 )", true)]
    [InlineData("Frequency(3,3)", false)]
    [InlineData("Frequency(4,2)", false)]
    [InlineData("PurchaseLimit(0,0)", null)]
    [InlineData("PurchaseLimit(24,2)", true)]
    [InlineData("PurchaseLimit(25,0)", false)]
    [InlineData("PurchaseLimit(2147483647,0)", false)]
    [InlineData("PurchaseLimit(0,1)", false)]
    [InlineData("Time(2026-03-02T12:00,2026-03-02T13:00,,,,)", true)]
    [InlineData("Time(2026-03-02T11:00,2026-03-02T12:00,Sometimes,,,)", false)]
    [InlineData("Time($lastPurchaseDate,2026-03-03,None,,,)", true)]
    [InlineData("Time(2026-01-01T10:00,2026-01-01T13:00,Daily,1,,)", true)]
    [InlineData("Time(2026-01-01T10:00,2026-01-01T13:00,Daily,7,,)", false)]
    [InlineData("Time(2026-01-01T10:00,2026-01-01T13:00,Daily,0,,)", false)]
    [InlineData("Time(2026-01-01T10:00,2026-01-01T13:00,Daily,1,,2026-03-01)", false)]
    [InlineData("Time(2026-01-01T10:00,2026-01-02T10:00,Daily,1,,)", null)]
    [InlineData("Time(2026-01-01T10:00,2026-01-01T13:00,Daily,1,Monday,)", null)]
    [InlineData("Time(2026-01-01T10:00,2026-01-01T13:00,Yearly,2147483647,,)", null)]
    public void ATagBecomesAnOperatorThatPassesOrRefusesOrIsIgnored(string tag, bool? passes)
    {
        // Left unstarted so that the factories and stored counts are in place before the offer is
        // used.
        using var scene = new LiveScene(LiveScene.Offers($"offerConditions:{{tags:['{tag}']}}"), start: false);
        var (operators, decorators) = (new OperatorFactory(scene.Log), new DecoratorFactory());
        BaseOperator[] Known() =>
            [new FrequencyOperator(scene.Context), new PurchaseLimitOperator(scene.Context), new TimeOperator(scene.Context)];
        operators.Register(name => Known().FirstOrDefault(known => known.Key == name));
        decorators.Register("1PO", feature => feature.Blackboard.Set("shownOnce", 1));
        var board = new PersistentData(scene.Context, "o0");
        // Written with spaces and a capital, the key still has to match triedCount.
        board.Set(" TriedCount ", 3);
        board.Set("triggerCount", 2);
        board.Set("purchaseCount", 1);
        board.Set("lastPurchaseDate", scene.Clock.Now.AddDays(-1));

        scene.Start(operators, decorators);

        var offer = scene.Feature<Offer>("o0");
        Assert.Equal((passes != null, passes ?? true), (offer.Operators.Count == 1, offer.CanUse()));
    }

    /// <summary>
    /// Above one day only whole days are named, exactly one day still reads as 24 hours, and the
    /// hour field disappears below one hour.
    /// </summary>
    [Theory]
    [InlineData("1.02:00:00", "1 Days Left", "1 D")]
    [InlineData("1.00:00:00", "End in 24 Hours", "24 H")]
    [InlineData("02:05:09", "Ends in 02:05:09", "02:05:09")]
    [InlineData("01:00:00", "Ends in 01:00:00", "01:00:00")]
    [InlineData("00:59:03", "Ends in 59:03", "59:03")]
    [InlineData("00:00:00", "Last Chance", "Last Chance")]
    public void ACountdownSaysWhatIsLeft(string left, string words, string shortWords)
    {
        var time = TimeSpan.Parse(left, CultureInfo.InvariantCulture);
        Assert.Equal((words, shortWords), (Countdown.Format(time, isShort: false), Countdown.Format(time, isShort: true)));
    }
}
