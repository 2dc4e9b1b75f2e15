/*
 * Adds its chance to what the hit already carries, so that 10 and 15 from two effects make 25.
 */
namespace Brimvale.Features.Battle.GearPassives;

/// <summary>The hit is likelier to be critical.</summary>
public sealed class SGearEffectIncCritChanceForAttack : SGearPassiveEffectBase
{
    protected override void Execute()
    {
        if (Hit is not { } hit || Value(SA.CritChance) <= 0) return;

        hit.ExtraCritChance += Value(SA.CritChance);
        if (hit.CanCrit && IsNormal(hit)) ShowCue();
    }
}
