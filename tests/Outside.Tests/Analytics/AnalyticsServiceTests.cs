/*
 * Checks what the analytics services write, mostly by calling one and reading the lines back from
 * the game's log. Logged picks lines by event name, and Each joins the values at the given paths
 * with blanks, so one expected string covers a whole line and an absent value shows as an empty
 * piece. The campaign is not played: reports are filled by hand, and Finish sends one through a
 * started game.
 */
using Brimvale.Common.Analytics;
using Brimvale.Common.Campaign;
using Brimvale.Common.Gear;
using Brimvale.Common.Offers;
using Brimvale.Engine.Injection;
using Brimvale.Features.Analytics;
using Newtonsoft.Json.Linq;

namespace Brimvale.Outside.Tests.Analytics;

public sealed class AnalyticsServiceTests : IDisposable
{
    readonly TestGame _game = new TestGame().SavesLoaded();

    IAnalyticsService Analytics => _game.Get<IAnalyticsService>();

    /// <summary>
    /// Doesn't throw on logged errors as other tests do, because one test here expects an error in
    /// the game's log.
    /// </summary>
    public void Dispose() => _game.Dispose();

    /// <summary>
    /// The limit is 100 inclusive and holds for coins only: at 101 diamonds still get their line.
    /// The first argument, 7, is the balance and the second, 3, the units spent.
    /// </summary>
    [Theory]
    [InlineData(100, "coins", true)]
    [InlineData(101, "coins", false)]
    [InlineData(101, "diamonds", true)]
    public void CoinsAreNoLongerReportedAfterChapterOneHundred(int top, string currency, bool isReported)
    {
        _game.Get<IMainChapterService>().SetTopCompletedChapter(top);
        Analytics.TrackCurrencySpent(7, 3, currency, EAnalyticsPlacementType.shop, EAnalyticsRewardSourceType.gameplay);

        Assert.Equal(isReported ? [$"{currency} Out 3 7 {top} shop_gameplay"] : [], _game.Logged("item_transaction")
            .Each("values.item", "values.direction", "values.units", "values.balance", "values.level", "values.placement"));
    }

    /// <summary>
    /// Zero does not mean nobody: it gives a default set without Adjust. ZarnokAnalytics is named
    /// in all three cases, whatever the flags.
    /// </summary>
    [Theory]
    [InlineData(0, "GameAnalytics FirebaseAnalytics ZarnokAnalytics")]
    [InlineData(9, "Adjust ZarnokAnalytics")]
    [InlineData(15, "GameAnalytics FirebaseAnalytics Adjust ZarnokAnalytics")]
    public void ACustomEventIsOneLineWithItsBackEndsAndThePlayersProgress(int flags, string backEnds)
    {
        Analytics.TrackCustomEvent("ours", null, (EAnalyticaProviderType)flags, new() { ["where"] = EAnalyticsPlacementType.shop });

        Assert.Equal([$"shop 0 {backEnds}"], _game.Logged("ours").Each("context.where", "context.max_chapter_completed", "backEnds"));
    }

    [Fact]
    public void AReportBeforeTheCampaignExistsIsLoggedAndDoesNotThrowIntoTheClaim()
    {
        // A new instance that has not been given a chapter provider. The claim that calls it must
        // go on, so the failure ends up in the log.
        var early = _game.Get<Container>().Create<ZarnokAnalyticsService>();

        early.TrackCurrencyEarned(1, 1, "coins", "shop", EAnalyticsRewardSourceType.iap);

        Assert.Equal(["AnalyticsChapterNumberProvider is not set"], _game.Log.Errors);
    }

    /// <summary>
    /// The ratio is the deck's time divided by the battle's, at most 1: 20 / 10 is cut to 1 and 5 /
    /// 10 gives 0.5. A battle of 0 seconds gives 0 instead of a division by zero, and -1 means not
    /// measured and leaves the field empty.
    /// </summary>
    [Theory]
    [InlineData(0, 5, "0")]
    [InlineData(10, 20, "1")]
    [InlineData(10, 5, "0.5")]
    [InlineData(-1, 5, "")]
    public void AFinishedGameLeavesOutWhatWasNotMeasured(float battleSeconds, float deckSeconds, string ratio)
    {
        var finished = Finish(new() { DeckResumeBattlePhaseDurationSec = battleSeconds, DeckResumePanelVisibleDurationSec = deckSeconds });

        // An unset hero_hp is left out, whereas the unset ball balance is sent as -1.
        Assert.Equal((ratio, "", "-1"), (finished.At("context.deck_resume_visible_ratio"), finished.At("context.hero_hp"),
            finished.At("context.ball_balance_after_purchase")));
    }

    [Fact]
    public void GearPetsAndCardsGetTheirPlacesInWhatTheHeroUsed()
    {
        var used = JObject.Parse(Finish(new()
        {
            HeroesData = new() { ChapterRatio = 0.5f },
            EquippedGearData = [new() { Name = "old", Slot = GearSlotType.Helmet }, new() { Name = "new", Slot = GearSlotType.Helmet }],
            PetsData = new() { AnalyticsEquippedPetsData = [new() { Name = "owl", Slot = 1 }, new() { Name = "stray", Slot = 3 }] },
            EquippedCardsData = [new("edge", 0), new("eye", 3)],
            TakenSkillPurchaseData = [new(4, [new("eye", 0)])],
        }).At("context.hero_used"));

        // Upgrade 0 is left empty while 3 is written, and the ratio has two decimals. The power
        // increase was not set and stays empty.
        Assert.Equal(["new", "", "PetSlot_1", "", "3", "4", "eye", "0.50", ""], new[]
        {
            "key_e.dim", "key_b.dim", "key_r.key", "key_t.CardSlot_upgrade_0", "key_t.CardSlot_upgrade_1", "key_x.SkillPurchaseWaveIndex_0",
            "key_x.SkillPurchaseCard_0_0", "chapter_power_ratio", "power_increase_percent",
        }.Select(used.At));
        // The key is there with a null value; if it were missing, this line would throw.
        Assert.Equal(JTokenType.Null, used["key_w"]!.Type);
        Assert.DoesNotContain("stray", used.ToString());
    }

    [Fact]
    public void TheStepsOfOneDisplayOfAnOfferShareAFunnelAndTellTheOffer()
    {
        var told = new List<string>();
        // Answers by method name and notes the callbacks. A full price of 0 makes the report fall
        // back to 4.99, and any other question gets the product's name.
        var item = Answering.As<IOfferServiceItem>((method, _) =>
        {
            if (method.EndsWith("Callback", StringComparison.Ordinal)) told.Add(method);
            return method switch { "GetFallbackPrice" => 4.99f, "GetFullPrice" => 0f, _ => "diamonds_1" };
        });
        var offer = _game.Get<IOfferAnalyticsDataFactory>().Create(item, EAnalyticsPlacementType.offer_popup);
        var offers = _game.Get<IOffersAnalyticsService>();

        offers.TrackOfferShown(offer);
        offers.TrackOfferClicked(offer);
        offers.TrackOfferPurchased(offer);

        // Filtering by the funnel of the offer proves the sharing: a step with another id would be
        // missing from the list below.
        var steps = _game.Logged().FindAll(line => line.At("context.funnel_id") == offer.FunnelId);
        Assert.Equal(["offer_show 4.99", "offer_click 4.99", "iap_purchase_success 4.99"],
            steps.Each("name", "context.iap_price_without_discount"));
        Assert.EndsWith(".diamonds_1", steps[0].At("context.product_id"));
        // The purchase is tracked but calls nothing back on the item.
        Assert.Equal(["OfferShownCallback", "OfferClickedCallback"], told);
    }

    [Theory]
    [InlineData(false, 1)]
    [InlineData(true, 0)]
    public void TheDebugServiceOnlyLogsAndNotEvenThatWhenMuted(bool isMuted, int lines)
    {
        _game.Get<Container>().Create<DebugAnalyticsService>(isMuted)
            .TrackGameFinished(new() { Wave = "3", TakeAllData = [new("Default", 2, [new("edge", 0)])] });

        // Each card is followed by a semicolon and a blank, the last one too. The wave in the text
        // is that of the taken cards, 2, not the report's "3".
        Assert.Equal(lines, _game.Log.Messages.Count(line => line.EndsWith("takeAllData={TakeAllType=Default, Wave=2, Cards={edge; }}")));
        Assert.Empty(_game.Logged("game_finish"));
    }

    /// <summary>
    /// Starts a game before finishing it and insists on exactly one game_finish line, so it can be
    /// used only once in a test.
    /// </summary>
    JObject Finish(GameFinishedReport report)
    {
        Analytics.TrackGameStarted(1, "1", false, 1, "", 1, false);
        Analytics.TrackGameFinished(report);
        return Assert.Single(_game.Logged("game_finish"));
    }
}
