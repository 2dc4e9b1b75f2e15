/*
 * Carries a stat, a number, the way the number applies and the way it is shown. Parse builds one
 * from text, CreateMetaStatModifier turns it into a modifier for play, and the GetValueString
 * overloads all end in StatValueFormatter, with TextPainter adding colour on top.
 */
using System.Globalization;

namespace Brimvale.Common.MetaStats;

/// <summary>A modifier as designers write it, with the way its value reads in texts.</summary>
public class SerializableMetaStatModifier
{
    StatAttribute _statAttribute;
    float _value;
    StatModType _type = StatModType.Flat;
    StatValueFormatType _valueFormatType;

    /// <summary>
    /// Leaves StatAttribute null until something fills the field; RuntimeParamBag skips such an
    /// entry.
    /// </summary>
    public SerializableMetaStatModifier() { }

    public SerializableMetaStatModifier(StatAttribute statAttribute, float value, StatModType type = StatModType.Flat,
        StatValueFormatType valueFormatType = StatValueFormatType.Flat) =>
        (_statAttribute, _value, _type, _valueFormatType) = (statAttribute, value, type, valueFormatType);

    public StatAttribute StatAttribute => _statAttribute;
    public float Value => _value;
    public StatModType Type => _type;
    public StatValueFormatType ValueFormatType => _valueFormatType;

    /// <summary>The short form for files: stat, type, value and, if wanted, format, as in "Attack PercentAdd 20 PlusPercent".</summary>
    public static SerializableMetaStatModifier Parse(string text)
    {
        var words = text.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        var format = StatValueFormatType.Flat;
        if (words.Length is 3 or 4
            && Enum.TryParse<StatModType>(words[1], out var type) && Enum.IsDefined(type)
            && float.TryParse(words[2], CultureInfo.InvariantCulture, out var value)
            && (words.Length == 3 || Enum.TryParse(words[3], out format)))
        {
            // The stat name is resolved last, and an unknown one throws StatAttribute.Parse's own
            // FormatException instead of the one below. With three words the format stays Flat.
            return new SerializableMetaStatModifier(StatAttribute.Parse(words[0]), value, type, format);
        }

        throw new FormatException($"'{text}' is no modifier: write stat, type, value and format, as in 'Attack Flat 5 PlusFlat'.");
    }

    /// <summary>
    /// Builds a new StatModifier per call, because merging in Stat writes to the stored modifier
    /// and a shared one would carry that change elsewhere.
    /// </summary>
    public MetaStatModifier CreateMetaStatModifier(string modifierId) => new(_statAttribute, new StatModifier(_value, _type), modifierId);

    public string GetValueString() => GetValueString(_value);
    public string GetValueString(float value) => StatValueFormatter.FormatValue(value, _valueFormatType);
    public string GetValueString(Color color) => GetValueString(_value, color);
    public string GetValueString(float value, Color color) => TextPainter.Paint(GetValueString(value), color);
}
