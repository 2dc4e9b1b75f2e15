namespace Brimvale.Features.Battle.GearPassives;

/// <summary>Changes stats while its switch is on.</summary>
public sealed class SGearEffectAddStatsWhileActive : SwitchedEffect
{
    protected override void Refresh()
    {
        RemoveModifiers();
        if (!IsOn) return;

        foreach (var change in Parameters) AddModifier(change, change.Value);
    }
}
