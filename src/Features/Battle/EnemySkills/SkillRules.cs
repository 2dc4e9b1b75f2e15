using System.Collections;
using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.EnemySkills;

/// <summary>How enemy skills read their parameters as chances, counts and stat changes.</summary>
static class SkillRules
{
    /// <summary>The nearest whole number, halves to the even one.</summary>
    public static int Count(BigFloat value) => (int)BigFloat.RoundToInt(BigFloat.Clamp(value, 0, 1_000_000_000));

    /// <summary>Rolls a chance that is written as a fraction; one of zero draws nothing.</summary>
    public static bool RollFraction(this IRandom random, BigFloat chance) => chance > 0 && random.Value() <= chance;

    /// <summary>Leaves the source with one modifier of the parameter's stat and type, or with none for a value of zero.</summary>
    public static void SetModifier(this RuntimeStatsContainer stats, SerializableMetaStatModifier parameter, BigFloat value, string source)
    {
        stats.RemoveAllModifiersFromSource(parameter.StatAttribute, source);
        if (value != 0) stats.AddModifier(parameter.StatAttribute, value, parameter.Type, source);
    }

    /// <summary>Plays the clip, if there is one, up to the moment at which its skill takes effect.</summary>
    public static IEnumerator WindUp(this UnitBehaviour unit, UnitClip? clip)
    {
        if (clip == null) yield break;

        unit.Animation.PlayToIdleAnimation(clip.Value, isBonusAction: false, out var actionTime, out _);
        yield return Wait.Seconds(actionTime);
    }
}
