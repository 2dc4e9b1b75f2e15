/*
 * Joins the saved troops and slots with their definitions into the service items that callers
 * read. The work starts once the repository has loaded: missing records are added, then troops are
 * built, then slots, which are filled from the unlocked troops, and at last OnUnitsListChanged is
 * raised. Until then the lists are empty. Later unlocks come in through each troop's OnUnlocked
 * event, which extends the unlocked list and is passed on as OnUnitUnlocked.
 */
using Brimvale.Common.Pantheon;
using Brimvale.Common.Units;

namespace Brimvale.Features.Pantheon;

public sealed class PantheonUnitsService : IPantheonUnitsService
{
    readonly IPantheonUnitsConfig _config;
    readonly IPantheonUnitDefinitionsProvider _definitions;
    readonly IPantheonUnitSlotDefinitionsProvider _slotDefinitions;
    readonly PantheonUnitsRepository _repository;
    readonly PantheonUnitServiceItem.Factory _unitFactory;
    readonly PantheonUnitSlotServiceItem.Factory _slotFactory;
    readonly ILog _log;

    List<IPantheonUnitServiceItem> _allUnits = [];
    List<IPantheonUnitServiceItem> _unlockedUnits = [];
    List<IPantheonUnitSlotServiceItem> _unitSlots = [];

    public PantheonUnitsService(IPantheonUnitsConfig config, IPantheonUnitDefinitionsProvider definitions,
        IPantheonUnitSlotDefinitionsProvider slotDefinitions, PantheonUnitsRepository repository,
        PantheonUnitServiceItem.Factory unitFactory, PantheonUnitSlotServiceItem.Factory slotFactory, ILog log)
    {
        (_config, _definitions, _slotDefinitions, _repository) = (config, definitions, slotDefinitions, repository);
        (_unitFactory, _slotFactory, _log) = (unitFactory, slotFactory, log);
        // Comes after the assignments because OnRepositoryLoaded needs the definitions, the
        // factories and the log.
        repository.WhenLoaded(OnRepositoryLoaded);
    }

    public event Action? OnUnitsListChanged;
    public event Action<IPantheonUnitServiceItem>? OnUnitUnlocked;

    /// <summary>
    /// These lists are replaced when the repository loads, so a reference taken earlier stays
    /// empty. Read the property again after OnUnitsListChanged.
    /// </summary>
    public IReadOnlyList<IPantheonUnitServiceItem> AllUnits => _allUnits;
    public IReadOnlyList<IPantheonUnitServiceItem> UnlockedUnits => _unlockedUnits;
    public IReadOnlyList<IPantheonUnitSlotServiceItem> AllSlots => _unitSlots;
    public EPantheonLeagueType ModifiersUnlockLeague => _config.ModifiersUnlockLeague;

    /// <summary>
    /// Returns null for an unknown id. Callers for whom that is a normal answer pass false to keep
    /// the error out of the log.
    /// </summary>
    public IPantheonUnitServiceItem? GetUnitServiceItem(string unitDefinitionId, bool logErrorIfNotFound = true)
    {
        var unit = _allUnits.Find(each => each.DefinitionId == unitDefinitionId);
        if (unit == null && logErrorIfNotFound) _log.Error($"Pantheon Unit with id: {unitDefinitionId} not found");
        return unit;
    }

    public IPantheonUnitSlotServiceItem? GetSlotServiceItem(UnitGradeType gradeType, UnitAttackType attackType)
    {
        // A boss slot is found by grade alone: the first one is returned whatever attackType is
        // passed. For other grades both must match.
        var slot = _unitSlots.Find(each =>
            each.GradeType == gradeType && (gradeType == UnitGradeType.Boss || each.AttackType == attackType));
        if (slot == null)
        {
            _log.Error($"Pantheon Unit Slot with gradeType: {gradeType} and attackType: {attackType}, not found. "
                + "This should not happen");
        }

        return slot;
    }

    /// <summary>
    /// Unlike GetSlotServiceItem, this compares the attack type for bosses too.
    /// </summary>
    public IReadOnlyList<IPantheonUnitServiceItem> GetAllUnitsOfType(UnitGradeType gradeType, UnitAttackType attackType) =>
        _allUnits.FindAll(unit => (unit.GradeType, unit.AttackType) == (gradeType, attackType));

    public string? GetUnitTypeIcon(UnitGradeType gradeType, UnitAttackType attackType) => _config.GetUnitTypeIcon(gradeType, attackType);
    public string? GetShieldIcon(UnitGradeType gradeType, UnitAttackType attackType) => _config.GetShieldIcon(gradeType, attackType);

    void OnRepositoryLoaded()
    {
        // The order matters: BuildUnits reads the records added here, and BuildSlots reads the
        // troops that BuildUnits has made.
        AddMissingRecords();
        BuildUnits();
        BuildSlots();
        OnUnitsListChanged?.Invoke();
    }

    void AddMissingRecords()
    {
        // The ids are collected before the loop and not updated in it, so definition ids must be
        // unique: a second new definition with the same id makes the repository throw.
        var savedUnits = _repository.GetUnits().Select(saved => saved.GetDefinitionId()).ToHashSet();
        foreach (var definition in _definitions.GetPantheonUnitDefinitions().Where(unit => !savedUnits.Contains(unit.GetDefinitionId())))
        {
            // The default state goes into new records only. Changing IsUnlockedByDefault later
            // doesn't alter a record that is already saved.
            _repository.CreateAndAddUnitRepositoryItem(
                definition.GetDefinitionId(), definition.IsUnlockedByDefault ? EPantheonUnitState.Unlocked : EPantheonUnitState.Locked);
        }

        var savedSlots = _repository.GetUnitSlots().Select(saved => saved.GetDefinitionId()).ToHashSet();
        foreach (var slot in _slotDefinitions.GetPantheonUnitSlotDefinitions().Where(slot => !savedSlots.Contains(slot.GetDefinitionId())))
            _repository.CreateAndAddUnitSlotRepositoryItem(slot.GetDefinitionId(), DefaultUnitFor(slot));
    }

    /// <summary>
    /// A missing default troop is logged but doesn't stop the slot's record from being created.
    /// FindUnitFor looks for a fitting troop again when the slot is built.
    /// </summary>
    string DefaultUnitFor(IPantheonUnitSlotDefinition slot)
    {
        var unit = _definitions.GetPantheonUnitDefinition(slot.GradeType, slot.AttackType, isUnlockedByDefault: true);
        if (unit == null)
        {
            _log.Error($"No equipped by default Pantheon Unit found with gradeType: {slot.GradeType}, attackType: {slot.AttackType}. "
                + "This should not happen");
        }

        return unit?.GetDefinitionId() ?? "";
    }

    void BuildUnits()
    {
        _allUnits = [];
        // Of several records with one id the first counts. The others are passed over, not
        // deleted.
        foreach (var saved in _repository.GetUnits().DistinctBy(saved => saved.GetDefinitionId()))
        {
            // A record whose definition is gone gives no item but stays in the save, so its state
            // is still there if the definition returns.
            if (_definitions.GetPantheonUnitDefinition(saved.GetDefinitionId()) is not { } definition) continue;

            var unit = _unitFactory.Create(definition, saved);
            unit.OnUnlocked += HandleUnitUnlocked;
            _allUnits.Add(unit);
        }

        // Taken once from the current states. From here on HandleUnitUnlocked keeps the list up to
        // date.
        _unlockedUnits = _allUnits.FindAll(unit => unit.IsUnlocked);
    }

    void BuildSlots()
    {
        // Slots are filled with troops, so an empty list points to missing definitions. The
        // exception also keeps OnUnitsListChanged from being raised.
        if (_allUnits.Count == 0) throw new InvalidOperationException("All Pantheon Units is empty. Review your pipeline.");
        _unitSlots = [];
        foreach (var saved in _repository.GetUnitSlots().DistinctBy(saved => saved.GetDefinitionId()))
        {
            // FindUnitFor runs anew for each slot, after the slots before it were created, so its
            // check of IsEquipped sees the state they left. The order of the saved slots can
            // therefore matter.
            if (_slotDefinitions.GetPantheonUnitSlotDefinition(saved.GetDefinitionId()) is { } definition)
                _unitSlots.Add(_slotFactory.Create(definition, FindUnitFor(definition, saved.GetEquippedUnitDefinitionId()), saved));
        }
    }

    // The save may name a troop that has left the game, or one that doesn't belong there.
    IPantheonUnitServiceItem? FindUnitFor(IPantheonUnitSlotDefinition slot, string savedId)
    {
        // The saved troop has to pass the same test as any other: unlocked, not equipped and
        // accepted by the slot. If A and B fit, a saved B gives B, while a saved C gives A, the
        // first that fits. If none fits the slot gets null.
        var fitting = _unlockedUnits.FindAll(unit => !unit.IsEquipped && PantheonUnitSlotServiceItem.Takes(slot, unit));
        return fitting.Find(unit => unit.DefinitionId == savedId) ?? fitting.FirstOrDefault();
    }

    void HandleUnitUnlocked(IPantheonUnitServiceItem unit)
    {
        // Added before the event, so listeners already find the troop in UnlockedUnits.
        _unlockedUnits.Add(unit);
        OnUnitUnlocked?.Invoke(unit);
    }
}

public sealed class PantheonUnitTypeIconService(IPantheonUnitsService units) : IPantheonUnitTypeIconService
{
    public string? GetUnitTypeIcon(UnitGradeType gradeType, UnitAttackType attackType) => units.GetUnitTypeIcon(gradeType, attackType);
}
