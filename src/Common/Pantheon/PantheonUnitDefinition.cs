/*
 * Pairs a league troop's own data with the enemy that fights for it. Kind, stats and scale come
 * from the troop's fields; the enemy is handed out for battle and can lend its template's address
 * as the drawing. Loading checks that both share an id, yet a troop without an enemy still loads
 * and then counts as invalid. The name is translated by the service given to Construct, the detail
 * lines by the one their caller passes.
 */
using Brimvale.Common.Definitions;
using Brimvale.Common.Localization;
using Brimvale.Common.Units;

namespace Brimvale.Common.Pantheon;

public sealed class PantheonUnitDefinition : ScriptableObjectWithId, IPantheonUnitDefinition, IUnitDisplayVisualConfigProvider
{
    StringWithTranslation _name = StringWithTranslation.Empty;
    bool _isUnlockedByDefault;
    int _diamondsValue = 1;

    /// <summary>The lines that describe it. They only tell: what it can do is the enemy's.</summary>
    List<PantheonMetaStatsBonus> _skillDescriptionEntries = [];

    /// <summary>For an enemy whose template doesn't have the name of its drawing.</summary>
    string? _drawing;

    UnitDisplayVisualConfig? _unitDisplayVisualConfig;
    float _pantheonUnitScaleMultiplier = 1;
    UnitGradeType _unitGradeType;
    UnitAttackType _unitAttackType;
    BaseStats _unitBaseStats = new();
    UnitDefinition? _unitDefinitionReference;

    ILocalizationService? _localization;

    /// <summary>
    /// Falls back to the default text while Construct has supplied no service.
    /// </summary>
    public string Name => _localization?.GetTranslation(_name) ?? _name.DefaultValue;
    public bool IsUnlockedByDefault => _isUnlockedByDefault;
    public bool IsUnitDefinitionValid => _unitDefinitionReference != null;
    public UnitGradeType UnitGradeType => _unitGradeType;
    public UnitAttackType UnitAttackType => _unitAttackType;
    public BaseStats UnitBaseStats => _unitBaseStats;
    public int DiamondsValue => _diamondsValue;
    public float PantheonUnitScaleMultiplier => _pantheonUnitScaleMultiplier;
    public IReadOnlyList<PantheonMetaStatsBonus> SkillDescriptionEntries => _skillDescriptionEntries;

    void Construct(ILocalizationService? localization = null) => _localization = localization;

    public Task<UnitDefinition?> GetUnitDefinitionAsync() => Task.FromResult(_unitDefinitionReference);

    public IReadOnlyList<string> GenerateDetailsLines(ILocalizationService? localizationService)
    {
        // Without an enemy there are no lines, even if entries are filled in. Entries with an
        // empty description are dropped, so positions here may not match those in the list.
        if (localizationService == null || !IsUnitDefinitionValid) return [];
        return [.. _skillDescriptionEntries.Select(entry => entry.GenerateDescription(localizationService)).Where(line => line != "")];
    }

    /// <summary>
    /// The prefix keeps this id apart from the enemy's, which equals Id but for capitals: "orc"
    /// becomes "pantheon_unit_orc".
    /// </summary>
    public string GetDisplayUnitDefinitionId() => "pantheon_unit_" + Id;

    /// <summary>
    /// Only a null drawing falls through to the enemy's template; without a template the result is
    /// empty, not null.
    /// </summary>
    public string GetDisplayUnitDrawing() =>
        _drawing ?? (_unitDefinitionReference?.TryGetUnitPrefab(out var template) == true ? template.Address : "");

    public string GetDisplayUnitName() => Name;

    /// <summary>
    /// On false the out value may be null or an inactive config, so check the result first.
    /// </summary>
    public bool TryGetUnitDisplayVisualConfig(out UnitDisplayVisualConfig visualConfig)
    {
        visualConfig = _unitDisplayVisualConfig!;
        return _unitDisplayVisualConfig is { IsActive: true };
    }

    protected override void OnLoaded()
    {
        // Capitals may differ: "Orc" and "orc" pass.
        if (_unitDefinitionReference != null && !_unitDefinitionReference.GetDefinitionId().Equals(Id, StringComparison.OrdinalIgnoreCase))
            throw new FormatException("A troop has the id of its enemy.");
    }
}
