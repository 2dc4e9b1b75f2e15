namespace Brimvale.Features.Battle.GearPassives;

/// <summary>The hit is critical, if it can be.</summary>
public sealed class SGearEffectForceCritOnTriggeredAttack : SGearPassiveEffectBase
{
    protected override void Execute()
    {
        if (Hit is not { } hit) return;

        hit.WillBeCrit = true;
        if (hit.CanCrit && IsNormal(hit)) ShowCue();
    }
}
