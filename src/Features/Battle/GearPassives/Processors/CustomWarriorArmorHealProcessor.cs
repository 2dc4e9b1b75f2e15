namespace Brimvale.Features.Battle.GearPassives;

/// <summary>Once a battle, a hit that leaves the hero at a share of his health or less heals him.</summary>
public sealed class CustomWarriorArmorHealProcessor : GearProcessor
{
    StatAttribute hpThresholdAttribute;
    StatAttribute healPercentAttribute;
    StatAttribute isUsedAttribute;

    protected override void OnUnitInitialize() => Listen.AfterHit(hit =>
    {
        if (hit.Target != Attackable || Attackable.isDead || Value(isUsedAttribute) > 0 || Value(healPercentAttribute) <= 0) return;
        if (Attackable.HealthPercent() > Value(hpThresholdAttribute)) return;

        _unit.SetStat(isUsedAttribute, 1);
        Heal(Value(healPercentAttribute));
        Feedback.Play(GearCues.Ward);
    });
}
