namespace Brimvale.Features.Battle.GearPassives;

/// <summary>May heal a share of maximum health.</summary>
public sealed class SGearEffectChanceToHealSelfHpPercent : SGearPassiveEffectBase
{
    protected override void Execute()
    {
        if (Rolls(Value(SA.SelfHealChance))) Heal(Value(SA.HealthPercent));
    }
}
