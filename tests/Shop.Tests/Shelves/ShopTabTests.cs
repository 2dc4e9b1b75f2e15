/*
 * Plays the shop tab through its screens, as a player would: scrolling to a shelf, pressing its
 * price and clicking through what follows. Enter starts a game with the shop and gear open and
 * visits the tab; tests that need another stage of progress build the game themselves and call
 * Visit. Press finds and presses a price, and Take goes on through an optional payment sheet and
 * the reward panel until the tab can be used again. Results are read from the visible texts, the
 * open panels and the player's wallets. Offerwall stands in for the outside service in the two
 * tests that need one.
 */
using Brimvale.Common.CardUpgrades;
using Brimvale.Common.Currencies;
using Brimvale.Common.Jokers;
using Brimvale.Common.Offers;
using Brimvale.Common.PanelService;
using Brimvale.Common.PlayerLevel;
using Brimvale.Common.Purchases;
using Brimvale.Common.Rewards;
using Brimvale.Common.Shop;
using Brimvale.Common.SkillCards;
using Brimvale.Common.Tutorial;
using Brimvale.Engine.Injection;
using Brimvale.Engine.Interface;
using Brimvale.UI.Shop;

namespace Brimvale.Shop.Tests.Shelves;

public sealed class ShopTabTests : IDisposable
{
    /// <summary>
    /// Set by each test, through Enter or directly, before anything else here is used; Player,
    /// Diamonds and the other shortcuts read it anew on each call.
    /// </summary>
    TestGame _game;

    InterfaceDriver Player => _game.Player;
    IDiamondsService Diamonds => _game.Get<IDiamondsService>();
    bool HasBadge => _game.World.Find<ShopTabBarNotificationRevamp>()!.IsNotificationActive();
    float Offset => Player.Find<ScrollView>("shelves").Offset;

    public void Dispose() => _game.Dispose();

    [Fact]
    public void TheBadgeGoesOutWhenAllThatIsFreeIsTakenAndComesBackWithNewGoods()
    {
        Enter();
        for (var lot = 0; lot < 3; lot++) Take("freeDiamonds");
        Assert.Equal(50, Diamonds.GetAmount());
        // After the third lot the shelf shows when it is free again, and its button no longer
        // reacts.
        Assert.True(Player.Sees("freeAgain") && !Player.CanPress("freeDiamonds"));

        Take("smallCoins");
        Take("smallCoins");
        // The bazaar's free item is still there, so the badge has to stay until that is taken as
        // well.
        Assert.True(HasBadge);
        Take("free");
        Assert.False(HasBadge);
        _game.World.Run(2);
        // One of the six stalls is taken, so the five others show the discount.
        Assert.Equal(5, Player.VisibleTexts.Count(text => text == "-20%"));
        Assert.Contains("2400", Player.VisibleTexts);

        // A claimable diamond pass is another reason for the badge, apart from the shelves emptied
        // above.
        _game.Get<IRewardsService>().CreateDiamondPassReward().Claim(default, default);
        Assert.True(HasBadge);
        _game.ScrollShopTo("diamondPass");
        Player.PressWhenReady("diamondPass/take");
        Assert.False(HasBadge);
        _game.World.Run(1);
        PressOnUntil("shopTab");

        _game.ScrollShopTo("stalls");
        // 0.4 lies beyond the life of a bazaar roll, so new goods with a new free item replace the
        // sold ones.
        _game.MoveClock(0.4f);
        _game.World.Run(2);
        Assert.True(HasBadge && !Player.Sees("sold"));
    }

    [Fact]
    public void OnlyANewDayBringsTheFreeLotsBackAndAnOpenShopShowsIt()
    {
        Enter();
        Take("freeDiamonds");
        // A day back, the lot still counts as taken; a day forward again is the day on which it
        // was taken, so nothing changes. Only the third step reaches a new day and clears the
        // tick.
        foreach (var (days, ticks) in new[] { (-1, 1), (1, 1), (1, 0) })
        {
            _game.MoveClock(days);
            _game.World.Run(2);
            var lots = _game.World.Find<UIDiamondsShopFreeSection>()!.GetComponentsInChildren<Box>();
            Assert.Equal(ticks, lots.Count(box => box.Object is { Name: "taken", ActiveInHierarchy: true }));
        }
    }

    [Theory]
    [InlineData("diamonds2", 420, 0, 0, 0)]
    [InlineData("epicJokers", 0, 45, 0, 0)]
    [InlineData("sTokens2", 0, 0, 2, 0)]
    [InlineData("charmKeys3", 0, 0, 0, 35)]
    public void AStorePackIsGivenOnlyWhenItIsPaid(string pack, long diamonds, long jokers, long tokens, long keys)
    {
        Enter();
        // The first press ends in a cancelled payment and must give nothing. If it did, the
        // amounts after the paid one would be too high, such as 840 diamonds in place of 420.
        Press(pack);
        Player.PressWhenReady("cancel");
        Take(pack, "pay");

        // The four wallets are compared together, so a pack that also fills a wrong one fails.
        Assert.Equal((diamonds, jokers, tokens, keys), (Diamonds.GetAmount(), _game.Get<IJokersService>().GetAmount(JokerType.Epic),
            _game.Get<ISGearTokensService>().Amount, _game.Get<ICharmKeysService>().GetAmount()));
    }

    [Fact]
    public void ADeferredPackArrivesLater()
    {
        Enter();
        Press("charmKeys1");
        Player.PressWhenReady("later");
        _game.RunUntil(_game.Get<IPanelService>().IsOpen<IDeferredPurchasePanel>);
        // The player is told of the delay first and owns nothing yet; the five keys come later,
        // without another press.
        Assert.Equal(0, _game.Get<ICharmKeysService>().GetAmount());

        _game.RunUntil(() => _game.Get<ICharmKeysService>().GetAmount() == 5, withinSeconds: 120);
    }

    [Fact]
    public void ACardPackTakesItsPriceToTheDiamondAndLeavesThePageWhereItWas()
    {
        Enter();
        // The pack costs 120, so 119 is the closest amount that must be refused, with exactly one
        // diamond reported as missing.
        Diamonds.SetAmount(119);
        Press("smallPack");
        _game.World.Run(1);
        Assert.Contains("Diamonds missing: 1", Player.VisibleTexts);
        Player.Back();

        List<long> spent = [];
        // Listening starts after the refused attempt, and the list must then hold a single payment
        // of the whole price.
        Diamonds.OnDiamondsSpent += spent.Add;
        Diamonds.SetAmount(120);
        Press("smallPack");
        // Read while the pack is being opened, to be compared once the player is back on the page.
        var offset = Offset;
        Assert.True(_game.Get<IPanelService>().IsOpen<ICardPackOpenPanel>());
        PressOnUntil("smallPack");
        Assert.Equal([120], spent);
        Assert.Equal(offset, Offset);
    }

    [Fact]
    public void OnlyThePriceSellsNotTheRestOfATile()
    {
        Enter();
        // Both wallets are full, so a tap that wrongly buys something would go through and change
        // the amounts.
        Diamonds.SetAmount(10_000);
        _game.Get<ICoinsService>().SetAmount(100_000);
        foreach (var name in new[] { "smallPack", "stalls", "diamonds1", "mediumCoins" })
        {
            var tile = name == "stalls" ? Stall(1) : _game.ScrollShopTo(name);
            Player.Tap(tile.ScreenRect.Center);
            // Y grows upwards, so this tap lands just inside the lower edge of the tile, after the
            // one at its centre.
            Player.Tap(tile.ScreenRect.Center with { Y = tile.ScreenRect.Min.Y + 4 });
            _game.World.Run(0.5f);
            // Tapping the pack beside its price may open a panel, which has to be closed before
            // the next tile can be reached.
            if (name == "smallPack") Player.Back();
        }

        Assert.Equal((10_000, 100_000), (Diamonds.GetAmount(), _game.Get<ICoinsService>().GetAmount()));
        Assert.False(Player.Sees("pay"));
    }

    [Theory]
    [InlineData(1000, true)]
    [InlineData(0, false)]
    public void CoinsThatTheBazaarLacksAreOfferedForDiamondsIfThereAreAny(int diamonds, bool offersCoins)
    {
        Enter();
        // The coins are left as they are, too few for the stall. With diamonds the player may
        // exchange them for coins; with none he is led to getting diamonds, and only one of the
        // two panels may open.
        Diamonds.SetAmount(diamonds);
        Player.Press(ShopVisits.PriceOf(Stall(1)));

        var panels = _game.Get<IPanelService>();
        Assert.Equal((offersCoins, !offersCoins), (panels.IsOpen<ICurrencyExchangePanel>(), panels.IsOpen<IDiamondsExchangePanel>()));
    }

    [Fact]
    public void ADoubleClickThatPutsAwayARewardBuysNothingBelow()
    {
        Enter();
        // The place is noted before the reward covers it, since the taps below aim at the screen
        // and not at a button.
        var stall = ShopVisits.PriceOf(Stall(1)).ScreenRect.Center;
        Player.Press("stalls/free");
        _game.World.Run(1);
        // The first tap puts the reward away and the second, 0.3 seconds later, falls on the
        // stall's price beneath, where it must do nothing.
        Player.Tap(stall);
        _game.World.Run(0.3f);
        Player.Tap(stall);
        _game.World.Run(1);
        var panels = _game.Get<IPanelService>();
        Assert.False(panels.IsOpen<IRewardPanel>() || panels.IsOpen<IDiamondsExchangePanel>());

        // A later tap on the same place does open the exchange, which proves that the taps before
        // were aimed at a working price.
        Player.Tap(stall);
        Assert.True(panels.IsOpen<IDiamondsExchangePanel>());
    }

    [Fact]
    public void PacksAndTheBazaarWaitForTheGearAndEachVisitBeginsAtTheTop()
    {
        _game = new TestGame().AtHome(ShopVisits.ChaptersToTheShop);
        Visit();
        Assert.DoesNotContain(Sections(), section => section is IBulkSalePanel or UIGearChestsShopPanel);
        Assert.False(Player.Sees("cardPacks"));
        // The wait gives a late shelf time to appear, so its absence is not just a matter of a
        // slow start.
        _game.World.Run(10);
        Assert.Null(_game.World.Find<UICardPacksShopPanel>());
        // Scrolling away from the top gives the later check for an offset of 0 something to prove.
        _game.ScrollShopTo("smallCoins");

        _game.WithLevelOf(FeatureEnum.Gear);
        Player.PressWhenReady("deckTab");
        _game.World.Run(1);
        Visit();
        Assert.Equal(0, Offset);
        // Cutting "UI" and "Panel" off the type names leaves, for example, "CardPacksShop" of
        // UICardPacksShopPanel. Only the last eight sections are compared, so others may stand
        // above them.
        Assert.Equal("CardPacksShop BulkSale GearChestsShop DiamondsShop JokerPacksShop SGearTokensShop SkeletonKeysShop CoinsShop".Split(),
            Sections().Select(section => section.GetType().Name[2..^5]).TakeLast(8));

        _game.World.Find<UIShopPanel>()!.OpenShopSection(EShopSectionType.Currency);
        Assert.True(Player.CanPress("freeDiamonds"));
    }

    [Fact]
    public void NothingIsSoldForMoneyWithoutAWarningThatThePlayerCannotUse()
    {
        // No Epic card that heroes share is open yet.
        _game = new TestGame().AtHome(chaptersWon: 10).WithLevelOf(FeatureEnum.SGear);
        Visit();
        Assert.Equal(["SkeletonKeysShop: You have no use for these yet"], Warnings());
        Assert.True(IsLuggageSold());

        _game.Get<ITutorialService>().SetPantheonArmoryCompleted(true);
        // Fills no card, but leaves the shop and enters it again, so that the warnings are read
        // from a new visit after the tutorial step.
        Fill(_ => false);
        Assert.Empty(Warnings());

        // Filled cards stay filled through the steps that follow: first the Epic cards that heroes
        // share, then the hero cards, then the rest. The warning grows with them, and the luggage
        // offer is withdrawn only when the hero cards are full too.
        Fill(card => card is { IsHeroCard: false, RarityType: SkillRarityType.Epic });
        Assert.Equal(["JokerPacksShop: You have no more use for: Epic Jokers"], Warnings());
        Assert.True(IsLuggageSold());

        Fill(card => card.IsHeroCard);
        Assert.Equal(["JokerPacksShop: You have no more use for: Epic Jokers, Hero Jokers"], Warnings());
        Assert.False(IsLuggageSold());

        Fill(_ => true);
        Assert.Equal(["JokerPacksShop: You have no more use for these"], Warnings());

        void Fill(Predicate<ICardUpgradeServiceItem> isFilled)
        {
            // The cards get just the shards that they still lack for their top level, and a new
            // visit then shows the outcome.
            foreach (var card in _game.Get<ICardUpgradeService>().GetAllItems(ECardUpgradePoolScope.CoreOnly).FindAll(isFilled))
                card.AddShards(card.GetMissingShardsForMaxLevel());
            Player.PressWhenReady("deckTab");
            _game.World.Run(1);
            Visit();
        }

        // A warning counts only while its text is switched on. It is named after its section, as
        // in "JokerPacksShop: ...".
        IEnumerable<string> Warnings() =>
            from section in Sections()
            from warning in section.Object.GetComponentsInChildren<UIShelfWarning>()
            let text = warning.Object.Children[0]
            where text.ActiveSelf
            select $"{section.GetType().Name[2..^5]}: {text.GetComponent<Text>()!.Value}";

        bool IsLuggageSold() => _game.Get<IOneTimeOffersService>().GetOffers().Names().Contains("fools_luggage");
    }

    [Fact]
    public void WithoutAGuildItsShopIsTheCommonOne()
    {
        _game = new TestGame().AtHome(ShopVisits.ChaptersToTheShop);
        _game.Get<IPanelService>().Open<IShopPanel>(new ShopPanelData(EShopSectionType.Guild, IsOpenedFromGuildBossRaid: true));
        _game.World.Run(1);

        Assert.True(Player.Sees("sections") && !Player.Sees("guildWallet"));
        // The page has to reach up to the raid bar, leaving no gap where the guild's wallet would
        // have been.
        Assert.Equal(Player.Find("raidBar").ScreenRect.Min.Y, Player.Find("page").ScreenRect.Max.Y, tolerance: 1);
    }

    [Fact]
    public void AnOfferwallGetsItsPlaceAndItsBadge()
    {
        var wall = new Offerwall();
        // The fake service has to be bound while the game is being built, which is why Enter
        // passes the binding on to the constructor.
        Enter(services => services.BindInstance<ITapjoyService>(wall));
        var badge = _game.ScrollShopTo("offerwall").GetComponent<TapjoyQuestsShortcutNotification>()!;
        Assert.True(badge.IsNotificationActive());

        Press("offerwall");
        Assert.False(wall.CanBeIntroduced() || badge.IsNotificationActive());
    }

    [Fact]
    public void WhatTheOfferwallPaidIsShownBeforeItOpens()
    {
        var wall = new Offerwall { Earned = 77 };
        Enter(services => services.BindInstance<ITapjoyService>(wall));
        Press("offerwall");
        _game.World.Run(1);
        Assert.Contains("77", Player.VisibleTexts);
        // The offerwall can still be introduced, which shows that its content has not been opened
        // behind the reward.
        Assert.True(wall.CanBeIntroduced());

        Player.Back();
        _game.RunUntil(() => !wall.CanBeIntroduced());
    }

    void Enter(Action<Container>? bind = null)
    {
        _game = new TestGame(bind: bind).AtHome(ShopVisits.ChaptersToTheShop).WithLevelOf(FeatureEnum.Gear);
        Visit();
    }

    void Visit()
    {
        Player.PressWhenReady("shopTab");
        _game.World.Run(1);
    }

    /// <summary>
    /// Only active children count, so a locked section that is merely switched off is left out, and
    /// the order is that of the page.
    /// </summary>
    IEnumerable<IUIPanel> Sections() => Player.Find("sections").Object.Children.Where(child => child.ActiveSelf)
        .Select(child => child.GetComponent<IUIPanel>()!);

    Box Stall(int index) => _game.ScrollShopTo("stalls").Object.Children[index].GetComponent<Box>()!;

    void Press(string name)
    {
        // The tile itself does not sell, so its price button is the goal, and the press waits
        // until scrolling and panels leave it free.
        var goal = ShopVisits.PriceOf(_game.ScrollShopTo(name));
        _game.RunUntil(() => Player.CanPress(goal));
        Player.Press(goal);
    }

    void Take(string name, string? onTheSheet = null)
    {
        Press(name);
        if (onTheSheet != null) Player.PressWhenReady(onTheSheet);
        // The reward panel has to open before the click-through begins; otherwise the tab might
        // already be usable and the reward would be missed.
        _game.RunUntil(_game.Get<IPanelService>().IsOpen<IRewardPanel>);
        PressOnUntil("shopTab");
        _game.World.Run(0.5f);
    }

    /// <summary>
    /// Presses whichever button leads on, if one can be pressed, and ends once the given button can
    /// be pressed. It does not press that button itself.
    /// </summary>
    void PressOnUntil(string button) => _game.RunUntil(() =>
    {
        if (new[] { "continue", "skip", "next" }.FirstOrDefault(Player.CanPress) is { } wayOn) Player.Press(wayOn);
        return Player.CanPress(button);
    });

    sealed class Offerwall : ITapjoyService
    {
        bool _isIntroduced;

        public event Action? OnIsIntroducedChanged;
        /// <summary>
        /// The empty accessors drop the handlers, so this fake never announces earnings; the game
        /// has to ask for them.
        /// </summary>
        public event Action? OnEarnedDiamondsChanged { add { } remove { } }

        public int Earned { get; init; }

        public bool IsInitialized() => true;
        public bool CanBeIntroduced() => !_isIntroduced;
        public bool HasEarnedDiamonds() => Earned > 0;
        public int ClaimEarnedDiamonds() => Earned;

        public void TryShowContent()
        {
            // The flag changes before the event, so that a badge asking CanBeIntroduced in its
            // handler gets the new answer.
            _isIntroduced = true;
            OnIsIntroducedChanged?.Invoke();
        }
    }
}
