/*
 * Each firing goes through the opponents, swaps this source's old modifiers for newly limited
 * ones, then refreshes each opponent's display and plays the cue on it if there is one.
 */
namespace Brimvale.Features.Battle.GearPassives;

/// <summary>Changes the stats of all living opponents, never to below zero. Another firing replaces the changes.</summary>
public sealed class SGearEffectApplyStatsToAllOpponents : SGearPassiveEffectBase
{
    protected override void Execute()
    {
        foreach (var opponent in Opponents)
        {
            foreach (var change in Parameters.Where(change => change.Value != 0))
            {
                var stat = opponent.StatsContainer.GetStat(change.StatAttribute);
                // The old change goes first, so that the limit is worked out from the stat without
                // it.
                stat.RemoveAllModifiersFromSource(SourceId);
                if (Floored(change, stat.Value) is var amount && amount != 0)
                    opponent.StatsContainer.AddModifier(stat, new StatModifier(amount, change.Type, SourceId));
            }

            opponent.UpdateUI();
            if (_cue != null) Feedback.PlayOn(opponent, _cue);
        }
    }

    static BigFloat Floored(SerializableMetaStatModifier change, BigFloat current)
    {
        if (change.Value > 0) return change.Value;
        // A flat -30 on a stat of 20 becomes -20, which leaves zero.
        if (change.Type is not (StatModType.PercentAdd or StatModType.PercentMult)) return BigFloat.Max(change.Value, -current);

        // On a positive stat, -150 percent becomes -100.
        return current > 0 ? MathF.Max(change.Value, -100) : change.Value;
    }
}
