/*
 * Strikes all of the boss's opponents at once, after a charge whose length is set by a field. A
 * flag closes the action once the nova has gone off, and the boss's turn-start event opens it
 * again. Each target gets a damage instance of its own, with the chance-based outcomes and the
 * side benefits turned off.
 */
using System.Collections;
using Brimvale.Common.Audio;
using Brimvale.Features.Battle.HeroKits;
using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.GuildBossRaid;

/// <summary>Once a turn a ring of fire burns every hero. It never misses.</summary>
public sealed class BossRaidFireNovaAttack : UnitAttackAction, ISpawnPassiveIconOnUse
{
    string? _icon;
    float _chargeDuration;
    float _novaAttackDuration;
    string? _chargeEffect;
    string? _novaHeroEffect;
    string? NovaAttackSFX;
    UnitClip _attackAnimationClip;
    DamageInstance.Factory _damageInstanceFactory;
    IAudioService _audioService;
    bool _isTriggeredThisTurn;

    public UnitBehaviour IconSpawnerUnit => Unit;
    public string? PassiveSpawnIcon => _icon;

    void Construct(DamageInstance.Factory damageInstanceFactory, IAudioService audioService) =>
        (_damageInstanceFactory, _audioService) = (damageInstanceFactory, audioService);

    public override void Initialize(UnitBehaviour boss)
    {
        base.Initialize(boss);
        boss.OnTurnStarted += OnTurnStarted;
    }

    /// <summary>
    /// A boss without spell damage never casts it, so the stat also serves as the switch for this
    /// attack.
    /// </summary>
    public override bool CanUse() => Unit.GetStat(SA.BossStats.SpellDamage) > 0 && base.CanUse() && !_isTriggeredThisTurn;

    protected override void OnDestroyed()
    {
        // There is no unit to unsubscribe from if this is destroyed before Initialize, or after
        // the unit is gone.
        if (Unit != null) Unit.OnTurnStarted -= OnTurnStarted;
    }

    protected override IEnumerator PerformAttack()
    {
        yield return TriggerNova();
        yield return base.PerformAttack();
    }

    IEnumerator TriggerNova()
    {
        // The clip's own timings are ignored: the charge and nova durations set the pace of the
        // attack.
        Unit.Animation.PlayToIdleAnimation(_attackAnimationClip, isBonusAction: false, out _, out _);
        Show(_chargeEffect);
        _audioService.PlaySfx(NovaAttackSFX);
        yield return Wait.Seconds(_chargeDuration);

        _isTriggeredThisTurn = true;
        Show(_novaHeroEffect);
        // The stat is a percentage of attack: 150 becomes 1.5, and with an attack of 200 each hit
        // is created with 300 damage.
        var damage = Unit.GetStat(SA.BossStats.SpellDamage) * 0.01f;
        _attackablesContainer.StrikeAllOpponents(Unit, enemy => CreateDamageInstance(enemy, damage));
        yield return Wait.Seconds(_novaAttackDuration);
    }

    DamageInstance CreateDamageInstance(AttackableBehaviour enemy, BigFloat damage)
    {
        // Owner deals the hit, but the amount comes from the unit's attack at this moment. As it
        // can neither crit, miss nor kill outright, chance plays no part in it here.
        var hit = _damageInstanceFactory.Create(Owner, enemy, damage * Unit.GetAttack(), DamageTags.SkillDamageTag);
        (hit.CanLifesteal, hit.CanGiveBalls, hit.CanCrit, hit.CanMiss, hit.CanInstantKill) = (false, false, false, false, false);
        (hit.ImpactEffect, hit.ImpactSound) = ("fire-hit", "");
        return hit;
    }

    void Show(string? effect)
    {
        if (effect != null) World.Effects.Play(effect, Unit.Animation.Character);
    }

    void OnTurnStarted() => _isTriggeredThisTurn = false;
}
