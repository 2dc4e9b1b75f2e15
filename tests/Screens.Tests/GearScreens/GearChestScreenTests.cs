/*
 * Opens the chest panel for a player with three chapters won and plays through keys, free chests,
 * the S-grade bar, odds, token packs and reward tiles. The constructor completes the gear lesson
 * before it opens the panel. Tests change the services directly, press buttons through the
 * interface driver and then check both what is shown and what the bag holds. The helpers at the
 * end set the pace: one presses and waits, the other waits, takes a picture and checks that no
 * text overflows.
 */
using Brimvale.Common.Ads;
using Brimvale.Common.Analytics;
using Brimvale.Common.Currencies;
using Brimvale.Common.Gear;
using Brimvale.Common.PanelService;
using Brimvale.Common.Rewards;
using Brimvale.Common.Tutorial;
using Brimvale.Engine.Interface;

namespace Brimvale.Screens.Tests.GearScreens;

public sealed class GearChestScreenTests : IDisposable
{
    readonly TestGame _game = new TestGame().AtHome(chaptersWon: 3);

    public GearChestScreenTests()
    {
        _game.World.Run(2);
        _game.Get<ITutorialService>().SetIsGearCompleted(true);
        _game.Get<IPanelService>().Open<IUIGearChestsPanel>();
        _game.World.Run(1);
    }

    InterfaceDriver Player => _game.Player;
    IGearService Gear => _game.Get<IGearService>();
    IChestKeysService Keys => _game.Get<IChestKeysService>();

    /// <summary>
    /// Errors the game has gathered are raised before it goes, so a test can fail here after its
    /// own asserts have passed.
    /// </summary>
    public void Dispose()
    {
        _game.ThrowOnErrors();
        _game.Dispose();
    }

    [Fact]
    public void KeysAndBreaksOpenChestsAndTheCertainCounterFalls()
    {
        Assert.False(Player.CanPress("rareChest/keys"));
        Keys.AddRareKeysAmount(7);
        Look("chests");

        Player.Press("rareChest/keys");
        // Counted before the opening show is run: the pieces are granted on the press, and
        // skipping the show can't lose them.
        Assert.Equal(7, Gear.AllItems.Count);
        Assert.False(Player.CanPress("back"));
        Look("chest-opening", 0.6f);
        Look("chest-piece");
        Press("skip");
        Look("chest-summary");
        Press("continue");
        // Matched by its ending, so what stands before these words on the label doesn't matter.
        Assert.Contains(Player.VisibleTexts, text => text.EndsWith("Rare for certain. Chests to go: 13"));

        _game.Get<IAdsService>().SetSuperPremium(true);
        Press("epicChest/free");
        _game.World.Run(1);
        Player.Back();
        Press("rareChest/chest");
        Look("chests-waiting");
        // Seven pieces from the keys and one from the free epic chest make eight, so the press on
        // the rare chest in between gave nothing.
        Assert.Equal(8, Gear.AllItems.Count);
        Assert.False(Player.Sees("epicChest/free"));
    }

    [Fact]
    public void TenSChestsFillTheBarAndAFullBarIsAPick()
    {
        var chest = _game.Get<IGearChestsService>().GetSGradeChestServiceItem();
        chest.OpenAndClaimRewards(113);
        Keys.AddSKeysAmount(21);

        Player.Press("open10");
        // 21 - 10 leaves 11 keys, enough for another ten, so it is the running show that blocks
        // the button and not the price.
        Assert.False(Player.CanPress("open10"));
        Press("skip", "continue");
        Look("chests-full-bar");
        // 113 chests opened in the constructor of this state and 10 more make 123: 120 fill the
        // bar and 3 are carried over.
        Assert.Contains("3/120", Player.VisibleTexts);

        // Read before the pick, as the piece that "choice" has to give; it is compared with the
        // newest S-grade item afterwards.
        var last = chest.CurrentPoolDefinitions[^1];
        Press("pick");
        Assert.False(Player.CanPress("take"));
        Press("choice");
        Look("chest-pick");
        Press("take");
        Look("chest-s-piece");

        Assert.Equal((last, 0, 11u), (Gear.SGradeItems[^1].SGradeDefinition, chest.CurrentAvailablePoolRewards, Keys.GetSKeysAmount()));
    }

    [Fact]
    public void WhoLeavesWhileAChestOpensStillSeesWhatItHeld()
    {
        Keys.AddSKeysAmount(1);
        Player.Press("open1");
        // Leaves before any time is run by the test, so the reward panel has to open without the
        // show being watched.
        Player.Back();
        _game.World.Run(2);

        Assert.True(_game.Get<IPanelService>().IsOpen<IRewardPanel>());
    }

    [Fact]
    public void EveryPieceHasItsChance()
    {
        Press("sChest/odds");
        Look("chest-chances");
        Assert.Contains("Chance: 1.00%", Player.VisibleTexts);
        Assert.Contains("0.0333%", Player.VisibleTexts);

        Press("close", "rareChest/odds");
        Assert.Contains("Chance: 1.00%", Player.VisibleTexts);
        Assert.DoesNotContain("S-grade", Player.VisibleTexts);
        Press("close", "poolInfo");
        Look("chest-info");
    }

    /// <summary>
    /// The packs needn't cover what is missing: a player short of 9 is offered 3, and ends with
    /// those 3.
    /// </summary>
    [Theory]
    [InlineData(1, 1)]
    [InlineData(2, 2)]
    [InlineData(9, 3)]
    public void APlayerShortOfTokensIsOfferedThePackThatFits(int missing, int sold)
    {
        var tokens = _game.Get<ISGearTokensService>();
        tokens.ShowOfferToGetMoreCurrency(tokens.CreateCost(missing));
        Look($"short-of-tokens-{sold}");

        Press("buyTokens", "pay");
        // The tokens may arrive some time after the payment is pressed; the balance starts at
        // zero, so the first rise is the purchase.
        _game.RunUntil(() => tokens.Amount > 0);

        Assert.Equal(sold, tokens.Amount);
    }

    [Fact]
    public void EveryKindOfGearRewardHasItsTile()
    {
        var (rewards, epic) = (_game.Get<IRewardsService>(), Gear.AllRarityDefinitions[3]);
        IReward[] all =
        [
            rewards.CreateRareChestKeysReward(3), rewards.CreateEpicChestKeysReward(2), rewards.CreateSChestKeysReward(1),
            rewards.CreateRandomChestKeysReward(4, 6, 3, 1), rewards.CreateSpecificGearReward("gear-hive-ring", "gear-mythic"),
            rewards.CreateSpecificGearSetReward(Gear.AllSetDefinitions[1], epic, 1), rewards.CreateRandomGearReward(3, epic, false),
            rewards.CreateRandomGearSpecificSlotReward(epic, GearSlotType.Boots), rewards.CreateRandomSGradeGearReward(2),
            rewards.CreateSpecificSGradeGearReward("gear-hive-ring-s"), rewards.CreateSpecificDesignsReward(12, GearSlotType.Ring),
            rewards.CreateRandomDesignsReward(30), rewards.CreateRandomSpecificDesignsReward(8),
        ];

        _game.Get<IPanelService>().Open<IRewardPanel>(new UIRewardPanelData([.. all.Select(reward => reward.GetPreview())]));
        Press("skip");
        Look("gear-reward-tiles", 2);
        Press("continue");
        // Index 10 is the reward of 12 ring designs, which the last assert relies on. An entry put
        // in before it would shift the index and open another reward.
        rewards.OpenReward(all[10], EAnalyticsPlacementType.shop);
        Look("designs-reveal");

        Assert.Contains("Ring designs", Player.VisibleTexts);
    }

    void Press(params string[] buttons)
    {
        foreach (var button in buttons)
        {
            Player.PressWhenReady(button);
            _game.World.Run(0.6f);
        }
    }

    void Look(string name, float seconds = 1)
    {
        _game.World.Run(seconds);
        _game.World.Snap(name);
        // Makes every picture a check of the layout as well, so a text that outgrows its box fails
        // the test that shows it.
        Assert.Empty(Player.OverflowingTexts);
    }
}
