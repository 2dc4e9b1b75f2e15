/*
 * Checks which cards a hero's deck holds and how new ones are earned. Deck reads the ids for
 * Yasuhiro at a given status, and Listen collects the ids announced by OnCardUnlocked, so it has
 * to be called before the unlocks it should record. Progress is driven by completing chapters, by
 * reporting losses and by acquiring a perk. The restart test runs three games one after another on
 * the same folder, each disposed of before the next begins.
 */
using Brimvale.Common.Campaign;
using Brimvale.Common.CardUpgrades;
using Brimvale.Common.DeckBuilding;
using Brimvale.Common.Heroes;
using Brimvale.Features.CardsUnlock;

namespace Brimvale.Collection.Tests;

public sealed class DeckTests
{
    [Fact]
    public void ANewPlayerHasTheStartDeckAndEveryOtherCardCanBeEarned()
    {
        using var game = new TestGame().SavesLoaded();
        var start = "cm_edge cm_blood cm_guard cm_eye cm_cruel cm_handful cm_breather cm_change he_rice "
            + "ya_twin ya_triple ya_step ya_rising ya_parry ya_anger";
        // Both sides are sorted, so only the membership of the start deck is fixed here, not its
        // order.
        Assert.Equal(start.Split(' ').Order(), Deck(game).Order());
        // Taken before anything is earned: the full list, locked cards included, that the deck
        // must have grown into by the end.
        var all = Deck(game, CardStatus.Locked);
        Assert.Equal(Deck(game).Count, game.Get<ICardUpgradeService>().GetUnlockedItems().Count);

        game.Get<IMainChapterService>().SetTopCompletedChapter(22);
        // Losses unlock cards through their own call; completing 22 chapters doesn't cover them.
        foreach (var lost in new[] { 4, 5 }) game.Get<ICardsUnlockService>().TryUnlockForParameters(CardUnlockType.MainChapterOnLose, lost);
        var hero = game.Get<IHeroesService>().GetHeroServiceItem("Yasuhiro")!;
        hero.GetPerks().Single(perk => perk.GetPerkDefinition() is IUltimateCardDefinition).AcquirePerk();
        // Order matters this time. The ultimate card was not in the earlier list, and its perk
        // adds it at the end.
        Assert.Equal([.. all, "ya_fifth"], Deck(game));
        Assert.Equal(all.Count + 1, game.Get<ICardUpgradeService>().GetUnlockedItems().Count);
        Assert.Throws<ArgumentException>(() => game.Get<IHeroDecksService>().GetSkillCardsForHeroDefinition("Nobody", CardStatus.Locked));
    }

    [Fact]
    public void ACardInOneHerosDeckOnlyIsAHeroCard()
    {
        using var game = new TestGame().SavesLoaded();
        var common = game.Get<IHeroDecksService>().GetCommonCards(includeLocked: true);
        // Counts in how many heroes' decks each card outside the common ones is listed. A card in
        // one deck must say it is a hero card, and a card in two or more must say it isn't.
        var wrong = game.Get<IHeroesService>().GetHeroServiceItems()
            .SelectMany(hero => game.Get<IHeroDecksService>().GetSkillCardsForHeroDefinition(hero.GetDefinitionId(), CardStatus.Locked))
            .Where(card => !common.Contains(card)).GroupBy(card => card)
            .Where(card => card.Key.IsHeroCard() != (card.Count() == 1)).Select(card => card.Key.GetDefinitionId());
        Assert.True(!wrong.Any(), $"Their isHeroCard doesn't fit the number of decks that list them: {string.Join(' ', wrong)}");
    }

    [Fact]
    public void WinsAndLossesBringTheirCardsOnceAndForGood()
    {
        using var folder = new TemporaryFolder();
        int cards;
        using (var game = new TestGame(dataFolder: folder.Path).SavesLoaded())
        {
            // Four more than the start deck, for the four cards expected from three chapters and
            // one loss.
            cards = Deck(game).Count + 4;
            var unlocked = Listen(game);
            game.Get<IMainChapterService>().SetTopCompletedChapter(3);
            game.Get<ICardsUnlockService>().TryUnlockForParameters(CardUnlockType.MainChapterOnLose, 4);
            // Reporting the same loss twice must not announce its card again.
            game.Get<ICardsUnlockService>().TryUnlockForParameters(CardUnlockType.MainChapterOnLose, 4);
            Assert.Equal(["ya_spirit", "cm_tithe", "ya_riposte", "he_bath"], unlocked);
        }

        using (var game = new TestGame(dataFolder: folder.Path).SavesLoaded())
        {
            // Attached after loading, so the list compared below also shows that cards from the
            // first game aren't announced a second time.
            var unlocked = Listen(game);
            Assert.Equal(cards, Deck(game).Count);

            game.Get<IMainChapterService>().SetTopCompletedChapter(5);
            game.Get<IMainChapterService>().SetTopCompletedChapter(6);
            Assert.Equal(["cm_momentum", "ya_mark", "cm_again"], unlocked);
        }

        // cm_campfire is in neither list of announced cards, yet the deck must have it after
        // another start.
        using (var game = new TestGame(dataFolder: folder.Path).SavesLoaded()) Assert.Contains("cm_campfire", Deck(game));
    }

    [Fact]
    public void AMergeLosesNoUnlock()
    {
        static CardUnlockData Card(string id, bool unlocked) => new() { DefinitionId = id, Unlocked = unlocked };

        // An unlock on either side wins, as a and b show in opposite directions. An entry known
        // only to the other side, c, is added with its own state.
        var own = new CardUnlockDatas { CardUpgrades = [Card("a", false), Card("b", true)] };
        own.MergeWith(new CardUnlockDatas { CardUpgrades = [Card("a", true), Card("b", false), Card("c", false)] });
        Assert.Equal([true, true, false], own.CardUpgrades.Select(card => card.Unlocked));
    }

    static List<string> Deck(TestGame game, CardStatus status = CardStatus.Equipped) =>
        game.Get<IHeroDecksService>().GetSkillCardsForHeroDefinition("Yasuhiro", status).ConvertAll(card => card.GetDefinitionId());

    static List<string> Listen(TestGame game)
    {
        List<string> unlocked = [];
        // The returned list goes on filling after the method ends. Cards for heroes the player
        // doesn't own are ignored.
        game.Get<ICardsUnlockService>().OnCardUnlocked += card =>
        {
            if (card.IsForOwnedHero) unlocked.Add(card.GetDefinitionId());
        };
        return unlocked;
    }
}
