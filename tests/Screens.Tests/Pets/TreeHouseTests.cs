/*
 * Checks the figures that walk about the tree house for the player's pets: how they move, whether
 * a tap finds one, and when they appear or vanish. Each test grants pets through the service,
 * opens the screen, lets time run and then compares the figures with what it noted before.
 */
using System.Numerics;
using Brimvale.Engine.Drawing;
using Brimvale.Features.PetsWandering;
using Brimvale.UI.Pets;

namespace Brimvale.Screens.Tests.Pets;

public sealed class TreeHouseTests : PetScreenTest
{
    PictureCamera? _treeHouse;

    /// <summary>
    /// The picture is fetched at the first read and kept, so that read has to come after the screen
    /// was opened. The figures are searched again at each read, inactive ones too.
    /// </summary>
    List<WanderingPet> Figures =>
        (_treeHouse ??= Game.Get<IPetsWanderingDisplayService>().GetPicture()!)
            .GetComponentsInChildren<WanderingPet>(includeInactive: true);

    [Fact]
    public void AllPetsWalkClimbBothLaddersFlyOrSit()
    {
        foreach (var pet in Pets.AllPets) pet.AddCopies(1);
        Enter();
        var kinds = Figures.ToLookup(figure => figure.CurrentPetBehaviour!.BehaviourType);
        // Copied now, before ninety seconds pass. The last assertion compares these places with
        // the present ones, and Distinct makes it fail as well if two sitters share a place.
        var sitters = kinds[WanderingPetBehaviourType.Idle].Select(figure => figure.Transform.Position).ToList();
        HashSet<float> ladders = [];
        for (var second = 0; second < 90; second++)
        {
            Game.World.Run(1);
            // A climber is told by its state and a ladder by the climber's X, so two values in the
            // set mean that both ladders were used.
            ladders.UnionWith(Figures
                .Where(figure => figure.GetComponent<WanderingPetMover2D>()!.CurrentState == WanderingPetMover2D.State.ClimbY)
                .Select(figure => figure.Transform.Position.X));
        }

        Snap("tree-house");
        Game.World.Snap("pets/tree-house-wide", 1280, 720);
        Game.World.Snap("pets/tree-house-tall", 440, 960);
        Assert.Equal((7, 4), (kinds[WanderingPetBehaviourType.WalkOnFloors].Count(), kinds[WanderingPetBehaviourType.FlyAround].Count()));
        Assert.Equal(2, ladders.Count);
        Assert.Equal(sitters.Distinct(), kinds[WanderingPetBehaviourType.Idle].Select(figure => figure.Transform.Position));
    }

    [Fact]
    public void APetIsClickedKeptIndoorsLetOutAndTakenAlong()
    {
        Own("Dawdle");
        Enter();
        var middle = Assert.Single(Figures).Transform.Position + new Vector2(0, 0.4f);
        // The picture's Y points up and the screen's down, hence the factor (1, -1): a figure at
        // (1, 0) is tapped 1 unit right of the centre and 0.4 above it.
        Player.Tap(Player.Find("treeHouse").ScreenRect.Center + middle * new Vector2(1, -1) * Camera.PixelsPerUnit);

        Press("indoors");
        Assert.Empty(Figures);
        Press("indoors");
        Assert.Single(Figures);
        Press("equip");
        Assert.Empty(Figures);
        Press("nest1", "equip");
        Assert.Single(Figures);

        Press("back");
        Own("Pip");
        Game.World.Run(1);
        Assert.Empty(Figures);
    }

    [Fact]
    public void HiddenPetsStayWhereTheyAreAndNewOnesJoinWhenTheyAreShownAgain()
    {
        var display = Game.Get<IPetsWanderingDisplayService>();
        Own("Huff");
        Enter();
        var huff = Assert.Single(Figures);
        var place = huff.Transform.Position;

        Player.Find("nest1").GetComponentInParent<UIPetsPanel>()!.ReleaseHidingPetsWandering();
        Own("Pip");
        Game.World.Run(10);
        Assert.Equal(place, Assert.Single(Figures).Transform.Position);

        display.DisplayPetsWandering();
        Game.World.Run(0.1f);
        // Comparing with huff itself shows that the old figure was kept, and kept first, rather
        // than made anew.
        Assert.Equal((2, huff), (Figures.Count, Figures[0]));
    }
}
