/*
 * Plays out one answer to a hit, from the wait for the block to the release of the attacker.
 * ProcessCounterAttack is started once for each hit that is to be answered, and gives way if he is
 * striking back already when its wait ends. StrikeBack then spends the projectile stat on a cut,
 * for an attacker with a sword, and on kunais, each of which flies in a routine of its own.
 */
using System.Collections;
using Brimvale.Common.Localization;
using Brimvale.Features.Battle.Projectiles;
using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.HeroKits.Yasuhiro;

// The counter-attack: a cut for those within reach, then a fan of kunais over all enemies.
public sealed partial class SamuraiBlockAndCounterAttackBehaviour
{
    const float PauseAfterCut = 0.1f;
    const float SecondsBetweenKunais = 0.015f;

    /// <summary>The kunai.</summary>
    Template<ProjectileBehaviour> _projectilePrefab;

    /// <summary>The kunai while it is an explosive one.</summary>
    Template<ProjectileBehaviour> _projectileExplosivePrefab;

    SamuraiExplosiveKunaisBehaviour _explosion;

    /// <summary>His throwing hand: forward and up from his feet.</summary>
    Vector2 _kunaiSpawnPoint;

    /// <summary>Seconds in which he is seen to take an unblocked hit before he answers it.</summary>
    float _flinchSeconds;

    UnitClip _counterAttackMelee;
    UnitClip _counterAttackRange;

    StringWithTranslation _counterAttackTemplate;

    /// <summary>
    /// True while StrikeBack runs. It keeps a second answer from overlapping the first, and
    /// SamuraiAutoAttack waits for it to fall before it starts.
    /// </summary>
    public bool IsHeroCounterAttacking { get; private set; }

    IEnumerator ProcessCounterAttack(AttackableBehaviour attacker, object? after)
    {
        // An unblocked hit passes null and is followed by the flinch. The state is checked after
        // this wait, since he or the enemies may have died in it.
        yield return after ?? Wait.Seconds(_flinchSeconds);

        if (!Hero.isDead && !IsStrikingBack && Enemies.Count > 0)
        {
            IsHeroCounterAttacking = true;
            Unit.ShowUnitEventText(_counterAttackTemplate);
            Unit.FlashCards(SA.SamuraiChanceToCounterAttack);
            yield return StrikeBack(attacker);
            IsHeroCounterAttacking = false;
        }
        // Stands outside the condition, because the caller has marked the attacker in any case and
        // its turn would go on waiting for the mark.
        attacker.EndCounterAttack(this);
    }

    IEnumerator StrikeBack(AttackableBehaviour attacker)
    {
        var kunais = (int)Unit.GetStat(SA.SamuraiCounterAttackProjectileAmount);
        if (HasSword(attacker))
        {
            // The cut takes the place of one kunai, even if the attacker is dead by now. A stat of
            // 4 means a cut and three kunais against a sword, but four kunais against a shooter.
            kunais--;
            if (AttackableBehaviour.IsAlive(attacker)) yield return Cut(attacker);
        }
        if (kunais <= 0 || Hero.isDead || Enemies.Count == 0) yield break;

        Unit.FlashCards(SA.SamuraiCounterAttackProjectileAmount);
        yield return Unit.Animation.PlayUntilAction(_counterAttackRange);
        if (!Hero.isDead) yield return InstantiateAndFireProjectilesAtEnemies(kunais);
    }

    IEnumerator Cut(AttackableBehaviour attacker)
    {
        yield return Unit.Animation.PlayUntilAction(_counterAttackMelee);
        if (Hero.isDead) yield break;

        CreateDamageInstance(attacker, Unit.GetAttack()).ResolveDamage();
        yield return Wait.Seconds(PauseAfterCut);
    }

    IEnumerator InstantiateAndFireProjectilesAtEnemies(int projectilesAmount)
    {
        // Works on a copy, so that the order stays fixed while enemies die between the throws.
        var targets = Enemies.ToArray();
        World.Random.Shuffle(targets);
        for (var i = 0; i < projectilesAmount && targets.Length > 0; i++)
        {
            // Goes round the shuffled targets: five kunais on three enemies take 0, 1, 2, 0, 1.
            // The flight is not waited for, so the kunais follow each other at 0.015 seconds.
            StartRoutine(SpawnAndFireProjectileAtTarget(targets[i % targets.Length]));
            yield return Wait.Seconds(SecondsBetweenKunais);
        }
    }

    IEnumerator SpawnAndFireProjectileAtTarget(AttackableBehaviour target)
    {
        if (target.IsDestroyed) yield break;

        // Read once, so that a kunai that looks explosive also explodes, whatever happens to the
        // stat in flight.
        var isExplosive = Unit.GetStat(SA.SamuraiExplosiveKunaiDamage) > 0;
        var hand = Unit.GetPointOnBody(_kunaiSpawnPoint) + new Vector2(0, World.Random.Range(-0.1f, 0.18f));
        // Noted before the throw, as the target may be gone when the kunai lands and the explosion
        // still needs a place.
        var spot = target.Transform.Position;
        yield return Fire(_projectiles.Create(isExplosive ? _projectileExplosivePrefab : _projectilePrefab, hand), target,
            Unit.GetAttack());

        if (isExplosive) _explosion.ExplodeKunaiAndDealDamage(spot);
    }
}
