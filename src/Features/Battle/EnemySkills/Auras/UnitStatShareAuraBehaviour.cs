namespace Brimvale.Features.Battle.EnemySkills;

/// <summary>Gives allies a flat share of its own unit's stats; a parameter's value is that share as a fraction.</summary>
public sealed class UnitStatShareAuraBehaviour : UnitAuraPassiveActionBehaviour
{
    protected override StatModType GetModifierType(SerializableMetaStatModifier modifier) => StatModType.Flat;

    protected override BigFloat GetModifierValue(SerializableMetaStatModifier modifier) =>
        modifier.Value > 0 ? GetValueExcludingAuraModifiers(Unit.Stats.GetStat(modifier.StatAttribute)) * modifier.Value : 0;

    // Otherwise two units that share with each other would grow on each other's shares with every turn.
    static BigFloat GetValueExcludingAuraModifiers(Stat stat)
    {
        var own = new Stat(stat.BaseValue);
        own.StatModifiers.AddRange(stat.StatModifiers.Where(
            each => each.SourceID?.StartsWith(nameof(UnitStatShareAuraBehaviour), StringComparison.Ordinal) != true));
        return own.Value;
    }
}
