/*
 * Drives the home screen and its panels as a player would, and checks player levels, card
 * upgrades, coin and diamond purchases and the flights of yellow stars. A test sets amounts
 * through the services, presses buttons through Press, PressOnUntil or the driver, and compares
 * the visible texts with what the services hold. Game time is run on by the tests themselves, so
 * the seconds they pass decide which moment of an animation is seen. xUnit makes a new instance
 * for each test, so amounts set in one do not reach the next.
 */
using Brimvale.Common.Ads;
using Brimvale.Common.Analytics;
using Brimvale.Common.CardUpgrades;
using Brimvale.Common.Currencies;
using Brimvale.Common.GameConfigs.Configs;
using Brimvale.Common.Gear;
using Brimvale.Common.Localization;
using Brimvale.Common.PanelService;
using Brimvale.Common.Pantheon;
using Brimvale.Common.PlayerLevel;
using Brimvale.Common.Rewards;
using Brimvale.Engine.Definitions;
using Brimvale.Engine.Injection;
using Brimvale.Engine.Interface;
using Brimvale.Engine.Templates;
using Brimvale.Features.YellowStars;
using Brimvale.Launcher.GameFlow.Signals;
using Brimvale.Screens.Tests.Tours;
using Brimvale.UI.PlayerLevel;

namespace Brimvale.Screens.Tests.Levels;

public sealed class LevelScreenTests : IDisposable
{
    readonly TestGame _game = new TestGame().AtHome(chaptersWon: 3);

    InterfaceDriver Player => _game.Player;
    IPanelService Panels => _game.Get<IPanelService>();
    IPlayerLevelService Levels => _game.Get<IPlayerLevelService>();
    IBlueStarsService Stars => _game.Get<IBlueStarsService>();
    IDiamondsService Diamonds => _game.Get<IDiamondsService>();
    ICoinsService Coins => _game.Get<ICoinsService>();

    public void Dispose()
    {
        // Errors are asked for while the game still exists, so a test whose own asserts passed can
        // still fail for something that went wrong on the way.
        _game.ThrowOnErrors();
        _game.Dispose();
    }

    [Fact]
    public void WaitingChestsOpenOneAClickAndAreSavedBeforeTheyAreShown()
    {
        // Enough for level 2 with 4 stars to spare, so two chests wait; the loop opens them one by
        // one and the count of opened rewards goes to 2, then 3.
        Stars.SetAmount(Levels.GetRequiredStarsAtLevel(2) + 4);
        Press("profile");
        Snap("growing", 0.2f);
        Snap("power", 2);
        for (var level = 1; level <= 2; level++)
        {
            // The point is kept because the first tap may change the button. The second tap lands
            // on the same spot at once and must not open another chest.
            var place = Player.Find("collect").ScreenRect.Center;
            Player.Tap(place);
            Player.Tap(place);
            // Read before Snap runs the world on, so the opening has to be stored by the tap
            // itself and not at the end of the animation.
            Assert.Equal(level + 1, Levels.GetOpenedRewards());
            Snap("chest", 1);
            PressOnUntil("back");
        }

        Assert.False(Player.CanPress("collect"));
        Press("attack");
        Snap("opened", 0.3f);
        Press("stats");
        Snap("stats", 0.5f);
    }

    [Fact]
    public void TheBarAtHomeSaysThatThereIsNoFurtherLevel()
    {
        Assert.DoesNotContain("MAX", Player.VisibleTexts);
        // The 70 stars beyond the last level's requirement must not make the bar look for a level
        // that does not exist.
        Stars.SetAmount(Levels.GetRequiredStarsAtLevel(Levels.GetMaxLevel()) + 70);
        Snap("last", 3);
        Assert.Contains("MAX", Player.VisibleTexts);
    }

    [Fact]
    public void PowerCountsUpOnceForTheStarsSinceTheLastLook()
    {
        Stars.SetAmount(Levels.GetRequiredStarsAtLevel(14));
        // Marks the present stars as seen, so that the 3 added below are the whole difference the
        // panel has to count up.
        Stars.ResetLastStarCountSeen();
        var before = PowerNow();
        Stars.AddAmount(3);
        _game.World.Run(2);
        // Pressed through the driver, since Press would run half a second more and the old power
        // might be gone before it is looked for.
        Player.Press("profile");
        _game.World.Run(0.2f);
        Assert.Contains(before, Player.VisibleTexts);
        _game.World.Run(3);
        Assert.Contains(PowerNow(), Player.VisibleTexts);
        Assert.NotEqual(before, PowerNow());
        // Showing the count must also store the new amount as seen, otherwise the next look would
        // count the same stars again.
        Assert.Equal(Stars.GetAmount(), Stars.GetLastStarCountSeen());

        Press("nextFeature");
        _game.World.Run(2);
        Assert.False(Player.CanPress("nextFeature"));

        string PowerNow() => PowerText.Of(_game.Get<IBlueStarsPowerService>().GetCurrentPowerMultiply());
    }

    [Fact]
    public void LevelsGainedAtOnceAreAnnouncedOnceWithEachOfTheirFeatures()
    {
        // Levels count from 0 here while the screen counts from 1, so the stars for level 20 show
        // as 21.
        Stars.SetAmount(Levels.GetRequiredStarsAtLevel(20));
        // Leaving the home tab and coming back is what brings up the announcement; until then
        // there is nothing to continue.
        Press("deckTab");
        Press("fightTab");
        Assert.Contains("21", Player.VisibleTexts);
        Assert.False(Player.CanPress("continue"));

        // Take(21) covers levels 0 to 20, all reached in one jump. Every feature of theirs needs
        // one panel and one press, so a missing or merged panel fails inside the loop.
        foreach (var _ in Levels.GetAllLevel().Take(21).SelectMany(level => level.Features))
        {
            Snap("up", 2);
            Assert.True(Panels.IsOpen<IUIPlayerLevelUpPanel>());
            Press("continue");
        }

        // The same round trip again must stay quiet, as the levels have been announced.
        Press("deckTab");
        Press("fightTab");
        Assert.False(Panels.IsOpen<IUIPlayerLevelUpPanel>());
    }

    [Fact]
    public void MissingCoinsAreSoldOnceAndTheStarsOfTheUpgradeFlyWithoutTakingEscape()
    {
        var card = _game.Get<ICardUpgradeService>().GetServiceItem("ya_parry")!;
        // With the shards supplied, coins are what the upgrade lacks. One coin and no diamonds
        // then lead to an exchange that cannot be paid.
        card.AddShards(40);
        var coins = card.CoinsLevelUpCost!.GetRequiredAmount();
        Coins.SetAmount(1);
        Diamonds.SetAmount(0);
        Press("deckTab");
        Panels.Open<IUIHeroSkillCardUpgradePanel>(new UIHeroSkillCardUpgradePanelData(card, null, default));
        Press("upgrade");
        Press("buy");
        Snap("exchange-refused", 0.5f);
        Assert.Equal(1, Coins.GetAmount());
        Assert.Contains(Player.VisibleTexts, text => text.EndsWith(" 80"));

        Player.Back();
        _game.World.Run(0.5f);
        Press("close");
        Diamonds.SetAmount(500);
        Press("upgrade");
        Snap("exchange", 0.5f);
        // Two taps on one spot with no time run between them: the purchase must be charged once,
        // even though the second tap comes before the panel can go.
        var place = Player.Find("buy").ScreenRect.Center;
        Player.Tap(place);
        Player.Tap(place);
        // One coin is already there, so coins - 1 are bought. The player ends with exactly the
        // upgrade's cost, and with 500 diamonds less one price.
        var price = _game.Get<ICurrencyConversionService>().GetDiamondsForCoinsAmount(coins - 1);
        Assert.Equal((coins, 500 - price), (Coins.GetAmount(), Diamonds.GetAmount()));

        PressOnUntil("upgrade");
        Coins.AddAmount(5000);
        var yellow = _game.Get<IYellowStarsService>().GetAmount();
        Press("upgrade");
        Press("confirm");
        _game.RunUntil(Panels.IsOpen<IUIBlueStarsGainPanel>);
        Assert.True(_game.Get<IYellowStarsService>().GetAmount() > yellow);
        Snap("stars-burst", 0.35f);
        Snap("stars-arrive", 0.9f);
        // Back is pressed while the stars are still flying. It must reach the card panel beneath
        // and close it, while the star panel goes by itself later.
        Player.Back();
        Snap("stars-in-list", 0.6f);
        Assert.False(Panels.IsOpen<IUIHeroSkillCardUpgradePanel>());
        _game.World.Run(2);
        Assert.False(Panels.IsOpen<IUIBlueStarsGainPanel>());
    }

    [Fact]
    public void ADaysVideosGiveTheirDiamondsAndNoMore()
    {
        var shop = _game.Get<IDiamondsShopService>();
        var answers = new List<bool>();
        for (var video = 1; video <= 4; video++)
        {
            shop.ClaimRewardedAdDiamonds(result => answers.Add(result.HasSucceeded), ERewardedVideoTag.FreeDiamonds, default);
            // The answer comes by callback after the video has been closed, so the condition
            // itself closes whatever can be closed until this video's answer is counted.
            _game.RunUntil(() =>
            {
                if (Player.CanPress("close")) Player.Press("close");
                return answers.Count == video;
            });
            _game.World.Run(2);
        }

        // The day holds three videos. The fourth is answered with a failure, and the diamonds must
        // equal the sum of the daily amounts, so it may add nothing.
        Assert.Equal([true, true, true, false], answers);
        Assert.Equal(shop.GetDailyFreeDiamondsAmounts().Sum(), Diamonds.GetAmount());
    }

    [Fact]
    public void YellowStarsThatComeWhileOthersFlyJoinTheirCount()
    {
        var flight = _game.Get<IYellowStarsAnimationService>();
        flight.ClaimAndAnimateYellowStarsReward(3, new(540, 900), EAnalyticsPlacementType.hero_level_up);
        _game.World.Run(0.6f);
        // Claimed 0.6 seconds into the first flight, so the receiver must go on from 3 to +103
        // instead of starting a count of its own.
        flight.ClaimAndAnimateYellowStarsReward(100, new(540, 900), EAnalyticsPlacementType.hero_level_up);
        Snap("yellow", 0.9f);
        // The flight must not block the home screen beneath it.
        Assert.True(Player.CanPress("play"));

        _game.RunUntil(() => Player.VisibleTexts.Contains("+103"));
        _game.World.Run(1.5f);
        Assert.False(Panels.IsOpen<YellowStarsReceiverPanel>());
    }

    [Fact]
    public void TheSmallPackOfCoinsIsFreeThenForAVideoThenForDiamonds()
    {
        var pack = _game.Get<ICoinsShopService>().GetCoinsShopItemServices()[0];
        var answers = new List<string>();
        // Exactly one price: the third claim spends it all, and the fourth finds nothing left.
        Diamonds.SetAmount(pack.GetPriceInDiamonds());
        for (var claim = 1; claim <= 4; claim++)
        {
            pack.TryToClaimCoins(result => answers.Add(result.Message), ERewardedVideoTag.FreeCoins, default);
            _game.RunUntil(() =>
            {
                // Nothing is closed once the claim has its answer. Otherwise the loop could shut
                // the exchange panel that the fourth claim opens and the last assert looks for.
                if (answers.Count < claim && Player.CanPress("close")) Player.Press("close");
                return answers.Count == claim;
            });
        }

        Assert.Equal(["Free coins", "Rewarded video", "Diamonds", "Not enough diamonds!"], answers);
        Assert.Equal((3 * pack.GetCoinsAmount(), 0), (Coins.GetAmount(), Diamonds.GetAmount()));
        Assert.True(Panels.IsOpen<IDiamondsExchangePanel>());
    }

    [Fact]
    public void WithoutTheImprovementsPowerIsAPercentageAndARowCanBePointedAt()
    {
        // Switched off before the profile is opened, so that the panel is built without the
        // improvements.
        _game.Get<GameConfig>().BSPanelConfig.EnableImprovements = false;
        Stars.SetAmount(Levels.GetRequiredStarsAtLevel(2));
        Press("profile");
        Snap("percent", 3);
        Assert.Contains("105", Player.VisibleTexts);
        Assert.False(Player.Sees("stats"));

        var clicks = 0;
        // The row is reached from its child named current. Pressing the point must call the
        // callback once and hide the point.
        var point = Player.Find("current").Object.GetComponentInParent<UIPlayerPowerPanelScrollItem>()!.ShowTutorialPoint(() => clicks++);
        _game.World.Step();
        Player.Press(point);
        Assert.Equal((1, false), (clicks, point.Object.ActiveSelf));
    }

    [Fact]
    public void TheShelfOfCoinsShowsWhatEachPackCostsNow()
    {
        Diamonds.SetAmount(100);
        Panels.Open<ICoinsShopPanel>();
        Snap("coins-free", 0.5f);
        Press("smallCoins/buy");
        // The first small pack is free, so the 100 diamonds are still whole for the medium pack.
        // That one takes them all and brings 2300 coins, 250 + 2300 = 2550.
        Assert.Equal(250, Coins.GetAmount());

        PressOnUntil("smallCoins/buy");
        Assert.True(Player.Sees("freeIn") && Player.Sees("forAVideo"));
        Press("mediumCoins/buy");
        Assert.Equal((2550, 0), (Coins.GetAmount(), Diamonds.GetAmount()));

        PressOnUntil("largeCoins/buy");
        Snap("coins-waiting", 3);
        Press("largeCoins/buy");
        // The diamonds are at 0 by now, so what is missing is the large pack's full price.
        Assert.Contains("Diamonds missing: 400", Player.VisibleTexts);
    }

    [Fact]
    public void TheExchangeNamesEachThingThatIsMissing()
    {
        var rewards = _game.Get<IRewardsService>();
        List<IReward> missing = [rewards.CreateCoinsReward(1200), rewards.CreateSpecificDesignsReward(7, GearSlotType.Ring)];
        Diamonds.SetAmount(0);
        Panels.Open<ICurrencyExchangePanel>(new CurrencyExchangePanelData(missing));
        Snap("exchange-two", 1);
        // Added while the panel is open, so the missing amount has to follow the purse: the value
        // of both rewards less 20.
        Diamonds.AddAmount(20);

        Assert.Contains("Coins: 1.2K", Player.VisibleTexts);
        Assert.Contains(Player.VisibleTexts, text => text.EndsWith(": 7") && text.Contains("ring", StringComparison.OrdinalIgnoreCase));
        Assert.Contains($"Diamonds missing: {missing.Sum(reward => reward.GetDiamondsValue()) - 20}", Player.VisibleTexts);
    }

    [Fact]
    public void TheLevelIsAnnouncedWhenTheRewardsHaveLanded()
    {
        Stars.SetAmount(Levels.GetRequiredStarsAtLevel(1));
        Press("deckTab");
        var icons = _game.Get<IRewardIconsService>();
        icons.AnimateRewards([new(_game.Get<IRewardsService>().CreateCoinsReward(500).Claim(default, default)[0], new(540, 900))]);
        Player.Press("fightTab");
        // Only 0.4 seconds after the return home the coins are still in the air, which shows that
        // the level had a reason to wait.
        _game.World.Run(0.4f);
        Assert.True(icons.InRewardFlow());

        // RunUntil stops as soon as the panel is open, so the next line proves that the flow had
        // ended by then and not some time later.
        _game.RunUntil(Panels.IsOpen<IUIPlayerLevelUpPanel>);
        Assert.False(icons.InRewardFlow());
    }

    [Fact]
    public void MoreYellowStarsThanIconsWaitTheirTurn()
    {
        var flight = _game.Get<IYellowStarsAnimationService>();
        // Five claims of 7 without any time between them must add up to one count of 35, and the
        // receiver must still close at the end.
        for (var i = 0; i < 5; i++) flight.ClaimAndAnimateYellowStarsReward(7, new(540, 900), EAnalyticsPlacementType.hero_level_up);

        _game.RunUntil(() => Player.VisibleTexts.Contains("+35"));
        _game.RunUntil(() => !Panels.IsOpen<YellowStarsReceiverPanel>());
    }

    [Fact]
    public void TheLessonLeadsThroughEveryChestThatMustBeOpened()
    {
        // Registers the level's own rewards with forceOpen set, which makes the chest one the
        // lesson has to lead through. The spread builds a separate list from them.
        Levels.RegisterReward(1, forceOpen: true, [.. Levels.GetAllLevel()[1].Rewards]);
        Stars.SetAmount(Levels.GetRequiredStarsAtLevel(1));
        Action<Action>? highlight = null;
        // Subscribed before the profile opens, or the signal would be missed. With ??= the first
        // delegate is kept should the signal come again.
        _game.Get<SignalBus>().Subscribe<SetCollectLevelUpRewardsHighlightSignal>(signal => highlight ??= signal.Delegate);
        Press("profile");

        var isTaught = false;
        // Starts the lesson by hand; the callback is its end. Until the chest is opened the other
        // buttons, such as stats, must not answer.
        highlight!(() => isTaught = true);
        Snap("lesson", 2);
        Assert.False(Player.CanPress("stats"));
        Press("collect");
        PressOnUntil("play");

        Assert.Equal((true, 2), (isTaught, Levels.GetOpenedRewards()));
    }

    [Fact]
    public void ALevelsTroopIsGrantedAtOnceAndShownInItsVisualLikeAPromisedHero()
    {
        using var game = new TestGame().AtHome(chaptersWon: 3);
        var (levels, catalog) = (game.Get<IPlayerLevelService>(), game.Get<ContentCatalog>());
        levels.RegisterReward(1, forceOpen: false, [game.Get<DefinitionLibrary>().Get<RewardDefinition>("troop-newt")]);
        // Two features on the same level, so the troop is announced first and the hero after one
        // continue.
        foreach (var visual in (string[])["troop-announcement", "hero-announcement"])
            levels.RegisterFeature(1, StringWithTranslation.Empty, catalog.Template(visual), null, "gift", FeatureEnum.None);

        levels.SetPlayerLevel(1);
        Tour.GoTo(new Stop("", "deckTab fightTab"), game);
        game.World.Snap("levels-troop");
        Assert.True(game.Get<IPantheonUnitsService>().GetUnitServiceItem("en_newt")!.IsUnlocked);
        Assert.Contains("SPITTING NEWT", game.Player.VisibleTexts, StringComparer.OrdinalIgnoreCase);

        Tour.GoTo(new Stop("", "continue"), game);
        game.World.Snap("levels-some-hero");
        // The hero is not settled yet, so the picture keeps changing; half a second later another
        // face must be seen.
        var face = game.Player.Find<Image>("head").Sprite;
        game.World.Run(0.5f);
        Assert.NotEqual(face, game.Player.Find<Image>("head").Sprite);

        Tour.GoTo(new Stop("", "continue"), game);
        Assert.True(game.Get<IPanelService>().IsOpen<IRewardPanel>());
        // This game is not the one in _game, so Dispose does not ask it for errors.
        game.ThrowOnErrors();
    }

    /// <summary>
    /// Clicks through whatever stands in the way until the named button can be pressed, but leaves
    /// that button alone. At each check the first of continue, skip and next that can be pressed is
    /// pressed, and then the target is tested.
    /// </summary>
    void PressOnUntil(string button) => _game.RunUntil(() =>
    {
        if (new[] { "continue", "skip", "next" }.FirstOrDefault(Player.CanPress) is { } wayOn) Press(wayOn);
        return Player.CanPress(button);
    });

    /// <summary>
    /// Waits for the button and then gives the screen half a second to react. Tests that look at an
    /// earlier moment use the driver directly.
    /// </summary>
    void Press(string button)
    {
        Player.PressWhenReady(button);
        _game.World.Run(0.5f);
    }

    /// <summary>
    /// Every picture is also a layout check: a text that overflows its box fails the test, whatever
    /// the test is about.
    /// </summary>
    void Snap(string name, float afterSeconds)
    {
        _game.World.Run(afterSeconds);
        _game.World.Snap($"levels-{name}");
        Assert.Empty(Player.OverflowingTexts);
    }
}
