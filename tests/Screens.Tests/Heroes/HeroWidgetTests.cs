/*
 * Tries hero widgets outside the heroes' tab. The constructor adds the template Sheet to the
 * content and lays it over home, where the tests find its elements by id. One test fills the
 * reward tiles and notes which animation clips the running hero goes through; the other scrolls
 * and drags the grid and reads the heights of menu and list. Both let the world run before they
 * look.
 */
using System.Numerics;
using Brimvale.Common.Heroes;
using Brimvale.Common.Rewards;
using Brimvale.Engine;
using Brimvale.Engine.Animation;
using Brimvale.Engine.Injection;
using Brimvale.Engine.Input;
using Brimvale.Engine.Interface;
using Brimvale.Engine.Templates;
using Brimvale.UI.Common.RewardsDisplay;
using Brimvale.UI.Units;

namespace Brimvale.Screens.Tests.Heroes;

/// <summary>The widgets of heroes that screens of other features place.</summary>
public sealed class HeroWidgetTests : IDisposable
{
    /// <summary>
    /// The high sorting order and the shape that blocks the pointer keep home from covering the
    /// widgets or taking their input. Menu and grid both start 300 high, which the scroll test
    /// counts on.
    /// </summary>
    const string Sheet = """
        <Object>
          <Canvas sortingOrder="30000" />
          <Shape stretch="both" color="night" blocksPointer="true" />
          <RewardDisplay id="named" place="180,200 220" />
          <RewardDisplay id="some" place="440,200 220" />
          <RewardDisplay id="invited" place="700,200 220" />
          <RewardDisplay id="running" place="280,560 440" />
          <Image id="picture" place="780,560 400"><UIHeroIllustrationAutoLoad _heroImage="#picture" _heroDefinition="Nova" /></Image>
          <Column anchor="bottom" pivot="bottom">
            <UIHybridScrollController scrollRect="#grid" heroesGridLayout="#grid" topMenuLayout="#menu" />
            <Shape id="menu" size="800 300" color="gold" />
            <ScrollView id="grid" size="800 300"><Shape size="800 3000" color="indigo" /></ScrollView>
          </Column>
        </Object>
        """;

    readonly TestGame _game;

    InterfaceDriver Player => _game.Player;
    IRewardsService Rewards => _game.Get<IRewardsService>();

    public HeroWidgetTests()
    {
        // The template must be in the catalog before the game is made, since the game receives its
        // content on creation.
        var content = ContentCatalog.Of(ContentFolder.Locate()).With("templates/hero-widgets.xml", Sheet);
        _game = new TestGame(content: content).AtHome(chaptersWon: 3);
        _game.Get<IInstantiator>().Instantiate(content.Template("hero-widgets"));
        _game.World.Step();
    }

    public void Dispose()
    {
        _game.ThrowOnErrors();
        _game.Dispose();
    }

    [Theory]
    [InlineData(false, new[] { ClipNames.Run, ClipNames.Idle, ClipNames.Attack })]
    [InlineData(true, new[] { ClipNames.Run, ClipNames.Idle })]
    public void AnOfferedHeroRunsAndAttacksUnlessHeIsToldNotTo(bool skipsAttack, string[] clips)
    {
        var hero = Rewards.CreateSpecificHeroReward("Nova", 5).GetPreview();
        Show("named", hero, "named-hero-reward-tile");
        Player.Find<UIRewardDisplay>("some").Display(Rewards.CreateRandomHeroReward(1).GetPreview());
        Player.Find<UIRewardDisplay>("invited").Display(Rewards.CreateRandomHeroUnlockCardsReward(30).GetPreview());
        var widget = (UISpecificHeroAnimatedRewardDisplay)Show("running", hero, "running-hero-reward");
        // Called before the world runs again, so that no attack can begin first.
        if (skipsAttack) widget.SkipAttackAnimation();

        HashSet<string> seen = [];
        // Sixty looks, 0.1 seconds apart, cover six seconds of play. The set keeps each clip once,
        // and both sides are sorted because the order of clips is not tested.
        for (var look = 0; look < 60; look++)
        {
            _game.World.Run(0.1f);
            seen.Add(widget.Object.GetComponentInChildren<UIUnitDisplay>()!.Character.ClipName);
        }

        _game.World.Snap("heroes/widgets");
        Assert.Equal(clips.Order(), seen.Order());
        Assert.Equal(_game.Get<IHeroesService>().GetHeroDefinition("Nova")!.GetIllustration(), Player.Find<Image>("picture").Sprite);
    }

    [Fact]
    public void ASlowScrollBackGivesTheListRoomAndHoldingItBeyondItsTopTakesItAway()
    {
        var grid = Player.Find<ScrollView>("grid");
        grid.Offset = 600;
        // This small step back, from 600 to 590, is what should shrink the menu from 300 to 100
        // and let the grid grow from 300 to 800.
        grid.Offset = 590;
        _game.World.Run(0.5f);
        Assert.Equal((100, 800), (Player.Find("menu").Size.Y, grid.Size.Y));

        grid.Offset = 0;
        // Measured after the grid has grown: 300 from the centre lies within half of 800, but
        // would miss a grid that is still 300 high.
        var start = grid.ScreenRect.Center - new Vector2(0, 300);
        // No release is ever sent, so the list stays held beyond its top while the world runs.
        Player.Send(InputEvent.Down(start), InputEvent.Move(start + new Vector2(0, 50)), InputEvent.Move(start + new Vector2(0, 500)));
        _game.World.Run(1);
        Player.Send(InputEvent.Move(start + new Vector2(0, 501)));
        _game.World.Run(1);
        Assert.Equal((300, 300), (Player.Find("menu").Size.Y, grid.Size.Y));
    }

    /// <summary>
    /// Puts the named widget template into the tile directly, where Display would leave the choice
    /// to the tile. The item is read straight afterwards, without running the world.
    /// </summary>
    UIRewardDisplayItemBase Show(string place, IRewardInfo reward, string widget)
    {
        var display = Player.Find<UIRewardDisplay>(place);
        display.OnRewardDisplayItemLoaded(_game.Get<ContentCatalog>().Template(widget), reward);
        return display.GetCurrentlyDisplayedItem()!;
    }
}
