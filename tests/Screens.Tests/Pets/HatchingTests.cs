/*
 * Plays the summoning of pets on their screen, from spending eggs to the result list, and also
 * covers the nests it opens, the free summons, the chances and the explaining slides. A test that
 * needs eggs sets them through the service before Enter opens the screen, then presses named
 * buttons and compares texts and services with what it expects. The game, the services and the
 * helpers come from the base class PetScreenTest. Many waits follow the length of the animations,
 * so a change to their timing has to be matched by the seconds here.
 */
using Brimvale.Common.Cheats;
using Brimvale.Common.Currencies;
using Brimvale.Common.PanelService;
using Brimvale.Engine.Audio;
using Brimvale.Engine.Interface;
using Brimvale.UI.Widgets;

namespace Brimvale.Screens.Tests.Pets;

public sealed class HatchingTests : PetScreenTest
{
    [Fact]
    public void TheEggCracksThreeTimesBurstsAndShowsTheNewPetThenAllCopies()
    {
        // Put in place before the hatching starts, so that none of its sounds is missed when the
        // cracks are counted.
        var heard = new SoundRecorder();
        Game.World.Audio.Output = heard;
        Eggs.SetAmount(3);
        Enter();
        Snap("empty");

        Player.Press("hatchFew");
        // The three pictures are taken about 1.3, 1.72 and 2.92 seconds after the press, to catch
        // the egg, the burst and the new pet.
        Game.World.Run(1.3f);
        Snap("egg");
        Game.World.Run(0.42f);
        Snap("burst");
        Game.World.Run(1.2f);
        Snap("reveal");

        Assert.Equal(3, heard.Names.Count(name => name.StartsWith("egg-crack")));
        Assert.Contains("egg-burst", heard.Names);
        Assert.True(Player.Sees("pets.summon.new"));
        Game.World.Run(2);
        Snap("hatched");
        // Counts the figures in the list: the three eggs bring six copies, and the bar then reads
        // 6/12.
        Assert.Equal(6, Player.Find("copies").GetComponentsInChildren<Image>().Count(image => image.Object.Name == "figure"));
        Press("goOn");
        Assert.Equal((0, "6/12"), (Eggs.Amount, Read("bar")));
    }

    /// <summary>
    /// Both buttons lead to the list of copies, but goOn is given 3.1 seconds to get there and skip
    /// only 0.2.
    /// </summary>
    [Theory]
    [InlineData("goOn", 3.1f)]
    [InlineData("skip", 0.2f)]
    public void TheHatchingCanBeHurried(string button, float seconds)
    {
        Eggs.SetAmount(3);
        Enter();
        Player.Press("hatchFew");
        Player.PressWhenReady(button);
        Game.World.Run(seconds);

        Assert.True(Player.Sees("copies"));
    }

    [Fact]
    public void ANestThatASummonOpensCelebratesOnlyWhenTheResultHasClosed()
    {
        Eggs.SetAmount(120);
        Enter();
        // At x10 the button promises ten times the 22 pets that it shows at x1, once the eggs have
        // been spent.
        Assert.Equal(("x10", "x220"), (Read("times"), Read("hatchMany/amount")));
        Press("skipHatching", "hatchMany");
        Assert.True(Player.Sees("copies"));
        Game.World.Run(6.5f);
        Snap("hatched-many");
        var list = Player.Find<RecycledList>("copies");
        // By now the list must have scrolled to its end by itself; the tolerance allows for the
        // last bit of movement.
        Assert.Equal(list.MaxOffset, list.Offset, tolerance: 2);
        // The nest is already open, but its celebration must still be pending while the result
        // covers it.
        Assert.False(Pets.AllSlots[1].IsLocked || Pets.AllSlots[1].UnlockAnimationShowed);

        Player.Press("goOn");
        Game.World.Run(0.6f);
        Snap("nest-opens");

        Assert.True(Pets.AllSlots[1].UnlockAnimationShowed && Plays("pet-equip"));
        Assert.Equal(("x1", "x22"), (Read("times"), Read("hatchMany/amount")));
    }

    [Fact]
    public void ScrollingTheResultStopsItsOwnScrolling()
    {
        Eggs.SetAmount(100);
        Summons.SetSkipSummonAnimation(true);
        Enter();
        Press("hatchMany");
        // A small scroll by hand has to stop the list's own movement. Seven seconds would be
        // enough for it to reach the end, so staying in the first quarter shows that it stopped.
        Player.Scroll("copies", -1);
        Game.World.Run(7);

        var list = Player.Find<RecycledList>("copies");
        Assert.True(list.Offset < list.MaxOffset / 4);
    }

    [Fact]
    public void MissingEggsAreOfferedForDiamonds()
    {
        Eggs.SetAmount(12);
        Game.Get<IDiamondsService>().SetAmount(5000);
        Enter();
        Press("multiplier", "hatchMany");

        Assert.True(Game.Get<IPanelService>().IsOpen<ICurrencyExchangePanel>());
        // With the multiplier pressed the summon needs 30 eggs, and 12 are there, so 18 are
        // missing.
        Assert.Contains("Pet eggs: 18", Player.VisibleTexts);
        // The exchange is just offered at this point, so nothing may have hatched.
        Assert.Empty(Pets.OwnedPets);
    }

    [Fact]
    public void ThreeSummonsADayAreFree()
    {
        Summons.SetSkipSummonAnimation(true);
        Enter();
        // The label counts down 3/3, 2/3, 1/3 before each summon. The press after the loop is the
        // fourth and must bring the refusal instead.
        for (var left = 3; left > 0; left--)
        {
            Assert.Equal($"{left}/3", Read("hatchFree/price"));
            Press("hatchFree");
            Press("goOn");
        }

        Press("hatchFree");
        Assert.Contains(Player.VisibleTexts, text => text.StartsWith("No more free eggs"));
        // Three free summons of three each; the refused press adds nothing.
        Assert.Equal(9, Summons.CurrentLevelSummonsAmount);
    }

    [Fact]
    public void TheChancesAreThoseOfThisLevelAndTheNextUntilThereIsNone()
    {
        Enter();
        Press("chances");
        Snap("chances");
        // Each rarity has two percentages, one for the present level and one for the next. At the
        // highest level there is no next, so one for each is left.
        Assert.Equal(2 * Pets.AllRarityDefinitions.Count, Player.VisibleTexts.Count(text => text.EndsWith('%')));
        // The format keeps one decimal and adds a second only if needed, so 7 becomes 7.0 and
        // 12.25 stays 12.25.
        Assert.Contains($"{Pets.AllRarityDefinitions[0].GetSummonChanceForSummonLevel(2):0.0#}%", Player.VisibleTexts);

        Press("close");
        Game.Get<IPetsSummonCheatsService>().LevelUpToMaxPetsSummonLevel();
        Press("chances");
        Snap("chances-highest");
        Assert.Equal(Pets.AllRarityDefinitions.Count, Player.VisibleTexts.Count(text => text.EndsWith('%')));
    }

    [Fact]
    public void ADoubleClickTurnsOneSlide()
    {
        Enter();
        Press("about");
        // The centre is measured once, so both taps hit the same place 0.1 seconds apart, the
        // second while the slide is still turning.
        var (slides, next) = (Game.World.FindAll<UISlides>().Single(), Player.Find("next").ScreenRect.Center);
        for (var click = 0; click < 2; click++)
        {
            Player.Tap(next);
            Game.World.Run(0.1f);
        }

        Assert.Equal(1, slides.CurrentSlide);
    }

    [Fact]
    public void OnlyReadingTheSlidesToTheEndTakesTheirBadgeAway()
    {
        Enter();
        Press("about", "next");
        Snap("slides");
        Press("close");
        Assert.True(Player.Sees("aboutMark"));

        // Reading starts over after the early close: three times next and then slides.done. The
        // screen is left and entered again, so the badge must stay away on a new visit too.
        Press("about", "next", "next", "next", "slides.done", "back");
        Enter();
        Assert.False(Player.Sees("aboutMark"));
    }
}
