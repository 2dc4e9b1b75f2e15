/*
 * Runs a volley in two halves. PerformAttack waits in ShootOrbs until the launched orbs have
 * struck and risen, then starts SendComeBackSignal without waiting for it, so the attack can end
 * while the orbs fly home. In a volley that runs through, the ring stands still from the first
 * shot until the orbs are back in their holders; the next volley stops a homecoming that is still
 * under way. Orbs stay in the manager's list while they are out, and _areOrbsOut tells
 * OnAttackCleanup whether a volley was broken off.
 */
using System.Collections;
using Brimvale.Features.Battle.Projectiles;
using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.HeroKits.Munara;

/// <summary>Munara's attack: every orb in turn flies at the nearest enemy. They come home while the fight goes on.</summary>
public sealed class MunaraOrbSystemAction : UnitAttackAction
{
    const float OrbDamageMultiplierBalancing = 2;
    /// <summary>
    /// One or two orbs deal her full attack each, as 2 / 1.6 is cut to 1; three deal 2 / 2.2, about
    /// 0.91 each, and five about 0.59.
    /// </summary>
    const float DamageLossPerOrb = 0.6f;
    const float SplashRadius = 10;
    const float ReturnStartAngle = 5;
    const float SecondsBetweenReturns = 0.1f;

    /// <summary>Shown when an orb becomes a splash.</summary>
    public string? Icon;

    MunaraOrbManager _orbManager;
    int _sortOrder;
    Ease _shootOrbEase;

    /// <summary>The seconds of an orb's flight back to the ring.</summary>
    float _speedComeBack;

    /// <summary>The seconds between two orbs.</summary>
    float _delayOrbShoot;

    ProjectilesContainer _projectilesContainer;
    DamageInstance.Factory _damageInstanceFactory;
    Routine? _comeBack;
    bool _areOrbsOut;

    void Construct(ProjectilesContainer projectiles, DamageInstance.Factory damage) =>
        (_projectilesContainer, _damageInstanceFactory) = (projectiles, damage);

    /// <summary>The share of her attack that each of so many orbs deals.</summary>
    public static float GetOrbDamageMultiplier(int orbCount) =>
        orbCount < 1 ? 1 : Maths.Clamp01(OrbDamageMultiplierBalancing / (1 + DamageLossPerOrb * (orbCount - 1)));

    public override int GetSortOrder() => _sortOrder;

    public override bool CanUse() => _orbManager.Orbs.Count > 0 && base.CanUse();

    protected override IEnumerator PerformAttack()
    {
        Unit.Animation.PlayUntilAction(Unit.Animation.AttackAnimationTransition);
        Unit.OnPerformAttackStart(this);
        yield return ShootOrbs();
        Unit.OnPerformedAttackEnd(Target);
        yield return base.PerformAttack();
    }

    // A volley that was cut short; at her death the orbs vanish where they are.
    protected override void OnAttackCleanup()
    {
        if (_areOrbsOut && !Owner.isDead) _orbManager.ForceOrbsInHolder();
        _areOrbsOut = false;
    }

    IEnumerator ShootOrbs()
    {
        // Left running, the old homecoming could set the ring turning in the middle of this
        // volley.
        _comeBack?.Stop();
        _areOrbsOut = true;
        _orbManager.StopOrbOrbitAnimation();

        List<Routine> flights = [];
        // A copy, since the list may change during the waits.
        foreach (var (orb, _) in _orbManager.Orbs.ToArray())
        {
            // The target is sought anew for each orb; with none left, the orb stays in its holder.
            if (GetTarget() is not { } target) continue;
            flights.Add(ShootOrb(orb, Target = target));
            yield return Wait.Seconds(_delayOrbShoot);
        }

        // The flights already run side by side; this only waits until the last has ended.
        foreach (var flight in flights) yield return flight;
        _areOrbsOut = false;
        _orbManager.ResetParentAngle();
        _comeBack = StartRoutine(SendComeBackSignal());
    }

    Routine ShootOrb(MunaraOrbProjectile orb, AttackableBehaviour target)
    {
        orb.IsSplash = World.Random.RollChance(Unit.GetStat(SA.MunaraSplashChance));
        if (orb.IsSplash)
        {
            orb.SplashRadius = SplashRadius;
            Unit.PassiveSkillIconSpawner?.SpawnIcon(Icon);
            Unit.FlashCards(SA.MunaraSplashChance);
        }

        orb.InitializeProjectile(new ProjectileData(CreateDamageInstance(target), target.UnitType));
        orb.MoveEase = _shootOrbEase;
        orb.Object.SetParent(_projectilesContainer.Object, keepWorldPlace: true);
        return orb.FireTargetAndComeBack(target, Unit, (int)Unit.GetStat(SA.MunaraStunChance));
    }

    DamageInstance CreateDamageInstance(AttackableBehaviour target) => _damageInstanceFactory.Create(
        Owner, target, Unit.GetAttack() * GetOrbDamageMultiplier(_orbManager.Orbs.Count), DamageTags.NormalDamageTag);

    IEnumerator SendComeBackSignal()
    {
        var place = 0;
        // Holders at 0, 90, 180 and 270 degrees give 355, 85, 175 and 265, so they are called in
        // the order 0, 270, 180, 90; adding 720 keeps a negative angle from giving a negative
        // remainder.
        var inOrder = _orbManager.Orbs.OrderByDescending(each => (each.OrbHolder.LocalPosition.Degrees() - ReturnStartAngle + 720) % 360);
        foreach (var (orb, _) in inOrder)
        {
            place++;
            if (!orb.HasComeBackCompleted) orb.ComeBack(_orbManager.OrbsParent, SecondsBetweenReturns * place, _speedComeBack);
        }

        while (!_orbManager.Orbs.All(each => each.Orb.HasComeBackCompleted)) yield return null;
        _orbManager.StartOrbOrbitAnimation();
    }
}
