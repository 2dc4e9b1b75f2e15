namespace Brimvale.Features.Battle.GearPassives;

/// <summary>Raises the damage of the hit by a percentage.</summary>
public sealed class SGearEffectAddDamagePercentToCurrentHit : SGearPassiveEffectBase
{
    protected override void Execute()
    {
        if (Hit is not { } hit || Value(SA.Attack) <= 0) return;

        hit.Raise(Value(SA.Attack));
        ShowCue();
    }
}
