/*
 * Plays the deck building panel of one hero on a game prepared by DeckBuildingTour, and compares
 * the equipped cards with expected lists. Open goes to the tour's first stop, Press clicks a
 * series of buttons or cards with a pause after each, and Slots turns the equipped cards into one
 * string. The order of names given to Press matters, since a swap or an equip takes several
 * clicks.
 */
using Brimvale.Common.CardUpgrades;
using Brimvale.Common.Currencies;
using Brimvale.Common.DeckBuilding;
using Brimvale.Common.Heroes;
using Brimvale.Common.PanelService;
using Brimvale.Screens.Tests.Tours;

namespace Brimvale.Screens.Tests.Cards;

public sealed class DeckBuildingScreenTests : IDisposable
{
    const string Hero = "Yasuhiro";

    readonly TestGame _game = new DeckBuildingTour().Start();

    IDeckBuildingService Decks => _game.Get<IDeckBuildingService>();
    /// <summary>
    /// An empty slot becomes an empty string and Trim removes the spaces at the ends, so two cards
    /// in five slots read as "ya_rising ya_anger". A gap between two cards would show as a double
    /// space.
    /// </summary>
    string Slots => string.Join(' ', Decks.GetHeroServiceItem(Hero).GetEquippedCards().Select(card => card?.GetDefinitionId())).Trim();

    public void Dispose()
    {
        _game.ThrowOnErrors();
        _game.Dispose();
    }

    [Fact]
    public void ASlotAndASpareCardChangePlacesInEitherOrder()
    {
        Open();
        Snap("deck");
        Press("customise", "slot2/held");
        Snap("slot");
        Press("swapWidget/act");
        Snap("swap");
        Press("ya_anger");
        Assert.Equal("ya_rising ya_anger", Slots);
        Snap("swapped");

        Press("slot1/held", "swapWidget/act", "ya_mark");
        Assert.False(_game.Player.CanPress("equipWidget/act"));
        Snap("locked");

        // The other order: here the card is chosen first and the slot it goes to afterwards.
        Press("ya_parry", "equipWidget/act");
        Snap("equip");
        Press("slot1/held");
        Assert.Equal("ya_parry ya_anger", Slots);

        // Neither the swap interrupted by the locked ya_mark nor the equip aimed at the empty
        // slot3 may carry over to the next click, so the deck stays as it was.
        Press("slot1/held", "swapWidget/act", "ya_mark", "ya_rising", "equipWidget/act", "slot3/empty", "slot1/held");
        Assert.Equal("ya_parry ya_anger", Slots);
    }

    [Theory]
    [InlineData(1200)]
    [InlineData(800)]
    public void APickedCardStaysInItsPlaceInAnotherWindow(int height)
    {
        Open();
        Press("customise", "slot2/held");
        _game.World.Screen.Resize(540, height);
        _game.World.Run(0.5f);

        // The rectangles are compared as text, so their printed coordinates have to match.
        Assert.Equal($"{_game.Player.Find("slot2/held").ScreenRect}", $"{_game.Player.Find("swapWidget/chosen").ScreenRect}");
    }

    [Fact]
    public void LeavingTakesWhatIsOwnedAsSeen()
    {
        var hero = _game.Get<IHeroesService>().GetHeroServiceItem(Hero)!;
        hero.GetTreePerks();
        Decks.SetSlotsAmount(Hero, 3);
        Decks.SetCardUnlock("ya_blast", true);
        Open();
        Press("customise", "slot5/empty");
        Snap("news");
        Assert.Equal(2, Decks.GetLastSlotShown(Hero));

        _game.Player.Back();
        _game.World.Run(0.6f);
        Assert.False(_game.Get<IPanelService>().IsOpen<IUIDeckBuildingPanel>());
        // Leaving raises the last slot shown from 2 to 3 and marks the unlocked ya_blast as seen,
        // but not ya_mark, which is not owned.
        Assert.Equal((3, true, false), (Decks.GetLastSlotShown(Hero), Decks.GetIsCardShown("ya_blast"), Decks.GetIsCardShown("ya_mark")));
    }

    [Fact]
    public void AChosenCardIsUpgradedWithoutLeavingTheDeck()
    {
        _game.Get<ICoinsService>().SetAmount(1000);
        var card = _game.Get<ICardUpgradeService>().GetServiceItem("ya_rising")!;
        card.AddShards((int)card.ShardsLevelUpCost.GetRequiredAmount());
        Open();
        Press("customise", "slot1/held", "swapWidget/info", "upgrade");
        // The question does not have to appear, so it is confirmed only if it is there.
        if (_game.Player.CanPress("confirm")) Press("confirm");
        _game.World.Run(6);

        Assert.Equal(2, _game.Player.VisibleTexts.Count(text => text == "Level 2"));
    }

    [Fact]
    public void TheTalentTreeIsMarkedWhileItsNextNodeCanBePaidAndFillsANewSlot()
    {
        var hero = _game.Get<IHeroesService>().GetHeroServiceItem(Hero)!;
        Open();
        Press("back");
        var badge = _game.Player.Find("treeMark").Object.Children[0];
        hero.SetLevel(5);
        // The level alone is not enough to light the badge; the tokens added next are what it
        // waits for. The world is not run in between, so the badge must react at once.
        Assert.False(badge.ActiveSelf);

        _game.Get<IHeroTokensService>().SetAmount(100_000);
        Assert.True(badge.ActiveSelf);

        // Where tests each node only when the loop reaches it, so a node that becomes purchasable
        // through the one before is bought in the same pass.
        foreach (var node in hero.GetTreePerks().Where(node => node.CanBePurchased())) node.AcquirePerk();
        Assert.False(badge.ActiveSelf);

        Press("heroDeck", "customise", "slot1/held", "swapWidget/act", "ya_blast");
        // The tree's new third slot already holds ya_anger, and the swap then puts ya_blast in
        // place of the first card.
        Assert.Equal("ya_blast ya_parry ya_anger", Slots);
    }

    void Open() => Tour.GoTo(new DeckBuildingTour().Stops[0], _game);

    void Press(params string[] buttons)
    {
        foreach (var button in buttons)
        {
            if (button.StartsWith("ya_")) DeckBuildingTour.Click(_game, button);
            else _game.Player.Press(button);
            _game.World.Run(0.7f);
        }
    }

    void Snap(string name) => _game.World.Snap($"deck-building/{name}");
}
