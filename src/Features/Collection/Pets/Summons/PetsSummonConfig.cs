/*
 * Holds the balance of the summons: price and copies by summon type, and the copies each summon
 * level takes. The level is worked out from the total of summoned copies, so the total is all that
 * needs saving. Loading fails on a wrong number of levels or a summon without copies, whereas a
 * type missing from a list throws when it is asked for.
 */
using Brimvale.Common.Pets;
using Brimvale.Engine.Definitions;

namespace Brimvale.Features.Pets;

/// <summary>The kinds of summon with their prices, and what each summon level takes.</summary>
public sealed class PetsSummonConfig : Definition
{
    int _dailyRvSummonsAllowed = 3;
    int _maxSummonLevel = 15;

    /// <summary>The copies to summon at each level, from level 1 on, to reach the next.</summary>
    List<int> _summonsRequiredPerLevel = [];

    List<PetsSummonCostAmountConfig> _petsSummonCostAmountConfigs = [];
    List<PetsSummonRewardCopiesAmountConfig> _petsSummonRewardCopiesAmountConfigs = [];

    public int DailyRvSummonsAllowed => _dailyRvSummonsAllowed;
    public int MaxSummonLevel => _maxSummonLevel;

    public LevelLadder SummonLevelForSummonsAmount(long total) => LevelLadder.Climb(_summonsRequiredPerLevel, total);

    /// <summary>
    /// Counted from nothing: steps of 10, 20 and 40 copies give 70 for reaching level 4.
    /// </summary>
    public int TotalSummonsRequiredForMaxSummonLevel() => _summonsRequiredPerLevel.Sum();

    /// <summary>In eggs.</summary>
    public int GetSummonCostAmount(EPetsSummonType summonType) =>
        _petsSummonCostAmountConfigs.Find(price => price.PetsSummonType == summonType)?.CostAmount
        ?? throw new InvalidOperationException($"No Summon Cost Amount for PetsSummonType: {summonType}. Check PetSummonConfig SO");

    /// <summary>
    /// The cheat summons need an entry here too, as they take their number of copies from the same
    /// list, though TrySummonPets asks no price for them.
    /// </summary>
    public int GetSummonRewardCopiesAmount(EPetsSummonType summonType) =>
        _petsSummonRewardCopiesAmountConfigs.Find(copies => copies.PetsSummonType == summonType)?.PetCopiesRewardAmount
        ?? throw new InvalidOperationException(
            $"No Summon Reward Copies Amount for PetsSummonType: {summonType}. Check PetSummonConfig SO");

    protected override void OnLoaded()
    {
        // One entry for each step between levels: 15 levels take 14 entries.
        if (_summonsRequiredPerLevel.Count != _maxSummonLevel - 1) throw new FormatException("Every level but the last needs its summons.");
        // A summon without copies would yield a result with no pet to show.
        if (_petsSummonRewardCopiesAmountConfigs.Exists(copies => copies.PetCopiesRewardAmount < 1))
        {
            throw new FormatException("Every summon must give a copy.");
        }
    }
}

/// <summary>
/// The rewarded video needs no entry, as its cost comes from the ads service. Of two entries for
/// one type the first counts.
/// </summary>
public sealed class PetsSummonCostAmountConfig
{
    EPetsSummonType _summonType;
    int _costAmount;

    public EPetsSummonType PetsSummonType => _summonType;
    public int CostAmount => _costAmount;
}

/// <summary>
/// The number serves twice: as copies to draw and as progress towards the next summon level.
/// </summary>
public sealed class PetsSummonRewardCopiesAmountConfig
{
    EPetsSummonType _summonType;
    int _petCopiesRewardAmount;

    public EPetsSummonType PetsSummonType => _summonType;
    public int PetCopiesRewardAmount => _petCopiesRewardAmount;
}
