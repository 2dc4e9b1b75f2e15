/*
 * Compares a stat with a fixed bound, the stat on the left: Less with Value 5 holds for 4, not for
 * 5. The caller must pass the value that belongs to Attribute.
 */
namespace Brimvale.Common.SkillCards;

public enum ComparisonType { Equal, Greater, Less, GreaterOrEqual, LessOrEqual }

/// <summary>What a stat of the hero must be for a card to be offered.</summary>
public sealed class Precondition
{
    public StatAttribute Attribute;
    public ComparisonType ComparisonType;
    public float Value;

    public bool IsMetBy(BigFloat statValue) => ComparisonType.Holds(statValue, Value);
}

public static class ComparisonTypeExtensions
{
    /// <summary>
    /// The last arm serves LessOrEqual and any unlisted value, so a new comparison needs its own
    /// arm.
    /// </summary>
    public static bool Holds(this ComparisonType comparison, BigFloat left, BigFloat right) => comparison switch
    {
        ComparisonType.Equal => left == right,
        ComparisonType.Greater => left > right,
        ComparisonType.Less => left < right,
        ComparisonType.GreaterOrEqual => left >= right,
        _ => left <= right,
    };
}
