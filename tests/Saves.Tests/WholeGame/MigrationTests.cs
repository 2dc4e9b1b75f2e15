/*
 * Checks how a save from before the revamp is converted when the game starts, and how yellow stars
 * are counted for it. Played builds such a save without a server: it runs a game, then sets back
 * the first installed version and the finished flag, so that the next Start finds a conversion to
 * do. The tests of the conversion restart that machine and look at progress, rewards and letters.
 * The two tests of yellow stars need no restart and call the recount directly, with prices made by
 * Answering.
 */
using Brimvale.Common.CardUpgrades;
using Brimvale.Common.Currencies;
using Brimvale.Common.Data;
using Brimvale.Common.GameVersion;
using Brimvale.Common.Gear;
using Brimvale.Common.Mail;
using Brimvale.Common.Migration;
using Brimvale.Common.Pets;
using Brimvale.Common.PlayerLevel;
using Brimvale.Common.Rewards;
using Brimvale.Common.Time;
using Brimvale.Core.Constants;
using Brimvale.Engine.Scenes;
using Brimvale.Features.Migration;

namespace Brimvale.Saves.Tests.WholeGame;

public sealed class MigrationTests
{
    [Theory]
    [InlineData("1.0.0", 12, 12, 0)]
    [InlineData("0.9.0", 0, 0, 0)]
    [InlineData("0.9.0", 3, 1, 100)]
    [InlineData("0.9.0", 12, 9, 500)]
    [InlineData("0.9.0", 130, 99, 1300)]
    public void OnlyAnOldSaveIsConvertedAndOnlyOnce(string firstVersion, int chaptersWon, int chaptersAfter, long diamonds)
    {
        using var machine = Played(firstVersion, chaptersWon);
        for (var start = 0; start < 2; start++)
        {
            // The first round converts and the second must change nothing: 12 chapters become 9
            // with 500 diamonds, and after another start they are still 9 and 500.
            machine.Start().Game.ThrowOnErrors();
            Assert.Equal((chaptersAfter, diamonds),
                (machine.Chapters.GetTopCompletedChapter(), machine.Get<IDiamondsService>().GetAmount()));
            Assert.True(machine.Get<IGameVersionMigrationTarget>().GetIsRevampMigrationFinished());
            // The letter that Played has put into the mailbox must outlive the conversion, and
            // must not be doubled by it.
            Assert.Single(machine.Get<IMailService>().GetUnclaimedLetters());
            // The summary's button is there just where diamonds were paid. Nobody presses it here,
            // so it has to be there again after the second start.
            Assert.Equal(diamonds > 0, machine.Game.Player.CanPress("next"));
        }
    }

    [Fact]
    public void TheCardsEarnTheBucketsStarsAndTheSummaryIsShownUntilItsEnd()
    {
        using var machine = Played("0.9.0", chaptersWon: 12).Start();
        var cards = machine.Get<ICardUpgradeService>().GetAllItems(ECardUpgradePoolScope.CoreOnly);
        // A card earns the reward of each level below its own: at level 3 those of levels 0, 1 and
        // 2.
        var earned = cards.Sum(card => Enumerable.Range(0, card.Level).Sum(card.GetBlueStarRewardAtLevel));
        Assert.Equal(earned, machine.Get<IBlueStarsService>().GetAmount());
        // The sum above would also hold if no card had a level, so the range makes sure that the
        // cards have earned something.
        Assert.InRange(earned, 167, 187);
        Assert.DoesNotContain(cards, card => card.CanLevelUp(useCoin: false));
        Assert.Equal((2, 15),
            (machine.Get<IGearService>().GetSlotsAverageLevel(), machine.Get<IDesignsService>().GetDesignsAmount(GearSlotType.Boots)));

        for (var page = 0; page < 3; page++) machine.Game.Player.PressWhenReady("next");
        machine.Game.World.Run(1);
        // After the third page nothing may be left to claim, or the summary would come back with
        // the next start.
        Assert.Empty(machine.Start().Get<IMigrationService>().GetUnclaimedRewards());
    }

    [Fact]
    public void AFailureHalfwayBringsTheOldSaveBackAndTheGameGoesOn()
    {
        using var machine = Played("0.9.0", chaptersWon: 12, new Machine(null)
        {
            Bind = services => services.Resolve<SceneLoader>().SceneLoaded += scene =>
            {
                // The handler is attached whenever the bootstrap scene has loaded, so it is in
                // place before the conversion levels up gear. Its exception then breaks the
                // conversion off halfway.
                if (scene.Name == ScenesNames.BOOTSTRAP)
                    scene.Container.Resolve<IGearService>().OnItemLeveledUp += () => throw new IOException("No gear.");
            },
        });
        var card = machine.Get<ICardUpgradeService>().GetUnlockedItems()[0];
        card.SetLevel(4);
        machine.Get<IBlueStarsService>().SetAmount(50);

        machine.Start();
        machine.Game.World.Run(10);
        // Whichever of the three buttons comes first shows that the player can go on.
        machine.Until(() => new[] { "play", "next", "continue" }.Any(machine.Game.Player.CanPress), stepSeconds: 0.05f);
        Assert.StartsWith("Migration failed", Assert.Single(machine.Game.Log.Errors));
        // A conversion that went through would have left 9 chapters. The card is looked up again
        // by its id, because the card above belongs to the game that was closed.
        Assert.Equal((12, 4),
            (machine.Chapters.GetTopCompletedChapter(), machine.Get<ICardUpgradeService>().GetServiceItem(card.DefinitionId)!.Level));
        Assert.False(machine.Get<IGameVersionMigrationTarget>().GetIsRevampMigrationFinished());
    }

    [Fact]
    public void YellowStarsAreCountedFromEachUpgradesFirstLevel()
    {
        // Calls with Hero in their name are worth 1000 and the others 1, so that the total tells
        // heroes and cards apart.
        using var game = new TestGame(bind: services => services.BindInstance(Answering.As<IYellowStarsRewardsConfig>((call, _) =>
            call.Contains("Hero") ? 1000 : 1))).SavesLoaded();
        var recount = game.Get<IYellowStarsMigrationService>();
        var before = recount.CalculateTotalYellowStars();
        game.Get<ICardUpgradeService>().GetAllItems(ECardUpgradePoolScope.CoreOnly)[0].SetLevel(3);
        game.Get<Common.Heroes.IHeroesService>().GetHeroServiceItems().First(hero => hero.IsUnlocked()).SetLevel(2);
        // Three steps for the card at level 3 make 3, and one step for the hero at level 2 makes
        // 1000: a card is counted from level 0, a hero from level 1.
        Assert.Equal(before + 1003, recount.CalculateTotalYellowStars());
    }

    [Fact]
    public void GearAndPetsEarnTheirYellowStars()
    {
        using var game = new TestGame().SavesLoaded();
        var rarity = Answering.As<IPetRarityDefinition>((_, _) => "");
        var kind = Answering.As<IPetDefinition>((call, _) => call == "get_StartLevel" ? 3 : rarity);
        IGearServiceItem[] items = [Answering.As<IGearServiceItem>((_, _) => 9), Answering.As<ISGradeGearServiceItem>((_, _) => 2)];
        IPetServiceItem[] pets = [Pet(EPetState.Owned), Pet(EPetState.NotOwned)];
        string[] digits = ["GearLevel", "SGearCreation", "SGearEnhancement", "PetBuildLevel", "PetLevelUp"];
        // Each kind of reward is worth its own power of ten, from 1 for GearLevel to 10,000 for
        // PetLevelUp, so each digit of the total is the count of one kind.
        var table = Answering.As<IYellowStarsRewardsConfig>((call, _) =>
            Array.FindIndex(digits, call.EndsWith) is >= 0 and var digit ? (int)Math.Pow(10, digit) : 0);

        var recount = new YellowStarsMigrationService(game.Get<IDataHandler>(),
            Answering.As<IGearService>((call, _) => call == "get_AllItems" ? items : 2), game.Get<ICardUpgradeService>(),
            game.Get<Common.Heroes.IHeroesService>(), table, Answering.As<IPetsService>((_, _) => pets),
            Answering.As<IPetsBuildService>((_, _) => 4));

        // From the left: 4 pet levels (7 less the start level of 3), 3 build levels, 2
        // enhancements, 1 creation and 6 gear levels. The pet that is not owned adds nothing, or
        // the first digit would be 8.
        Assert.Equal(43_216, recount.CalculateTotalYellowStars());

        IPetServiceItem Pet(EPetState state) =>
            Answering.As<IPetServiceItem>((call, _) => call switch { "get_State" => state, "get_Level" => 7, _ => kind });
    }

    /// <summary>
    /// Leaves the game running with the marks of an old save; the conversion comes with the
    /// caller's next Start. A caller that needs its own bindings passes a machine that has not been
    /// started.
    /// </summary>
    static Machine Played(string firstVersion, int chaptersWon, Machine? machine = null)
    {
        machine = (machine ?? new Machine(null)).Start(chaptersWon);
        var version = machine.Get<IGameVersionMigrationTarget>();
        version.SetFirstInstalledVersion(Version.Parse(firstVersion));
        version.SetRevampMigrationFinished(false);
        machine.Get<IMailService>().CreateLetter("gift", machine.Get<ILetterTemplateProvider>().GetBattleRushEndTemplate(),
            machine.Get<IDateTimeService>().ServerNow, [machine.Get<IRewardsService>().CreateCoinsReward(5)]);
        return machine;
    }
}
