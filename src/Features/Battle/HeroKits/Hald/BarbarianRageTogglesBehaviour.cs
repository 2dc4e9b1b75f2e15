namespace Brimvale.Features.Battle.HeroKits.Hald;

/// <summary>While Hald is calm: a pip for each blow that his rage needs, lit for those that he has struck.</summary>
public sealed class BarbarianRageTogglesBehaviour : BarbarianRageRow
{
    protected override StatAttribute LengthStat => SA.BarbarianRageAttackRequiredPointsCount;

    protected override int Count => _barbarianUnitMeleeAutoAttack.IsInRage ? 0 : _barbarianUnitMeleeAutoAttack.GetRageChargePoints();

    protected override void Listen()
    {
        base.Listen();
        _barbarianUnitMeleeAutoAttack.OnRageChargedPointsUpdate += UpdateRageToggles;
    }

    protected override void UpdateToggles(float delay = 0)
    {
        base.UpdateToggles(delay);
        UpdateRageToggles(_barbarianUnitMeleeAutoAttack.ChargedRagePoints);
    }

    void UpdateRageToggles(int active)
    {
        for (var i = 0; i < Items.Count; i++) Items[i].GetComponent<BarbarianRageToggleItem>()!.SetToggle(i < active);
    }
}
