/*
 * Checks who gets the cheats and whether they change the real services. One test makes a release
 * build and expects no cheats at all; the other walks through the cheat pages as a tester would
 * and reads the results back after returning home. Its local helper Type fills a cheat's field and
 * sets it, and Look settles, pictures and checks the page.
 */
using Brimvale.Common.Campaign;
using Brimvale.Common.Cheats;
using Brimvale.Common.Currencies;
using Brimvale.Common.Heroes;
using Brimvale.Common.Localization;
using Brimvale.Common.PlayerLevel;
using Brimvale.Common.Time;
using Brimvale.Engine;
using Brimvale.Engine.Injection;
using Brimvale.Engine.Interface;
using Brimvale.Engine.Storage;
using Brimvale.Features.Cheats;
using static Brimvale.Common.MetaStats.StatVocabulary;

namespace Brimvale.Screens.Tests.Cheats;

public sealed class CheatScreenTests
{
    [Fact]
    public void AReleaseHasNoCheatsWhateverItsSettingsSay()
    {
        // The flag is cleared while the services are being bound, before the game goes home,
        // because the cheat service must not even get a binding.
        using var game = new TestGame(bind: services => services.Resolve<World>().Application.IsDevelopmentBuild = false).AtHome();
        game.Get<IStoredSettings>().SetInt(CheatsService.CheatsAllowedKey, 1);
        game.World.Run(1);

        Assert.False(game.Player.Sees("cheats"));
        Assert.False(game.Get<Container>().HasBinding<ICheatsService>());
    }

    [Fact]
    public void ATesterChoosesHeroChapterAndMoneyAndMovesTheClock()
    {
        using var game = new TestGame().AtHome(chaptersWon: 1);
        Assert.False(game.Player.Sees("cheats"));
        game.Get<IStoredSettings>().SetInt(CheatsService.CheatsAllowedKey, 1);
        game.Player.PressWhenReady("cheats");

        var today = game.Get<IDateTimeService>().Today;
        game.Player.Press("addDay");
        Assert.Equal(today.AddDays(1), game.Get<IDateTimeService>().Today);
        game.Player.Press("save2");
        // Only the second slot has been saved, so only its load button may be pressed.
        Assert.Equal([false, true, false], new[] { "load1", "load2", "load3" }.Select(game.Player.CanPress));
        game.Player.Press("showConsole");
        Look("overlay");

        game.Player.Press("allCheats");
        game.Player.Press("Campaign");
        Look("campaign");
        Type("Arrive at chapter, grown as planned", "7");
        Type("Chapters won", "0");
        game.Get<IPlayerLevelService>().SetLastLevelSeen(game.Get<IPlayerLevelService>().GetPlayerLevel());
        game.Player.Press("Wallets");
        // Text that is not a number must leave the wallet at 0.
        Type("Diamonds", "many");
        Assert.Equal(0, game.Get<IDiamondsService>().GetAmount());
        Type("Diamonds", "300");
        Look("wallets");
        game.Get<ICoinsService>().AddAmount(40);
        game.World.Run(0.6f);
        // Coins earned outside the page must appear in its field within 0.6 seconds.
        Assert.Equal($"{game.Get<ICoinsService>().GetAmount()}", game.Player.Find<TextField>("Coins/field").Value);
        // The typed 500 is not set yet when the coins change. The refresh must leave it in the
        // field, so that pressing set stores 500 instead of the old 300.
        game.Player.Find<TextField>("Diamonds/field").Value = "500";
        game.Get<ICoinsService>().AddAmount(40);
        game.World.Run(0.6f);
        game.Player.Press("Diamonds/set");

        game.Player.Press("Heroes");
        var hero = game.Get<IHeroesService>().GetHeroDefinitions()[^1];
        // The hero buttons carry translated names, so the label is looked up instead of being
        // written here.
        game.Player.Press(game.Get<ILocalizationService>().GetTranslation(hero.GetNameKey()));
        game.Player.Scroll("list", 30);
        game.World.Run(1);
        game.Player.Press("Unlock all perks");
        Look("heroes");
        game.Player.Press("Saves");
        Type("Save under the name", "<b>rich");
        Look("saves");
        game.Player.Press("Stats");
        Type("Attack", "777");
        Look("stats");

        game.Player.Back();
        Look("back-home");
        Assert.True(game.Player.CanPress("addDay"));
        Assert.Equal(500, game.Get<IDiamondsService>().GetAmount());
        // Chapter 7 stays selected even though the chapters won were set to 0 afterwards.
        Assert.Equal(7, game.Get<IMainChapterService>().GetSelectedChapterLevel());
        Assert.Equal(hero.GetDefinitionId(), game.Get<IMainChapterService>().GetEquippedHeroId());
        var stats = game.Get<IMainChapterMetaStatsProvider>().GetMetaStatsContainer().CreateRuntimeStatsContainer();
        // Read from a newly created stats container, which shows that the cheat reaches the stats
        // a battle is built from.
        Assert.Equal(777, (float)stats[SA.Attack]);

        // The field is emptied first, as the new text would otherwise join the value already in
        // it.
        void Type(string cheat, string text)
        {
            game.Player.Press($"{cheat}/field");
            game.Player.Find<TextField>($"{cheat}/field").Value = "";
            game.Player.Type(text);
            game.Player.Press($"{cheat}/set");
        }

        void Look(string name)
        {
            game.World.Run(0.6f);
            game.World.Snap($"cheats-{name}");
            game.ThrowOnErrors();
            // A text that does not fit its box fails the test on each page visited.
            Assert.Empty(game.Player.OverflowingTexts);
        }
    }
}
