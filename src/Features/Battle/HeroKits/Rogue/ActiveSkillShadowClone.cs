/*
 * Raises the hero's shadows in his first attack after a reset and lets those still listed throw in
 * later ones. OnAttackCoroutine runs the volley before it spawns, so shadows that have just risen
 * do not throw in the same turn. The start or end of a wave and a revival go through Reset, which
 * clears shadows and counters and, if he lives, brings him home. RogueShadowSwap works on the same
 * list: it picks a shadow, spends it and may raise another through SpawnShadowClone.
 */
using System.Collections;
using Brimvale.Common.Audio;
using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.HeroKits.Rogue;

/// <summary>Rogue's shadows rise in a fight's first turn and throw in every later one. They take no turns and are no targets.</summary>
public sealed class ActiveSkillShadowClone : UnitActionBehaviour
{
    const float SecondsBetweenThrows = 0.05f;
    const float PauseAfterVolley = 0.75f;

    Template _shadowClonePrefab;

    /// <summary>Where shadows stand: forward and up from his place in the formation.</summary>
    List<Vector2> _spawnPointsList = [];

    string? _puffEffect;
    string? _shadowCloneApearSFX;
    string? _volleySound;

    readonly List<ShadowClone> _shadowClonesList = [];
    InGameEventsContainer _events;
    AttackablesContainer _attackables;
    IAudioService _audio;
    Vector2? _home;
    bool _canSpawn = true;
    int _currentShadowCloneCount;

    public RogueShadowCloneUI RogueShadowCloneUI { get; set; }

    /// <summary>The shadows that have risen in this fight, with those that are spent.</summary>
    public int ClonesSpawned { get; private set; }

    List<AttackableBehaviour> Enemies => _attackables.GetOpposingAttackablesByType(Unit.UnitType);

    BigFloat Amount => Unit.GetStat(SA.RogueShadowCloneAmount);

    void Construct(InGameEventsContainer events, AttackablesContainer attackables, IAudioService audio)
    {
        _events = events;
        _attackables = attackables;
        _audio = audio;
    }

    public override void Initialize(UnitBehaviour unit)
    {
        base.Initialize(unit);
        _events.OnWaveOrSubWaveStart += Reset;
        _events.OnWaveOrSubWaveEnd += Reset;
        Owner.OnDeath += _ => RemoveAllClones();
        Owner.OnRevive += _ => Reset();
        unit.WatchStat(SA.RogueShadowCloneAmount, RefreshIcons);
        RefreshIcons(Amount);
    }

    public IReadOnlyList<ShadowClone> GetShadowCloneList() => _shadowClonesList;

    public override IEnumerator OnAttackCoroutine()
    {
        if (Unit.GetStat(SA.RogueShadowCloneAttack) > 0) yield return Volley();
        if (!_canSpawn) yield break;

        _canSpawn = false;
        // Amount and Enemies are read anew for each shadow, since a frame passes in between. If
        // the enemies run out, the rest stay unraised, as _canSpawn is already off.
        for (var i = 0; i < Amount && Enemies.Count > 0; i++)
        {
            SpawnShadowClone(null);
            yield return null;
        }
    }

    /// <param name="position">None for the next free place.</param>
    public void SpawnShadowClone(Vector2? position)
    {
        // Only shadows can lead him away from his place, so he is still there when the first one rises.
        _home ??= Unit.Transform.Position;
        ClonesSpawned++;

        var card = new UnitWithStats(Unit.UnitCardWithStats.UnitDefinitionId, ShadowCloneStats.CopyFrom(Unit));
        var clone = Unit.UnitSpawner.SpawnUnit(_shadowClonePrefab, card, Unit.UnitType, Unit.UnitAttackType, destroyedOnDeath: true,
            setInUnitsContainer: false, setInAttackablesContainer: false).GetComponent<ShadowClone>()!;
        // A given position uses up no spawn point. Otherwise the factor mirrors the point to the
        // side he faces: with Forward() at -1, (1, 0.5) becomes (-1, 0.5) from his home.
        clone.Rise(position ?? _home.Value + TakeSpawnPoint() * new Vector2(Unit.Forward(), 1));
        _shadowClonesList.Add(clone);

        _audio.PlaySfx(_shadowCloneApearSFX);
        Unit.FlashCards(SA.RogueShadowCloneAmount);
        RogueShadowCloneUI.TurnOffToggles();
    }

    public void DestroyShadowClone(ShadowClone clone)
    {
        // The blow and the end of a swap can both spend the same shadow; Remove succeeds once, so
        // it dissolves once. ClonesSpawned is not lowered.
        if (_shadowClonesList.Remove(clone)) clone.Dissolve();
    }

    protected override void OnDestroyed()
    {
        _events.OnWaveOrSubWaveStart -= Reset;
        _events.OnWaveOrSubWaveEnd -= Reset;
        _shadowClonesList.ForEach(clone => clone.Object.Destroy());
    }

    IEnumerator Volley()
    {
        if (_shadowClonesList.Count == 0 || Enemies.Count == 0) yield break;

        _audio.PlaySfx(_volleySound);
        Unit.FlashCards(SA.RogutShadowCloneDamageIncrease);
        // Goes over a copy, because the list may change during the waits, and changing a list
        // under foreach throws.
        foreach (var clone in _shadowClonesList.ToArray())
        {
            if (Enemies.Count == 0) break;

            clone.ThrowAt(World.Random.Pick(Enemies));
            yield return Wait.Seconds(SecondsBetweenThrows);
        }

        yield return Wait.Seconds(PauseAfterVolley);
    }

    /// <summary>
    /// The first shadows take the points in order, later ones a random one: with three points, the
    /// fourth call draws any of them.
    /// </summary>
    Vector2 TakeSpawnPoint() => _currentShadowCloneCount < _spawnPointsList.Count
        ? _spawnPointsList[_currentShadowCloneCount++]
        : World.Random.Pick(_spawnPointsList);

    void RefreshIcons(BigFloat amount) => RogueShadowCloneUI.SetShadowClonesIcons((int)amount);

    void RemoveAllClones()
    {
        _shadowClonesList.ForEach(clone => clone.Dissolve());
        _shadowClonesList.Clear();
    }

    void Reset()
    {
        RemoveAllClones();
        (_canSpawn, _currentShadowCloneCount, ClonesSpawned) = (true, 0, 0);
        RogueShadowCloneUI.TurnOnAllToggles();
        // While dead he keeps _home, so that the Reset on his revival can still bring him back.
        if (!Owner.isDead) ReturnHome();
    }

    void ReturnHome()
    {
        if (_home is { } home && home != Unit.Transform.Position)
        {
            Owner.PlayEffect(_puffEffect);
            Unit.Transform.Position = home;
            Owner.PlayEffect(_puffEffect);
        }

        _home = null;
    }
}
