/*
 * Describes an army with no units and no slots. Lists are empty, lookups by id or type return
 * null, and the events keep no handlers because the list cannot change.
 */
using Brimvale.Common.Pantheon;
using Brimvale.Common.Units;

namespace Brimvale.Desktop.StandIns;

sealed class NoTroops : IPantheonUnitsService
{
    public event Action? OnUnitsListChanged { add { } remove { } }
    public event Action<IPantheonUnitServiceItem>? OnUnitUnlocked { add { } remove { } }

    public IReadOnlyList<IPantheonUnitServiceItem> AllUnits => [];
    public IReadOnlyList<IPantheonUnitServiceItem> UnlockedUnits => [];
    public IReadOnlyList<IPantheonUnitSlotServiceItem> AllSlots => [];
    /// <summary>
    /// The enum's zero value, which carries no decision about a league.
    /// </summary>
    public EPantheonLeagueType ModifiersUnlockLeague => default;

    /// <summary>
    /// Returns null without logging, even when logErrorIfNotFound is true, as finding nothing is
    /// the normal case here.
    /// </summary>
    public IPantheonUnitServiceItem? GetUnitServiceItem(string unitDefinitionId, bool logErrorIfNotFound = true) => null;
    public IPantheonUnitSlotServiceItem? GetSlotServiceItem(UnitGradeType gradeType, UnitAttackType attackType) => null;
    public IReadOnlyList<IPantheonUnitServiceItem> GetAllUnitsOfType(UnitGradeType gradeType, UnitAttackType attackType) => [];
    public string? GetUnitTypeIcon(UnitGradeType gradeType, UnitAttackType attackType) => null;
    public string? GetShieldIcon(UnitGradeType gradeType, UnitAttackType attackType) => null;
}
