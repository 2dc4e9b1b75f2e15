using Brimvale.Common.Pets;
using Brimvale.Common.Utilities;

namespace Brimvale.Features.Battle.Units;

/// <summary>Creates the units of a battle as its children and puts them outside the picture, from where they run in.</summary>
public class UnitSpawnerBehaviour : Component, IUnitSpawner
{
    const float SpawnDistance = 10;

    /// <summary>No enemy that looks for room starts nearer to the hero.</summary>
    const float NoMansLand = 2;

    /// <summary>Nor nearer to the foremost of his companions.</summary>
    const float CompanionsRoom = 1;

    public HexagonGridPointsProvider GridPointsProvider = new();

    /// <summary>The row (x) and column (y) on the grid of each hero's place.</summary>
    public List<Vector2> PlayerSpawnPointIndices = [Vector2.Zero];

    /// <summary>The places of ground enemies, from the spawner. The first enemy takes entry 1, as it counts itself.</summary>
    public List<Vector2> EnemySpawnPoints = [];

    /// <summary>The same for flyers.</summary>
    public List<Vector2> AirEnemySpawnPoints = [];

    /// <summary>Where a boss stands; without one it takes an ordinary place.</summary>
    public Vector2? BossSpawnPoint;

    /// <summary>The places of those who enter after a boss, before it and clear of its weapon.</summary>
    public List<Vector2> BossGuardSpawnPoints = [];

    /// <summary>Wherever an enemy has found room, its walk to the hero counts as at least and at most this long.</summary>
    public RangeFloat ApproachDistance = new(0, float.MaxValue);

    IInstantiator _instantiator;
    UnitRuntimeSkillsApplier _skillsApplier;
    AttackablesContainer _attackables;
    UnitsContainer _units;
    CrowdStage _crowd;
    UnitGradeContainer? _skins;

    /// <summary>How far beyond their places enemies appear; the level gives what they walk while the scenery scrolls.</summary>
    public Func<float> GetEnemyOffset { get; set; } = () => SpawnDistance;

    void Construct(IInstantiator instantiator, UnitRuntimeSkillsApplier skillsApplier, AttackablesContainer attackables,
        UnitsContainer units, CrowdStage crowd)
    {
        _instantiator = instantiator;
        _skillsApplier = skillsApplier;
        _attackables = attackables;
        _units = units;
        _crowd = crowd;
    }

    /// <summary>Gives the chapter's looks for enemies that have no template of their own.</summary>
    public void InitializeLevelComponent(UnitGradeContainer unitSkinContainer) => _skins = unitSkinContainer;

    public static List<Stat> CreateStatsList(UnitDefinition unitDefinition) =>
        CreateStatsList(unitDefinition.BaseStats, unitDefinition.UnitGradeType);

    public static List<Stat> CreateStatsList(BaseStats baseStats, UnitGradeType grade)
    {
        var stats = baseStats.Stats.Select(entry => new Stat(entry.Attribute.GetDefinitionId(), entry.Value)).ToList();
        AddIfMissing(SA.Health, baseStats.Health);
        AddIfMissing(SA.Attack, baseStats.Attack);
        if (grade == UnitGradeType.Boss) AddIfMissing(SA.IsBoss, 1);
        if (grade == UnitGradeType.Elite) AddIfMissing(SA.IsElite, 1);
        return stats;

        void AddIfMissing(StatAttribute attribute, float value)
        {
            if (!stats.Exists(stat => stat.Id == attribute.GetDefinitionId())) stats.Add(new Stat(attribute.GetDefinitionId(), value));
        }
    }

    public static UnitWithStats CreateUnitWithStats(UnitDefinition unitDefinition) =>
        new(unitDefinition.GetDefinitionId(), new RuntimeStatsContainer(CreateStatsList(unitDefinition)));

    public UnitBehaviour SpawnUnit(Template template, UnitWithStats unitWithStats, UnitType unitType, UnitAttackType unitAttackType,
        bool destroyedOnDeath = true, bool setInUnitsContainer = true, bool setInAttackablesContainer = true) =>
        SpawnUnit(template, unitWithStats, null, unitType, unitAttackType,
            destroyedOnDeath, setInUnitsContainer, setInAttackablesContainer);

    public UnitBehaviour SpawnUnit(Template template, UnitDefinition unitDefinition, UnitType unitType,
        bool destroyedOnDeath = true, bool setInUnitsContainer = true, bool setInAttackablesContainer = true) =>
        SpawnUnit(template, CreateUnitWithStats(unitDefinition), unitDefinition, unitType, unitDefinition.UnitAttackType,
            destroyedOnDeath, setInUnitsContainer, setInAttackablesContainer);

    public UnitBehaviour SpawnUnit(Template template, UnitWithStats unitWithStats, UnitDefinition? unitDefinition, UnitType unitType,
        UnitAttackType unitAttackType, bool destroyedOnDeath = true, bool setInUnitsContainer = true, bool setInAttackablesContainer = true)
    {
        var unit = _instantiator.Instantiate<UnitBehaviour>(template, Object);
        unit.UnitSpawner = this;
        unit.Template = template;
        unit.Definition = unitDefinition;
        _skillsApplier.ApplyRuntimeSkills(unit, unitDefinition?.RuntimeSkills);
        unit.Initialize(unitWithStats, unitType, unitAttackType, destroyedOnDeath);
        OnUnitInitialized(unit);
        if (setInAttackablesContainer) _attackables.RegisterAliveUnit(unit.GetAttackable());
        if (setInUnitsContainer) _units.RegisterUnit(unit);
        return unit;
    }

    /// <summary>A hero from his definition's template. He counts as melee whatever his kit, and stays when he falls.</summary>
    public UnitBehaviour SpawnPlayerUnit(Template template, UnitWithStats unitWithStats, int spawnPointIndex)
    {
        unitWithStats.StatsContainer.SetAttribute(SA.IsHero, 1);
        var hero = SpawnUnit(template, unitWithStats, UnitType.Player, UnitAttackType.Melee, destroyedOnDeath: false);
        hero.SpawnPointIndex = spawnPointIndex;
        hero.SpawnPointPosition = GetPlayerSpawnPoint(spawnPointIndex);
        hero.Transform.Position = hero.SpawnPointPosition + GetUnitSpawnPositionOffset(UnitType.Player);
        return hero;
    }

    /// <summary>A pet on the hero's first spot that <paramref name="petBehaviours"/> leave free, or null when there is none.</summary>
    public PetBehaviour? SpawnPetUnit(Template template, PetMetaData petMetaData, RuntimeStatsContainer stats, UnitBehaviour hero,
        List<PetBehaviour> petBehaviours)
    {
        var index = hero.GetNextAvailablePetSpawnPointIndex(petBehaviours);
        if (index < 0) return null;

        var pet = _instantiator.Instantiate<PetBehaviour>(template, Object);
        _instantiator.AddComponent<CrowdFigure>(pet.Object);
        pet.Initialize(stats, petMetaData);
        pet.SpawnPointIndex = index;
        pet.SpawnPointPosition = hero.GetPetSpawnPoint(index);
        pet.Transform.Position = pet.SpawnPointPosition + GetUnitSpawnPositionOffset(UnitType.Player);
        return pet;
    }

    public UnitBehaviour SpawnEnemyUnit(UnitDefinition unitDefinition, UnitWithStats unitWithStats) =>
        PlaceEnemy(SpawnUnit(GetTemplate(unitDefinition), unitWithStats, unitDefinition, UnitType.Enemy, unitDefinition.UnitAttackType));

    public UnitBehaviour? SpawnEnemyWithSkin(IUnitDefinition unitDef, Template template) =>
        AsEnemy(unitDef) is { } definition ? PlaceEnemy(SpawnUnit(template, definition, UnitType.Enemy)) : null;

    /// <summary>The enemies of a subwave, one after another, on request one a frame.</summary>
    public async Task<List<UnitBehaviour>> SpawnEnemiesTogether(IEnumerable<IUnitDefinition> enemyUnits, bool spreadAcrossFrames,
        Action<UnitBehaviour>? onEachSpawned = null)
    {
        var spawned = new List<UnitBehaviour>();
        var entries = enemyUnits.ToList();
        _crowd.Expect(entries.Count);
        foreach (var entry in entries)
        {
            if (AsEnemy(entry) is not { } definition) continue;

            spawned.Add(SpawnEnemyUnit(definition, CreateUnitWithStats(definition)));
            onEachSpawned?.Invoke(spawned[^1]);
            if (spreadAcrossFrames) await World.Scheduler.NextFrame(Lifetime);
        }

        return spawned;
    }

    public Vector2 GetPlayerSpawnPoint(int index) => Transform.ToWorld(
        GridPointsProvider.GetHexGridPosition((int)PlayerSpawnPointIndices[index].X, (int)PlayerSpawnPointIndices[index].Y));

    /// <summary>The place of an enemy that has just been registered.</summary>
    public virtual Vector2 GetSpawnPointForEnemy(UnitBehaviour unit)
    {
        if (unit.useCustomSpawnPointPosition) return unit.desiredSpawnPosition;
        // A second boss stands among the guards of the first.
        var others = _units.EnemyUnits.FindAll(other => other != unit && !other.GetAttackable().isDead);
        var hasBoss = others.Exists(other => other.GetAttackable().IsBoss);
        if (!hasBoss && unit.GetAttackable().IsBoss && BossSpawnPoint is { } throne) return Transform.ToWorld(throne);

        var isGuard = BossGuardSpawnPoints.Count > 0 && hasBoss;
        var points = isGuard ? BossGuardSpawnPoints : (unit.IsAir ? AirEnemySpawnPoints : EnemySpawnPoints)[1..];
        var first = isGuard ? 0 : Math.Max(GetCurrentUnitsCount(UnitType.Enemy, unit.IsAir) - 1, 0);

        var silhouette = unit.Footing.Silhouette;
        var taken = others.ConvertAll(other => other.Footing.Silhouette.At(other.SpawnPointPosition));

        // Places are those of a camera at the origin, while the field goes with the camera.
        var field = unit.Footing.Field;
        var nearest = field.Min with { X = GetFrontLine() };
        var area = Rect.FromCorners(nearest, field.Max - World.Camera.Position with { Y = 0 });
        var hasCompanions = _attackables.GetAttackablesByType(UnitType.Player).Count > 1;

        // Flyers and walkers have lists of their own but one field, so a place may be taken already; then the next one serves.
        var wanted = Enumerable.Range(first, points.Count)
            .Select(index => Vector2.Min(Transform.ToWorld(points[index % points.Count]), area.Max))
            .Select(point => hasCompanions ? point with { X = MathF.Max(point.X, nearest.X) } : point)
            .MinBy(point => MathF.Max(Crowd.Overlap(silhouette.At(point), taken), Crowd.Harmless));
        return Crowd.FindRoom(silhouette.At(wanted), taken, area);
    }

    public int GetCurrentUnitsCount(UnitType unitType, bool isAir) =>
        unitType == UnitType.Enemy && isAir ? _attackables.GetAirUnitCount() : _attackables.GetAttackablesByType(unitType).Count;

    public static Vector2 GetUnitSpawnPositionOffset(UnitType unitType) =>
        new(unitType == UnitType.Player ? -SpawnDistance : SpawnDistance, 0);

    /// <summary>For what a mode adds to every unit, summons included. The containers do not list it yet.</summary>
    protected virtual void OnUnitInitialized(UnitBehaviour unit) { }

    /// <summary>The definition's own template, or the level's for its kind.</summary>
    protected Template GetTemplate(UnitDefinition definition) => definition.TryGetUnitPrefab(out var template)
        ? template
        : _skins?.GetUnitSkin(definition.UnitGradeType, definition.UnitAttackType)
            ?? throw new InvalidOperationException($"The enemy {definition.GetDefinitionId()} has no template, nor has its chapter.");

    protected UnitBehaviour PlaceEnemy(UnitBehaviour unit)
    {
        unit.SpawnPointPosition = GetSpawnPointForEnemy(unit);
        var (hero, place) = (GetPlayerSpawnPoint(0), unit.SpawnPointPosition);
        var approach = ApproachDistance.Clamp(Vector2.Distance(hero, place));
        unit.Footing.StandFor(place, MeleeGeometry.PointBefore(hero, place, approach));
        unit.Transform.Position = unit.SpawnPointPosition + new Vector2(World.Camera.Position.X + GetEnemyOffset(), 0);
        return unit;
    }

    float GetFrontLine()
    {
        var line = GetPlayerSpawnPoint(0).X + NoMansLand;
        foreach (var ally in _attackables.GetAttackablesByType(UnitType.Player))
        {
            if (ally.TryGetUnitBehaviour(out var unit)) line = MathF.Max(line, unit.SpawnPointPosition.X + CompanionsRoom);
        }

        return line;
    }

    UnitDefinition? AsEnemy(IUnitDefinition definition)
    {
        if (definition is not UnitDefinition) Log.Error("Unit definition is not an enemy unit definition!");
        return definition as UnitDefinition;
    }
}
