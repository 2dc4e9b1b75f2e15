/*
 * Sends a ring of cold out from the hero as a passive action, at most once between two starts of
 * her turn. CanUse reads the flag that OnPassiveActionCoroutine sets after the charge and that the
 * turn-start handler clears. The coroutine then goes through the living opponents, rolls a freeze
 * for each and resolves a hit sized by two stats and her attack.
 */
using System.Collections;
using Brimvale.Common.Audio;
using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.HeroKits.Nova;

/// <summary>Once a turn a ring of cold rolls out from Nova. It hurts every enemy, and may freeze and chill each.</summary>
public sealed class FrostAuraAttack : UnitPassiveActionBehaviour
{
    float _frostAuraChargeDuration;
    float _frostAuraAttackDuration;
    UnitClip _actionAnimation;
    string? _frostAuraChargeEffect;
    string? _frostAuraHeroEffect;
    string? _frostAuraEnemyEffect;
    Template _freezeEffectPrefab;
    Template _chillStatusEffectPrefab;
    string? _frostAuraAttackSFX;
    string? _freezeSFX;

    AttackablesContainer _attackables;
    DamageInstance.Factory _damage;
    IAudioService _audio;
    bool _isFrostAuraTriggeredThisTurn;

    void Construct(AttackablesContainer attackables, DamageInstance.Factory damage, IAudioService audio)
    {
        _attackables = attackables;
        _damage = damage;
        _audio = audio;
    }

    public override void Initialize(UnitBehaviour unit)
    {
        base.Initialize(unit);
        unit.OnTurnStarted += () => _isFrostAuraTriggeredThisTurn = false;
    }

    public override bool CanUse() => base.CanUse() && !_isFrostAuraTriggeredThisTurn;

    public override IEnumerator OnPassiveActionCoroutine()
    {
        Owner.PlayEffect(_frostAuraChargeEffect);
        _audio.PlaySfx(_frostAuraAttackSFX);
        yield return Wait.Seconds(_frostAuraChargeDuration);

        // Set only after the charge wait, so a routine that is stopped while charging leaves the
        // aura unspent for this turn.
        _isFrostAuraTriggeredThisTurn = true;
        Unit.Animation.PlayUntilAction(_actionAnimation);
        Owner.PlayEffect(_frostAuraHeroEffect);
        Unit.FlashCards(SA.NovaFreezeAuraChance);
        // ToArray takes a snapshot, so a change to the container during the loop cannot disturb
        // the walk. It may therefore hold an enemy that has died meanwhile, hence the check for
        // each.
        foreach (var enemy in Enumerable.Reverse(_attackables.GetOpposingAttackablesByType(Unit.UnitType)).ToArray())
        {
            if (AttackableBehaviour.IsAlive(enemy)) TriggerFrostAuraEffectOnEnemy(enemy);
        }

        yield return Wait.Seconds(_frostAuraAttackDuration);
    }

    void TriggerFrostAuraEffectOnEnemy(AttackableBehaviour enemy)
    {
        // Each enemy gets its own roll. The freeze and chill go on before the damage resolves, and
        // a failed roll still leaves the hit.
        if (World.Random.RollChance(Unit.GetStat(SA.NovaFreezeAuraChance)))
        {
            _audio.PlaySfx(_freezeSFX);
            enemy.Afflict(_freezeEffectPrefab, Owner, turns: 1);
            enemy.StatusEffects.AddStatusEffect(_chillStatusEffectPrefab, new StatusEffectParameters(1), Owner);
        }

        CreateDamageInstance(enemy).ResolveDamage();
    }

    DamageInstance CreateDamageInstance(AttackableBehaviour enemy)
    {
        // Both stats are percentages: a base of 40 with a bonus of 50 gives (1 + 0.5) * 40 / 100 =
        // 0.6 of her attack.
        var share = (1 + Unit.GetStat(SA.NovaFreezeAuraDamage) / 100) * Unit.GetStat(SA.NovaFreezeAuraBaseDamage) / 100;
        var hit = _damage.Create(Owner, enemy, share * Unit.GetAttack(), DamageTags.SkillDamageTag);
        hit.CanCrit = hit.CanMiss = hit.CanLifesteal = hit.CanGiveBalls = hit.CanInstantKill = false;
        hit.ImpactEffect = _frostAuraEnemyEffect;
        return hit;
    }
}
