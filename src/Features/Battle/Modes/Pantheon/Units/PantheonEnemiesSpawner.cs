/*
 * Spawns the wave of a lane and then follows the counts in the hero's stats until the wave ends or
 * the component is disabled. SpawnEnemiesTogether reads the wave, spawns it, notes in _counts how
 * many of each kind it had, and only then starts listening. A changed count leads to
 * AdjustEnemiesInWorld, which compares the number wanted with _counts and calls AddEnemies or
 * RemoveEnemies. Both update _counts before they touch the field. After that the counters that
 * describe the field are written anew from the living.
 */
using Brimvale.Common.HexCards;
using Brimvale.Common.Pantheon;
using Brimvale.Features.Battle.HexCards;
using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.Pantheon;

/// <summary>
/// Brings the enemies of each wave of its lane. Until the fight ends it also keeps them in step with the counts among the hero's
/// stats: a card that changes a count adds or removes troops at once.
/// </summary>
public sealed partial class PantheonEnemiesSpawner : Component
{
    const float AppearSeconds = 0.25f;

    /// <summary>How many of each kind the wave has had so far. The fallen stay counted, or the next change would bring them back.</summary>
    readonly Dictionary<PantheonUnitKind, int> _counts = [];

    PantheonUnitSpawnerBehaviour _unitSpawnerBehaviour;
    UnitsContainer _unitsContainer;

    InGameEventsContainer _gameEventsContainer;
    IPantheonService _pantheonService;
    IPantheonLaneLevelBehaviour _lane;
    /// <summary>
    /// Both card effects are optional. Without the registry, added troops are visible at once and
    /// removed ones leave no trail.
    /// </summary>
    IHexCardAnimationRegistry? _hexCardAnimationRegistry;
    IHexCardWorldVfxSpawner? _hexCardWorldVfxSpawner;
    PantheonUnitScaler _unitScaler;

    RuntimeStatsContainer HeroStats => _lane.PlayerBehavior.Stats;

    void Construct(InGameEventsContainer events, IPantheonService pantheon, IPantheonLaneLevelBehaviour lane, PantheonUnitScaler scaler,
        IHexCardAnimationRegistry? animations = null, IHexCardWorldVfxSpawner? effects = null)
    {
        (_gameEventsContainer, _pantheonService, _lane, _unitScaler) = (events, pantheon, lane, scaler);
        (_hexCardAnimationRegistry, _hexCardWorldVfxSpawner) = (animations, effects);
    }

    protected override void OnEnabled() => _gameEventsContainer.OnEndWaveBattle += HandleWaveEnd;

    protected override void OnDisabled()
    {
        _gameEventsContainer.OnEndWaveBattle -= HandleWaveEnd;
        // The stats would otherwise go on calling a disabled component.
        StopListening();
    }

    /// <param name="appear">Lets a troop walk to its place.</param>
    public async Task<List<UnitBehaviour>> SpawnEnemiesTogether(Action<UnitBehaviour> appear)
    {
        // Until the new wave is noted, _counts still describes the last one, and a stat that
        // changes during the spawn would be compared with the wrong numbers.
        StopListening();
        var wave = GetEnemiesToSpawn();
        // Taken from the plan, so that these two counters already fit the new wave while it is
        // being spawned. UpdateSpawnedEnemiesCounters replaces them with the living afterwards.
        HeroStats.SetAttribute(SA.PantheonStats.SpawnedEnemiesCounter, wave.Count);
        HeroStats.SetAttribute(SA.PantheonStats.SpawnedNormalEnemiesCounter,
            wave.Count(troop => troop.UnitGradeType == UnitGradeType.Normal));
        var units = await _unitSpawnerBehaviour.SpawnEnemiesTogether(wave, appear);

        _counts.Clear();
        // Counts the planned troops and not the living, so one that falls during the spawn is
        // still counted as had.
        foreach (var troop in wave) Count(PantheonUnitKind.Of(troop), 1);
        UpdateSpawnedEnemiesCounters();
        // Comes last, because the handlers compare the stats with _counts.
        Listen();
        return units;
    }

    public List<IPantheonUnitDefinition> GetEnemiesToSpawn() => ReadWave().GetEnemiesToSpawn();

    /// <summary>Tells cards and the opponent's choice what stands on the field.</summary>
    public void UpdateSpawnedEnemiesCounters()
    {
        var living = _unitsContainer.EnemyUnits.FindAll(unit => !unit.GetAttackable().isDead);
        var troops = living.Select(unit => _pantheonService.TryGetUnitDefinition(unit.UnitCardWithStats.UnitDefinitionId))
            .OfType<IPantheonUnitDefinition>().Select(PantheonUnitKind.Of).ToList();
        // Counts all the living, also those without a definition of this mode, which the counters
        // below leave out. So the total can be higher than the sum of the grades.
        Write(SA.PantheonStats.SpawnedEnemiesCounter, living.Count);
        Write(SA.PantheonStats.SpawnedNormalEnemiesCounter, troops.Count(kind => kind.Grade == UnitGradeType.Normal));
        Write(SA.PantheonStats.SpawnedEliteEnemiesCounter, troops.Count(kind => kind.Grade == UnitGradeType.Elite));
        Write(SA.PantheonStats.SpawnedAllMeleeEnemiesCounter, CountSoldiers(UnitAttackType.Melee));
        Write(SA.PantheonStats.SpawnedAllRangeEnemiesCounter, CountSoldiers(UnitAttackType.Ranged));

        // Elites are included and bosses left out: 2 normal fighters, 1 elite fighter and a boss
        // make 3 melee troops.
        int CountSoldiers(UnitAttackType type) => troops.Count(kind => kind.AttackType == type && kind.Grade != UnitGradeType.Boss);
        void Write(StatAttribute counter, int count) => HeroStats.SetAttribute(counter, count);
    }

    /// <summary>
    /// Built anew at each call, so it takes in the stats as they are now. The second list holds the
    /// troops of the opposite lane, from which the opponent's guests are drawn.
    /// </summary>
    PantheonWave ReadWave() =>
        new(HeroStats, GetUnitsToSpawnForLane(_lane.IsBot), GetUnitsToSpawnForLane(!_lane.IsBot), Log);

    IReadOnlyList<IPantheonUnitDefinition> GetUnitsToSpawnForLane(bool isBotLane) =>
        isBotLane ? _pantheonService.GetUnitsToSpawnForBotLane() : _pantheonService.GetUnitsToSpawnForPlayerLane();

    void HandleWaveEnd() => StopListening();

    void Count(PantheonUnitKind kind, int change) => _counts[kind] = _counts.GetValueOrDefault(kind) + change;

    /// <summary>Brings the troops of a kind on the field to the number that the hero's stats ask for.</summary>
    async Task AdjustEnemiesInWorld(PantheonUnitKind kind, StatAttribute wanted, StatAttribute? fromOpponent)
    {
        var wave = ReadWave();
        // Measured against what the wave has had, not against the living. If 3 came and 1 has
        // fallen, a count raised to 4 brings 1 more, not 2.
        var missing = wave.CountOf(wanted) - _counts.GetValueOrDefault(kind);
        if (missing > 0) await AddEnemies(kind, missing, wave, fromOpponent);
        else if (missing < 0) RemoveEnemies(kind, -missing, wave, fromOpponent);
        // When troops are added this waits for the last of them, so the counters take in the
        // newcomers.
        UpdateSpawnedEnemiesCounters();
    }

    async Task AddEnemies(PantheonUnitKind kind, int count, PantheonWave wave, StatAttribute? fromOpponent)
    {
        var own = wave.Find(kind.Grade, kind.AttackType);
        var guest = fromOpponent == null ? null : wave.Find(kind.Grade, kind.AttackType, fromOpponent: true);
        // The guests still owed are those that the stat asks for less those alive on the field. If
        // it asks for 2 and 1 is there, the first troop added is a guest and the rest are the
        // lane's own.
        var guests = guest == null ? 0 : wave.CountOf(fromOpponent) - Of(kind).Count(unit => IsOf(unit, guest));

        // Counted before anything is awaited, since the next change may come meanwhile.
        Count(kind, count);
        for (; count > 0; count--)
        {
            var living = _unitsContainer.EnemyUnits.Count(unit => !unit.GetAttackable().isDead);
            // The limit is checked again for each troop, since the field can change during the
            // await. Guests come first, then the lane's own. Troops cut off here stay in _counts,
            // so a later change does not make up for them.
            if (living >= PantheonWave.MAX_ENEMIES_TO_SPAWN_TOGETHER || (guests-- > 0 ? guest : own) is not { } troop) return;

            var unit = await _unitSpawnerBehaviour.SpawnEnemyUnit(troop);
            // The spawn point is moved along by the camera's horizontal position; the height stays
            // as it is.
            unit.Transform.Position = unit.SpawnPointPosition + new Vector2(World.Camera.Position.X, 0);
            _unitScaler.ScaleUnits([unit]);
            ShowWhenTrailLands(unit);
        }
    }

    void RemoveEnemies(PantheonUnitKind kind, int count, PantheonWave wave, StatAttribute? fromOpponent)
    {
        // Lowered by the full number even if fewer of the kind are alive, so that _counts agrees
        // with the stat again.
        Count(kind, -count);
        var guest = fromOpponent == null ? null : wave.Find(kind.Grade, kind.AttackType, fromOpponent: true);
        // Takes troops from the end of the unit list, the last one first. The list is copied
        // before the loop because a death may change the collection being read.
        foreach (var unit in Of(kind).TakeLast(count).Reverse().ToList())
        {
            // A guest that leaves also lowers the number asked of the opponent, or the next troops
            // added would bring the guest back.
            if (fromOpponent != null && IsOf(unit, guest) && wave.CountOf(fromOpponent) > 0) Add(fromOpponent, -1);
            // Set before the death, so that a troop taken away by a card is not credited as a
            // kill.
            unit.GetAttackable().CountsAsEnemyKill = false;
            // The trail starts where the troop stood, so the place is registered before it dies.
            _hexCardAnimationRegistry?.RegisterWorldPosition(null, _lane.LaneId, unit.Transform.Position, HexAnimationTrailRole.StartPoint);
            unit.GetAttackable().Die(shouldApplyDeathEffects: false);
        }
    }

    void ShowWhenTrailLands(UnitBehaviour unit)
    {
        if (_hexCardAnimationRegistry == null) return;

        var (body, overhead) = (unit.GetComponentInChildren<GroupAlphaSpriteRenderer>(), unit.CanvasOffsetBehaviour?.Content);
        // The troop is on the field from now on, but its body and the display over its head stay
        // hidden until the trail arrives.
        body?.MakeInvisible();
        overhead?.SetActive(false);
        _hexCardAnimationRegistry.RegisterWorldTransform(null, _lane.LaneId, unit.Transform, HexAnimationTrailRole.EndPoint, null, owner =>
        {
            // The troop may have fallen or been destroyed while the trail was on its way; it then
            // stays hidden and gets no effect. Destruction is tested first, before anything else
            // is asked of the unit.
            if (unit.IsDestroyed || unit.GetAttackable().isDead) return;

            body?.TweenAlpha(1, AppearSeconds);
            overhead?.SetActive(true);
            _hexCardWorldVfxSpawner?.Show(HexCardWorldVfxType.Negative, unit.CurrentSortingOrder, unit.Transform.Position, owner);
        });
    }

    /// <summary>The living troops of a kind; what they have summoned is none.</summary>
    IEnumerable<UnitBehaviour> Of(PantheonUnitKind kind) => _unitsContainer.EnemyUnits.Where(unit => !unit.GetAttackable().isDead
        && _pantheonService.TryGetUnitDefinition(unit.UnitCardWithStats.UnitDefinitionId) is { } troop
        && PantheonUnitKind.Of(troop) == kind);

    /// <summary>
    /// Without a troop the comparison is with null, so a unit that has an id does not match.
    /// </summary>
    static bool IsOf(UnitBehaviour unit, IPantheonUnitDefinition? troop) =>
        unit.UnitCardWithStats.UnitDefinitionId == troop?.GetDefinitionId();
}
