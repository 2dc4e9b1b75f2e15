/*
 * Listens for hits that are about to be resolved and for the swings of enemies, and turns them
 * into blocks and counter-attacks. Initialize subscribes to both, and Watch and Forget keep the
 * swing subscriptions in step with the enemies on the field. Each hit on him is first offered to
 * the block that suits its source; then the counter-attack is rolled, and it receives the block's
 * result to wait for. Damage that he deals in return is built here as skill damage.
 */
using System.Collections;
using Brimvale.Common.Audio;
using Brimvale.Features.Battle.Projectiles;
using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.HeroKits.Yasuhiro;

/// <summary>Yasuhiro's answers to attacks: he parries blades, bats shots away, and strikes back. It does nothing in his own turn.</summary>
public sealed partial class SamuraiBlockAndCounterAttackBehaviour : UnitAttackAction
{
    InGameEventsContainer _events;
    ProjectilesContainer _projectiles;
    DamageInstance.Factory _damage;
    IAudioService _audio;

    AttackableBehaviour Hero => Unit.GetAttackable();
    List<AttackableBehaviour> Enemies => _attackablesContainer.GetOpposingAttackablesByType(Unit.UnitType);

    /// <summary>He is striking back already: with this skill, or with a whole turn that his gear gives him.</summary>
    bool IsStrikingBack => IsHeroCounterAttacking || Unit.IsAnswering;

    /// <summary>
    /// Asked at the start of a swing and again at the hit, since he can be stunned or killed
    /// between the two.
    /// </summary>
    bool CanAnswer => !Hero.isDead && !Unit.IsUnitStunned();

    void Construct(InGameEventsContainer events, ProjectilesContainer projectiles, DamageInstance.Factory damage, IAudioService audio)
    {
        _events = events;
        _projectiles = projectiles;
        _damage = damage;
        _audio = audio;
    }

    public override void Initialize(UnitBehaviour unit)
    {
        base.Initialize(unit);
        _events.OnBeforeDamageInstanceResolved += OnBeforeDamageInstanceResolved;
        _attackablesContainer.OnAliveAttackableAdded += Watch;
        _attackablesContainer.OnAliveAttackableRemoved += Forget;
        // Enemies that are on the field already are not announced as added, so they are watched
        // from here.
        Enemies.ForEach(Watch);
    }

    protected override void OnDestroyed()
    {
        // Without a unit, Initialize has not run and there is nothing to unsubscribe.
        if (Unit == null) return;

        _events.OnBeforeDamageInstanceResolved -= OnBeforeDamageInstanceResolved;
        _attackablesContainer.OnAliveAttackableAdded -= Watch;
        _attackablesContainer.OnAliveAttackableRemoved -= Forget;
        Enemies.ForEach(Forget);
    }

    /// <summary>
    /// A missing attacker gives null, and null &gt; 0 is false, so a hit without a source is
    /// treated like a shot.
    /// </summary>
    static bool HasSword(AttackableBehaviour? attacker) => attacker?.GetStat(SA.SwordAttack) > 0;

    void Watch(AttackableBehaviour other)
    {
        // The event reports both sides, and some attackables have no unit behaviour that could
        // announce a swing.
        if (other.UnitType != Unit.UnitType && other.TryGetUnitBehaviour(out var enemy))
            enemy.OnPerformAttackStart += OnEnemyPerformAttackStart;
    }

    void Forget(AttackableBehaviour other)
    {
        // An enemy that leaves in mid-swing never lands its hit, and its entry would otherwise
        // remain.
        _enemiesToParry.RemoveAll(each => each == other);
        if (other.TryGetUnitBehaviour(out var enemy)) enemy.OnPerformAttackStart -= OnEnemyPerformAttackStart;
    }

    void OnBeforeDamageInstanceResolved(DamageInstance hit)
    {
        // Only normal damage is answered. His own counter-attacks carry the skill tag, so two
        // fighters with this behaviour do not answer each other without end.
        if (hit.Target != Hero || !CanAnswer || !hit.ContainsDamageTag(DamageTags.NormalDamageTag)) return;

        var block = HasSword(hit.Source) ? ProcessMeleeBlock(hit) : ProcessRangeBlock(hit);
        // Rolled apart from the block: a hit may be blocked, countered, both or neither. It comes
        // after the block, which must cancel the damage before the hit is resolved.
        if (!World.Random.RollChance(Unit.GetStat(SA.SamuraiChanceToCounterAttack)) || hit.Source is not { } attacker) return;

        // The attacker's turn waits for as long as this mark is on it.
        attacker.BeginCounterAttack(this);
        StartRoutine(ProcessCounterAttack(attacker, after: block));
    }

    DamageInstance CreateDamageInstance(AttackableBehaviour target, BigFloat damage) =>
        _damage.Create(Hero, target, damage, DamageTags.SkillDamageTag);

    /// <summary>
    /// The flight runs on the projectile, and the caller is held until it ends, which is what lets
    /// an explosion follow the impact.
    /// </summary>
    IEnumerator Fire(ProjectileBehaviour projectile, AttackableBehaviour target, BigFloat damage)
    {
        projectile.InitializeProjectile(new ProjectileData(CreateDamageInstance(target, damage), target.UnitType));
        yield return projectile.StartRoutine(projectile.FireAtTarget(target));
    }
}
