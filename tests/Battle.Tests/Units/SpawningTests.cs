/*
 * Checks how units and floating words enter a battle: where grid points and spawned enemies lie,
 * which stats and passives they start with, and when and where popup words show. Each test gets
 * its own Arena, which builds the units and steps the world, and Dispose takes it down. Words are
 * shown through a WorldTextPopupsService from the arena's container and then read back from the
 * world as TextPopUp objects.
 */
using Brimvale.Features.WorldTextPopups;

namespace Brimvale.Battle.Tests.Units;

public sealed class SpawningTests : IDisposable
{
    readonly Arena _arena = new();

    public void Dispose() => _arena.Dispose();

    /// <summary>
    /// With these sizes x is the column less 1.5 and y the row less 0.5, and an odd column adds 0.5
    /// to y. Row 1, column 3 thus gives x = 1.5 and y = 1 - 0.5 + 0.5 = 1.
    /// </summary>
    [Theory]
    [InlineData(0, 0, -1.5f, -0.5f)]
    [InlineData(0, 1, -0.5f, 0)]
    [InlineData(1, 3, 1.5f, 1)]
    public void OddColumnsOfTheGridAreLifted(int row, int column, float x, float y)
    {
        var grid = new HexagonGridPointsProvider { SpawnPointsRows = 2, SpawnPointsColumns = 4 };

        Assert.Equal(new Vector2(x, y), grid.GetHexGridPosition(row, column));
    }

    [Fact]
    public void ASubwaveAppearsOutsideThePictureWithTheChaptersLooksAndItsDefinitionsStats()
    {
        _arena.Spawner.InitializeLevelComponent(new() { EliteMeleeUnitRef = Arena.Template("""<MeleeEnemy drawing="doorman" />""") });
        var elite = new UnitDefinition { UnitGradeType = UnitGradeType.Elite, BaseStats = { Health = 90, Stats = [new(SA.Defense, 2)] } };

        var units = _arena.World.RunUntil(_arena.Spawner.SpawnEnemiesTogether(Enumerable.Repeat(elite, 12), spreadAcrossFrames: true));

        Assert.Equal(units, _arena.Units.EnemyUnits);
        Assert.Equal(_arena.Spawner.EnemySpawnPoints[1], units[0].SpawnPointPosition);
        Assert.All(units, unit => Assert.True(unit.Transform.Position.X > 5));
        Assert.Equal((90, 2, 1, 0), (units[0].Health(), units[0].Value(SA.Defense), units[0].Value(SA.IsElite), units[0].Value(SA.IsBoss)));
    }

    [Fact]
    public void GuardsStandBeforeTheirBoss()
    {
        var boss = _arena.Enemy("IsBoss 1");
        UnitBehaviour[] guards = [_arena.Enemy(), _arena.Enemy(), _arena.Enemy()];

        Assert.All(guards, guard => Assert.True(guard.Transform.Position.X < boss.Transform.Position.X - 0.5f));
    }

    [Fact]
    public void APassiveThatACardAddsLaterStartsAtOnceAndOnlyOnce()
    {
        var hero = _arena.Hero();
        var passive = Arena.Template("<Object><KnockbackAttackComponent /></Object>");

        hero.AddUnitPassive(passive, "card_0");
        hero.AddUnitPassive(passive, "card_0");
        // Toggling Enabled must leave one subscription to OnTurnEnded; a second one would make
        // Turns 2 after the single turn.
        var late = _arena.Add(hero, new TurnCountingPassive());
        late.Enabled = false;
        late.Enabled = true;
        _arena.Turn(hero);

        Assert.Single(hero.GetComponentsInChildren<SkillCardPassiveSourceMarker>());
        Assert.Equal(1, late.Turns);
    }

    [Fact]
    public void WordsOfOneSourceWaitForEachOther()
    {
        var texts = _arena.Scene.Container.Create<WorldTextPopupsService>();

        foreach (var source in (string[])["rat", "rat", "hero", "rat"]) texts.ShowText("Miss!", Vector2.Zero, Color.White, source);

        // A negative age is time still to wait. The second and third "rat" start 0.3 and 0.6 back,
        // while "hero" is another source and starts at 0.
        Assert.Equal([0, -0.3f, 0, -0.6f], _arena.World.FindAll<TextPopUp>().Select(word => MathF.Round(word.Age, 2)));
        _arena.World.Run(2);
        Assert.Empty(_arena.World.FindAll<TextPopUp>());
    }

    [Fact]
    public void WordsOverNeighboursStandOneAboveTheOther()
    {
        var texts = _arena.Scene.Container.Create<WorldTextPopupsService>();

        foreach (var (source, x) in (ReadOnlySpan<(string, float)>)[("rat", 0), ("dog", 0.5f), ("owl", 4)])
            texts.ShowText("Stunned!", new Vector2(x, 2), Color.White, source);

        // All three are asked for at y = 2 and stand at least 0.75 above it. The dog's word is
        // only 0.5 from the rat's and goes 0.46 higher, while the owl's at 4 has room.
        Assert.Equal([2.75f, 3.21f, 2.75f], _arena.World.FindAll<TextPopUp>().Select(word => MathF.Round(word.Transform.Position.Y, 2)));
    }

    [Fact]
    public void AWordRunsAlongWithItsCarrier()
    {
        var runner = _arena.World.CreateObject();
        _arena.Scene.Container.Create<WorldTextPopupsService>().ShowText("Reload!", new Vector2(0, 2), Color.White, "hero", runner);

        runner.Transform.Position += new Vector2(5, 0);
        Assert.Equal(new Vector2(5, 2.75f), Assert.Single(_arena.World.FindAll<TextPopUp>()).Transform.Position);
    }

    [Fact]
    public void WordsOverOnePlaceOfALaneNeverCoverEachOther()
    {
        _arena.Scene.Container.BindInstance(new WordsGround(Height: 0, Scale: 1, Ceiling: 3, LeftEdge: 0));
        var texts = _arena.Scene.Container.Create<WorldTextPopupsService>();

        foreach (var source in (string[])["hex", "hex", "hero", "hex"]) texts.ShowText("Miss!", new Vector2(0, 2), Color.White, source);

        var words = _arena.World.FindAll<TextPopUp>();
        // A line may be shared only if the earlier word has run its whole Duration before the next
        // begins, hence the age gap. A line with one word has no pairs and passes, so the count of
        // two lines below makes sure that some of the four words do share.
        foreach (var line in words.GroupBy(word => word.Transform.Position.Y))
            Assert.All(line.Zip(line.Skip(1)), pair => Assert.True(pair.First.Age - pair.Second.Age >= pair.First.Duration));
        Assert.Equal(2, words.DistinctBy(word => word.Transform.Position.Y).Count());
    }

    sealed class TurnCountingPassive : EventDrivenUnitPassive
    {
        public int Turns { get; private set; }

        protected override void OnUnitInitialize() => _unit.OnTurnEnded += Count;

        /// <summary>
        /// Has to mirror OnUnitInitialize, as a handler left behind would count the same turn
        /// again.
        /// </summary>
        protected override void TryUnsubscribe() => _unit.OnTurnEnded -= Count;

        void Count() => Turns++;
    }
}
