using System.Numerics;
using Brimvale.Common.Campaign;
using Brimvale.Common.Localization;
using Brimvale.Common.Stages;
using Brimvale.Common.Units;

namespace Brimvale.Common.Guild;

/// <summary>What designers set of the raid's fights. Bosses take turns, so any boss index will do.</summary>
public interface IGuildBossRaidCoreConfig
{
    /// <summary>The difficulty of the waves before a boss of level 0.</summary>
    int MinWavesDifficulty { get; }

    int MaxWavesDifficulty { get; }
    IChapterDefinition GetChapterDefinition(int bossIndex);
    StageInfo GetRandomStageInfo();

    /// <summary>What the champion gains.</summary>
    IReadOnlyList<SerializableMetaStatModifier> GetBoostedHeroModifiers();

    IReadOnlyList<IBossUpgradeDefinition> GetBossUpgradeDefinitions(int bossIndex);
    UnitDefinition GetBossDefinition(int bossIndex, int difficultyIndex);
    IBossDialogs GetDialogs();

    /// <summary>The factor of each level, from 1 on.</summary>
    List<BigFloat> GetBossLevelDifficultyHP();

    List<BigFloat> GetBossLevelDifficultyATK();
}

/// <summary>Who the boss is from a level on.</summary>
public interface IBossUpgradeDefinition
{
    UnitDefinition BossDefinition { get; }

    /// <summary>A level of the boss, in spite of its name.</summary>
    int MinChapter { get; }
}

public interface IBossDialogs
{
    /// <summary>What the boss shouts on the way to a wave.</summary>
    StringWithTranslation GetRandomTranslation(int currentWaveIndex, int waveCount);

    /// <summary>All that he may shout there.</summary>
    IReadOnlyList<StringWithTranslation> GetTranslations(int currentWaveIndex, int waveCount);
}

/// <summary>The boss of a raid at one level.</summary>
public interface IGuildBossRaidBalancingServiceItem
{
    /// <summary>How hard the waves are.</summary>
    int DifficultyLevel { get; }

    int BossLevel { get; }
    int BossIndex { get; }

    /// <summary>As a share of the whole.</summary>
    float HealthLeft { get; }

    IChapterDefinition GetCurrentDifficultyChapterDefinition();

    /// <summary>The key of its text.</summary>
    string GetBossName();

    string GetBossIcon();
    StageInfo GetCurrentStageInfo();
    IUnitDefinition GetBossDefinition(int difficultyOffset);
    IDisplayableUnitDefinition GetDisplayableUnitDefinition();

    /// <summary>As it looked a level ago.</summary>
    IDisplayableUnitDefinition GetPreviousDisplayableUnitDefinition();

    float GetUIScale();
    Vector2 GetUIOffset();
    Template GetBossPrefab();

    /// <summary>The clip with which the boss greets and taunts the hero.</summary>
    string? GetTransitionAnimationClip();

    string? GetNextLevelAnimationClip();

    /// <summary>In how many units the server counts its health.</summary>
    int GetBossHealthPrecision();
}

public interface IGuildBossRaidBossStatsProvider
{
    BigFloat GetBossMaxHealth(IUnitDefinition bossDefinition, int bossLevel);
    BigFloat GetBossAttack(IUnitDefinition bossDefinition, int bossLevel);
}

/// <summary>What the boss can do, and from which level on.</summary>
public interface IGuildBossRaidPerLevelFeaturedStatsProvider : IGuildBossRaidBossStatsProvider
{
    List<IGuildBossRaidFeaturedStatsItem> GetStatsItems(int bossIndex);
}

public interface IGuildBossRaidFeaturedStatsItem
{
    int LevelRequired { get; }
    string Description { get; }
    string Icon { get; }
}
