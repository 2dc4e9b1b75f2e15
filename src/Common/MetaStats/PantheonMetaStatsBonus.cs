/*
 * Models league mode bonuses in which each modifier carries a flag for its side. One list holds
 * the modifiers of both sides; the two Create methods filter it by that flag, while the
 * description uses the whole list.
 */
using Brimvale.Common.Localization;

namespace Brimvale.Common.MetaStats;

/// <summary>A modifier of the league mode, for its owner's side or the opponent's.</summary>
public sealed class PantheonSerializableMetaStatModifier : SerializableMetaStatModifier
{
    bool _applyOnOpponent;

    public PantheonSerializableMetaStatModifier() { }

    public PantheonSerializableMetaStatModifier(StatAttribute statAttribute, float value, StatModType type,
        StatValueFormatType valueFormatType, bool applyOnOpponent) : base(statAttribute, value, type, valueFormatType) =>
        _applyOnOpponent = applyOnOpponent;

    public bool ApplyOnOpponent => _applyOnOpponent;
}

/// <summary>A bonus of the league mode, whose modifiers go to either side.</summary>
public sealed class PantheonMetaStatsBonus
{
    List<PantheonSerializableMetaStatModifier> _modifiers = [];
    StringWithTranslation _descriptionTemplate = StringWithTranslation.Empty;

    ILog? _log;

    public PantheonMetaStatsBonus() { }
    /// <summary>
    /// Keeps the caller's list itself, so later changes to that list show here.
    /// </summary>
    public PantheonMetaStatsBonus(List<PantheonSerializableMetaStatModifier> modifiers) => _modifiers = modifiers;

    public IReadOnlyList<PantheonSerializableMetaStatModifier> Modifiers => _modifiers;
    public StringWithTranslation DescriptionTemplate => _descriptionTemplate;

    /// <summary>
    /// Until this has run there is no log, and a text with too many placeholders is padded without
    /// an error entry.
    /// </summary>
    void Construct(ILog log) => _log = log;

    public IEnumerable<MetaStatModifier> CreateAttributeStatModifiersForSelf(string id) => Create(id, forOpponent: false);
    public IEnumerable<MetaStatModifier> CreateAttributeStatModifiersForOpponent(string id) => Create(id, forOpponent: true);

    public string GenerateDescription(ILocalizationService localizationService, Color? valueColor = null)
    {
        var template = localizationService.GetTranslation(_descriptionTemplate);
        // Placeholders count through the modifiers of both sides in list order: with one for the
        // owner and then one for the opponent, {1} is the opponent's value.
        return BonusDescription.Fill(template, _modifiers, valueColor ?? TextPainter.PantheonUnitStatValueColor, _log);
    }

    /// <summary>
    /// The query is lazy, so each enumeration filters again and creates its modifiers anew.
    /// </summary>
    IEnumerable<MetaStatModifier> Create(string id, bool forOpponent) =>
        _modifiers.Where(modifier => modifier.ApplyOnOpponent == forOpponent).Select(modifier => modifier.CreateMetaStatModifier(id));
}
