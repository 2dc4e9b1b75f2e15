/*
 * Covers the details of one pet: feeding, gifts, starting over, the arrows to other pets, and
 * rolling and locking traits. The constructor puts Burr with many copies into the first nest, so
 * nest1 leads to its details once Enter has opened the screen. The properties ask their service
 * again at each use and so give the state of that moment; a value to be compared later has to be
 * kept in a local first. The tests check prices and rewards in the services and everything else by
 * the texts and buttons on screen.
 */
using Brimvale.Common.Cheats;
using Brimvale.Common.Currencies;
using Brimvale.Common.Data;
using Brimvale.Common.PanelService;
using Brimvale.Common.Pets;
using Brimvale.Common.PlayerLevel;
using Brimvale.Engine.Storage;
using Brimvale.Features.Cheats;

namespace Brimvale.Screens.Tests.Pets;

public sealed class PetDetailsTests : PetScreenTest
{
    readonly IPetServiceItem _burr;

    IPetFoodService Food => Game.Get<IPetFoodService>();
    ISpiritStonesService SpiritStones => Game.Get<ISpiritStonesService>();
    IPetBuildServiceItem Build => Game.Get<IPetsBuildService>().GetPetBuildServiceItem("Burr")!;
    long Stars => (long)Game.Get<IYellowStarsService>().GetAmount();
    bool IsExchangeOpen => Game.Get<IPanelService>().IsOpen<ICurrencyExchangePanel>();

    public PetDetailsTests()
    {
        // Burr has to be owned before it can be put into the nest, and the item is kept for the
        // checks of its level.
        _burr = Own("Burr", copies: 5000);
        Pets.AllSlots[0].EquipPet(_burr);
    }

    [Fact]
    public void FeedingAfterStartingOverPaysNoSecondStars()
    {
        // Adds up the cost of the steps from level 1 to level 20, just enough to reach level 21.
        Food.SetAmount(Enumerable.Range(1, 20).Sum(_burr.GetPetFoodAmountForLevelUp));
        var food = Food.Amount;
        Enter();
        Press("nest1");
        Snap("care");
        var attack = Read("attack");
        Press("feed");
        Assert.Equal(2, _burr.Level);
        // One level is gained by feed, so the remaining food is good for 19 more.
        Assert.Contains("(+19)", Player.VisibleTexts);

        Player.Press("feedAll");
        Game.World.Run(0.45f);
        Snap("fed");
        Game.World.Run(4);
        var stars = Stars;
        Assert.True(stars > 0);
        // At level 21 the row of marks must have moved on and run from 20 to 40.
        Assert.Equal((21, "20", "40"), (_burr.Level, Read("mark0"), Read("mark4")));
        Assert.NotEqual(attack, Read("attack"));
        Assert.True(Player.Sees("skill2/reached"));
        Press("gifts");
        Snap("gifts");
        Press("close", "startOver");
        // Goes back through whatever starting over has left on top until the feeding button can be
        // pressed. The limit of ten keeps a screen that never gets there from looping for ever.
        for (var click = 0; click < 10 && !Player.CanPress("feedAll"); click++)
        {
            Player.Back();
            Game.World.Run(1);
        }

        // Starting over returns all the food, including that of the single feeding.
        Assert.Equal((1, food), (_burr.Level, Food.Amount));
        Press("feedAll");
        Game.World.Run(4);
        // The second climb reaches the same level, but the stars must stay at the amount earned by
        // the first.
        Assert.Equal((21, stars), (_burr.Level, Stars));
    }

    [Fact]
    public void MissingFoodIsOfferedAndAFullPetTakesNone()
    {
        Game.Get<IDiamondsService>().SetAmount(5000);
        Enter();
        Press("nest1");
        // Without food the button for many levels is disabled, while the one for a single level
        // still works and leads to the exchange.
        Assert.False(Player.CanPress("feedAll"));
        Press("feed");
        Assert.True(IsExchangeOpen);
        Player.Back();

        // The level changes behind the open details, which must then drop the button, the cost and
        // the next gift by themselves.
        _burr.DEBUG_LevelUpToMax();
        Game.World.Run(2);
        Snap("full");
        Assert.False(Player.CanPress("feed") || Player.Sees("costs") || Player.Sees("nextGift"));
    }

    [Fact]
    public void TheArrowsGoRoundTheOwnedPetsAndKeepTheTab()
    {
        Own("Pip");
        Own("Evermore");
        Enter();
        Press("nest1", "petAfter");
        Snap("care-immortal");
        Assert.Equal("EVERMORE", Read("petName").ToUpperInvariant());

        // The first step went from Burr to Evermore, so two steps back pass Burr and end at Pip.
        // The roll button shows that the traits tab stayed open on the way.
        Press("traits", "petBefore", "petBefore");

        Assert.Equal("PIP", Read("petName").ToUpperInvariant());
        Assert.True(Player.CanPress("roll"));
        Assert.False(Player.Sees("feed"));
    }

    [Fact]
    public void AMergeClosesTheDetailsAndTheNestFollowsTheNewPet()
    {
        Food.SetAmount(100);
        Enter();
        Press("nest1");

        // Hands each pet repository its own saved data as if it had just been found, which makes
        // the game replace its pet items.
        foreach (var save in Game.Get<IDataHandler>().GetRepositories().Where(save => save.GetType().Name.StartsWith("Pets")))
        {
            save.OnDataFound(save.GetDataToSave());
        }

        Game.World.Run(1);
        Assert.False(Player.Sees("feed"));
        Press("nest1", "feed", "back");
        // Burr is looked up again instead of using _burr, which is the item from before the data
        // was handed in.
        Assert.Equal((2, "Lv. 2"), (Pets.GetPetServiceItem("Burr")!.Level, Read("nest1/level")));
    }

    [Fact]
    public void BelowThePetsLevelTheTraitsSayWhenTheyOpen()
    {
        Enter();
        // Lowered while the screen is open, so the details must go by the new level. The lock is
        // shown and the feeding tab stays.
        Game.Get<IPlayerLevelService>().SetPlayerLevel(3);
        Press("nest1", "traits");

        Assert.Contains("Traits open at level 9.", Player.VisibleTexts);
        Assert.True(Player.Sees("traitsLock") && Player.Sees("feed"));
    }

    [Fact]
    public void TheDevelopersButtonsFillAndEmptyEverything()
    {
        // The stored permission and the switch are both set before Enter, so the buttons are there
        // when the screen opens.
        Game.Get<IStoredSettings>().SetInt(CheatsService.CheatsAllowedKey, 1);
        Game.Get<ICheatsService>().SetCheatButtonsEnabled(true);
        Enter();
        Press("+100 eggs", "No eggs", "A day's", "nest1", "+1K copies", "No food", "+1K food");
        Snap("cheats-care");
        Press("traits", "+1K spirit", "Spend 1K");
        Snap("cheats-traits");
        // The order of presses matters: No eggs clears the added hundred, so the 50 come from A
        // day's, and food is emptied before 1000 is added.
        Assert.Equal((50, 1000, 1350), (Eggs.Amount, Food.Amount, SpiritStones.Amount));

        Press("back", "Nothing", "Max all");
        Snap("cheats");
        Press("Hatch 1K");
        // Nothing is pressed before Max all, so the pet is full although eggs and food are at 0.
        Assert.Equal((0, 0, true), (Eggs.Amount, Food.Amount, _burr.IsMaxLevel));
        Assert.True(Summons.SummonLevel > 5);
    }

    [Fact]
    public void TraitsAreRolledComparedKeptAndLocked()
    {
        SpiritStones.SetAmount(90);
        Game.Get<IDiamondsService>().SetAmount(5000);
        Enter();
        Press("nest1", "traits");
        Snap("traits-none");
        // There are no traits yet, so lock can only answer with a message.
        Press("lock");
        Assert.Contains("There is nothing here to keep yet.", Player.VisibleTexts);
        Assert.False(Player.Sees("new") || Player.Sees("keep"));
        Game.World.Run(2);

        // Kept only once it has been seen.
        Press("roll", "current", "back", "nest1", "traits", "keep");
        Snap("traits-new");
        // The rolled traits are still waiting here: neither leaving the screen nor the first press
        // on keep has used them up.
        Assert.True(Build.ExistsNewBuildGenerated);
        Press("keep", "lock");
        Snap("traits-locked");
        // A locked trait makes the next roll cost one ever stone, and the player has none, so roll
        // leads to the exchange below.
        Assert.Equal("0/1", Read("everCost"));
        Press("lock");
        Assert.Single(Build.CurrentBuildSlots, slot => slot.IsLockedForRebuilding);
        Press("roll");
        Assert.True(IsExchangeOpen);
        Player.Back();

        // A double click rolls once.
        Game.Get<IEverStonesService>().SetAmount(2);
        Player.PressWhenReady("roll");
        Press("roll");
        // One of the two stones is left, so the second press was not charged.
        Assert.Equal(1, Game.Get<IEverStonesService>().Amount);
        Press("roll");
        Game.World.Run(4);
        // The last roll brings the traits to level 2, which pays that level's stars and starts the
        // bar again at 0 of 240.
        Assert.Equal(Game.Get<IYellowStarsRewardsConfig>().GetYellowStarsForPetBuildLevel(2), Stars);
        Assert.Equal(("2", "0/240"), (Read("tabs/level"), Read("tabs/bar")));
        Press("chances");
        Snap("trait-chances");
    }
}
