/*
 * Adds three reactions to the basic roots. ProcessLinkSkill hears damage to a rooted enemy and
 * passes a share to the others; OnRootedEnemyDeath moves the root to a free enemy or destroys it;
 * ThrowRootsAtAttackerAfterEntDeath roots an ent's killer. A root on the move is in _migrations
 * and not in _roots, and WaitWhileMigrating holds back strikes and turn counting until it has
 * landed.
 */
using System.Collections;
using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.HeroKits.Fenna;

// What cards and perks add: roots share hits, creep on from the fallen, and seize whoever fells an ent.
public sealed partial class DruidRootsAttackBehaviour
{
    const float LinkSeconds = 0.075f;
    const float MigrateSeconds = 0.25f;

    string? _linkEffect;

    readonly List<Tween> _migrations = [];

    public void SubscribeOnEntDeath(UnitBehaviour ent)
    {
        // It listens to damage rather than to death, because the hit names the killer.
        if (Unit.GetStat(SA.DruidTreeEntThrowsRootsAtTheEnemy) > 0)
            ent.GetAttackable().OnAfterTakeDamage += ThrowRootsAtAttackerAfterEntDeath;
    }

    void ThrowRootsAtAttackerAfterEntDeath(DamageInstance hit)
    {
        if (hit.Target.GetHealth() <= 0 && hit.Source is { } killer && killer.UnitType != Unit.UnitType)
            SpawnRootAndApplyStunEffect(killer, isThrown: true);
    }

    void ProcessLinkSkill(DamageInstance hit)
    {
        Unit.FlashCards(SA.BonusDamageToRootedUnit);
        var share = Unit.GetStat(SA.DruidRootsLinkDamagePercent) / 100;
        if (share <= 0 || !hit.CanShareDamage) return;

        foreach (var root in _roots.FindAll(root => root.Target != hit.Target))
        {
            // A hit of 200 at 25 percent gives each other rooted enemy 50. Sharing is switched off
            // for it below, or the receiver's own handler would pass it on again without end.
            var shared = _damage.Create(hit.Source, root.Target, hit.Damage * share, DamageTags.SkillDamageTag);
            (shared.CanMiss, shared.CanShareDamage, shared.CanBonusDamageToRooted) = (false, false, false);
            (shared.DamageColor, shared.ImpactEffect, shared.ImpactSound) = (BattleColors.Notice, _linkEffect, _rootsAttackSound);
            StartRoutine(LinkRootsAttack(root, shared));
        }
    }

    IEnumerator LinkRootsAttack(TreesTrapWithDuration root, DamageInstance shared)
    {
        yield return WaitWhileMigrating();
        Unit.FlashCards(SA.DruidRootsLinkDamagePercent);
        root.TreesTrap.PlayLinkAttack();
        yield return Wait.Seconds(LinkSeconds);
        // Asked again, since another root may have set off during the short wait.
        yield return WaitWhileMigrating();
        shared.ResolveDamage();
    }

    void OnRootedEnemyDeath(AttackableBehaviour fallen)
    {
        if (_roots.Find(root => root.Target == fallen) is not { } root) return;

        var heir = AttackablesContainer.Closest(Enemies.Where(IsFree), fallen.Transform.Position);
        if (heir != null && Unit.GetStat(SA.DruidShareRootsAfterDeath) > 0) Migrate(root, heir);
        else DestroySingleRoot(root);
    }

    void Migrate(TreesTrapWithDuration root, AttackableBehaviour heir)
    {
        // Freed at once, because the root hangs on the fallen enemy's object and would go with it.
        var trap = TakeOff(root);
        trap.PlayMigrate();
        var migration = trap.Transform.MoveTo(heir.Transform.Position + _treesTrapOffset, MigrateSeconds);
        _migrations.Add(migration);
        migration.OnComplete(() =>
        {
            _migrations.Remove(migration);
            trap.Object.Destroy();
            // The heir may have died or been rooted meanwhile; then the call does nothing and the
            // root is lost. The turns already served go along.
            if (!IsDestroyed) SpawnRootAndApplyStunEffect(heir, root.TurnsAlive, hasMoved: true);
        });
    }

    IEnumerator WaitWhileMigrating()
    {
        while (_migrations.Count > 0) yield return null;
    }
}
