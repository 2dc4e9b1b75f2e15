/*
 * Reads conditional processors from JSON through a set of plain records, then turns each record
 * into a live ConditionalAttributesProcessor. Read deserialises the whole document, and the Create
 * overloads resolve stat names through Stat while copying enums and flags unchanged. A document
 * without a processor list gives an empty list.
 */
using Newtonsoft.Json;
using static Brimvale.Features.Battle.GearPassives.ConditionalAttributesProcessor;

namespace Brimvale.Features.Battle.GearPassives;

/// <summary>Conditional processors as a JSON document in which every stat is a name, for tools that write no templates.</summary>
public static class ConditionalAttributesDeserializator
{
    public sealed record ConditionalAttributesProcessors(List<CAPData>? processors);

    /// <summary>
    /// Only the value source may be left out. Create reads through the modifier and the condition
    /// without a null check, and Name is not carried into the processor.
    /// </summary>
    public sealed record CAPData(string Name, string EnableCheckStatAttributeName,
        StatAttributeModifierStatValueDTO StatAttributeModifierStatValue,
        OverrideValueSourceStatAttributeDTO? OverrideValueSourceStatAttribute, ConditionDataDTO ConditionData);

    /// <summary>
    /// The first name is the stat that receives the modifier; the last is the stat from which the
    /// amount is read, so the document holds no number for it.
    /// </summary>
    public sealed record StatAttributeModifierStatValueDTO(string StatAttributeName, StatModType Type, string StatValueName);

    public sealed record OverrideValueSourceStatAttributeDTO(string? StatAttributeName, bool IsOverride);

    /// <summary>Several events are written with commas.</summary>
    public sealed record ConditionDataDTO(ConditionData.EConditionType ConditionType, EventType ApplyEventType, EventType RemoveEventType,
        string? ConditionStatAttributeName, string? CompareStatAttributeName, string? StatCompareValueMultiplierAttributeName,
        bool CompareWithStatAttribute, string? ConditionValueAttributeName, ConditionComparisonType ConditionComparisonType,
        bool IsAccumulative, int? MaxStacks);

    /// <summary>The processors of a document, ready to be put on a unit.</summary>
    public static List<ConditionalAttributesProcessor> Read(string json) =>
        JsonConvert.DeserializeObject<ConditionalAttributesProcessors>(json)?.processors?.ConvertAll(Create) ?? [];

    /// <summary>
    /// The enabling stat and both modifier names must be filled in: the first goes straight to the
    /// parser, and Stat would turn an empty modifier name into null. A missing value source becomes
    /// one that does not override.
    /// </summary>
    static ConditionalAttributesProcessor Create(CAPData data)
    {
        var (modifier, source) = (data.StatAttributeModifierStatValue, data.OverrideValueSourceStatAttribute);
        return new(StatAttribute.Parse(data.EnableCheckStatAttributeName),
            new() { StatAttribute = Stat(modifier.StatAttributeName)!, Type = modifier.Type, StatValue = Stat(modifier.StatValueName)! },
            new() { OverrideStatSourceValue = source is { IsOverride: true }, StatAttribute = Stat(source?.StatAttributeName) },
            Create(data.ConditionData));
    }

    /// <summary>
    /// Stats that a condition does not use may stay empty and become null. A missing MaxStacks
    /// becomes -1, which the processor takes as no limit.
    /// </summary>
    static ConditionData Create(ConditionDataDTO condition) => new()
    {
        ConditionType = condition.ConditionType,
        ApplyEventType = condition.ApplyEventType,
        RemoveEventType = condition.RemoveEventType,
        ConditionStatAttribute = Stat(condition.ConditionStatAttributeName),
        CompareStatAttribute = Stat(condition.CompareStatAttributeName),
        StatCompareValueMultiplierAttribute = Stat(condition.StatCompareValueMultiplierAttributeName),
        CompareWithStatAttribute = condition.CompareWithStatAttribute,
        ConditionValueAttribute = Stat(condition.ConditionValueAttributeName),
        ConditionComparisonType = condition.ConditionComparisonType,
        IsAccumulative = condition.IsAccumulative,
        MaxStacks = condition.MaxStacks ?? -1,
    };

    /// <summary>
    /// Null and empty both mean that no stat was named; any other text has to be one that
    /// StatAttribute.Parse accepts.
    /// </summary>
    static StatAttribute? Stat(string? name) => string.IsNullOrEmpty(name) ? null : StatAttribute.Parse(name);
}
