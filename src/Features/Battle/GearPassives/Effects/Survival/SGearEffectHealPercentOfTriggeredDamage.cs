namespace Brimvale.Features.Battle.GearPassives;

/// <summary>Heals a share of the hit's damage.</summary>
public sealed class SGearEffectHealPercentOfTriggeredDamage : SGearPassiveEffectBase
{
    protected override void Execute()
    {
        if (Hit is { IsMissed: false } hit) Heal(Value(SA.HealthPercent), of: hit.Damage);
    }
}
