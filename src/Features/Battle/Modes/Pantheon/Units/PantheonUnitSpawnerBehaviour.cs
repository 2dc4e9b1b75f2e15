/*
 * Spawns a lane's enemy troops and decides where each stands. SpawnEnemiesTogether plans the
 * places of a whole wave, queues them and then creates one unit per frame through SpawnEnemyUnit.
 * GetSpawnPointForEnemy hands out the queued places, and a unit that comes without one gets a
 * place by who is alive on the lane. OnUnitInitialized then dresses the unit: health bar, charms,
 * size and icon.
 */
using Brimvale.Common.Pantheon;
using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.Pantheon;

/// <summary>Creates the units of one lane of a league match, with their owner's charms, and gives every kind its places.</summary>
public sealed class PantheonUnitSpawnerBehaviour : UnitSpawnerBehaviour
{
    const float INITIAL_MELEE_MOVEMENT_SPEED = 90;

    /// <summary>A unit that is so nearly of its usual size keeps it.</summary>
    const float SmallestDifference = 0.01f;

    /// <summary>
    /// Filled in wave order and emptied in the same order, so the wave must be spawned in the order
    /// in which its places were planned.
    /// </summary>
    readonly Queue<Vector2> _pendingWaveSpawnPositions = [];
    /// <summary>
    /// Places given out during the frame in _reservedSpawnFrame; a later frame empties the set
    /// before it is used.
    /// </summary>
    readonly HashSet<int> _reservedSpawnIndices = [];
    long _reservedSpawnFrame = -1;
    PantheonSpawnPlaces? _places;

    IPantheonLaneLevelBehaviour _lane;
    IPantheonUnitDefinitionsProvider _definitions;
    IPantheonBattleConfig _config;
    Lazy<IPantheonUnitsService> _barracks;
    Lazy<PantheonUnitCharms> _charms;

    /// <summary>
    /// Built at first use and then kept, so later changes to the spawn points have no effect. The
    /// constructor throws unless there are exactly eight points.
    /// </summary>
    PantheonSpawnPlaces Places => _places ??= new PantheonSpawnPlaces(EnemySpawnPoints.ConvertAll(Transform.ToWorld));

    void Construct(IPantheonLaneLevelBehaviour lane, IPantheonUnitDefinitionsProvider definitions, IPantheonBattleConfig config,
        Lazy<IPantheonUnitsService> barracks, Lazy<PantheonUnitCharms> charms) =>
        (_lane, _definitions, _config, _barracks, _charms) = (lane, definitions, config, barracks, charms);

    /// <summary>The troops of a wave, one after another.</summary>
    public async Task<List<UnitBehaviour>> SpawnEnemiesTogether(IReadOnlyList<IPantheonUnitDefinition> wave,
        Action<UnitBehaviour>? onEachSpawned = null)
    {
        // Drops places that an earlier wave did not use up; otherwise every unit of this wave
        // would get another one's place.
        _pendingWaveSpawnPositions.Clear();
        foreach (var place in Places.BuildWaveSpawnPositions([.. wave.Select(PantheonUnitKind.Of)]))
            _pendingWaveSpawnPositions.Enqueue(place);

        List<UnitBehaviour> spawned = [];
        foreach (var definition in wave)
        {
            spawned.Add(await SpawnEnemyUnit(definition));
            onEachSpawned?.Invoke(spawned[^1]);
            // Spreads the wave over frames. The callback has already run for this unit, while the
            // next one does not exist yet.
            await World.Scheduler.NextFrame(Lifetime);
        }

        return spawned;
    }

    public async Task<UnitBehaviour> SpawnEnemyUnit(IPantheonUnitDefinition definition)
    {
        var fighter = await definition.GetUnitDefinitionAsync()
            ?? throw new InvalidOperationException($"The troop {definition.GetDefinitionId()} has no enemy that fights for it.");
        // Grade and base stats come from the league's troop, while the fighter gives only the
        // template and definition to spawn from.
        var stats = new RuntimeStatsContainer(CreateStatsList(definition.UnitBaseStats, definition.UnitGradeType));
        var unit = SpawnUnit(GetTemplate(fighter), new UnitWithStats(definition.GetDefinitionId(), stats), fighter, UnitType.Enemy,
            definition.UnitAttackType);
        // Ranged troops get this speed as well as melee ones.
        unit.Stats.AddModifier(SA.MovementSpeed, INITIAL_MELEE_MOVEMENT_SPEED, StatModType.ChangeBaseValue);
        return PlaceEnemy(unit);
    }

    /// <summary>
    /// A place of the unit's own comes first and leaves the queue untouched, then the next planned
    /// place, then a search among the free ones.
    /// </summary>
    public override Vector2 GetSpawnPointForEnemy(UnitBehaviour unit)
    {
        var place = unit.useCustomSpawnPointPosition ? unit.desiredSpawnPosition
            : _pendingWaveSpawnPositions.TryDequeue(out var next) ? next
            : GetBestSpawnPositionForUnit(unit);
        // Remembered so that later searches know this place is occupied; it is -1 for a spot that
        // is none of the eight.
        unit.SpawnPointIndex = Places.IndexOf(place);
        return place;
    }

    protected override void OnUnitInitialized(UnitBehaviour unit)
    {
        var id = unit.UnitCardWithStats.UnitDefinitionId;
        // Applies to units of both sides; what follows the enemy check does not.
        if (_config.HealthBarWidthMultiplier is var width && IsDifferent(width))
            unit.CanvasOffsetBehaviour?.HealthBar.SetWidthMultiplier(width);
        if (unit.UnitType != UnitType.Enemy) return;

        // The opponent's figures count for no statistics, whoever kills them.
        unit.GetAttackable().CountsAsEnemyKill = !_lane.IsBot;
        _charms.Value.ApplyTo(unit.Stats, id);
        if (_definitions.GetPantheonUnitDefinitionByUnitDefinitionId(id) is not { } definition) return;

        var scale = MathF.Abs(definition.PantheonUnitScaleMultiplier);
        // The sign is dropped, and a size close to 0 or to 1 leaves the unit as it is: -1.2
        // becomes 1.2, while 0.005 and 1.005 change nothing.
        if (scale >= SmallestDifference && IsDifferent(scale)) unit.BodyFacingAndScaleBehaviour.SetScaleMultiplier(scale);
        unit.GetComponentInChildren<ArmorItem>(true)?.SetForceShow(true);
        if (_barracks.Value.GetShieldIcon(definition.UnitGradeType, definition.UnitAttackType) is { } icon) unit.SetUnitTypeIcon(icon);
    }

    static bool IsDifferent(float scale) => MathF.Abs(scale - 1) >= SmallestDifference;

    // For a unit that joins a wave. Several in one frame get different places.
    Vector2 GetBestSpawnPositionForUnit(UnitBehaviour unit)
    {
        // Reservations last one frame. They cover units placed in this same frame, whether or not
        // the lane's list shows them with an index yet.
        if (_reservedSpawnFrame != Clock.Frame) _reservedSpawnIndices.Clear();
        _reservedSpawnFrame = Clock.Frame;

        // The dead give their places back, and the unit itself must not block its own choice.
        var others = _lane.UnitsContainer.EnemyUnits.FindAll(other => other != unit && !other.GetAttackable().isDead);
        // An index of -1 may get in here, but it matches no place and so blocks none.
        HashSet<int> taken = [.. _reservedSpawnIndices, .. others.Select(other => other.SpawnPointIndex)];
        var kind = PantheonUnitKind.Of(unit);
        var place = Places.Allocate(kind, others.Select(PantheonUnitKind.Of).Append(kind), taken);
        // Allocate marks the place only in the local set, so it must be noted here for the next
        // unit of this frame.
        _reservedSpawnIndices.Add(Places.IndexOf(place));
        return place;
    }
}
