/*
 * Checks when the heroes, gear, league and guilds tabs of the main menu carry a badge, and which
 * sprite it has. Each test brings a home screen to a known state, changes one cause at a time
 * through the services, and reads the badge again with a local helper. The helpers let 1.5 seconds
 * pass before they look, so a change made through a service has time to reach the screen.
 */
using Brimvale.Common.Analytics;
using Brimvale.Common.Campaign;
using Brimvale.Common.Customization;
using Brimvale.Common.GameConfigs.Configs;
using Brimvale.Common.Guild;
using Brimvale.Common.Mining;
using Brimvale.Common.PlayerLevel;
using Brimvale.Common.Rewards;
using Brimvale.Common.Time;
using Brimvale.Common.Tutorial;
using Brimvale.UI.MainMenu;
using Brimvale.UI.Widgets;

namespace Brimvale.Screens.Tests;

public sealed class TabBadgeTests
{
    [Fact]
    public void TheHeroesTabTellsOfPetsAndShowsAnArrowForAMereLevel()
    {
        using var game = new TestGame().AtHome(chaptersWon: 5).WithLevelOf(FeatureEnum.Heroes);
        // New looks would be a cause of their own, so their flags are cleared before the first
        // reading and again after the pets are opened.
        foreach (var item in game.Get<ICustomizationService>().AllItems) item.SetIsNew(false);
        Assert.Equal("none", Mark());

        var (rewards, hero) = (game.Get<IRewardsService>(), game.Get<IMainChapterService>().GetEquippedHeroId());
        Grant(rewards.CreateHeroTokensReward(200));
        Grant(rewards.CreateSpecificHeroCardsReward(hero, 50));
        Assert.Equal("ply-badge-up", Mark());

        game.WithLevelOf(FeatureEnum.Pets);
        foreach (var item in game.Get<ICustomizationService>().AllItems) item.SetIsNew(false);
        Grant(rewards.CreatePetEggsReward(500));
        // The tokens and cards are still unspent here, so the plain badge for the pets has to win
        // over the arrow for a level.
        Assert.Equal("!", Mark());

        // Gives "none" for a hidden badge, the sprite's name for a special one, and "!" for a
        // badge that is seen but has no sprite set.
        string Mark()
        {
            game.World.Run(1.5f);
            return game.Player.Sees("heroesMark") ? game.Player.Find<UIBadge>("heroesMark").Sprite ?? "!" : "none";
        }
    }

    [Fact]
    public void TheGearTabAlsoTellsOfNewLooksAndOfPetsOnceTheyAreThere()
    {
        using var game = new TestGame().AtHome(chaptersWon: 9).WithLevelOf(FeatureEnum.Gear);
        var (rewards, looks) = (game.Get<IRewardsService>(), game.Get<ICustomizationService>());
        game.Get<ITutorialService>().SetIsSkinsCompleted(true);
        Grant(rewards.CreateSpecificMiningToolReward(5, MiningToolType.Bomb));
        Assert.False(IsMarkedAfterTheWardrobe());

        Grant(rewards.CreateSpecificFrameReward(looks.GetFrameDefinitionById("frame-dragon")));
        game.World.Run(1.5f);
        // Read directly, because the helper would clear the new frame's flag first and so remove
        // the very cause that is tested.
        Assert.True(game.Player.Sees("gearMark"));
        Assert.False(IsMarkedAfterTheWardrobe());

        game.WithLevelOf(FeatureEnum.Pets);
        Grant(rewards.CreatePetEggsReward(500));
        Assert.True(IsMarkedAfterTheWardrobe());
        Assert.Null(game.Player.Find<UIBadge>("gearMark").Sprite);

        // Clears the flags of all looks before reading, so a mark that remains must have another
        // cause, such as the pet eggs.
        bool IsMarkedAfterTheWardrobe()
        {
            foreach (var item in looks.AllItems) item.SetIsNew(false);
            game.World.Run(1.5f);
            return game.Player.Sees("gearMark");
        }
    }

    [Fact]
    public void ALockedTabHasNoBadgeAndAnOpenOneFollowsItsFeature()
    {
        using var game = new TestGame().AtHome(chaptersWon: 3);
        Assert.Equal((false, false), Marks());

        foreach (var tab in new[] { "leagueTab", "guildsTab" }) game.Player.Find<UITabBarButton>(tab).SetLockForTutorialActive(false);
        Assert.Equal((false, true), Marks());

        // Viewing the guild search takes the guild mark away. The day added further down is what
        // lets it be expected again in the last check.
        game.Get<IGuildService>().SetLastViewAsNow(GuildLastViewEnum.GUILD_SEARCH);
        Assert.Equal((false, false), Marks());

        // The first two charms can be bought from the start.
        var tutorial = game.Get<ITutorialService>();
        game.Get<GameConfig>().PantheonConfig.IsEnabled = true;
        tutorial.SetPantheonIntroCompleted(true);
        tutorial.SetPantheonGameplayCompleted(true);
        tutorial.SetPantheonArmoryCompleted(true);
        game.Get<IDateTimeService>().AddDay();
        foreach (var tab in new[] { "leagueTab", "guildsTab" }) game.Player.Find<UITabBarButton>(tab).SetLockForTutorialActive(false);
        Assert.Equal((true, true), Marks());

        (bool League, bool Guild) Marks()
        {
            game.World.Run(1.5f);
            return (game.Player.Sees("leagueMark"), game.Player.Sees("guildMark"));
        }
    }

    static void Grant(IReward reward) => reward.Claim(EAnalyticsPlacementType.mail, EAnalyticsRewardSourceType.gameplay);
}
