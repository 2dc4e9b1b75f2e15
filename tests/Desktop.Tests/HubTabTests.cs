/*
 * Checks the hub's tabs: when they unlock, what pressing a locked one does, and where flying
 * rewards land. Each test brings a game to the menu, sets the progress that matters, and presses
 * tabs as a player would. The nested Tab stands in for a feature's tab and counts how often it is
 * opened.
 */
using Brimvale.Common.GameFlow;
using Brimvale.Common.MainMenu;
using Brimvale.Common.PlayerLevel;
using Brimvale.Common.Rewards;
using Brimvale.Common.Tutorial;
using Brimvale.Engine;
using Brimvale.UI.MainMenu;

namespace Brimvale.Desktop.Tests;

/// <summary>The hub as the features that bring a tab will find it.</summary>
public sealed class HubTabTests
{
    [Theory]
    [InlineData(4, 0)]
    [InlineData(5, 1)]
    public void TheShopOpensFromItsChapterOn(int chaptersWon, int openings)
    {
        // Bound before the game starts, so the hub finds it among its tabs. After 4 chapters the
        // press opens nothing; after 5 it opens the tab once.
        var shop = new Tab(EMainMenuPanels.Shop);
        using var game = new TestGame(bind: services => services.BindInstance<IMainMenuTab>(shop)).AtHome(chaptersWon);

        game.Player.PressWhenReady("shopTab");

        Assert.Equal(openings, shop.Openings);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void HeroTokensFlyToTheHeroesTabUnlessItIsLocked(bool isGoal)
    {
        using var game = new TestGame().AtHome();
        game.Get<ITutorialService>().SetIsHeroesCompleted(isGoal);

        game.Get<IRewardIconsService>().TryGetTarget(ERewardType.HeroTokens, out var goal);

        // A missing goal counts as not being within the tab, because null == true is false.
        Assert.Equal(isGoal, goal?.Object.IsWithin(game.Player.Find("heroesTab").Object) == true);
    }

    [Fact]
    public void ALockedTabWhoseLevelIsReachedLeadsToItsLesson()
    {
        using var game = new TestGame().AtHome(chaptersWon: 2);
        game.Get<IBlueStarsService>().SetAmount(300);
        game.Get<ITutorialService>().SetIsHeroesCompleted(false);
        game.Player.PressWhenReady("deckTab");
        // Makes sure that the fight tab was really left, so finding it selected later is the work
        // of the locked tab.
        Assert.False(IsAtHome());

        game.Player.PressWhenReady("heroesTab");

        Assert.True(IsAtHome());

        bool IsAtHome() => game.Player.Find("fightTab").GetComponentInParent<UITabBarButton>()!.GetIsSelected();
    }

    sealed class Tab(EMainMenuPanels tab) : IMainMenuTab
    {
        public int Openings { get; private set; }

        EMainMenuPanels IMainMenuTab.Tab => tab;

        public Task OpenAsync(SceneObject content)
        {
            Openings++;
            return Task.CompletedTask;
        }
    }
}
