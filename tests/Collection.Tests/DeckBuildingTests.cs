/*
 * Tests the choice of cards for a hero's slots, with the feature switched on or off in the game's
 * config. There is no shared game: Start builds one per test with the wanted switch, and may be
 * given a folder so that a second game finds the saves of the first. Offered lists the cards that
 * take part in deck building, and Chosen narrows the hero's battle deck to those. The merge test
 * needs no game and works on documents made by Save.
 */
using Brimvale.Common.DeckBuilding;
using Brimvale.Common.GameConfigs.Configs;
using Brimvale.Common.Heroes;
using Brimvale.Features.DeckBuilding;
using Switch = Brimvale.Common.GameConfigs.Configs.DeckBuildingConfig;

namespace Brimvale.Collection.Tests;

public sealed class DeckBuildingTests
{
    const string Hero = "Yasuhiro";

    [Fact]
    public void OnlyTheCardsInSlotsGoIntoBattleAndTheChoiceOutlastsARestart()
    {
        using var folder = new TemporaryFolder();
        List<string> offered;
        using (var game = Start(isOn: true, folder.Path))
        {
            var service = game.Get<IDeckBuildingService>();
            var deck = service.GetHeroServiceItem(Hero);
            offered = Offered(game);
            // A status works as a lower bound: Equipped gives the first two cards, Purchased the
            // first three with the equipped ones among them, and Locked the whole offer.
            Assert.Equal(offered[..2], Chosen(game));
            Assert.Equal(offered[..3], Chosen(game, CardStatus.Purchased));
            Assert.Equal(offered, Chosen(game, CardStatus.Locked));
            Assert.DoesNotContain(deck.GetAllNonDeckBuildingCards(), card => offered.Contains(card.GetDefinitionId()));

            service.SetCardUnlock("ya_blast", true);
            deck.EquipCard("ya_blast", 0);
            // Equipping a card that is already in another slot swaps the two. The slots go from
            // first, second to ya_blast, second and then to second, ya_blast, so no card is in the
            // deck twice.
            deck.EquipCard("ya_blast", 1);
        }

        // The first game has been disposed of by now, so this choice can only come from the
        // folder.
        using (var game = Start(isOn: true, folder.Path)) Assert.Equal([offered[1], "ya_blast"], Chosen(game));
    }

    [Fact]
    public void SlotsFillByThemselvesAndLoseTheirCardsWhenTheyClose()
    {
        using var game = Start(isOn: true);
        var service = game.Get<IDeckBuildingService>();
        var deck = service.GetHeroServiceItem(Hero);
        var offered = Offered(game);
        // cm_edge leaves the slots as they were. The next call swaps the first two offered cards,
        // which explains the order expected below.
        deck.EquipCard("cm_edge", 0);
        deck.EquipCard(offered[0], 1);

        service.SetSlotsAmount(Hero, 4);
        deck.AutoEquipEmptySlots(forceReset: false);
        // The third slot takes the one purchased card that is left. The fourth is open but stays
        // empty for want of another, and the fifth entry is null too, as only four slots are open.
        Assert.Equal([offered[1], offered[0], offered[2], null, null], deck.GetEquippedCards().Select(card => card?.GetDefinitionId()));

        service.SetSlotsAmount(Hero, 0);
        // Asking for 0 slots still leaves one with its card. The card in the second slot loses its
        // place but remains purchased.
        Assert.Single(deck.GetEquippedCards(), card => card != null);
        Assert.Equal(CardStatus.Purchased, service.GetCardStatus(offered[0], Hero));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void NewSlotsAndCardsAreNewsOnlyWhileTheSwitchIsOn(bool isOn)
    {
        using var game = Start(isOn);
        var (service, news) = (game.Get<IDeckBuildingService>(), game.Get<IDeckBuildingNotificationsService>());
        var hero = game.Get<IHeroesService>().GetHeroServiceItem(Hero)!;
        Assert.False(news.GetHaveSeenUnlockedSlot(hero));

        service.SetSlotsAmount(Hero, 3);
        service.SetCardUnlock("ya_blast", true);
        // GetHaveSeenUnlockedSlot returns true while an opened slot is still to be shown, so here
        // true means news. With the switch off, the same changes give no news.
        Assert.Equal((isOn, isOn), (news.GetHaveSeenUnlockedSlot(hero), news.GetHaveUnseenCard(hero)));

        service.SetLastSlotShown(Hero, 3);
        // Marks the whole offer as shown, locked cards included; SetLastSlotShown above does the
        // same for slots up to the third.
        foreach (var card in Offered(game)) service.SetIsCardShown(card, true);
        Assert.Equal((false, false), (news.GetHaveSeenUnlockedSlot(hero), news.GetHaveUnseenCard(hero)));
    }

    [Fact]
    public void EveryHeroStartsWithFullSlotsAndACardToSpare()
    {
        using var game = Start(isOn: true);
        Assert.All(game.Get<IHeroesService>().GetHeroServiceItems().Select(hero => hero.GetDefinitionId()), hero =>
            Assert.Equal((2, 3), (Chosen(game, CardStatus.Equipped, hero).Count, Chosen(game, CardStatus.Purchased, hero).Count)));
    }

    /// <summary>
    /// Slots take the higher number, and so does the last slot shown, but never beyond the open
    /// slots: 5 and 1 seen with 2 and 3 slots give 3, not 5.
    /// </summary>
    [Theory]
    [InlineData(2, 3, 4, 1, 4, 3)]
    [InlineData(3, 3, 2, 5, 3, 5)]
    [InlineData(2, 5, 3, 1, 3, 3)]
    public void AMergeKeepsAllThatIsWonAndTheOwnChoice(int slots, int seen, int theirSlots, int theirSeen, int then, int thenSeen)
    {
        var mine = Save(slots, seen, "mine");
        // Known here but still locked, so the second unlocked card counted below must come from
        // the other side.
        mine.CardsData["theirs"] = new();
        mine.MergeWith(Save(theirSlots, theirSeen, "theirs"));

        var hero = mine.HeroesData[Hero];
        Assert.Equal((then, thenSeen, "mine"), (hero.SlotUnlocked, hero.LastSlotShown, hero.EquippedCardIds.Single()));
        Assert.Equal(2, mine.CardsData.Values.Count(card => card.IsUnlocked));
    }

    static DeckBuildingDatas Save(int slots, int seen, string card) => new()
    {
        HeroesData = { [Hero] = new() { SlotUnlocked = slots, LastSlotShown = seen, EquippedCardIds = [card] } },
        CardsData = { [card] = new() { IsUnlocked = true } },
    };

    /// <summary>
    /// The config is bound while the game is being built, before the saves load. A plain new config
    /// leaves the switch off.
    /// </summary>
    static TestGame Start(bool isOn, string? folder = null) => new TestGame(dataFolder: folder,
        bind: services => services.BindInstance(new GameConfig { DeckBuildingConfig = isOn ? Switch.SwitchedOn() : new() })).SavesLoaded();

    static List<string> Offered(TestGame game, string hero = Hero) =>
        [.. game.Get<IHeroDecksService>().GetDeckBuildingCardsForHeroDefinition(hero).Select(card => card.GetDefinitionId())];

    /// <summary>
    /// Keeps the order of the battle deck; the offer serves only as a filter.
    /// </summary>
    static List<string> Chosen(TestGame game, CardStatus status = CardStatus.Equipped, string hero = Hero) =>
    [
        .. game.Get<IHeroDecksService>().GetSkillCardsForHeroDefinition(hero, status).Select(card => card.GetDefinitionId())
            .Where(Offered(game, hero).Contains),
    ];
}
