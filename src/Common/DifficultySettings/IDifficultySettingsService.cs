using System.Numerics;

namespace Brimvale.Common.DifficultySettings;

/// <summary>How strong enemies and defence are. Chapters and waves count from 0; every block returned is the caller's own.</summary>
public interface IDifficultySettingsService
{
    /// <summary>The health points that one point of armour is worth; always above zero.</summary>
    float GetArmorInfluence();

    bool IsTestWithoutScalers();
    bool IsUseTestChapter();

    /// <summary>The stats of a hero who is on level for the chapter.</summary>
    ScalableStats GetRequiredStatsForChapterIndex(int chapterIndex);

    ScalableStats GetRequiredStatsForChapter(int chapter);

    /// <summary>The chapter's stats, eased in its first waves; a <paramref name="heroATK"/> of 0 stands for a hero on level.</summary>
    ScalableStats GetRequiredStatsForWave(int chapter, int wave, int totalWaves, BigFloat heroATK);

    ScalableStats GetRequiredStatsForWaveFromPower(BigFloat power, int wave, int totalWaves, BigFloat heroATK);
    ScalableStats GetStatsForPower(BigFloat power);
    ScalableStats GetScalableStats(RuntimeStatsContainer stats);
    ScalableStats GetScalableStatsWithBaseValue(RuntimeStatsContainer stats);

    /// <summary>The first chapter that requires at least this power.</summary>
    int GetChapterFromPower(BigInteger power);
}
