/*
 * Holds enemies with roots that stun them, strike once in each passive action and wither after a
 * number of turns. SpawnRootAndApplyStunEffect plants a root and Release undoes it; whatever one
 * sets on the enemy the other has to take back. OnPassiveActionCoroutine waits for moving roots,
 * strikes, waits again, and only then counts turns. Strikes can kill, and a death changes _roots
 * at once, so loops that may cause one run over copies.
 */
using System.Collections;
using Brimvale.Common.Audio;
using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.HeroKits.Fenna;

/// <summary>Roots seize as many enemies as Fenna has ents. They hold them for some of her turns, and squeeze them in each.</summary>
public sealed partial class DruidRootsAttackBehaviour : UnitPassiveActionBehaviour
{
    const float PauseBeforeStrike = 0.25f;
    const float StrikeSeconds = 0.3f;
    const float PauseAfterStrike = 0.65f;
    const float WitherSeconds = 0.35f;

    int _sortOrder;
    Template<DruidRootsPrefabBehaviour> _rootsPrefab;

    /// <summary>From the enemy's feet; a little lower puts the root before it.</summary>
    Vector2 _treesTrapOffset;

    /// <summary>The stun of a rooted enemy, which only its root ends.</summary>
    Template _stunEffect;

    string? _attackEffect;
    string? _rootsSpawnSound;
    string? _rootsDeathSound;
    string? _rootsAttackSound;

    /// <summary>
    /// Each entry stands for one enemy with IsRooted set, the stun applied and both handlers
    /// attached.
    /// </summary>
    readonly List<TreesTrapWithDuration> _roots = [];
    InGameEventsContainer _events;
    AttackablesContainer _attackables;
    DamageInstance.Factory _damage;
    IInstantiator _instantiator;
    IAudioService _audio;

    List<AttackableBehaviour> Enemies => _attackables.GetOpposingAttackablesByType(Unit.UnitType);

    void Construct(InGameEventsContainer events, AttackablesContainer attackables, DamageInstance.Factory damage,
        IInstantiator instantiator, IAudioService audio) =>
        (_events, _attackables, _damage, _instantiator, _audio) = (events, attackables, damage, instantiator, audio);

    public override int GetSortOrder() => _sortOrder;

    public override void Initialize(UnitBehaviour unit)
    {
        base.Initialize(unit);
        Owner.OnRevive += _ => ClearRoots();
    }

    public IEnumerator StartSpawnRootsCoroutine()
    {
        // A copy, so that the shuffle doesn't reorder the container's own list.
        var targets = Enemies.ToList();
        World.Random.Shuffle(targets);

        // Those that come with an answer to an attack would wither at her next turn, before their enemies have lost one.
        var isAnswer = !Unit.TurnInProgress;
        // An enemy already rooted still uses up its place: with three ents and one such pick, two
        // new roots appear. Fewer enemies than ents is fine, as Take stops at the end.
        foreach (var target in targets.Take((int)Unit.GetStat(SA.DruidEntAmount))) SpawnRootAndApplyStunEffect(target, isThrown: isAnswer);
        yield return null;
    }

    public override IEnumerator OnPassiveActionCoroutine()
    {
        // Clears the flag of roots that moved earlier and keeps it for thrown ones. It must come
        // before the waits: a root that lands during them sets its flag anew, and has to keep it
        // through this turn's strike and count.
        foreach (var root in _roots) root.SkipAttackCurrentTurn &= root.IsThrownRootFromEntDeathSkill;
        yield return WaitWhileMigrating();
        yield return AttackWithRoots();
        // The strikes may have killed rooted enemies and sent their roots off; these land before
        // the turns are counted.
        yield return WaitWhileMigrating();

        // The test itself counts the turn, so it must run once for each root. FindAll also gives a
        // separate list, which lets DestroySingleRoot remove from _roots.
        var withered = _roots.FindAll(root => root.UpdateTurnsCountAndCheckIfDespawn());
        withered.ForEach(DestroySingleRoot);
        if (withered.Count > 0) yield return Wait.Seconds(WitherSeconds);
    }

    protected override void OnEnabled() => _events.OnWaveOrSubWaveEnd += ClearRoots;

    protected override void OnDisabled() => _events.OnWaveOrSubWaveEnd -= ClearRoots;

    // Otherwise those whom a fallen Fenna held would stay stunned for good.
    protected override void OnDestroyed() => _roots.ToList().ForEach(root => Release(root).Object.Destroy());

    void SpawnRootAndApplyStunEffect(AttackableBehaviour target, int turnsUsed = 0, bool hasMoved = false, bool isThrown = false)
    {
        // A second root on one enemy is refused here, so callers needn't check, and IsRooted can
        // be a plain 1 or 0.
        if (!IsFree(target)) return;

        _audio.PlaySfx(_rootsSpawnSound);
        Unit.FlashCards(SA.DruidTreesTrapDuration);
        var trap = _instantiator.Instantiate(_rootsPrefab, target.Transform.Position + _treesTrapOffset, target.Object);
        trap.Initialize(target.BodyRadius, playAwake: !hasMoved);

        // A duration of 3 with one turn used leaves 2. A root that has none left still holds its
        // new enemy for one turn.
        var turns = Math.Max(1, (int)Unit.GetStat(SA.DruidTreesTrapDuration) - turnsUsed);
        _roots.Add(new TreesTrapWithDuration(trap, target, turns, isThrown) { SkipAttackCurrentTurn = isThrown || hasMoved });
        target.StatsContainer.SetAttribute(SA.IsRooted, 1);
        target.Afflict(_stunEffect, Owner, turns: 1);
        target.OnBeforeTakeDamage += ProcessLinkSkill;
        target.OnDeath += OnRootedEnemyDeath;
    }

    IEnumerator AttackWithRoots()
    {
        // A copy, for a struck enemy that dies takes its root out of _roots during the loop below.
        var striking = _roots.FindAll(root => !root.SkipAttackCurrentTurn);
        if (Unit.GetStat(SA.DruidRootsDamagePercent) <= 0 || striking.Count == 0) yield break;

        yield return Wait.Seconds(PauseBeforeStrike);
        striking.ForEach(root => root.TreesTrap.PlayAttack());
        Unit.FlashCards(SA.DruidRootsDamagePercent);
        yield return Wait.Seconds(StrikeSeconds);

        foreach (var root in striking) CreateDamageInstanceForRootsAttack(root.Target).ResolveDamage();
        yield return Wait.Seconds(PauseAfterStrike);
    }

    DamageInstance CreateDamageInstanceForRootsAttack(AttackableBehaviour target)
    {
        // This hit can't miss, ignores armor in full and isn't shared. All ready roots strike
        // together, and with sharing each strike would also spread to every other rooted enemy.
        var hit = _damage.Create(Owner, target, Unit.AttackTimes(SA.DruidRootsDamagePercent), DamageTags.SkillDamageTag);
        (hit.CanMiss, hit.CanShareDamage, hit.IgnoreArmorPercentage) = (false, false, 100);
        (hit.ImpactEffect, hit.ImpactSound) = (_attackEffect, _rootsAttackSound);
        return hit;
    }

    void ClearRoots()
    {
        // Moving roots come first: when one completes it plants itself on its heir, and the next
        // line has to catch that root too. Both lists are copied because they shrink on the way.
        _migrations.ToList().ForEach(migration => migration.Complete());
        _roots.ToList().ForEach(DestroySingleRoot);
    }

    void DestroySingleRoot(TreesTrapWithDuration root)
    {
        _audio.PlaySfx(_rootsDeathSound);
        TakeOff(root).PlayDeath();
    }

    /// <summary>Frees the enemy, and leaves the root standing by itself, since the enemy's object may be about to go.</summary>
    DruidRootsPrefabBehaviour TakeOff(TreesTrapWithDuration root)
    {
        // The place is noted before the change of parent and set again after it, so the root stays
        // where it stood.
        var (trap, place) = (Release(root), root.TreesTrap.Transform.Position);
        if (trap.IsDestroyed) return trap;

        trap.Object.SetParent(_attackables.Object);
        trap.Transform.Position = place;
        return trap;
    }

    DruidRootsPrefabBehaviour Release(TreesTrapWithDuration root)
    {
        // Usable for a destroyed enemy as well: handlers and attribute are still cleared, and only
        // the stun is left alone.
        _roots.Remove(root);
        var target = root.Target;
        target.OnBeforeTakeDamage -= ProcessLinkSkill;
        target.OnDeath -= OnRootedEnemyDeath;
        target.StatsContainer.SetAttribute(SA.IsRooted, 0);
        if (!target.IsDestroyed) target.StatusEffects.RemoveEffect(target.StatusEffects.GetEffectType(_stunEffect));
        return root.TreesTrap;
    }

    /// <summary>
    /// A dead enemy is never free, so a root can't pass to one that falls in the same moment.
    /// </summary>
    static bool IsFree(AttackableBehaviour enemy) => AttackableBehaviour.IsAlive(enemy) && enemy.GetStat(SA.IsRooted) <= 0;

    sealed class TreesTrapWithDuration(DruidRootsPrefabBehaviour treesTrap, AttackableBehaviour target, int turnDuration, bool isThrown)
    {
        public bool IsThrownRootFromEntDeathSkill => isThrown;
        public DruidRootsPrefabBehaviour TreesTrap => treesTrap;
        public AttackableBehaviour Target => target;
        public int TurnsAlive { get; private set; }

        /// <summary>It neither strikes nor counts a turn: one that has moved for the rest of this, a thrown one in her next.</summary>
        public bool SkipAttackCurrentTurn { get; set; }

        public bool UpdateTurnsCountAndCheckIfDespawn()
        {
            // With a duration of 2 the first call counts to 1 and keeps the root, the second
            // reaches 2 and lets it wither. A skipped turn only clears the flag, so the root lasts
            // one call longer.
            if (!SkipAttackCurrentTurn) return ++TurnsAlive >= turnDuration;
            SkipAttackCurrentTurn = false;
            return false;
        }
    }
}
