/*
 * Gives each opposing unit the same burn at the start of a wave or subwave, with stacks and damage
 * taken from the unit's stats at that moment.
 */
using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.Passives;

/// <summary>Sets every enemy on fire when a subwave starts.</summary>
public sealed class FelorcBurnStackOnWaveStartPassive : UnitPassive
{
    Template _burnEffectPrefab;

    AttackablesContainer _attackables;

    void Construct(AttackablesContainer attackables) => _attackables = attackables;

    protected override void OnEnabled() => _inGameEventsContainer.OnWaveOrSubWaveStart += Ignite;

    protected override void OnDisabled() => _inGameEventsContainer.OnWaveOrSubWaveStart -= Ignite;

    void Ignite()
    {
        var stacks = (int)_unit.GetStat(SA.FelorcBurnStackAmountOnWaveStart);
        if (stacks <= 0) return;
        FlashCards(SA.FelorcBurnStackAmountOnWaveStart);

        // A percentage of attack: a stat of 15 with 200 attack gives 30. Worked out once, before
        // any burn is applied.
        var damage = _unit.GetStat(SA.FelorcBurnDamage) / 100 * _unit.GetAttack();
        // A copy, so that the loop survives a change to the container while effects are added.
        foreach (var enemy in _attackables.GetOpposingAttackablesByType(_unit.UnitType).ToArray())
        {
            enemy.StatusEffects.AddStatusEffect(_burnEffectPrefab, new DamageStatusEffectParameters(stacks, damage), Attackable);
        }
    }
}
