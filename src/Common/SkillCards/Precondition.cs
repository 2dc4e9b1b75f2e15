namespace Brimvale.Common.SkillCards;

public enum ComparisonType { Equal, Greater, Less, GreaterOrEqual, LessOrEqual }

/// <summary>What a stat of the hero must be for a card to be offered.</summary>
public sealed class Precondition
{
    public StatAttribute Attribute;
    public ComparisonType ComparisonType;
    public float Value;

    public bool IsMetBy(BigFloat statValue) => ComparisonType switch
    {
        ComparisonType.Equal => statValue == Value,
        ComparisonType.Greater => statValue > Value,
        ComparisonType.Less => statValue < Value,
        ComparisonType.GreaterOrEqual => statValue >= Value,
        _ => statValue <= Value,
    };
}
