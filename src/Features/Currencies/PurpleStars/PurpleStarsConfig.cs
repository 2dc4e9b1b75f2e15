using Brimvale.Common.PurpleStars;
using Brimvale.Engine.Definitions;

namespace Brimvale.Features.PurpleStars;

public sealed class PurpleStarsConfig : Definition, IPurpleStarsConfig
{
    /// <summary>The level of each of a day's packs.</summary>
    int[] _dailyPacksLevels = [];

    PurpleStarPackRewardDefinitionsProvider _rewardDefinitionsProvider;

    /// <summary>Added to the chance in the day's first attempts.</summary>
    float _firstAttemptDropChanceBonus = 0.4f;

    /// <summary>What the chance gains over the early waves, and over the whole chapter.</summary>
    float _perWaveDropChanceFactorEarly = 0.3f, _perWaveDropChanceFactorLate = 0.3f;

    /// <summary>The last wave of the steep curve for a player without a star, and of that for a player with one.</summary>
    int _superEarlyGameDropWaveThreshold = 5, _earlyGameDropWaveThreshold = 9;

    /// <summary>The most stars of a battle up to that chapter, and after it.</summary>
    int _maxPSDropAfterChapter = 6, _maxPsDropPerChapterEarlyGame = 4, _maxPsDropPerChapter = 6;

    /// <summary>What the chance has gained at the top wave of the endless mode.</summary>
    float _infiniteWavesPerWaveDropChanceFactor = 0.7f;

    int _infiniteWavesDropTopWave = 35;
    int _infiniteWavesMaxStars = 24;

    public PurpleStarPackRewardDefinitionsProvider RewardDefinitionsProvider => _rewardDefinitionsProvider;
    public int MaxDailyChests => _dailyPacksLevels.Length;
    public int PackStarsPrice { get; init; } = 3;
    public int TrainingPackStarsPrice { get; init; } = 5;
    public int TutorialPacksCount { get; init; } = 3;
    public int FTUEPacksCount { get; init; } = 5;
    public int PackUpgradeTapAmount { get; init; } = 3;
    public float AdditionalStarProbability { get; init; } = 0.15f;
    public float SecondAdditionalStarProbability { get; init; } = 0.05f;
    public float DropBonusIncrease { get; init; } = 0.1f;
    public float DropBonusMax { get; init; } = 0.2f;
    public int DropBonusMinWave { get; init; } = 3;
    public int LoseStreakPSThreshold { get; init; } = 12;
    public float LoseStreakDropBonus { get; init; } = 0.05f;
    public float MainChapterBaseDropChance { get; init; } = 0.2f;
    public float InfiniteWavesBaseDropChance { get; init; } = 0.2f;
    public float PostDropMaxDropChance { get; init; } = 0.2f;
    public int BigDropThreshold { get; init; } = 2;
    public int FirstBigWaveBurstChapterTrigger { get; init; } = 4;
    public int FirstBigWaveBurstEnemyCountTrigger { get; init; } = 4;
    public int FirstBigWaveBurstStarAmount { get; init; } = 3;

    public int GetDailyChestLevelAtIndex(int packIndex) => _dailyPacksLevels[packIndex];

    public float GetMainChapterDropChance(int wave, int maxWave, bool firstGame, int stars)
    {
        var chance = MainChapterBaseDropChance + (firstGame ? _firstAttemptDropChanceBonus : 0);
        if (stars <= 0 && wave <= _superEarlyGameDropWaveThreshold)
        {
            return chance + _perWaveDropChanceFactorEarly * wave / _superEarlyGameDropWaveThreshold;
        }

        return wave > _earlyGameDropWaveThreshold || stars > 1
            ? chance + _perWaveDropChanceFactorLate * wave / maxWave
            : chance + _perWaveDropChanceFactorEarly * wave / _earlyGameDropWaveThreshold;
    }

    public int GetMainChapterMaxStars(int chapterIndex) =>
        chapterIndex > _maxPSDropAfterChapter ? _maxPsDropPerChapter : _maxPsDropPerChapterEarlyGame;

    public int GetInfiniteWavesMaxStars() => _infiniteWavesMaxStars;

    public float GetInfiniteWavesDropChance(int waveIndex) =>
        InfiniteWavesBaseDropChance + _infiniteWavesPerWaveDropChanceFactor * waveIndex / _infiniteWavesDropTopWave;
}
