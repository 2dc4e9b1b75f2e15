/*
 * Marks one random enemy and changes the hits that it takes. OnAttackCoroutine picks the enemy and
 * shows the seal, while two damage events do the work: before a hit is resolved it is made certain
 * and critical, and afterwards its source is healed. MarkedEnemy is what links them, so the mark
 * works even where no seal is shown. ClearDeathMark ends it when the level is cleared, when this
 * component is destroyed, or just before a new mark.
 */
using System.Collections;
using Brimvale.Common.Audio;
using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.HeroKits.Yasuhiro;

/// <summary>Yasuhiro seals one enemy's fate: no hit on it misses, every strike is critical, and whoever hurts it is healed.</summary>
public sealed class SamuraiDeathMarkSkill : UnitActionBehaviour
{
    int _sortOrder = 99999;
    UnitClip _pointKatanaAtEnemyAnimation;
    Template<DeathMarkSeal> _deathMarkPrefab;
    string? _deathMarkAppearSound;

    InGameEventsContainer _events;
    AttackablesContainer _attackables;
    IInstantiator _instantiator;
    IAudioService _audio;
    DeathMarkSeal? _seal;

    /// <summary>
    /// Keeps a dead enemy until ClearDeathMark runs, so check that it is alive before using it.
    /// </summary>
    public AttackableBehaviour? MarkedEnemy { get; private set; }

    List<AttackableBehaviour> Enemies => _attackables.GetOpposingAttackablesByType(Unit.UnitType);

    void Construct(InGameEventsContainer events, AttackablesContainer attackables,
        IInstantiator instantiator, IAudioService audio)
    {
        _events = events;
        _attackables = attackables;
        _instantiator = instantiator;
        _audio = audio;
    }

    public override int GetSortOrder() => _sortOrder;

    public override bool CanUse() => base.CanUse() && Enemies.Count > 0;

    public override IEnumerator OnAttackCoroutine()
    {
        // A living marked enemy keeps its mark, so there is one mark at a time. The stat acts as a
        // switch: 0 or less turns the skill off.
        if (Unit.GetStat(SA.SamuraiDeathMark) <= 0 || AttackableBehaviour.IsAlive(MarkedEnemy) || Enemies.Count == 0) yield break;

        // Removes the seal of an earlier enemy that has died, before the reference to it is
        // overwritten.
        ClearDeathMark();
        // Set ahead of the clip, so hits that land while he is still pointing are already changed,
        // though no seal throbs yet.
        MarkedEnemy = World.Random.Pick(Enemies);
        Unit.Animation.PlayToIdleAnimation(_pointKatanaAtEnemyAnimation, isBonusAction: false, out var callbackTime, out var clipTime);
        yield return Wait.Seconds(callbackTime);

        // The enemy can die during the wait. The skill then ends without a seal, and its next use
        // picks another enemy.
        if (!AttackableBehaviour.IsAlive(MarkedEnemy)) yield break;

        ShowSeal(MarkedEnemy);
        // Waits out the rest of the clip: with a callback at 0.5 of 1.2 seconds, another 0.7.
        yield return Wait.Seconds(clipTime - callbackTime);
    }

    /// <summary>
    /// Tied to being enabled: while this is disabled the mark stays but changes no hit.
    /// </summary>
    protected override void OnEnabled()
    {
        _events.OnBeforeDamageInstanceResolved += ProcessDamageInstanceToAffectedEnemy;
        _events.OnAfterDamageInstanceResolved += LifeStealOnAffectedEnemy;
        _events.OnLevelCleared += ClearDeathMark;
    }

    protected override void OnDisabled()
    {
        _events.OnBeforeDamageInstanceResolved -= ProcessDamageInstanceToAffectedEnemy;
        _events.OnAfterDamageInstanceResolved -= LifeStealOnAffectedEnemy;
        _events.OnLevelCleared -= ClearDeathMark;
    }

    protected override void OnDestroyed() => ClearDeathMark();

    // A heal is a hit below zero; the mark must neither double it nor hurt the healer.
    bool HurtsMarkedEnemy(DamageInstance hit) => hit.Target == MarkedEnemy && hit.Damage > 0;

    void ProcessDamageInstanceToAffectedEnemy(DamageInstance hit)
    {
        if (!HurtsMarkedEnemy(hit)) return;

        hit.CanMiss = false;
        hit.WillBeCrit = true;
        var isUltra = World.Random.RollChance(Unit.GetStat(SA.SamuraiDeathMarkUltraCritChance));
        // The multiplier is a percentage, so 300 triples the damage. This happens before the hit
        // is resolved and comes on top of the critical strike.
        if (isUltra) hit.Damage *= Unit.GetStat(SA.SamuraiDeathMarkUltraCritMultiplier) / 100;
        _seal?.Throb(isUltra);
    }

    void LifeStealOnAffectedEnemy(DamageInstance hit)
    {
        // Heals whoever dealt the hit, not just Yasuhiro: 50 damage at 20 percent gives back 10. A
        // source that is missing or dead gets nothing.
        if (HurtsMarkedEnemy(hit) && AttackableBehaviour.IsAlive(hit.Source))
            hit.Source.HealQuietly(hit.Damage * Unit.GetStat(SA.SamuraiDeathMarkLifeStealPercent) / 100);
    }

    void ShowSeal(AttackableBehaviour enemy)
    {
        _audio.PlaySfx(_deathMarkAppearSound);

        // The switch is a base value, which does not tell what card has set it.
        Unit.FlashCards(SA.SamuraiDeathMarkUltraCritChance);
        // An enemy without an overhead canvas gets no seal. _seal then stays null, which is why
        // its users check for it.
        if (enemy.TryGetUnitBehaviour(out var unit) && unit.CanvasOffsetBehaviour is { } overhead)
            _seal = _instantiator.Instantiate(_deathMarkPrefab, overhead.Content);
    }

    /// <summary>
    /// Also runs when nothing is marked, so each step has to cope with null.
    /// </summary>
    void ClearDeathMark()
    {
        _seal?.Object.Destroy();
        _seal = null;
        MarkedEnemy = null;
    }
}
