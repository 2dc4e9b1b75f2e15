/*
 * Turns a grade and a percentile into the value, the text or the modifier of a rolled stat. The
 * text and the modifier both take their number from GetValueForPercentile, which finds the grade's
 * range and interpolates within it, so one roll always leads to the same number. Rounding happens
 * only while the text is written. The grade must be one that HasGrade accepts, because the lookup
 * throws for others.
 */
using Brimvale.Common.Definitions;
using Brimvale.Common.Localization;
using Brimvale.Common.Utilities;

namespace Brimvale.Common.Pets;

/// <summary>A stat that a build can roll.</summary>
public interface IPetBuildStatDefinition : IDefinitionIdProvider
{
    string GenerateDescription(ILocalizationService localization, string gradeDefinitionId, float valuePercentile);
    string GenerateDescription(ILocalizationService localization, Color valueColor, string gradeDefinitionId, float valuePercentile);
    MetaStatModifier CreateAttributeStatModifier(string modifierId, string gradeDefinitionId, float valuePercentile);
    float GetValueForPercentile(string gradeDefinitionId, float percentile);
    bool HasGrade(string? gradeDefinitionId);
}

public sealed class PetBuildStatDefinition : ScriptableObjectWithId, IPetBuildStatDefinition
{
    /// <summary>Smaller values keep their decimals, or rolls of different grades would read the same.</summary>
    const float RoundedFrom = 10;

    StatAttribute _statAttribute;
    List<RangeValuesForGrade> _rangeValuesForGrades = [];
    /// <summary>
    /// Says how the modifier applies the value; _valueFormatType separately says how the text
    /// writes it, so the two have to be set to match.
    /// </summary>
    StatModType _type = StatModType.Flat;
    StatValueFormatType _valueFormatType;

    /// <summary>Holds {0} for the value.</summary>
    StringWithTranslation _descriptionTemplate = StringWithTranslation.Empty;

    public string GenerateDescription(ILocalizationService localization, string gradeDefinitionId, float valuePercentile) =>
        GenerateDescription(localization, TextPainter.DefaultStatValueColor, gradeDefinitionId, valuePercentile);

    public string GenerateDescription(ILocalizationService localization, Color valueColor, string gradeDefinitionId, float valuePercentile)
    {
        var template = localization.GetTranslation(_descriptionTemplate);
        // Only one argument goes to string.Format below, so a template with {1} or higher is
        // refused here with the definition's Id in the message.
        if (StringFormatUtility.GetMaxPlaceholderIndex(template) > 0)
        {
            throw new InvalidOperationException(
                $"Stat description does contain wrong amount of placeholder indexes for PetBuildStatDefinition {Id}");
        }

        var value = GetValueForPercentile(gradeDefinitionId, valuePercentile);
        // A value of 9.5 asks for two decimals, while 10 and above ask for none.
        var written = StatValueFormatter.FormatValue(value, _valueFormatType, decimalPlaces: value < RoundedFrom ? 2 : 0);
        return string.Format(template, TextPainter.Paint(written, valueColor));
    }

    /// <summary>
    /// Carries the unrounded value: a roll of 12.4 is written without decimals in the description
    /// but counts as 12.4 here.
    /// </summary>
    public MetaStatModifier CreateAttributeStatModifier(string modifierId, string gradeDefinitionId, float valuePercentile) =>
        new(_statAttribute, new StatModifier(GetValueForPercentile(gradeDefinitionId, valuePercentile), _type), modifierId);

    public float GetValueForPercentile(string gradeDefinitionId, float percentile)
    {
        if (percentile is < 0 or > 1) throw new InvalidOperationException("Percentile must be between 0 and 1. Check your pipeline");
        // First throws when the stat has no range for this grade, and takes the earlier entry if a
        // grade is listed twice.
        var range = _rangeValuesForGrades.First(each => each.GradeDefinition.Id == gradeDefinitionId);
        // 0 gives MinValue and 1 gives MaxValue; a range from 4 to 8 at 0.25 gives 4 + 4 * 0.25 =
        // 5.
        return range.MinValue + (range.MaxValue - range.MinValue) * percentile;
    }

    /// <summary>
    /// Compares Ids as GetValueForPercentile does, but answers false where that method would throw.
    /// </summary>
    public bool HasGrade(string? gradeDefinitionId) => _rangeValuesForGrades.Exists(each => each.GradeDefinition.Id == gradeDefinitionId);

    protected override void OnLoaded() => ArgumentNullException.ThrowIfNull(_statAttribute);

    public sealed class RangeValuesForGrade
    {
        public PetBuildStatGradeDefinition GradeDefinition;
        public float MinValue;
        public float MaxValue;
    }
}
