/*
 * Covers the nests that hold the equipped pets: filling one, replacing a pet, moving between the
 * views, the badges and the guided lesson. A test gives the player pets with Own, walks through
 * the screen by button names and compares the Pets service with what is shown.
 * SelectedSlotForEquip and SelectedPetForEquip hold a choice that is half made, and backing out
 * must clear them. In the lesson tests the test itself plays the guide: it catches the delegate
 * sent by SetPetsHighlightSignal and calls it with a callback for the end of the step.
 */
using Brimvale.Common.PanelService;
using Brimvale.Common.Pets;
using Brimvale.Engine.Injection;
using Brimvale.Engine.Interface;
using Brimvale.Launcher.GameFlow.Signals;
using Brimvale.UI.Panels;

namespace Brimvale.Screens.Tests.Pets;

public sealed class NestTests : PetScreenTest
{
    [Fact]
    public void AnEmptyNestAsksForAPetAndThePowerCountsUp()
    {
        Own("Pip");
        var regent = Own("Regent");
        Enter();
        Press("nest2");
        // The second nest is still locked, so pressing it gives a message and no choice of pets.
        Assert.Contains("This nest opens at summon level 4.", Player.VisibleTexts);
        Game.World.Run(2);
        Press("nest1");
        Snap("nest-waits");
        Assert.False(Player.Sees("shape"));

        // Regent is expected from the first tile although Pip was obtained first, so the list does
        // not follow the order of obtaining.
        Player.Press(Player.Find("tiles").Object.Children[0].GetComponent<Box>()!);
        Game.World.Run(0.25f);
        // Read a quarter of a second after the choice, while the number should still be moving.
        // Below it must be neither 0 nor the final value.
        var onTheWay = Read("power");
        Snap("nest-filled");
        Game.World.Run(1);
        Snap("list");

        Assert.Equal([regent], Pets.EquippedPets);
        Assert.Null(Pets.SelectedSlotForEquip);
        Assert.DoesNotContain(onTheWay, new[] { "0", Read("power") });
        Assert.Equal("Found 2/18", Read("found"));
    }

    [Theory]
    [InlineData("home")]
    [InlineData("allPets")]
    public void WithAllNestsFullThePlayerChoosesWhomToReplace(string view)
    {
        var (pip, huff) = (Own("Pip"), Own("Huff"));
        Pets.AllSlots[0].EquipPet(pip);
        Enter();
        // The first nest holds Pip, petAfter moves on to Huff, and equip then asks which nest to
        // use.
        Press(view, "nest1", "petAfter", "equip");
        Snap($"choose-nest-{view}");
        // While a nest is being chosen, the other buttons of the screen must not react.
        Assert.False(Player.CanPress("about"));
        Press("back");
        Assert.Null(Pets.SelectedPetForEquip);

        // The same path again, this time finished by naming the nest. Huff takes the place and Pip
        // is no longer equipped.
        Press("nest1", "petAfter", "equip", "nest1");

        Assert.Equal([huff], Pets.EquippedPets);
        Assert.False(pip.IsEquipped || Game.Get<IPanelService>().IsOpen<IUIPetEquipSelectedPanel>());
        Assert.Equal("Huff", Read("nest1/petName"));
    }

    [Fact]
    public void EscapeLeavesTheListFirstAndThenTheScreen()
    {
        Enter();
        Press("nest1");
        // The first Back leaves the list and drops the chosen nest; the screen stays open until
        // the second.
        Player.Back();
        Game.World.Run(0.5f);
        Assert.True(Player.CanPress("hatchFew"));
        Assert.Null(Pets.SelectedSlotForEquip);

        Player.Back();
        Game.World.Run(0.5f);
        Assert.False(Game.Get<IPanelService>().IsOpen<IUIPetsPanel>());
    }

    [Theory]
    [InlineData("home", "hatchFew")]
    [InlineData("allPets", "closeList")]
    public void BackFromTheMineTheSameViewIsOpen(string view, string buttonOfView)
    {
        Enter();
        // Goes to the list first in both cases, so that home is a view the player returned to and
        // not just the one the screen opened with.
        Press("allPets", view, "mine");
        Game.World.Run(1);
        Assert.False(Player.Sees("nest1"));
        Player.Back();
        Game.World.Run(1);

        Assert.True(Player.CanPress(buttonOfView));
        Assert.Equal(view == "allPets", Player.Sees("found"));
    }

    [Fact]
    public void TheBadgesLeadToAnEmptyNestAndToAHungryPet()
    {
        // With a pet owned and the first nest empty, the badges must show the way in from the
        // heroes tab and then to home.
        var pip = Own("Pip", copies: 5);
        Press("heroesTab");
        Snap("way-in");
        Assert.True(Player.Sees("petsMark"));
        Enter();
        Assert.True(Player.Sees("home/mark"));
        Pets.AllSlots[0].EquipPet(pip);
        Game.Get<ISpiritStonesService>().SetAmount(30);
        Press("allPets");
        // Spirit stones alone give the equipped pet the badge for rolling.
        Assert.True(Player.Sees("canRoll") && Player.Sees("allPets/mark"));

        Game.Get<IPetFoodService>().SetAmount(30);
        Game.World.Run(0.5f);
        Snap("badges");

        Assert.True(Player.Sees("canFeed") && Player.Sees("nest1/mark"));
        // Once there is food, the badge for feeding takes the place of the one for rolling.
        Assert.False(Player.Sees("canRoll"));
    }

    [Fact]
    public void TheLessonIsLedFromTheEggToTheNestToThePet()
    {
        Action<Action>? highlight = null;
        // Subscribed before Enter, so that a signal sent while the screen opens is not lost. A
        // later signal replaces the delegate.
        Game.Get<SignalBus>().Subscribe<SetPetsHighlightSignal>(signal => highlight = signal.Delegate);
        Eggs.SetAmount(3);
        Enter();

        Follow("hatchFew");
        Press("skip", "goOn");
        Follow("nest1");
        Follow("figure");

        Assert.Single(Pets.EquippedPets);

        // Plays one step: starts the highlight, checks that a button outside it is blocked,
        // presses the highlighted one and expects exactly one completion. It relies on a highlight
        // delegate having arrived, since it calls it without a null check.
        void Follow(string button)
        {
            var completions = 0;
            highlight!(() => completions++);
            Game.World.Run(1);
            Snap($"lesson-{button}");
            Assert.False(Player.CanPress("about"));
            Press(button);
            Assert.Equal(1, completions);
        }
    }

    [Fact]
    public void LeavingWhileTheLessonPointsAtTheNestEndsThatStep()
    {
        var isComplete = false;
        Action<Action>? highlight = null;
        Game.Get<SignalBus>().Subscribe<SetPetsHighlightSignal>(signal => highlight = signal.Delegate);
        Own("Pip");
        Enter();
        highlight!(() => isComplete = true);

        // Closes the panel directly, without pressing the highlighted nest. The step must still
        // report its end, or a guide waiting for the callback would wait on.
        Player.Find("nest1").GetComponentInParent<AUIPanel>()!.Close();
        Game.World.Run(1);

        Assert.True(isComplete);
    }
}
