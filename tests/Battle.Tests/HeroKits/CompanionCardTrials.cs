/*
 * Adds measures that tell a hero's companions apart from the hero, for trial classes whose cards
 * work through them.
 */
namespace Brimvale.Battle.Tests;

/// <summary>The measures of heroes who let others fight for them.</summary>
public abstract class CompanionCardTrials : CardTrials
{
    protected static List<UnitBehaviour> Companions(CardTable table) => table.Arena.CompanionsOf(table.Hero);

    /// <summary>
    /// Average throws on an empty list, so a companion must be present when this is read.
    /// </summary>
    protected static double Each(CardTable table, StatAttribute stat) => Companions(table).Average(each => (double)each.GetStat(stat));

    /// <summary>
    /// The pattern drops hits without a source as well as those of the enemy side.
    /// </summary>
    protected static IEnumerable<DamageInstance> ByCompanions(CardTable table) =>
        table.Arena.Hits.Where(hit => hit.Source is { UnitType: UnitType.Player } source && source != table.Hero.GetAttackable());

    /// <summary>
    /// Takes nine tenths of maximum health, so a companion at full health keeps a tenth.
    /// </summary>
    protected static void WoundCompanions(CardTable table) =>
        Companions(table).ForEach(each => each.GetAttackable().AdjustCurrentHealthSilently(each.GetMaxHealth() * -0.9f));
}
