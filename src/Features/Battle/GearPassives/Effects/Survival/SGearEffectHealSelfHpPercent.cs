namespace Brimvale.Features.Battle.GearPassives;

/// <summary>Heals a share of maximum health.</summary>
public sealed class SGearEffectHealSelfHpPercent : SGearPassiveEffectBase
{
    protected override void Execute() => Heal(Value(SA.HealthPercent));
}
