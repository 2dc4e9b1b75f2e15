using Brimvale.Common.Units;

namespace Brimvale.Common.SkillCards;

/// <summary>A battle in which balls buy skill cards.</summary>
public interface IBattleWithSkillCards
{
    /// <summary>Carries the change, not the new count.</summary>
    event Action<int>? OnExperienceBallsChanged;

    UnitWithStats GetPlayerUnitWithStats();
    StatScalers GetStatScalersForSkillCards();
    int GetExperienceBalls();
    void SetExperienceBalls(int amount);
    void AcquireSkill(ISkillCardDefinition definition);
    void RevokeSkill(ISkillCardDefinition definition);
    List<string> GetAcquiredSkillCardIds();
    int GetSkillActivationCount(ISkillCardDefinition definition);
    int GetNumberOfRerollsMade();
    void SetNumberOfRerollsMade(int count);

    /// <summary>How often in this battle the player has taken all offered cards for a video.</summary>
    int GetAllSkillsForRVUsedCount();

    void SetAllSkillsForRVUsedCount(int count);

    /// <summary>The take-all offer that was shown last has been taken.</summary>
    void RegisterTakenTakeAll();
}
