using Brimvale.Common.Localization;

namespace Brimvale.Common.MetaStats;

/// <summary>The modifiers that a card, perk or item gives, and the text that tells the player so.</summary>
public class MetaStatsBonus
{
    List<SerializableMetaStatModifier> _modifiers = [];

    /// <summary>Holds {0}, {1}, ... for the modifiers' values, in their order.</summary>
    StringWithTranslation _descriptionTemplate = StringWithTranslation.Empty;

    ILog? _log;

    public MetaStatsBonus() { }

    public MetaStatsBonus(List<SerializableMetaStatModifier> modifiers, StringWithTranslation? descriptionTemplate = null) =>
        (_modifiers, _descriptionTemplate) = (modifiers, descriptionTemplate ?? StringWithTranslation.Empty);

    public IReadOnlyList<SerializableMetaStatModifier> Modifiers => _modifiers;
    public StringWithTranslation DescriptionTemplate => _descriptionTemplate;

    void Construct(ILog log) => _log = log;

    /// <summary>Every enumeration makes new modifiers.</summary>
    public IEnumerable<MetaStatModifier> CreateAttributeStatModifiers(string id) =>
        _modifiers.Select(modifier => modifier.CreateMetaStatModifier(id));

    public string GenerateDescription(ILocalizationService? localizationService, Color? valueColor = null)
    {
        var template = localizationService?.GetTranslation(_descriptionTemplate) ?? _descriptionTemplate.DefaultValue;
        return BonusDescription.Fill(template, _modifiers, valueColor ?? TextPainter.DefaultStatValueColor, _log);
    }
}
