using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.GearPassives;

/// <summary>Sends a share of the hit back. Its trigger must fire before the hit is resolved.</summary>
public sealed class SGearEffectReturnDamageOnThisHit : OneHitStatEffect
{
    protected override void Execute()
    {
        if (Hit is { } hit && TryGetModifier(SA.ReturnDamage, out var share) && share.Value > 0)
            Lend(hit, SA.ReturnDamage, share.Value, share.Type);
    }

    protected override void OnLentHitResolved(DamageInstance hit)
    {
        if (hit is { IsMissed: false, CanBeReturned: true }) ShowCue();
    }
}
