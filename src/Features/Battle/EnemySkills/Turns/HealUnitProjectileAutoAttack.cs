using System.Collections;
using Brimvale.Features.Battle.Projectiles;
using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.EnemySkills;

/// <summary>
/// A healer's shot: it goes to wounded allies for MaxHealCount turns, and otherwise to the nearest opponent. The heal is the unit's
/// attack times its required stat, in percent; with a HealTargetsAmount above 1 all who need it share it.
/// </summary>
public sealed class HealUnitProjectileAutoAttack : UnitProjectileAutoAttack
{
    const float DamagedShare = 0.9f;
    const float CriticalShare = 0.6f;

    bool _canHealItself;
    int _targetsToHealAmount = 1;
    int _healActionsDoneCount;

    bool HasHealsLeft => _healActionsDoneCount < Unit.GetStat(SA.MaxHealCount);

    IEnumerable<AttackableBehaviour> Patients =>
        _attackablesContainer.GetAttackablesByType(Unit.UnitType).Where(ally => _canHealItself || ally != Owner);

    public override AttackableBehaviour? GetTarget() =>
        HasHealsLeft && FindLowestHealthAlly() is { } ally && CheckHealConditions(ally, 1) ? ally : base.GetTarget();

    protected override IEnumerator Shoot()
    {
        _canHealItself = World.Random.RollFraction(Unit.GetStat(SA.SelfHealChance));
        _targetsToHealAmount = 1;
        if (Unit.GetStat(SA.HealTargetsAmount) <= 1)
        {
            var isHeal = GetTarget()?.UnitType == Unit.UnitType;
            yield return base.Shoot();
            if (isHeal) _healActionsDoneCount++;
            yield break;
        }

        var damaged = Patients.Where(ally => ally.GetHealth() <= ally.GetMaxHealth() * DamagedShare).ToList();
        if (damaged.Count == 0 || !HasHealsLeft)
        {
            yield return base.Shoot();
            yield break;
        }

        var healed = damaged.FindAll(ally => CheckHealConditions(ally, damaged.Count));
        if (healed.Count == 0) yield break;

        _targetsToHealAmount = healed.Count;
        foreach (var ally in healed.Where(AttackableBehaviour.IsAlive)) yield return ShootTarget(ally);
        _healActionsDoneCount++;
    }

    protected override DamageInstance CreateDamageInstance(AttackableBehaviour? target)
    {
        var amount = target?.UnitType == Unit.UnitType ? -GetHealAmount() : Unit.GetAttack();
        var hit = _damageInstanceFactory.Create(Owner, target!, amount, DamageTags.SkillDamageTag);
        hit.InitChangeHealthPreset();
        return hit;
    }

    /// <summary>The ally who lacks more health than the healer and anybody else; failing that the healer, if it may heal itself.</summary>
    AttackableBehaviour? FindLowestHealthAlly() =>
        Patients.Where(ally => GetMissingHealthOfUnit(ally) > GetMissingHealthOfUnit(Owner)).MaxBy(GetMissingHealthOfUnit)
        ?? (_canHealItself ? Owner : null);

    bool CheckHealConditions(AttackableBehaviour ally, int targetCount) =>
        GetMissingHealthOfUnit(ally) >= GetHealAmount() / 2 / targetCount || ally.GetHealth() <= ally.GetMaxHealth() * CriticalShare;

    BigFloat GetHealAmount() =>
        RequiredAttribute == null ? 0 : Unit.GetAttack() * Unit.GetStat(RequiredAttribute) / 100 / _targetsToHealAmount;

    static BigFloat GetMissingHealthOfUnit(AttackableBehaviour unit) => unit.GetMaxHealth() - unit.GetHealth();
}
