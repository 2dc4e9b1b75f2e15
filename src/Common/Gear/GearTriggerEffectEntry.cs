using Brimvale.Common.Definitions;
using Brimvale.Common.Localization;

namespace Brimvale.Common.Gear;

/// <summary>A kind of battle event that gear reacts to.</summary>
public sealed class TriggerDefinition : ScriptableObjectWithId;

/// <summary>A kind of thing that gear does in battle.</summary>
public sealed class SGearEffectDefinition : ScriptableObjectWithId;

/// <summary>An enhancement: when the trigger's event happens, the effect acts. Without an effect it is none.</summary>
public sealed class GearTriggerEffectEntry
{
    public TriggerDefinition? Trigger;
    public SGearEffectDefinition? Effect;
    public List<SerializableMetaStatModifier> TriggerParams = [];
    public List<SerializableMetaStatModifier> EffectParams = [];

    /// <summary>Its placeholders number the trigger's parameters first, then the effect's.</summary>
    public StringWithTranslation DescriptionTemplate = StringWithTranslation.Empty;

    ILog? _log;

    /// <summary>The effect's parameters are plain stat bonuses, applied once when a chapter starts.</summary>
    public bool IsOneTimeOnChapterStartMetaStatBonus { get; init; }

    void Construct(ILog log) => _log = log;

    public GearTriggerEffectEntry CreateWithModifiedParams(List<SerializableMetaStatModifier> triggerParams,
        List<SerializableMetaStatModifier> effectParams)
    {
        var copy = (GearTriggerEffectEntry)MemberwiseClone();
        (copy.TriggerParams, copy.EffectParams) = (triggerParams, effectParams);
        return copy;
    }

    /// <summary>The parameters after the milestones reached: a base-value change replaces a value, any other modifier adds to it.</summary>
    public static List<SerializableMetaStatModifier> ApplyMilestonesToParams(List<SerializableMetaStatModifier> baseParams,
        IReadOnlyList<MetaStatsBonus> milestones) =>
        milestones.Count == 0 || baseParams.Count == 0 ? baseParams : baseParams.ConvertAll(parameter => Apply(parameter, milestones));

    public static bool IsSameStatAttribute(StatAttribute? left, StatAttribute? right) =>
        left != null && left.GetDefinitionId() == right?.GetDefinitionId();

    public string GenerateDescription(ILocalizationService localizationService, Color? valueColor = null) => BonusDescription.Fill(
        localizationService.GetTranslation(DescriptionTemplate), TriggerParams.Concat(EffectParams),
        valueColor ?? TextPainter.DefaultStatValueColor, _log);

    static SerializableMetaStatModifier Apply(SerializableMetaStatModifier parameter, IReadOnlyList<MetaStatsBonus> milestones)
    {
        var value = milestones.SelectMany(milestone => milestone.Modifiers)
            .Where(change => IsSameStatAttribute(parameter.StatAttribute, change.StatAttribute))
            .Aggregate(parameter.Value, (sum, change) => change.Type == StatModType.ChangeBaseValue ? change.Value : sum + change.Value);
        return value == parameter.Value ? parameter : new(parameter.StatAttribute, value, parameter.Type, parameter.ValueFormatType);
    }
}
