/*
 * Presses buttons in the heroes' tab and checks which offer opens, under which placement, and what
 * a purchase of it does. The constructor swaps the shop's services in the container for fakes made
 * by Answering, which answer calls by method name and hand out an offer only if its family is in
 * _onSale. A real OfferSale works between those fakes, so the placement and the popup it passes on
 * are caught in Placement and _popup. Tests therefore set _onSale and the flags first, press next,
 * and read Opened or _popup last.
 */
using System.Reflection;
using Brimvale.Common.Analytics;
using Brimvale.Common.Costs;
using Brimvale.Common.Currencies;
using Brimvale.Common.GameConfigs.Configs;
using Brimvale.Common.Guild;
using Brimvale.Common.Heroes;
using Brimvale.Common.Localization;
using Brimvale.Common.Offers;
using Brimvale.Common.PanelService;
using Brimvale.Common.PlayerLevel;
using Brimvale.Common.Purchases;
using Brimvale.Common.Rewards;
using Brimvale.Common.Time;
using Brimvale.Common.Utilities;
using Brimvale.Engine.Injection;
using Brimvale.Engine.Interface;
using Brimvale.UI.Offers;

namespace Brimvale.Screens.Tests.Heroes;

/// <summary>The heroes' tab with a made-up shop, whose offers are known by their family's name.</summary>
public sealed class HeroOfferTests : IDisposable
{
    readonly TestGame _game = new TestGame().AtHome(chaptersWon: 3);
    readonly HashSet<string> _onSale = [];
    UIOfferDescriptionPanelData? _popup;
    EPurchaseResult _storeAnswers = EPurchaseResult.Success;
    /// <summary>
    /// _isDeferred is the store's memory of an unanswered purchase: offers write it through
    /// SetPurchaseDeferred, and both they and the faked IIAPService answer from it.
    /// </summary>
    bool _isRaid, _isDeferred;
    int _payments;

    InterfaceDriver Player => _game.Player;
    IHeroServiceItem Woodie => _game.Get<IHeroesService>().GetHeroServiceItems()[1];
    /// <summary>
    /// Reckoned from the game's clock at each read, so an offer that ends Soon still has five hours
    /// left whenever it is asked and cannot run out during a test.
    /// </summary>
    DateTime Soon => _game.Get<IDateTimeService>().Now.AddHours(5);
    (string, EAnalyticsPlacementType)? Opened => _popup == null ? null : (_popup.GetOfferConfig().GetAnalyticsOfferName(), Placement);
    EAnalyticsPlacementType Placement { get; set; }

    public HeroOfferTests()
    {
        _game.Get<IBlueStarsService>().SetAmount(20);
        _game.Get<IPlayerLevelService>().SetLastLevelSeen(2);
        // The wrapper below notes the placement and hands both arguments on to this factory, so
        // the analytics data are still built by the game itself.
        var analytics = _game.Get<IOfferAnalyticsDataFactory>();
        _game.Get<Container>().Rebind<OfferSale>().FromInstance(new OfferSale(_game.Get<IPanelService>(),
            Answering.As<IOfferAnalyticsDataFactory>((_, asked) =>
                analytics.Create((IOfferServiceItem)asked[0]!, Placement = (EAnalyticsPlacementType)asked[1]!)),
            _game.Get<IOffersAnalyticsService>(), Answering.As<IIAPService>((_, _) => _isDeferred),
            Answering.As<IOfferDescriptionPanelService>((_, asked) => _popup = (UIOfferDescriptionPanelData?)asked[0]),
            _game.Get<IRewardsService>()));
        Fake<IPonctualOffersService>((_, _) => Offer<IPonctualOfferServiceItem, IPonctualOfferConfig>("raid"));
        // The offer goes back through the second argument while the call itself answers whether
        // there is one, so a family that is not on sale gives null and false.
        Fake<ILimitedTimeOffersService>((_, asked) => (asked[1] = Offer<ILimitedTimeOfferServiceItem, IOfferConfig>("limited")) != null);
        // GenerateOffer needs an upgrade offer and the other calls an unlock offer, which are
        // different interfaces; both belong to the family "made".
        Fake<IHeroUpgradeOffersService>((call, _) => call == "GenerateOffer"
            ? Offer<IHeroUpgradeOfferServiceItem, IOfferConfig>("made")
            : Offer<IBasicHeroUnlockOfferServiceItem, IOfferConfig>("made"));
        // Only the state follows _isRaid. The end stays ahead and the boss unbeaten, so a finished
        // state is the one thing that can rule out a raid offer that is on sale.
        Fake<IGuildBossRaidService>((_, _) => Answering.As<IGuildBossRaidData>((call, _) =>
            call == "get_EndTime" ? Soon : call == "get_IsBeaten" ? false
            : _isRaid ? EGuildBossRaidState.OnGoing : EGuildBossRaidState.Finished));
    }

    public void Dispose()
    {
        _game.ThrowOnErrors();
        _game.Dispose();
    }

    /// <summary>
    /// The first two rows sell the same families and differ only in the raid, so they show that the
    /// raid offer comes first only while a raid is on. Its value of 2.5 is expected to read "x3".
    /// The last row has null for no sticker, which turns both sticker checks around.
    /// </summary>
    [Theory]
    [InlineData("raid limited made", true, "raid", EAnalyticsPlacementType.hero_level_up, "x3")]
    [InlineData("raid limited made", false, "limited", EAnalyticsPlacementType.limited_time_offers_popup, "-40%")]
    [InlineData("made", true, "made", EAnalyticsPlacementType.hero_level_up, null)]
    public void MissingCardsLeadToTheBestOffer(string onSale, bool isRaid, string sold, EAnalyticsPlacementType placement, string? sticker)
    {
        _onSale.UnionWith(onSale.Split(' '));
        _isRaid = isRaid;
        Press("heroesTab", "levelUp");
        _game.World.Snap($"heroes/offer-{sold}");

        Assert.Equal((sold, placement), Opened);
        Assert.Equal(sold == "limited", _popup is UILimitedTimeOfferDescriptionPanelData);
        Assert.Equal(sticker != null, Player.Sees("heroOffer"));
        Assert.Equal(sticker != null, Player.VisibleTexts.Count(text => text == sticker) > 2);
    }

    [Fact]
    public void AHeroWhoCanBePaidGetsNoStickerButKeepsHisOfferWhichUnlocksHim()
    {
        _onSale.Add("limited");
        _game.Get<IDiamondsService>().SetAmount(100_000);
        Press("heroesTab", "Woodie", "heroOffer");
        _game.World.Snap("heroes/offer-hero");
        Assert.Equal(2, Player.VisibleTexts.Count(text => text == "-40%"));

        var successes = 0;
        // Runs the popup's purchase as a click would: TryPurchase leads to Pay, which claims the
        // hero and answers with Success, and the callback must then have counted exactly one.
        _popup!.GetOnPurchaseClick()(() => successes++);

        Assert.Equal(1, successes);
        Assert.True(_game.Get<IPanelService>().IsOpen<IRewardPanel>());
        Assert.True(Player.Sees("levelUp"));
        Assert.Contains("Heroes (2/18)", Player.VisibleTexts);
    }

    /// <summary>
    /// _onSale stays empty, so the faked families all answer null and the popup must hold the
    /// game's own diamonds offer instead of one made by Describe.
    /// </summary>
    [Fact]
    public void ALockedHeroWithoutAnOfferOfHisOwnLeadsToTheEndlessDiamonds()
    {
        Press("heroesTab", "Woodie", "heroOffer");

        Assert.Equal(EOfferType.Diamonds5K, _popup!.GetOfferConfig().GetOfferType());
        Assert.False(Player.Sees("offerTime") || Player.Sees("worth"));
    }

    [Fact]
    public void WithTheNewFlowMissingDiamondsLeadToAnOfferThatIsNotPaidAgainWhileTheStoreIsSilent()
    {
        _onSale.Add("made");
        _game.Get<GameConfig>().HeroOffersNewFlowConfig.IsEnabled = true;
        _storeAnswers = EPurchaseResult.Deferred;
        Press("heroesTab", "Woodie", "hire");
        Assert.Equal(("made", Woodie.GetDefinition().GetUnlockPlacementType()), Opened);

        // The first round reaches Pay, whose Deferred answer must end in _isDeferred being set;
        // the second must show the panel again without another payment. Going back in between
        // closes the panel, so the second check cannot pass on what the first round opened.
        for (var attempt = 0; attempt < 2; attempt++)
        {
            _popup!.GetOnPurchaseClick()(() => Assert.Fail("Nothing was bought."));
            Assert.True(_game.Get<IPanelService>().IsOpen<IDeferredPurchasePanel>());
            _game.World.Run(1);
            Player.Back();
            _game.World.Run(1);
        }

        Assert.Equal((1, true), (_payments, _isDeferred));
    }

    [Fact]
    public void AHeroWhoIsSoldOnlyForMoneyShowsTheTimeLeftAndLeadsToHisOffer()
    {
        _onSale.Add("once");
        Fake<ILimitedOneTimeOffersService>((_, _) => Offer<ILimitedOneTimeOfferServiceItem, ILimitedOneTimeOfferConfig>("once"));
        Set("_hasPurchaseInDollarsExpirationDate", true);
        // Only the day survives the format, so the sale ends at a midnight. At 10:00, Soon is
        // 15:00, and two days later is cut to 00:00 of that day, still 38 hours ahead.
        Set("_purchaseInDollarsExpirationDate", UDateTime.Parse($"{Soon.AddDays(2):yyyy-MM-dd}"));
        Press("heroesTab", "Woodie", "buyHero");
        _game.World.Snap("heroes/offer-money");

        Assert.Equal(("once", EAnalyticsPlacementType.limited_one_time_offers_heroes), Opened);
        Assert.False(Player.Sees("hire"));
        Assert.True(Player.Sees("onSale"));

        // The fields are private and found by name, so renaming one in HeroDefinition breaks this
        // test when it runs, not when it is built.
        void Set(string field, object value) =>
            typeof(HeroDefinition).GetField(field, BindingFlags.Instance | BindingFlags.NonPublic)!.SetValue(Woodie.GetDefinition(), value);
    }

    void Fake<T>(Func<string, object?[], object?> answer) where T : class =>
        _game.Get<Container>().Rebind<T>().FromInstance(Answering.As<T>(answer));

    /// <summary>
    /// _onSale is looked up when the game asks, which is why tests can fill it after the
    /// constructor has set up the fakes. A method without an arm here answers with the family's
    /// name, so one that must return another type needs its own arm.
    /// </summary>
    T? Offer<T, TConfig>(string family) where T : class where TConfig : class => !_onSale.Contains(family) ? null : Answering.As<T>(
        (call, asked) => call switch
        {
            "GetOfferConfig" => Answering.As<TConfig>((detail, _) => Describe(family, detail)),
            "GetOfferInfo" => new LimitedTimeOfferInfo(EOfferType.HeroUpgradeBundle, [], Soon, 1, family),
            "GetRewards" => new List<IReward>(),
            "GetCostInfo" => _game.Get<IDiamondsService>().CreateCost(1),
            "IsValid" => true,
            "GetExpirationDate" or "GetExpirationDateTime" => Soon,
            "GetFallbackPrice" or "GetFullPrice" => 1f,
            "IsPurchaseDeferred" => _isDeferred,
            "SetPurchaseDeferred" => _isDeferred = (bool)asked[0]!,
            "TryPurchase" => Pay((Action<RewardPurchaseResult>)asked[0]!),
            _ => family,
        });

    /// <summary>
    /// GetAnalyticsOfferName falls through to the last arm and gives the family's name, which is
    /// what Opened compares.
    /// </summary>
    static object Describe(string family, string detail) => detail switch
    {
        "GetOfferName" => new StringWithTranslation("", "Training day"),
        "GetOfferType" => EOfferType.HeroUpgradeBundle,
        "GetOfferValueDefinition" => family == "raid"
            ? new OfferValueDefinition { Value = 2.5f }
            : new OfferValueDefinition { DisplayMode = OfferValueDisplayMode.DiscountTier, DiscountTier = DiscountTier.Discount40 },
        _ => family,
    };

    /// <summary>
    /// Answers before it counts, within the same call. The hero is claimed, and so unlocked, only
    /// if _storeAnswers is Success; any other result carries null as its reward.
    /// </summary>
    int Pay(Action<RewardPurchaseResult> answer)
    {
        var hero = _game.Get<IRewardsService>().CreateSpecificHeroReward(Woodie.GetDefinition(), 1);
        answer(new RewardPurchaseResult(_storeAnswers, "", _storeAnswers == EPurchaseResult.Success ? hero.Claim(default, default) : null));
        return ++_payments;
    }

    void Press(params string[] buttons) => Tours.Tour.GoTo(new Tours.Stop("", string.Join(' ', buttons)), _game);
}
