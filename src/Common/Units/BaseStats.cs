using System.Globalization;

namespace Brimvale.Common.Units;

/// <summary>What a unit starts with, before difficulty, levels and cards.</summary>
public sealed class BaseStats
{
    /// <summary>Every stat besides health and attack that differs from its default.</summary>
    public List<BaseStatAttributeValue> Stats = [];

    public float Health;
    public float Attack;
}

public sealed class BaseStatAttributeValue
{
    public StatAttribute Attribute;
    public float Value;

    public BaseStatAttributeValue() { }
    public BaseStatAttributeValue(StatAttribute attribute, float value) => (Attribute, Value) = (attribute, value);

    /// <summary>The short form for files: "MovementSpeed 170".</summary>
    public static BaseStatAttributeValue Parse(string text) =>
        text.Split(' ', StringSplitOptions.RemoveEmptyEntries) is [var name, var number]
        && float.TryParse(number, CultureInfo.InvariantCulture, out var value)
            ? new BaseStatAttributeValue(StatAttribute.Parse(name), value)
            : throw new FormatException($"'{text}' is no stat value: write a stat and a number, as in 'MovementSpeed 170'.");
}
