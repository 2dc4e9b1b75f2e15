/*
 * Owns the list of orbs and their holders, which the attacks read through Orbs and pay from
 * through ConsumeOrbs. Each orb rests under a holder, the holders hang on the ring, and only the
 * ring is turned, so an orb at rest is carried along. Its own calls to SpawnOrbs come when a
 * battle is set up, at a wave's start, at every second turn's end and at a turn's start with none
 * left. Adding or spending orbs ends with SaveCount, so that the stat agrees with the list, and
 * OrbHoldersPlacement, so that the ring is evenly filled.
 */
using System.Collections;
using Brimvale.Common.Audio;
using Brimvale.Features.Battle.Projectiles;
using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.HeroKits.Munara;

/// <summary>Keeps Munara's orbs: makes them, spins them on their ring and gives them up to spells. Their count is also a stat.</summary>
public sealed class MunaraOrbManager : UnitActionBehaviour
{
    const int TurnsBetweenSpawns = 2;
    const float ResetAngleSeconds = 0.5f;
    const float PauseAfterMerge = 0.15f;

    Template<MunaraOrbProjectile> _orbPrefab;
    string? _orbSpawnSfx;
    string? _orbMergeSfx;
    string _orbSpawnVFX;

    /// <summary>Where an orb vanishes at her death, and where it comes back.</summary>
    string _orbDisappearVFX;

    /// <summary>The middle of the ring.</summary>
    Transform _orbsParent;

    float _orbHolderRadius = 1;

    /// <summary>How far above the middle a new orb appears.</summary>
    float _orbInitialSpawnHeight = 1;

    float _orbPlacementDuration = 0.15f;
    bool _clockwise;

    /// <summary>The ring turns by the step, in degrees, in so many seconds.</summary>
    float _durationRot = 3;

    float _rotationStep = 180;

    readonly List<OrbProjectileObj> _orbProjectiles = [];
    IInstantiator _instantiator;
    IAudioService _audio;
    InGameEventsContainer _events;
    ProjectilesContainer _projectiles;
    int _turnForSpawn;
    int _orbsMade;
    bool _isSpinning;
    bool _firstOrbAbyss;

    /// <summary>Oldest first.</summary>
    public IReadOnlyList<OrbProjectileObj> Orbs => _orbProjectiles;

    public Transform OrbsParent => _orbsParent;

    void Construct(IInstantiator instantiator, IAudioService audio, InGameEventsContainer events, ProjectilesContainer projectiles)
    {
        (_instantiator, _audio) = (instantiator, audio);
        (_events, _projectiles) = (events, projectiles);
    }

    public override void Initialize(UnitBehaviour unit)
    {
        base.Initialize(unit);
        unit.OnTurnStarted += OnTurnStarted;
        unit.OnTurnEnded += OnTurnEnded;
        Owner.OnDeath += TempOrbDesactivation;
        Owner.OnRevive += TempOrbDesactivation;
        _events.OnStartWaveBattle += OnWaveStarted;

        // A resumed battle goes on in the same beat.
        _turnForSpawn = unit.GetRoundedStat(SA.TurnsCounter) % TurnsBetweenSpawns;
        SpawnOrbs(Count(SA.MunaraOrbsCurrentAmount), spawnEffect: false);
        StartOrbOrbitAnimation();
    }

    /// <summary>What a spell costs with her discount.</summary>
    public int PriceOf(StatAttribute cost) => Count(cost) - Count(SA.MunaraOrbCostNerf);

    /// <summary>Adds as many of the orbs as there is room for.</summary>
    public void SpawnOrbs(int amount, bool spawnEffect)
    {
        // With a maximum of 5 and 4 held, asking for 3 gives 1; a full ring gives 0 and leaves
        // before any sound.
        amount = Math.Min(amount, Count(SA.MunaraOrbsMaxAmount) - _orbProjectiles.Count);
        if (amount <= 0) return;

        _audio.PlaySfx(_orbSpawnSfx);
        for (var i = 0; i < amount; i++) _orbProjectiles.Add(OrbCreation(SpawnOrbHolder()));
        // New holders all start at the same point, so one effect at the last of them serves the
        // whole batch.
        if (spawnEffect) World.Effects.Play(_orbSpawnVFX, _orbProjectiles[^1].OrbHolder.Position);
        OrbHoldersPlacement();
        SaveCount();
    }

    /// <summary>Sends the oldest orbs into a spell, which takes them so many seconds.</summary>
    public IEnumerator ConsumeOrbs(int amount, float moveDelay, SpecialAttackType specialAttackType, Transform targetMerge)
    {
        _audio.PlaySfx(_orbMergeSfx);
        Unit.Animation.PlayUntilAction(Unit.Animation.SpecialAttackAnimation);
        // Runs backwards because RemoveAt shifts what lies behind: with 5 orbs and a price of 3 it
        // takes 2, 1 and 0, and the two youngest move to the front.
        for (var i = Math.Min(amount, _orbProjectiles.Count) - 1; i >= 0; i--)
        {
            var (orb, holder) = _orbProjectiles[i];
            _orbProjectiles.RemoveAt(i);
            // Must leave the holder first, which is destroyed below.
            orb.Object.SetParent(_projectiles.Object, keepWorldPlace: true);
            orb.SpecialMerge(targetMerge.Position, moveDelay, specialAttackType, NextOrbConsumeStyle());
            holder.Object.Destroy();
        }

        // Saved before the wait, so the stat is right even if the routine is stopped during the
        // merge.
        SaveCount();
        yield return Wait.Seconds(moveDelay + PauseAfterMerge);
        OrbHoldersPlacement();
    }

    public void StartOrbOrbitAnimation()
    {
        // A reset of the angle may still be running and would pull against OnUpdate.
        _orbsParent.KillTweens();
        _isSpinning = true;
    }

    public void StopOrbOrbitAnimation() => _isSpinning = false;

    public void ResetParentAngle() => _orbsParent.RotateLocalTo(0, ResetAngleSeconds);

    /// <summary>Puts every orb back at once, wherever it is, and lets the ring turn.</summary>
    public void ForceOrbsInHolder()
    {
        foreach (var (orb, _) in _orbProjectiles) orb.RestInHolder();
        OrbHoldersPlacement();
        StartOrbOrbitAnimation();
    }

    protected override void OnUpdate()
    {
        if (!_isSpinning) return;
        // By default 180 degrees in 3 seconds, so 60 a second, or 1.2 in a frame of 0.02 seconds.
        var degrees = _rotationStep / _durationRot * Clock.DeltaTime * (_clockwise ? -Unit.Forward() : Unit.Forward());
        // Keeps the angle between -180 and 180: 190 becomes -170.
        _orbsParent.LocalRotation = MathF.IEEERemainder(_orbsParent.LocalRotation + degrees, 360);
    }

    protected override void OnDestroyed()
    {
        _events.OnStartWaveBattle -= OnWaveStarted;

        // Those that are out belong to the field.
        foreach (var (orb, _) in _orbProjectiles) orb.Object.Destroy();
    }

    int Count(StatAttribute stat) => (int)Unit.GetStat(stat);

    void SaveCount() => Unit.SetStat(SA.MunaraOrbsCurrentAmount, _orbProjectiles.Count);

    /// <summary>
    /// Alternates from orb to orb and on into the next spell, so neighbours cross on opposite
    /// curves.
    /// </summary>
    bool NextOrbConsumeStyle() => _firstOrbAbyss = !_firstOrbAbyss;

    Transform SpawnOrbHolder()
    {
        var holder = World.CreateObject("OrbHolder", _orbsParent.Object).Transform;
        holder.Position = _orbsParent.Position + new Vector2(0, _orbInitialSpawnHeight);
        return holder;
    }

    OrbProjectileObj OrbCreation(Transform holder)
    {
        var orb = _instantiator.Instantiate(_orbPrefab, holder.Position, holder.Object);
        orb.SetOrbHolder(holder, _orbsMade++);
        return new OrbProjectileObj(orb, holder);
    }

    void OrbHoldersPlacement()
    {
        for (var i = 0; i < _orbProjectiles.Count; i++)
        {
            var holder = _orbProjectiles[i].OrbHolder;
            holder.KillTweens();
            // Four orbs sit at 0, 90, 180 and 270 degrees, measured on the ring itself, so it may
            // go on turning meanwhile.
            holder.MoveLocalTo(new Vector2(_orbHolderRadius, 0).Rotated(360f * i / _orbProjectiles.Count), _orbPlacementDuration);
        }
    }

    void OnTurnStarted()
    {
        if (_orbProjectiles.Count == 0) SpawnOrbs(1, spawnEffect: true);
    }

    void OnTurnEnded()
    {
        _turnForSpawn = (_turnForSpawn + 1) % TurnsBetweenSpawns;
        // A counter that starts at 0 goes to 1 and then back to 0, so orbs come at the end of the
        // second turn, the fourth and so on.
        if (_turnForSpawn == 0) SpawnBy(SA.MunaraOrbsSpawnAmount);
    }

    void OnWaveStarted()
    {
        if (!Owner.isDead) SpawnBy(SA.MunaraOrbsSpawnPerWave);
    }

    void SpawnBy(StatAttribute amount)
    {
        // Asked before spawning, since afterwards the ring may be full.
        if (_orbProjectiles.Count < Count(SA.MunaraOrbsMaxAmount)) Unit.FlashCards(amount);
        SpawnOrbs(Count(amount), spawnEffect: true);
    }

    void TempOrbDesactivation(AttackableBehaviour munara)
    {
        // The effects come first, at the places where the orbs are now; then the orbs return under
        // the ring, so that switching it off hides them too.
        foreach (var (orb, _) in _orbProjectiles) World.Effects.Play(_orbDisappearVFX, orb.Transform.Position);
        ForceOrbsInHolder();
        _orbsParent.Object.SetActive(!munara.isDead);
    }
}
