namespace Brimvale.Features.Battle.GearPassives;

/// <summary>While the hero has a share of his health or more, the first attack of a fight deals more damage.</summary>
public sealed class CustomWarriorBootsFirstAttackProcessor : GearProcessor
{
    StatAttribute hpThresholdAttribute;
    StatAttribute damageIncreaseAttribute;

    protected override void OnUnitInitialize() => Listen.BeforeHit(hit =>
    {
        if (hit.IsDealtBy(_unit) && hit.Damage > 0 && hit.Attack.InFight <= 1 && !Attackable.isDead
            && Attackable.HealthPercent() >= Value(hpThresholdAttribute))
            RaiseDamage(hit, Value(damageIncreaseAttribute));
    });
}
