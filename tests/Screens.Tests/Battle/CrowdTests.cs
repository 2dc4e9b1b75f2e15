/*
 * Checks that a crowded battlefield stays readable: faces and health bars must not vanish behind
 * other units, and figures must change size smoothly. The constructor prepares an arena with
 * scenery and camera, and the tests fill it with companions, pets and enemies before asking
 * CrowdStage to arrange them. MostHidden then measures the worst overlap from the bounds of the
 * drawn figures, using BarOf for the bars and Covered for the share. Pictures are saved along the
 * way for looking at.
 */
using System.Numerics;
using Brimvale.Common.MetaStats;
using Brimvale.Common.Pets;
using Brimvale.Common.Units;
using Brimvale.Engine;
using Brimvale.Engine.Animation;
using Brimvale.Engine.Drawing;
using Brimvale.Features.Battle.Units;

namespace Brimvale.Screens.Tests.Battle;

public sealed class CrowdTests : IDisposable
{
    /// <summary>
    /// Places of the companions as offsets from the hero's spawn point. AddCompanion indexes this
    /// list directly, so a test row may ask for nine companions at most.
    /// </summary>
    static readonly Vector2[] Army =
        [new(1.5f, 0.15f), new(1.15f, -0.7f), new(1.15f, 1), new(2.05f, -0.5f), new(2, 0.8f), new(0.35f, -0.8f),
            new(-1.05f, 0.3f), new(-0.85f, -0.8f), new(0.45f, 1.45f)];

    readonly Arena _arena = new();

    public CrowdTests()
    {
        _arena.World.CreateObject().AddComponent(new Scenery { Drawing = "01-mill-road" });
        _arena.World.Camera.Position = new Vector2(0, -1.26f);
    }

    CrowdStage Stage => _arena.Get<CrowdStage>();

    public void Dispose() => _arena.Dispose();

    [Theory]
    [InlineData("five", 0, 0, "en_gnawer en_husk en_gnawer en_slinger en_slinger")]
    [InlineData("seven", 0, 3, "en_gnawer en_husk en_gnawer en_slinger en_slinger en_broodox en_husk")]
    [InlineData("army", 9, 3, "en_gnawer en_husk en_gnawer en_slinger en_slinger en_broodox en_husk")]
    [InlineData("boss", 9, 3, "bo_miller en_gnawer en_gnawer en_husk en_slinger")]
    public void EveryFaceAndBarIsSeen(string name, int companions, int pets, string enemies)
    {
        var hero = _arena.Hero("Health 100000", basedOn: "hero");
        for (var i = 0; i < companions; i++) AddCompanion(hero, i);
        for (var i = 0; i < pets; i++) AddPet(hero);
        // The stage learns the full number of enemies before the first one is spawned, so it can
        // plan for all of them and not for one at a time.
        Stage.Expect(enemies.Split(' ').Length);
        foreach (var id in enemies.Split(' ')) _arena.Spawn(id);

        // Each pass arranges, lets the units settle for a second and measures before the next
        // round of fighting mixes them up again. Pictures are taken in rounds 0 and 4.
        for (var round = 0; round < 5; round++)
        {
            _arena.Run(Stage.Arrange());
            _arena.World.Run(1);
            if (round % 4 == 0) _arena.World.Snap($"crowd-{name}-{round}");
            // At most 35 percent of any face or bar may be hidden, even for the worst placed unit.
            Assert.InRange(MostHidden(hero), 0, 0.35f);
            _arena.Round();
        }
    }

    [Fact]
    public void ADuelIsLargeAgainWhenTheCrowdHasGoneAndNobodyJumpsInSize()
    {
        var hero = _arena.Hero(basedOn: "hero");
        _arena.Spawn("bo_miller");
        var heights = new List<float> { hero.Animation.Character.Bounds.Height };
        // A height is noted after each update of the world, which is what lets the last assertion
        // compare neighbouring frames.
        _arena.World.LateUpdated.Add(() => heights.Add(hero.Animation.Character.Bounds.Height));

        var guards = Enumerable.Range(0, 6).Select(_ => _arena.Enemy()).ToList();
        _arena.World.Run(1);
        guards.ForEach(guard => guard.GetAttackable().Die(shouldApplyDeathEffects: false));
        _arena.Run(Stage.Arrange());
        _arena.World.Run(1);

        // Six guards beside the boss must shrink the hero to between 60 and 80 percent of the
        // height in the duel, and once they are dead the height has to return.
        Assert.InRange(heights.Min() / heights[0], 0.6f, 0.8f);
        Assert.Equal(heights[0], heights[^1], 0.001f);
        // Pairs each height with the one after it, so a sudden change of more than 0.05 between
        // two frames fails even if the start and the end are right.
        Assert.All(heights.Zip(heights.Skip(1)), step => Assert.Equal(step.First, step.Second, 0.05f));
    }

    void AddCompanion(UnitBehaviour hero, int index)
    {
        // Indexes 0 to 5 give small skeletons and 6 to 8 big ones, so nine companions make a mixed
        // army.
        var (drawing, size) = index < 6 ? ("companion-skeleton", "0.7") : ("companion-skeleton-big", "0.8");
        var template = Arena.Template($"""<Object basedOn="unit" drawing="{drawing}" size="{size}" bar="100 26" />""");
        var card = new UnitWithStats("companion", new RuntimeStatsContainer());
        card.StatsContainer.SetAttribute(StatVocabulary.SA.Health, 100000);
        var unit = _arena.Spawner.SpawnUnit(template, card, UnitType.Player, UnitAttackType.Melee);
        // The spawn point is moved together with the unit, so that its home is the chosen place
        // too.
        unit.Transform.Position = unit.SpawnPointPosition = hero.SpawnPointPosition + Army[index];
    }

    void AddPet(UnitBehaviour hero)
    {
        var template = Arena.Template("""
            <Object><PetBehaviour /><UnitAnimationBehaviour /><Character drawing="pet-ember" scale="0.62" layer="units" sortByY="true" />
            </Object>
            """);
        var meta = new PetMetaData(StatVocabulary.SA.Attack, "Ember", "", 0);
        var pet = _arena.Spawner.SpawnPetUnit(template, meta, new RuntimeStatsContainer(), hero, hero.PetBehaviours)!;
        pet.Transform.Position = pet.SpawnPointPosition;
        // MostHidden finds pets through this list, so one that was not added would go unmeasured.
        hero.PetBehaviours.Add(pet);
    }

    /// <summary>The largest share of a face or a bar that lies under another's bar, or behind the middle of another's body.</summary>
    float MostHidden(UnitBehaviour hero)
    {
        // Pets have no bar, and their null makes Covered return 0 for it.
        List<(Character Figure, Rect? Bar)> all =
        [
            .. _arena.Units.Units.Select(unit => (unit.Animation.Character, (Rect?)BarOf(unit.CanvasOffsetBehaviour!))),
            .. hero.PetBehaviours.Select(pet => (pet.Animation.Character, (Rect?)null)),
        ];
        // Each figure is compared with all the others, so there must be at least two, as Max
        // throws on an empty sequence. Bars count as lying on top of everything, while a body
        // hides a face just when its feet are lower and it therefore stands in front.
        return all.Max(one => all.Where(other => other != one).Max(other => Math.Max(
            Math.Max(Covered(one.Figure.FaceBounds, other.Bar), Covered(one.Bar, other.Bar)),
            other.Figure.FeetPoint.Y < one.Figure.FeetPoint.Y ? Covered(one.Figure.FaceBounds, other.Figure.Bounds) : 0)));
    }

    /// <summary>
    /// The bar's size is in pixels, so it is divided by the pixels per unit and then scaled like
    /// the unit's overhead canvas to match the figure's bounds.
    /// </summary>
    static Rect BarOf(UnitCanvasOffsetBehaviour overhead) =>
        Rect.Around(overhead.BarPoint, overhead.HealthBar.Size / Camera.PixelsPerUnit * overhead.Transform.LocalScale);

    /// <summary>
    /// The share is measured against the first rectangle, so the order of arguments matters. A part
    /// of 2 by 1 overlapped on 0.5 by 1 gives 0.25; a missing rectangle or no overlap gives 0.
    /// </summary>
    static float Covered(Rect? part, Rect? by) => part is { } whole && by is { } cover && whole.Overlaps(cover)
        ? whole.Intersect(cover).Width * whole.Intersect(cover).Height / (whole.Width * whole.Height)
        : 0;
}
