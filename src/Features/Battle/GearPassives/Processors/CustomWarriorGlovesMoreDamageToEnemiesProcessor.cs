namespace Brimvale.Features.Battle.GearPassives;

/// <summary>More damage to enemies who have at least a share of their health.</summary>
public sealed class CustomWarriorGlovesMoreDamageToEnemiesProcessor : GearProcessor
{
    StatAttribute enemyHPThresholdAttribute;
    StatAttribute damageIncreaseAttribute;

    protected override void OnUnitInitialize() => Listen.BeforeHit(hit =>
    {
        if (!hit.IsDealtBy(_unit) || hit.Damage <= 0 || Attackable.isDead) return;

        var least = Value(enemyHPThresholdAttribute);
        if (least > 0 && hit.Target.HealthPercent() >= least) RaiseDamage(hit, Value(damageIncreaseAttribute));
    });
}
