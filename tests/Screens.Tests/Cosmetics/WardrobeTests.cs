/*
 * Plays through the cosmetics panel in a whole simulated game, by pressing named buttons and then
 * reading what is seen, owned and worn. Open, or the reward test by itself, fills _game, and the
 * properties, Press and Snap then work on that one game, so it has to be set before they are used.
 * Several tests go on past the panel, to the home screen or into a battle, to check that the
 * chosen item is really used there. Dispose raises the errors the game gathered, so a test can
 * still fail after its last assertion.
 */
using Brimvale.Common.Analytics;
using Brimvale.Common.Campaign;
using Brimvale.Common.Cheats;
using Brimvale.Common.Currencies;
using Brimvale.Common.Customization;
using Brimvale.Common.GameFlow;
using Brimvale.Common.PanelService;
using Brimvale.Common.Players;
using Brimvale.Common.Rewards;
using Brimvale.Core.Constants;
using Brimvale.Engine;
using Brimvale.Engine.Animation;
using Brimvale.Engine.Interface;
using Brimvale.Features.Battle.Board;
using Brimvale.Features.Battle.Skins;
using Brimvale.Features.Battle.Units;
using Brimvale.UI.Customization;

namespace Brimvale.Screens.Tests.Cosmetics;

public sealed class WardrobeTests : IDisposable
{
    /// <summary>
    /// Set inside the test and not in a constructor, because the number of chapters won differs
    /// from test to test. xUnit makes a new instance per test, so no game is carried over.
    /// </summary>
    TestGame _game;

    InterfaceDriver Player => _game.Player;
    ICustomizationService Cosmetics => _game.Get<ICustomizationService>();

    public void Dispose()
    {
        // The using declaration disposes of the game even when ThrowOnErrors throws on the next
        // line.
        using var game = _game;
        game.ThrowOnErrors();
    }

    [Fact]
    public void AFaceAndAFrameArePutOnAndSeenAtHome()
    {
        Open(chaptersWon: 3);
        Snap("wardrobe-faces");
        Assert.False(Player.CanPress("wear"));
        Assert.True(Player.Sees("faces/news") && Player.Sees("frames/news"));
        // With three chapters won this face has no tile at all, not merely a locked one, so the
        // search has to come back with null.
        Assert.Null(_game.World.FindAll<UICustomizationAvatarItem>().Find(tile => tile.Object.Name == "avatar-rudiv"));

        Press("avatar-miller", "wear");
        Assert.True(_game.World.Find<UICustomizationTorch>()!.IsFlaring);
        // Wearing one face takes the mark off the one worn before and also puts out the news badge
        // on the faces tab, which was lit a few steps earlier.
        Assert.True(Player.Sees("avatar-miller/worn") && !Player.Sees("avatar-yasuhiro/worn") && !Player.Sees("faces/news"));
        Press("how");
        Assert.Contains("Win chapter 1.", Player.VisibleTexts);
        Snap("wardrobe-how");

        Player.Tap(new(540, 190));
        Press("frames", "frame-mill", "wear", "frame-briar");
        Assert.Contains("Win chapter 20.", Player.VisibleTexts);
        Snap("wardrobe-frames");
        Press("boards");
        Assert.Contains("Boards open at level 15.", Player.VisibleTexts);
        Snap("wardrobe-locked");

        Player.Tap(new(540, 190));
        Press("back");
        Snap("wardrobe-home");
        // The portrait shows the sprite "miller" although its tile is called "avatar-miller",
        // while a frame has the same name in both places.
        Assert.Equal("miller", Player.Find<Portrait>("profile/face/face").Sprite);
        Assert.Equal("frame-mill", Player.Find<Image>("profile/frame").Sprite);
    }

    [Fact]
    public void ABoardIsBoughtWithDiamondsOrLeadsToTheExchange()
    {
        Open(chaptersWon: 13, CustomizationPanelTab.Skins);
        // The amount is chosen to pay for one board and not for two. The balance must end at 100,
        // so skin-tide takes 600, and the 100 left are too few for skin-sweets, whose buy button
        // then leads to the exchange.
        _game.Get<IDiamondsService>().SetAmount(700);

        Press("skin-tide");
        _game.World.Run(4);
        Snap("wardrobe-boards");
        Press("buy");
        Snap("wardrobe-bought");
        Assert.True(Player.CanPress("wear") && !Player.Sees("skin-tide/lock"));
        Player.Scroll("boardList", 20);
        Press("skin-sweets", "buy");

        Assert.Equal(100, _game.Get<IDiamondsService>().GetAmount());
        // Searches through the base component type and tests for the interface, so the check
        // doesn't depend on which class implements the panel.
        Assert.Contains(_game.World.FindAll<Component>(), panel => panel is IDiamondsExchangePanel);
    }

    [Fact]
    public void ABoardIsBoughtInTheStore()
    {
        Open(chaptersWon: 13, CustomizationPanelTab.Skins);
        Player.Scroll("boardList", 20);
        Press("skin-hoard");
        Snap("wardrobe-store");

        Press("order", "pay");
        // Wear becomes pressable once the payment has gone through, so this waits for the button
        // instead of expecting it at once.
        Player.PressWhenReady("wear");

        Assert.Equal("skin-hoard", Cosmetics.EquippedBallsSkin.Definition.GetDefinitionId());
    }

    [Fact]
    public void ABoardIsPreviewedSmallAndLargeAndThenPlayedOn()
    {
        Open(chaptersWon: 13, CustomizationPanelTab.Skins);
        Press("skin-orchard", "preview");
        _game.World.Run(30);
        Snap("wardrobe-large");
        // After the long run the large preview must hold between 3 and 80 balls: enough to show
        // the skin, yet not growing without end. Assert.Single also proves that there is just one
        // spawner.
        Assert.InRange(Assert.Single(_game.World.FindAll<SkinPreviewBallsSpawner>()).Balls.Length, 3, 80);

        Press("wear", "close");
        // Closing the large preview must leave the small one alone, and going back below must
        // remove that one too, or preview objects would live on in the world behind other screens.
        Assert.Single(_game.World.FindAll<SkinPreviewBehaviour>());
        Assert.False(Player.CanPress("wear"));
        _game.World.Snap("wardrobe-wide", 1280, 720);
        _game.World.Snap("wardrobe-tall", 432, 960);
        _game.World.Snap();
        Press("back");
        Assert.Empty(_game.World.FindAll<SkinPreviewBehaviour>());

        _game.Get<IGameFlowService>().GoToBattleSceneLoader();
        _game.ArriveAt(ScenesNames.BATTLE);
        // Arriving at the scene is not enough, since the units appear later and PlayerUnits[0] is
        // read further down.
        _game.RunUntil(() => _game.Get<UnitsContainer>().PlayerUnits.Count > 0);
        var board = _game.Get<BallsGameplayBehaviour>();
        board.SpawnBallLevel();
        // Ties the wardrobe to the battle: the walls of the spawned level must have the colour
        // given by the skin that was put on.
        Assert.Equal(Cosmetics.EquippedBallsSkin.Definition.AssetsContainer.WallsColor, board.Level!.WallColor);

        var hero = _game.Get<UnitsContainer>().PlayerUnits[0];
        _game.Get<IXpDropService>().SpawnImmediate(hero.GetAttackable(), new(2, 0), 6);
        // Starts the gathering without waiting for its end, so that the short run below stops in
        // the middle of it, while the glove and the flying ball exist and their sprites can be
        // read.
        board.StartRoutine(board.PrepareCollectInUIAndWait(_game.Get<IMainChaptersBattleService>()));
        _game.World.Run(0.45f);
        Snap("wardrobe-gathering");
        Assert.Equal("skin-orchard-hand/thumb", Player.Find("glove/thumb").GetComponentInChildren<Image>()!.Sprite);
        Assert.Equal("skin-orchard-ball", _game.World.Find<UIBall>()!.GetComponentInChildren<Image>()!.Sprite);
    }

    [Fact]
    public void EveryCosmeticCanBeLookedAtAndSaysHowItIsWon()
    {
        Open(chaptersWon: 0);
        var widget = _game.World.Find<UICustomizationEquipOrUnlockWidget>()!;
        foreach (var item in Cosmetics.AllItems)
        {
            widget.ShowItem(item);
            _game.World.Step();
            // Exactly one of the four may be seen for an item. None would leave the player without
            // an answer, and two would contradict each other.
            Assert.Single(["wear", "buy", "order", "condition"], Player.Sees);
        }
        _game.Get<ICustomizationCheatsService>().SetEverythingUnlocked(true);
        // Seven pages of 504 units, so the offsets run from 0 to 3024. Everything was unlocked
        // first so that the pictures show the faces as owned.
        for (var page = 0; page < 7; page++)
        {
            Player.Find<ScrollView>("faceList/list").Offset = page * 504;
            Snap($"wardrobe-faces-{page}");
        }
        var mirror = Player.Find<UIPlayerAvatarWithFrame>("mirror/player");
        foreach (var (i, frame) in Cosmetics.Frames.Index())
        {
            // Counts from the end in steps of three to give each frame a different face: frame 0
            // gets the second last, frame 1 the fifth last. With n frames the list therefore needs
            // at least 3n - 1 faces.
            mirror.ShowPlayer(new PlayerCustomizationInfo(Cosmetics.Avatars[^(3 * i + 2)].Definition, frame.Definition));
            Snap($"wardrobe-{frame.Definition.GetDefinitionId()}");
        }
    }

    [Fact]
    public void AFrameAndAFaceAreShownAsRewards()
    {
        _game = new TestGame().AtHome(chaptersWon: 3);
        var rewards = _game.Get<IRewardsService>();
        rewards.OpenRewards(
        [
            rewards.CreateSpecificAvatarReward(_game.Get<IPlayerInfoService>().GetAvatarIconDefinition("avatar-big-bones")!),
            rewards.CreateSpecificFrameReward(Cosmetics.GetFrameDefinitionById("frame-laurel")),
        ], EAnalyticsPlacementType.shop);
        // Texts are gathered over three taps, because a name may be gone again by the next one.
        // Assert.Subset then asks that both names occur somewhere among them, in whatever order.
        var seen = new List<string>();
        for (var tap = 0; tap < 3; tap++)
        {
            _game.World.Run(2.5f);
            Snap($"wardrobe-reward-{tap}");
            seen.AddRange(Player.VisibleTexts);
            Player.Tap(new(540, 1500));
        }

        Assert.Subset(seen.ToHashSet(), new HashSet<string> { "Big Bones", "Laurels" });
    }

    /// <summary>
    /// Without a tab the panel gets null for its data and picks its own first page. The runs before
    /// and after give the home screen and then the panel time to settle.
    /// </summary>
    void Open(int chaptersWon, CustomizationPanelTab? tab = null)
    {
        _game = new TestGame().AtHome(chaptersWon);
        _game.World.Run(2);
        _game.Get<IPanelService>().Open<ICustomizationPanel>(tab is { } first ? new CustomizationPanelData(first) : null);
        _game.World.Run(1);
    }

    void Press(params string[] buttons)
    {
        foreach (var button in buttons)
        {
            Player.PressWhenReady(button, withinSeconds: 5);
            _game.World.Run(0.5f);
        }
    }

    void Snap(string name) => _game.World.Snap(name);
}
