/*
 * Holds a battle's experience balls, reroll and video counts in plain fields, and forwards the
 * card calls to one SkillCardDataContainer. Initialize has to run before the unit or the stat
 * scalers are read, since they hold only default values until then. Changes to the balls go
 * through AddExperienceBalls, which tells the listeners.
 */
using Brimvale.Common.Units;

namespace Brimvale.Common.SkillCards;

/// <summary>The balls and cards of a battle that is not saved.</summary>
public sealed class SkillCardPicker : IBattleWithSkillCards
{
    UnitWithStats _unitWithStats;
    StatScalers _statScalers;
    int _experienceBalls;
    int _numberOfRerollsMade;
    int _allSkillsForRVUsedCount;

    public event Action<int>? OnExperienceBallsChanged;

    public SkillCardDataContainer Cards { get; } = new();

    public void Initialize(UnitWithStats unitWithStats, StatScalers statScalers) =>
        (_unitWithStats, _statScalers) = (unitWithStats, statScalers);

    public void AddExperienceBalls(int amount)
    {
        _experienceBalls += amount;
        // Listeners get the change, not the new total; the field is already updated, so they can
        // read the total from GetExperienceBalls.
        OnExperienceBallsChanged?.Invoke(amount);
    }

    /// <summary>
    /// Works by the difference so that the event fires here too: going from 10 to 4 adds and
    /// reports -6, and setting the same amount reports 0.
    /// </summary>
    public void SetExperienceBalls(int amount) => AddExperienceBalls(amount - _experienceBalls);
    public int GetExperienceBalls() => _experienceBalls;
    public UnitWithStats GetPlayerUnitWithStats() => _unitWithStats;
    public StatScalers GetStatScalersForSkillCards() => _statScalers;
    public void AcquireSkill(ISkillCardDefinition definition) => Cards.AcquireSkill(definition);
    public void RevokeSkill(ISkillCardDefinition definition) => Cards.RevokeSkill(definition);
    public List<string> ReduceTempSkillsDuration() => Cards.ReduceTempSkillsDuration();
    public List<string> GetAcquiredSkillCardIds() => Cards.GetAcquiredSkillCardIds();
    public int GetSkillActivationCount(ISkillCardDefinition definition) => Cards.GetSkillCardActivationCount(definition.GetDefinitionId());
    public int GetNumberOfRerollsMade() => _numberOfRerollsMade;
    public void SetNumberOfRerollsMade(int count) => _numberOfRerollsMade = count;
    public int GetAllSkillsForRVUsedCount() => _allSkillsForRVUsedCount;
    public void SetAllSkillsForRVUsedCount(int count) => _allSkillsForRVUsedCount = count;

    /// <summary>Nobody reports the offers of a picker.</summary>
    public void RegisterTakenTakeAll() { }
}
