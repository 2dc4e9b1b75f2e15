using System.Numerics;
using Brimvale.Engine;
using Brimvale.Engine.Drawing;
using Brimvale.Features.PetsWandering;

namespace Brimvale.Screens.Tests.Pets;

public sealed class TreeHouseTests : PetScreenTest
{
    PictureCamera? _treeHouse;

    List<WanderingPet> Figures =>
        (_treeHouse ??= Game.Get<IPetsWanderingDisplayService>().GetPicture()!)
            .GetComponentsInChildren<WanderingPet>(includeInactive: true);

    [Fact]
    public void AllPetsWalkClimbBothLaddersFlyOrSit()
    {
        foreach (var pet in Pets.AllPets) pet.AddCopies(1);
        Enter();
        var kinds = Figures.ToLookup(figure => figure.CurrentPetBehaviour!.BehaviourType);
        var sitters = kinds[WanderingPetBehaviourType.Idle].Select(figure => figure.Transform.Position).ToList();
        HashSet<float> ladders = [];
        for (var second = 0; second < 90; second++)
        {
            Game.World.Run(1);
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

    [Theory]
    [InlineData(0, 0, 8, 5, "Walk 3 0, Ladder 3 5, Walk 8 5")]
    [InlineData(9, 0, 8, 5, "Walk 10 0, Ladder 10 5, Walk 8 5")]
    [InlineData(0, 0, 7, 9, "Walk 3 0, Ladder 3 5, Walk 6 5, Ladder 6 9, Walk 7 9")]
    [InlineData(1, 5, 4, 5.2f, "Walk 4 5")]
    [InlineData(1, 0, 22, 2, "Walk 22 0")]
    [InlineData(1, 0, 12.02f, 5, "Walk 12.02 5")]
    public void PathsTakeTheShortestWayOverTheLadders(float x, float y, float goalX, float goalY, string expected)
    {
        var floors = new FloorsNav2D
        {
            Floors = [Floor(0, 12, 0), Floor(0, 12, 5), Floor(5, 8, 9), Floor(20, 24, 2)],
            Ladders = [Ladder(3, 0, 5), Ladder(10, 0, 5), Ladder(6, 5, 9)],
        };
        floors.BuildGraph();

        var path = floors.BuildPath(new Vector2(x, y), new Vector2(goalX, goalY));

        Assert.Equal(expected, string.Join(", ", path.Select(step => $"{step.MoveType} {step.Target.X} {step.Target.Y}")));

        static FloorSegment2D Floor(float from, float to, float height) => new() { A = new(from, height), B = new(to, height) };
        static Ladder2D Ladder(float at, float from, float to) => new() { Bottom = new(at, from), Top = new(at, to) };
    }
}
