/*
 * Holds the settings for the units' modifier slots, the modifiers, the league for their unlocking,
 * and the icons per grade and attack type. Both icon getters go through TryGetUnitTypeIconEntry,
 * so they share one matching rule and differ only in the field they read. The interface offers the
 * icons as nullable strings, while the entries themselves are reachable through the class.
 */
using System.Diagnostics.CodeAnalysis;
using Brimvale.Common.Pantheon;
using Brimvale.Common.Units;
using Brimvale.Engine.Definitions;

namespace Brimvale.Features.Pantheon;

public interface IPantheonUnitsConfig
{
    /// <summary>Every troop has one slot for each.</summary>
    IReadOnlyList<IPantheonUnitModifierSlotDefinition> ModifierSlotDefinitions { get; }

    /// <summary>Every slot offers each.</summary>
    IReadOnlyList<IPantheonUnitModifierWithProgressionDefinition> ModifierDefinitions { get; }

    EPantheonLeagueType ModifiersUnlockLeague { get; }

    /// <summary>
    /// Null means that no entry matched, whereas an entry whose icon was left unset gives an empty
    /// string.
    /// </summary>
    string? GetUnitTypeIcon(UnitGradeType gradeType, UnitAttackType attackType);
    string? GetShieldIcon(UnitGradeType gradeType, UnitAttackType attackType);
}

public sealed class PantheonUnitsConfig : Definition, IPantheonUnitsConfig
{
    List<PantheonUnitModifierSlotDefinition> _modifierSlotDefinitions = [];
    List<PantheonUnitModifierWithProgressionDefinition> _modifierDefinitions = [];
    EPantheonLeagueType _modifiersUnlockLeague;
    List<PantheonUnitTypeIconEntry> _unitTypeIconEntries = [];

    public IReadOnlyList<IPantheonUnitModifierSlotDefinition> ModifierSlotDefinitions => _modifierSlotDefinitions;
    public IReadOnlyList<IPantheonUnitModifierWithProgressionDefinition> ModifierDefinitions => _modifierDefinitions;
    public EPantheonLeagueType ModifiersUnlockLeague => _modifiersUnlockLeague;
    public IReadOnlyList<PantheonUnitTypeIconEntry> UnitTypeIconEntries => _unitTypeIconEntries;

    public string? GetUnitTypeIcon(UnitGradeType gradeType, UnitAttackType attackType) =>
        TryGetUnitTypeIconEntry(gradeType, attackType, out var entry) ? entry.Icon : null;

    public string? GetShieldIcon(UnitGradeType gradeType, UnitAttackType attackType) =>
        TryGetUnitTypeIconEntry(gradeType, attackType, out var entry) ? entry.ShieldIcon : null;

    /// <summary>One entry does for all bosses.</summary>
    public bool TryGetUnitTypeIconEntry(
        UnitGradeType gradeType, UnitAttackType attackType, [NotNullWhen(true)] out PantheonUnitTypeIconEntry? entry)
    {
        // An exact match on both types is tried first, so an entry made for one boss attack type
        // wins over any other boss entry.
        entry = _unitTypeIconEntries.Find(each => (each.GradeType, each.AttackType) == (gradeType, attackType));
        // Attack type is ignored here: a single Boss entry serves every attack type, and of
        // several the first in the list is used. Other grades stay without an entry.
        if (entry == null && gradeType == UnitGradeType.Boss) entry = _unitTypeIconEntries.Find(each => each.GradeType == gradeType);
        return entry != null;
    }
}

/// <summary>The drawings that stand for a kind of troop.</summary>
public sealed class PantheonUnitTypeIconEntry
{
    UnitGradeType _gradeType;
    UnitAttackType _attackType;
    string _icon = "";

    /// <summary>Shown on the troop in battle.</summary>
    string _shieldIcon = "";

    public UnitGradeType GradeType => _gradeType;
    public UnitAttackType AttackType => _attackType;
    public string Icon => _icon;
    public string ShieldIcon => _shieldIcon;
}
