using System.Collections;
using System.Collections.Concurrent;
using Brimvale.Common.GameConfigs.Configs;
using Brimvale.Common.SkillCards;
using Brimvale.Engine.Definitions;
using Brimvale.Engine.Scenes;
using Brimvale.Features.Pooling;

namespace Brimvale.Testing;

/// <summary>
/// A battlefield without battle flow: put units on it, let them take turns, look at what happened. Disposing it fails the test if
/// anything logged an error.
/// </summary>
public sealed class Arena : IDisposable
{
    const string DefaultStats = "Health 100, Attack 10";

    static readonly ContentCatalog Content =
        ContentCatalog.Of(ContentFolder.Locate()).With("scenes/arena.xml", "<Scene><Battlefield /></Scene>");
    static readonly ConcurrentDictionary<string, Template> InlineTemplates = new();

    readonly Container _program;

    /// <param name="seed">Of the battle's chance.</param>
    /// <param name="install">Adds bindings to the scene; they win over the arena's stand-ins.</param>
    public Arena(int seed = 1, Action<Container>? install = null)
    {
        World = new World(seed: seed);
        _program = ProgramContainer.Create(World, Content);
        Config = _program.Resolve<DefinitionLibrary>().Get<GameConfigReference>().GameConfig;
        _program.BindInstance(Config);
        _program.BindInterfaces<ArenaServices>().FromInstance(Services);
        _program.BindInstance<IBattleStatisticsContainer>(Statistics);
        _program.BindInstance(Battle);
        _program.Start();
        Scene = _program.Resolve<SceneLoader>().Load("arena", container =>
        {
            container.Bind<SimplePool>();
            install?.Invoke(container);
        });
        Events.OnAfterDamageInstanceResolved += Hits.Add;
    }

    public World World { get; }

    public Scene Scene { get; }

    /// <summary>The game's own configuration, this arena's copy of it.</summary>
    public GameConfig Config { get; }

    /// <summary>The numbers, words, sounds and card flashes so far.</summary>
    public ArenaServices Services { get; } = new();

    public BattleStatisticsContainer Statistics { get; } = new();

    /// <summary>Only its ball count works.</summary>
    public IBattleWithSkillCards Battle { get; } = BallCount.Create();

    /// <summary>Every resolved hit so far, also those that missed.</summary>
    public List<DamageInstance> Hits { get; } = [];

    public InGameEventsContainer Events => Get<InGameEventsContainer>();

    public AttackablesContainer Attackables => Get<AttackablesContainer>();

    public UnitsContainer Units => Get<UnitsContainer>();

    public UnitSpawnerBehaviour Spawner => Get<UnitSpawnerBehaviour>();

    public DamageTagsDefinitionsProvider Tags => Get<DamageTagsDefinitionsProvider>();

    public T Get<T>() where T : notnull => Scene.Container.Resolve<T>();

    /// <summary>One of the game's templates by its address, or one written here as XML.</summary>
    public static Template Template(string addressOrXml) => addressOrXml.TrimStart().StartsWith('<')
        ? InlineTemplates.GetOrAdd(addressOrXml, xml => Content.With("templates/inline.xml", xml).Template("inline"))
        : Content.Template(addressOrXml);

    /// <summary>A hero at his place, with 100 health and 10 attack unless the stats say otherwise.</summary>
    /// <param name="stats">Base values, such as "Health 50, CritChance 100".</param>
    /// <param name="parts">Further components, as in a template.</param>
    /// <param name="basedOn">The template to start from: "hero" has no attack.</param>
    public UnitBehaviour Hero(string stats = "", string parts = "", string basedOn = "melee-hero")
    {
        var card = new UnitWithStats("hero", new RuntimeStatsContainer());
        Set(card.StatsContainer, stats);
        return Arrive(Spawner.SpawnPlayerUnit(UnitTemplate(basedOn, "yasuhiro", parts), card, 0), null);
    }

    /// <summary>An enemy at the next spawn point or where told, with 100 health and 10 attack unless the stats say otherwise.</summary>
    /// <param name="basedOn">The template to start from: "enemy" has no attack.</param>
    public UnitBehaviour Enemy(string stats = "", string parts = "", Vector2? at = null, string basedOn = "melee-enemy",
        string drawing = "gnawer")
    {
        var card = new UnitWithStats("enemy", new RuntimeStatsContainer());
        Set(card.StatsContainer, stats);
        var attackType = basedOn == "ranged-enemy" ? UnitAttackType.Ranged : UnitAttackType.Melee;
        var enemy = Spawner.SpawnUnit(UnitTemplate(basedOn, drawing, parts), card, UnitType.Enemy, attackType);
        enemy.SpawnPointPosition = Spawner.GetSpawnPointForEnemy(enemy);
        return Arrive(enemy, at);
    }

    /// <summary>One of the game's enemies, with its own template, stats and skills.</summary>
    public UnitBehaviour Spawn(string definitionId, Vector2? at = null)
    {
        var definition = Get<DefinitionLibrary>().Get<UnitDefinition>(definitionId);
        return Arrive(Spawner.SpawnEnemyUnit(definition, UnitSpawnerBehaviour.CreateUnitWithStats(definition)), at);
    }

    /// <summary>Gives a living unit a passive or an action that the test has made itself.</summary>
    public T Add<T>(UnitBehaviour unit, T part) where T : Component
    {
        Scene.Container.Inject(part);
        World.CreateObject(typeof(T).Name, unit.Object).AddComponent(part);
        (part as UnitSkillBehaviour)?.Initialize(unit);
        if (part is UnitActionBehaviour action) unit.RegisterRuntimeAction(action);
        if (part is UnitPassiveActionBehaviour passive) unit.RegisterRuntimePassiveAction(passive);
        return part;
    }

    /// <summary>Resolves one hit of normal damage at once.</summary>
    public DamageInstance Hit(UnitBehaviour? source, UnitBehaviour target, BigFloat damage, Action<DamageInstance>? prepare = null)
    {
        var hit = Get<DamageInstance.Factory>().Create(source?.GetAttackable(), target.GetAttackable(), damage, Tags.NormalDamageTag);
        prepare?.Invoke(hit);
        hit.ResolveDamage();
        return hit;
    }

    public List<DamageInstance> HitsBy(UnitBehaviour unit) => Hits.FindAll(hit => hit.Source == unit.GetAttackable());

    /// <summary>Plays turns of one unit to their end.</summary>
    public void Turn(UnitBehaviour unit, int times = 1)
    {
        for (var i = 0; i < times; i++) Run(unit.MakeTurnCoroutine());
    }

    /// <summary>The player's units one after another, then the enemies overlapping, as in a battle.</summary>
    public void Round() => Run(RoundRoutine());

    /// <summary>A whole subwave, from its start event to its end event; true when the player's side is left standing.</summary>
    public bool Fight(int mostRounds = 100)
    {
        Events.OnWaveOrSubWaveStart();
        Events.OnStartWaveBattle();
        for (var round = 0; !IsOver(); round++)
        {
            if (round == mostRounds) throw new TimeoutException($"The fight is not over after {mostRounds} rounds.");

            Round();
        }

        Events.OnWaveOrSubWaveEnd();
        return !Units.AreAllUnitsDead(UnitType.Player);
    }

    /// <summary>Steps the world until the routine has ended.</summary>
    public void Run(IEnumerator routine)
    {
        var running = Units.StartRoutine(routine);
        World.RunUntil(() => running.IsDone);
    }

    public IEnumerator RoundRoutine()
    {
        foreach (var hero in Units.PlayerUnits.ToArray()) yield return hero.MakeTurnCoroutine();

        var delays = FastUnitTurnUtility.CreateWaitForSecondsDelays(Config.GameSpeedUpConfig);
        var living = Units.EnemyUnits.FindAll(enemy => !enemy.GetAttackable().isDead);
        yield return FastUnitTurnUtility.MakeFastTurnForEnemyUnits(Units, living, delays, () => Units.AreAllUnitsDead(UnitType.Player));
        while (Units.PlayerUnits.Exists(hero => hero.IsAnswering)) yield return null;
    }

    public void Dispose()
    {
        _program.Resolve<SceneLoader>().Unload("arena");
        _program.Dispose();
        var errors = ((MemoryLog)World.Log).Errors.ToList();
        World.Dispose();
        if (errors.Count > 0) throw new InvalidOperationException(string.Join('\n', errors));
    }

    bool IsOver() => Units.AreAllUnitsDead(UnitType.Player)
        || (Units.AreAllUnitsDead(UnitType.Enemy) && Attackables.PendingDeathEnemyAttackables.Count == 0);

    // Only the bases take a drawing; a finished unit's template has its own.
    static Template UnitTemplate(string basedOn, string drawing, string parts) =>
        Template(basedOn is "hero" or "melee-hero" or "enemy" or "melee-enemy" or "ranged-enemy"
            ? $"""<Object basedOn="{basedOn}" drawing="{drawing}">{parts}</Object>"""
            : $"""<Object basedOn="{basedOn}">{parts}</Object>""");

    static UnitBehaviour Arrive(UnitBehaviour unit, Vector2? at)
    {
        unit.Transform.Position = unit.SpawnPointPosition = at ?? unit.SpawnPointPosition;
        if (at is { } place) unit.Footing.StandFor(place, place);
        return unit;
    }

    static void Set(RuntimeStatsContainer container, string stats)
    {
        foreach (var text in $"{DefaultStats},{stats}".Split(',', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries))
        {
            var stat = BaseStatAttributeValue.Parse(text);
            container.SetAttribute(stat.Attribute, stat.Value);
        }
    }
}
