/*
 * Measures the lost health once, strikes with a share of it and only then heals. At full health
 * nothing happens at all.
 */
using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.Passives;

/// <summary>When a wave starts the unit may hurt all enemies by a share of the health that it has lost; then it heals.</summary>
public sealed class HealOnWaveStartPassive : UnitPassive
{
    AttackablesContainer _attackables;
    DamageInstance.Factory _damage;

    void Construct(AttackablesContainer attackables, DamageInstance.Factory damage)
    {
        _attackables = attackables;
        _damage = damage;
    }

    protected override void OnEnabled() => _inGameEventsContainer.OnStartWaveBattle += OnWaveStart;

    protected override void OnDisabled() => _inGameEventsContainer.OnStartWaveBattle -= OnWaveStart;

    void OnWaveStart()
    {
        var lost = _unit.GetMaxHealth() - _unit.GetCurrentHealth();
        if (lost <= 0) return;

        // With 400 health lost and a stat of 50, each enemy is hit for 200. A stat of zero skips
        // the strike but not the heal.
        Avenge(lost * _unit.GetStat(SA.HealthLostDamageOnWaveStart) / 100);
        HealPercent(_unit.GetStat(SA.HealOnWaveStart));
        FlashCards(SA.HealOnWaveStart);
    }

    void Avenge(BigFloat damage)
    {
        if (damage <= 0) return;

        FlashCards(SA.HealthLostDamageOnWaveStart);
        // A copy, because a hit may kill an enemy and change the container during the loop.
        foreach (var enemy in _attackables.GetOpposingAttackablesByType(_unit.UnitType).ToArray())
        {
            var hit = _damage.Create(Attackable, enemy, damage, _damageTagsProvider.SkillDamageTag);
            // Has to be set before ResolveDamage, which settles the hit.
            hit.CanCrit = false;
            hit.ResolveDamage();
        }
    }
}
