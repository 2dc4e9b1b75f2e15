using System.Numerics;
using Brimvale.Common.Localization;
using Brimvale.Common.Players;

namespace Brimvale.Common.Guild;

/// <summary>How the raid's bosses look, by boss and level. Pictures are the names of drawings.</summary>
public interface IGuildBossRaidVisualConfig
{
    IBossVisualConfig GetBossConfig(int bossIndex);
    Template GetBossPrefab(int bossIndex, int difficultyIndex);
    float GetBossUIScale(int bossIndex, int difficultyIndex);
    Vector2 GetBossUIOffset(int bossIndex, int difficultyIndex);
    string? GetTransitionAnimationClip(int bossIndex, int difficultyIndex);
    string? GetNextLevelAnimationClip(int bossIndex, int difficultyIndex);
}

/// <summary>The same for the battle.</summary>
public interface IGuildBossRaidBattleVisualConfig : IGuildBossRaidVisualConfig;

public interface IBossVisualConfig
{
    /// <summary>The key of its text.</summary>
    string BossName { get; }

    string BossIcon { get; }

    /// <summary>The common name of the lair's layers.</summary>
    string BossBackground { get; }

    /// <summary>What the best guilds win.</summary>
    IPlayerAvatarIconDefinition AvatarRewardIconDefinition { get; }

    Template OnboardingPrefab { get; }
    Template ShortcutPrefab { get; }
    IReadOnlyList<IBossUpgradeVisual> BossUpgradeVisuals { get; }
    IReadOnlyList<IGuildBossRaidFeaturedStat> FeaturedStats { get; }
}

/// <summary>How the boss looks from a level on.</summary>
public interface IBossUpgradeVisual
{
    /// <summary>A level of the boss, in spite of its name.</summary>
    int MinChapter { get; }

    Template BossPrefab { get; }
    string? TransitionAnimation { get; }
    string? NextLevelAnimation { get; }
    float UIScale { get; }
    Vector2 UIOffset { get; }
}

/// <summary>A stat that the list of the boss's skills shows, and in which words.</summary>
public interface IGuildBossRaidFeaturedStat
{
    IFeaturedStat FeaturedStat { get; }
    StringWithTranslation TextTemplate { get; }
}
