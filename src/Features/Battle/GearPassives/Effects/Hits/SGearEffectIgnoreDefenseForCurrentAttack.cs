/*
 * Sets the ignored armour of the triggering hit to 100 percent, but shows the cue only if the hit
 * can be blocked and its target has defence.
 */
namespace Brimvale.Features.Battle.GearPassives;

/// <summary>The hit ignores all defence.</summary>
public sealed class SGearEffectIgnoreDefenseForCurrentAttack : SGearPassiveEffectBase
{
    protected override void Execute()
    {
        if (Hit is not { } hit) return;

        hit.IgnoreArmorPercentage = 100;
        if (hit.CanBeBlocked && hit.Target.Marker(SA.Defense) > 0) ShowCue();
    }
}
