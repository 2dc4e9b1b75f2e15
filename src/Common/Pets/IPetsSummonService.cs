using Brimvale.Common.Costs;

namespace Brimvale.Common.Pets;

/// <summary>Hatches pets for eggs or a video. Every copy counts towards the summon level, which brings rarer ones.</summary>
public interface IPetsSummonService
{
    event Action? OnSummonLevelIncremented;
    event Action? OnSummonsAmountChanged;
    event Action? OnDailyRvSummonsAvailableChanged;
    event Action? OnSkipSummonAnimationChanged;

    int SummonLevel { get; }
    int MaxSummonLevel { get; }
    bool SummonLevelIsMaxed { get; }
    int CurrentLevelSummonsAmount { get; }
    int CurrentLevelRequiredSummonsAmount { get; }
    int DailyRvSummonsAvailable { get; }
    int MaxDailyRvSummonsAllowed { get; }
    bool SkipSummonAnimation { get; }
    bool DailyRvSummonsUpdatedDuringCurrentSession { get; }

    /// <summary>Calls back exactly once: at once, or when the video has ended. The cheat types need the developer switch.</summary>
    void TrySummonPets(EPetsSummonType summonType, Action<PetsSummonResult> callback);

    /// <summary>Null for <see cref="EPetsSummonType.None"/>.</summary>
    ICostInfo? GetSummonCost(EPetsSummonType summonType);

    int GetSummonRewardCopiesAmount(EPetsSummonType summonType);
    bool ExistsAnySummonAvailable();
    bool ExistsSummonAvailableForTypes(IReadOnlyList<EPetsSummonType> summonTypes);
    void SetSkipSummonAnimation(bool skip);
}
