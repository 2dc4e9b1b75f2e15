namespace Brimvale.Features.Battle.GearPassives;

/// <summary>Raises the damage of the hit by a percentage while the hero's health is above a share.</summary>
public sealed class SGearEffectBonusDamageIfHpAbove : SGearPassiveEffectBase
{
    protected override void Execute()
    {
        if (Hit is not { } hit || Value(SA.Attack) <= 0) return;
        if (!TryGetModifier(SA.HealthPercent, out var threshold) || Attackable.HealthPercent() <= threshold.Value) return;

        hit.Raise(Value(SA.Attack));
        ShowCue();
    }
}
