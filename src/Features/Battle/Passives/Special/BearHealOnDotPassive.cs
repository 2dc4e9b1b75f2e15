using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.Passives;

/// <summary>After each attack the bear heals by a share of its health for every stack of bleeding on the other side.</summary>
public sealed class BearHealOnDotPassive : UnitPassive
{
    /// <summary>The kind of status effect that feeds it.</summary>
    string _bleedingEffect = "bleed";

    AttackablesContainer _attackables;

    void Construct(AttackablesContainer attackables) => _attackables = attackables;

    protected override void OnEnabled() => _unit.OnUnitAttackActionPerformed += Heal;

    protected override void OnDisabled() => _unit.OnUnitAttackActionPerformed -= Heal;

    void Heal()
    {
        var stacks = _attackables.GetOpposingAttackablesByType(_unit.UnitType)
            .Sum(enemy => enemy.StatusEffects.GetEffect(_bleedingEffect)?.StackCount ?? 0);
        if (_unit.GetCurrentHealth() < _unit.GetMaxHealth()) HealPercent(_unit.GetStat(SA.RexxBearHealPerBleedStack) * stacks);
    }
}
