using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.GearPassives;

/// <summary>
/// A passive that every hero carries, and that sleeps until gear gives him its stats. It names those stats and reads them whenever it
/// acts, so a line that grows needs nothing else.
/// </summary>
public abstract class GearProcessor : GearPassive
{
    protected override void OnEnabled() => _unit.WhenInitialized(OnUnitInitialize);

    protected override void OnDisabled()
    {
        _unit.OnInitialize -= OnUnitInitialize;
        Listen.Clear();
    }

    /// <summary>Subscribes through <c>Listen</c>. In a resumed battle the stats still hold what it added in the last session.</summary>
    protected abstract void OnUnitInitialize();

    /// <summary>Zero for a stat that the hero lacks, which is not created: most heroes never get it.</summary>
    protected BigFloat Value(StatAttribute attribute) => Attackable.Marker(attribute);

    /// <summary>Replaces the modifiers of that source with one of that amount, or with none.</summary>
    protected void SetBonus(StatAttribute stat, string source, BigFloat amount, StatModType type)
    {
        if (_unit.IsGivenBy(stat, source)) Stats.RemoveAllModifiersFromSource(stat, source);
        if (amount > 0) Stats.AddModifier(stat, amount, type, source);
    }

    protected void RaiseDamage(DamageInstance hit, BigFloat percent)
    {
        if (percent <= 0) return;

        hit.Raise(percent);
        Feedback.Play(GearCues.Power);
    }
}
