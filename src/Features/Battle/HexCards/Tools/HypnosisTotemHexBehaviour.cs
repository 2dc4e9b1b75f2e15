/*
 * Listens to the projectile container for as long as the card exists and, by chance, bends a shot
 * meant for the player's side towards the opposing hero. The damage follows in a second step: when
 * the bent projectile reports that it was absorbed, a new damage instance is built from the shot's
 * own and resolved against that hero.
 */
using Brimvale.Common.Audio;
using Brimvale.Features.Battle.Projectiles;
using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.HexCards;

/// <summary>By chance it sends a shot at the hero's side on to the hero of the other lane.</summary>
public sealed class HypnosisTotemHexBehaviour : HexToolBehaviour
{
    ProjectilesContainer _projectiles;
    DamageInstance.Factory _damage;
    DamageTagsDefinitionsProvider _tags;
    IAudioService _audio;

    protected override StatAttribute ActivationAttribute => SA.PantheonStats.HypnosisTotemRedirectChance;

    void Construct(ProjectilesContainer projectiles, DamageInstance.Factory damage, DamageTagsDefinitionsProvider tags,
        IAudioService audio) => (_projectiles, _damage, _tags, _audio) = (projectiles, damage, tags, audio);

    protected override void OnCreated()
    {
        base.OnCreated();
        _projectiles.OnProjectileRedirection += HandleProjectileRedirection;
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        _projectiles.OnProjectileRedirection -= HandleProjectileRedirection;
    }

    void HandleProjectileRedirection(ProjectileBehaviour projectile)
    {
        // Shots at other targets leave before the roll, so they draw nothing from the world's
        // random source.
        if (projectile.TargetType != UnitType.Player || !World.Random.RollPercent(Read(ActivationAttribute))) return;

        Tool.PlayEffect();
        _audio.PlaySfx("blink");
        World.Effects.Play("hex-trail-neutral", projectile.Transform);
        projectile.Redirect(Lane.OpponentBehavior.Transform.Position + Lane.OpponentBehavior.GetAttackable().GetOffsetFromUnitBase());
        projectile.Absorbed += HandleProjectileAbsorbed;
    }

    void HandleProjectileAbsorbed(ProjectileBehaviour projectile)
    {
        // The handler is added anew at each redirection, so it is taken off here to keep one
        // redirection to one hit.
        projectile.Absorbed -= HandleProjectileAbsorbed;
        var victim = Lane.OpponentBehavior.GetAttackable();
        // Other kinds of projectile are bent as well but deal no damage here. Whether the victim
        // lives is asked on arrival, as he may have fallen during the flight.
        if (projectile is not AutoAttackProjectileBehaviour { DamageInstance: { } shot } || !AttackableBehaviour.IsAlive(victim)) return;

        // A shot without a source is booked as coming from the victim himself.
        var hit = _damage.Create(shot.DamageSource ?? victim, victim, shot.Damage);
        hit.DamageTags = shot.DamageTags.Count > 0 ? [.. shot.DamageTags] : [_tags.NormalDamageTag];
        (hit.ImpactEffect, hit.ImpactSound) = (projectile.ImpactParticles, projectile.HitSound);
        hit.ResolveDamage();
    }
}
