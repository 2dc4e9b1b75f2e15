/*
 * Holds a table of the hub's lessons and the means to bring a game to the point where one of them
 * starts. Begin creates the game, marks the other lessons as taught, sets level and chapter, runs
 * the lesson's own Prepare and ends with Repeat. Repeat can also be called later to start the same
 * lesson again in the same game. Flags are reached by name through reflection, so the Flag texts
 * must match the method names of ITutorialService.
 */
using Brimvale.Common.CardUpgrades;
using Brimvale.Common.Currencies;
using Brimvale.Common.DailyGift;
using Brimvale.Common.Gear;
using Brimvale.Common.Heroes;
using Brimvale.Common.Jokers;
using Brimvale.Common.Pets;
using Brimvale.Common.PlayerLevel;
using Brimvale.Common.PurpleStars;
using Brimvale.Common.SeasonPass;
using Brimvale.Common.Tutorial;
using Brimvale.Core.Constants;

namespace Brimvale.Screens.Tests.Tutorial;

/// <summary>One of the hub's lessons: how to make it due, what it points at, and what a player has after it.</summary>
/// <param name="Level">Counted from 1, as the player sees it.</param>
/// <param name="Flag">The name of its flag; empty for a lesson that has none.</param>
/// <param name="Deeds">What the lesson has given or had done, however often it was begun.</param>
sealed record Lesson(int Level, int ChaptersWon, string Flag, string Steps, Action<TestGame> Prepare, Func<TestGame, string> Deeds)
{
    /// <summary>
    /// Prepare runs after Begin has set flags, level and chests, so an entry states just what
    /// differs. Deeds gives a text that can be compared before and after a repeated lesson.
    /// </summary>
    public static readonly Dictionary<string, Lesson> All = new()
    {
        ["pack"] = new(1, 1, "", "pack1", game => Packs(game).SetCollectedPurpleStarsToday(Packs(game).GetPackStarsPrice),
            game => $"{Packs(game).GetTotalDailyPackOpened()} packs"),
        ["cards"] = new(1, 1, "CardUpgrade", "deckTab first upgrade confirm", game =>
        {
            // Begin has marked the heroes' lesson as taught, and this lesson needs that taken
            // back.
            game.Get<ITutorialService>().SetIsHeroesCompleted(false);
            GiveShards(game, lacking: 0);
        }, CardLevels),
        ["chest"] = new(3, 1, "", "profile collect collect", game => game.Get<IPlayerLevelService>().SetOpenedRewards(1),
            game => $"{game.Get<IPlayerLevelService>().GetOpenedRewards()} chests, {game.Get<IDiamondsService>().GetAmount()} diamonds"),
        ["heroes"] = new(3, 2, "Heroes", "heroesTab levelUp", game =>
        {
            // Begin has set three chests as opened. Going back to two and opening the third
            // through the service hands out its contents, which merely setting the number would
            // not do.
            game.Get<IPlayerLevelService>().SetOpenedRewards(2);
            game.Get<IPlayerLevelService>().OpenNextReward();
        }, game => $"{game.Get<IHeroesService>().GetHeroServiceItems().Sum(hero => hero.GetLevel())} levels"),
        ["gift"] = new(3, 3, "DailyGift", "gift daily-gift-day", _ => { },
            game => $"{game.Get<IDailyGiftService>().GetRewardStatus(0)}, {game.Get<IDiamondsService>().GetAmount()} diamonds, "
                + $"{game.Get<ICoinsService>().GetAmount()} coins"),
        ["season"] = new(4, 4, "SeasonPass", "season free", game =>
        {
            Packs(game).SetTotalDailyPackOpened(Packs(game).GetTrainingPackAmount);
            Packs(game).TryToIncrementGamesSinceTrainingPacks();
        }, game => $"{game.Get<ISeasonPassService>().GetCurrentTotalXP()} points, "
            + $"{game.Get<ISeasonPassService>().GetUnclaimedRewardAvailable()} to claim"),
        ["gear"] = new(5, 4, "Gear", "heroesTab heroGear piece equip", game =>
        {
            // The same step as for the heroes, here with the fifth chest.
            game.Get<IPlayerLevelService>().SetOpenedRewards(4);
            game.Get<IPlayerLevelService>().OpenNextReward();
        }, game => $"{game.Get<IGearService>().RegularItems.Count(piece => piece.IsEquipped)} worn"),
        ["jokers"] = new(8, 6, "Jokers", "deckTab first useJokers confirm", game =>
        {
            // One shard is missing, so the upgrade needs a joker. One of each type is given, so
            // the kind the card asks for is among them.
            var card = GiveShards(game, lacking: 1);
            foreach (var type in Enum.GetValues<JokerType>()) game.Get<IJokersService>().AddAmount(type, 1);
            Assert.True(card.CanLevelUpWithJokers());
        }, CardLevels),
        ["pets"] = new(9, 7, "Pets", "heroesTab heroPets hatchFew nest1 pet-list-tile mine", _ => { },
            game => $"{game.Get<IPetsService>().EquippedPets.Count} in nests, {game.Get<IPetEggsService>().Amount} eggs, "
                + $"{game.Get<IPetFoodService>().Amount} food"),
        ["hearth"] = new(20, 16, "SGearEnhancementIntro", "heroesTab heroGear sGrade", _ => { }, _ => ""),
        ["wardrobe"] = new(20, 25, "Skins", "heroesTab skins", game => game.Get<ITutorialService>().SetIsGuildCompleted(true), _ => ""),
    };

    /// <summary>
    /// The number of names in Steps: "heroesTab levelUp" makes 2.
    /// </summary>
    public int Clicks => Steps.Split(' ').Length;

    /// <summary>A player at home who has had every other lesson; this one has just begun.</summary>
    public TestGame Begin(string? dataFolder = null)
    {
        var game = new TestGame(dataFolder: dataFolder).WithLessons();
        // The switch can be reached once the first scene is there, and it has to be off before
        // home, or lessons would start while the player is still being set up.
        game.RunUntil(() => game.Scene == ScenesNames.BOOTSTRAP);
        game.Get<LessonSwitch>().IsOn = false;
        game.AtHome(ChaptersWon);
        var levels = game.Get<IPlayerLevelService>();
        // Level counts from 1 and the service from zero, so a lesson at level 3 sets 2 here.
        levels.SetLastLevelSeen(Level - 1);
        levels.SetOpenedRewards(Level);
        game.Get<IBlueStarsService>().SetAmount(levels.GetRequiredStarsAtLevel(Level - 1));
        // PlayChapter has no entry in the table and is added by hand. The empty flags of some
        // lessons do nothing in Set.
        foreach (var flag in All.Values.Select(lesson => lesson.Flag).Append("PlayChapter")) Set(game, flag, true);
        Prepare(game);
        Repeat(game);
        return game;
    }

    /// <summary>Takes the flag back and returns to the Fight tab.</summary>
    public void Repeat(TestGame game)
    {
        // The switch is off and the flag set while the player is moved about, so the lesson cannot
        // begin halfway.
        game.Get<LessonSwitch>().IsOn = false;
        Set(game, Flag, true);
        game.World.Run(1);
        // Goes back at most five times to leave open screens. If the deck's tab still cannot be
        // pressed, the press below is where it fails.
        for (var tries = 0; tries < 5 && !game.Player.CanPress("deckTab"); tries++)
        {
            game.Player.Back();
            game.World.Run(1);
        }
        game.Player.Press("deckTab");
        game.World.Run(1);
        // The flag is taken back and the switch turned on while the deck is open. The press on the
        // Fight tab is then a real change of tab, and that is what starts the lesson.
        Set(game, Flag, false);
        game.Get<LessonSwitch>().IsOn = true;
        game.Player.Press("fightTab");
    }

    /// <summary>
    /// A lesson without a flag counts as taught. For the others a name that matches no method
    /// throws here, whereas Set passes over it in silence.
    /// </summary>
    public bool IsTaught(TestGame game) =>
        Flag == "" || typeof(ITutorialService).GetMethod($"GetIs{Flag}Completed")!.Invoke(game.Get<ITutorialService>(), []) is true;

    /// <summary>
    /// Heroes leads to SetIsHeroesCompleted. The null check lets an empty flag through without
    /// effect.
    /// </summary>
    static void Set(TestGame game, string flag, bool isTaught) =>
        typeof(ITutorialService).GetMethod($"SetIs{flag}Completed")?.Invoke(game.Get<ITutorialService>(), [isTaught]);

    static IPurpleStarsDailyPacksService Packs(TestGame game) => game.Get<IPurpleStarsDailyPacksService>();

    static string CardLevels(TestGame game) => $"{game.Get<ICardUpgradeService>().GetAllItems().Sum(card => card.Level)} levels";

    // The last card, which the library has to bring to its first row.
    static ICardUpgradeServiceItem GiveShards(TestGame game, int lacking)
    {
        var card = game.Get<ICardUpgradeService>().GetUnlockedItems().Last(card => card.GetJokerDefinition() != null);
        // A card that needs 10 shards gets 9 when lacking is 1. They are added to what it holds,
        // so the count is exact for a card that has none.
        card.AddShards(card.GetShardsRequiredForLevelUp(0) - lacking);
        // Coins are given too, so that the upgrade does not fail for want of them.
        game.Get<ICoinsService>().AddAmount(100);
        return card;
    }
}
