/*
 * Sends a bolt from Fenna to the closest living ent, from there to the closest one left, and so on
 * until each has been visited. OnAttackCoroutine drives the chain and waits for each flight. On
 * arrival ShootProjectileFromSourceToTarget heals the ent and starts DealDamage, which runs on
 * beside the next jump. Stamps are independent, so an enemy near two ents can be hit by both.
 */
using System.Collections;
using Brimvale.Features.Battle.Projectiles;
using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.HeroKits.Fenna;

/// <summary>By chance a bolt of sap jumps from Fenna through all her ents; each is healed, and stamps on the enemies around it.</summary>
public sealed class DruidNaturesEmbraceAttackBehaviour : CastSkillAction
{
    const float PauseBefore = 0.05f;
    const float CastSeconds = 0.3f;
    const float BetweenJumps = 0.15f;
    const float StampSeconds = 0.22f;
    const float PauseAfter = 0.375f;
    static readonly Vector2 BoltHeight = new(0, 0.75f);
    static readonly Vector2 Oval = new(2.1f, 1.6f);

    UnitClip _castSkill;
    UnitClip _entStampClip;
    Template<ProjectileBehaviour> _healProjectile;
    string? _healEffect;

    /// <summary>Shows the oval; its blow lands <see cref="StampSeconds"/> in.</summary>
    string _damageCircleEffect;

    string? _naturesEmbraceSound;
    string? _stampSound;

    DruidTreeEntsController Ents => field ??= GetComponent<DruidTreeEntsController>()!;

    /// <summary>
    /// The roll comes before the look for ents, so a random number is drawn even when none is
    /// alive.
    /// </summary>
    public override bool CanUse() =>
        base.CanUse() && World.Random.RollPercent(Unit.GetStat(SA.DruidNaturesEmbraceChance)) && Ents.AnyEntAlive();

    public override IEnumerator OnAttackCoroutine()
    {
        yield return Wait.Seconds(PauseBefore);
        Unit.Animation.PlayUntilAction(_castSkill);
        Unit.FlashCards(SA.DruidNaturesEmbraceChance);
        yield return Wait.Seconds(CastSeconds);

        _audioService.PlaySfx(_naturesEmbraceSound);
        var (from, left) = (Unit, Ents.GetAliveEntsList());
        while (FindClosestEnt(from, left) is { } next)
        {
            // Taken out before the flight, so no ent is visited twice and the loop comes to an
            // end.
            left.Remove(next);
            yield return ShootProjectileFromSourceToTarget(from, next);
            // The jump that starts at Fenna has no pause after it; later ones have.
            if (from != Unit) yield return Wait.Seconds(BetweenJumps);
            from = next;
        }

        // Longer than StampSeconds, so the last stamp has time to land before the attack ends.
        yield return Wait.Seconds(PauseAfter);
    }

    /// <summary>
    /// MinBy gives null for an empty list, which ends the chain. Squared distances sort the same
    /// way as true ones.
    /// </summary>
    static UnitBehaviour? FindClosestEnt(UnitBehaviour reference, List<UnitBehaviour> ents) =>
        ents.MinBy(ent => Vector2.DistanceSquared(ent.Transform.Position, reference.Transform.Position));

    IEnumerator ShootProjectileFromSourceToTarget(UnitBehaviour source, UnitBehaviour target)
    {
        var bolt = _projectilesContainer.Create(_healProjectile, source.Transform.Position + BoltHeight);
        yield return bolt.StartRoutine(bolt.FireAtPositionFake(target.Transform.Position + BoltHeight));

        var ent = target.GetAttackable();
        // An ent may die while the bolt is on its way. It then gets no heal and no stamp, but the
        // chain still goes on from its place.
        if (!AttackableBehaviour.IsAlive(ent)) yield break;

        ent.PlayEffect(_healEffect);
        // The effect shows on an unhurt ent too; only the heal is left out. Its size follows
        // Fenna's health: 5 percent of 1000 is 50.
        if (ent.GetHealth() < ent.GetMaxHealth())
            ent.HealQuietly(Unit.GetMaxHealth() * Unit.GetStat(SA.DruidNaturesEmbraceHealPercent) / 100);
        StartRoutine(DealDamage(target));
    }

    IEnumerator DealDamage(UnitBehaviour ent)
    {
        // Kept from before the wait, so the blow falls where the circle was drawn, even if the ent
        // is gone by then.
        var center = ent.Transform.Position;
        ent.Animation.PlayUntilAction(_entStampClip);
        World.Effects.Play(_damageCircleEffect, center);
        yield return Wait.Seconds(StampSeconds);

        _audioService.PlaySfx(_stampSound);
        foreach (var enemy in GetEnemiesWithinOval(center))
        {
            var hit = CreateSkillHit(enemy, SA.DruidNaturesEmbraceDamagePercent);
            hit.CanMiss = false;
            hit.ResolveDamage();
        }
    }

    /// <summary>
    /// Dividing by the half-axes turns the oval into a circle of radius 1. An enemy 2.1 to the side
    /// is just hit; one at (1.5, 1.2) gives about 1.07 and is missed.
    /// </summary>
    List<AttackableBehaviour> GetEnemiesWithinOval(Vector2 center) =>
        Enemies.FindAll(enemy => ((enemy.Transform.Position - center) / Oval).LengthSquared() <= 1);
}
