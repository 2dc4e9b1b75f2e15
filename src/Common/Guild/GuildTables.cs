using Brimvale.Common.Localization;

namespace Brimvale.Common.Guild;

/// <summary>How much experience each guild level takes.</summary>
public interface IGuildProgressionConfig
{
    int GetLevelForXp(long xp);

    /// <summary>All the experience at which the level is reached.</summary>
    long GetXpForLevel(int level);

    /// <summary>From this level to the next; 0 at the last.</summary>
    long GetRequiredXpForLevel(int level);

    int GetMaxLevel();
}

public interface IGuildPerksConfig
{
    /// <summary>An empty record, of level 0, for a level without a perk.</summary>
    GuildPerkLevelData GetPerkForLevel(int level);

    /// <summary>By level.</summary>
    IReadOnlyList<GuildPerkLevelData> GetAllPerks();

    StringWithTranslation? GetPerkDescription(GuildPerkType perkType);
}

public interface IGuildAchievementConfig
{
    IReadOnlyList<GuildAchievementConfigEntry> GetAllAchievements();
    bool TryGetAchievementId(GuildTriggerType triggerType, out string achievementId);
    bool TryGetEntryById(string? achievementId, out GuildAchievementConfigEntry entry);
}

public interface IGuildQuestConfig
{
    GuildQuestDisplayInfo? GetDisplayInfo(GuildTriggerType triggerType);
}
