/*
 * Turns a stat's base value and its current value into one line of text, adding the second only
 * when it is a visible gain. Initialize puts that text beside the name and icon from the pause's
 * configuration.
 */
using Brimvale.Engine.Interface;
using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.CardsUI;

/// <summary>One stat of the hero: what it was when the battle began and, in green, what it has grown to.</summary>
public sealed class UIPauseStatItem : Component
{
    const string GREEN_COLOR = "color=#8BE208";

    /// <summary>What goes beyond it counts for nothing in a fight.</summary>
    const int HighestProtection = 90;

    Text _statValue;
    Text _statName;
    Image _statIcon;

    public static string FormatValue(StatAttribute attribute, RuntimeStatsContainer stats)
    {
        var (before, now) = (stats.GetStat(attribute).BaseValue, stats[attribute]);
        if (attribute == SA.Evasion || attribute == SA.DamageReduction) now = BigFloat.Min(now, HighestProtection);
        // Both ways of taking less damage become one figure: with 20 reduction and damage received
        // down from 100 to 50, the line goes from 20 to 100 - 50 * 0.8 = 60. The cap came first,
        // so the sum may pass 90.
        if (attribute == SA.DamageReduction && stats.GetStat(SA.DamageReceivedMultiply) is var received && received.Value < 100)
        {
            (before, now) = (Avoided(before, received.BaseValue), Avoided(now, received.Value));
        }

        // The stat holds only the extra damage: 50 is shown as 150.
        if (attribute == SA.CritDamage) (before, now) = (before + 100, now + 100);

        var unit = attribute.ValueType == StatValueType.Percent ? "%" : "";
        var (first, last) = (Write(before) + unit, Write(now) + unit);
        // Comparing the written texts hides a gain that is lost in rounding.
        return now > 0 && now > before && last != first ? $"{first} <{GREEN_COLOR}><icon=stat-up>{last}</color>" : first;

        // As over the hero's head.
        string Write(BigFloat value) =>
            attribute == SA.Health || attribute == SA.Defense ? UnitPalette.Write(value) : NumberFormatter.Format(value);

        static BigFloat Avoided(BigFloat reduction, BigFloat received) => 100 - received * (1 - reduction / 100);
    }

    public void Initialize(PauseStatItem item, RuntimeStatsContainer stats)
    {
        _statName.Key = item.Description;
        _statIcon.Sprite = item.Icon;
        _statValue.Value = FormatValue(item.StatAttribute, stats);
    }
}
