namespace Brimvale.Common.PurpleStars;

/// <summary>How often purple stars drop and what packs cost. Chances are fractions of 1.</summary>
public interface IPurpleStarsConfig
{
    int MaxDailyChests { get; }
    int PackStarsPrice { get; }
    int TrainingPackStarsPrice { get; }
    int TutorialPacksCount { get; }
    int FTUEPacksCount { get; }
    int PackUpgradeTapAmount { get; }
    float AdditionalStarProbability { get; }
    float SecondAdditionalStarProbability { get; }
    float DropBonusIncrease { get; }
    float DropBonusMax { get; }
    int DropBonusMinWave { get; }
    int LoseStreakPSThreshold { get; }
    float LoseStreakDropBonus { get; }
    float MainChapterBaseDropChance { get; }
    float InfiniteWavesBaseDropChance { get; }
    float PostDropMaxDropChance { get; }
    int BigDropThreshold { get; }
    int FirstBigWaveBurstChapterTrigger { get; }
    int FirstBigWaveBurstEnemyCountTrigger { get; }
    int FirstBigWaveBurstStarAmount { get; }

    int GetDailyChestLevelAtIndex(int packIndex);

    /// <summary>The chance that a wave, counted from 1, drops stars while the player holds <paramref name="stars"/>.</summary>
    float GetMainChapterDropChance(int wave, int maxWave, bool firstGame, int stars);

    /// <summary>The most stars of one battle in a chapter, counted from 1.</summary>
    int GetMainChapterMaxStars(int chapterIndex);

    int GetInfiniteWavesMaxStars();
    float GetInfiniteWavesDropChance(int waveIndex);
}
