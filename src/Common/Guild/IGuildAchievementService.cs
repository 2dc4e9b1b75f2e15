namespace Brimvale.Common.Guild;

/// <summary>A guild's achievements as screens read them, of the player's own guild or of another.</summary>
public interface IGuildAchievementDataProvider
{
    event Action? OnAchievementsChanged;

    IReadOnlyList<IGuildAchievementInfo> GetAchievements();

    /// <summary>Thresholds and rewards by achievement identifier; none until the game server has told them.</summary>
    IReadOnlyDictionary<string, GuildAchievementServerConfig>? GetServerConfigs();

    /// <summary>Texts and pictures, in the designers' order.</summary>
    IReadOnlyList<GuildAchievementConfigEntry> GetAllAchievements();
}

/// <summary>The achievements of the player's guild. Of two callbacks at most one is called, once.</summary>
public interface IGuildAchievementService : IGuildAchievementDataProvider
{
    void Fetch(Action? onSuccess = null, Action? onFailure = null);
    bool HasClaimableRewards();

    /// <summary>Marks the tier as taken on the game server; whoever called pays its tokens on success.</summary>
    void ClaimTier(string achievementId, int tierIndex, Action? onSuccess = null, Action? onFailure = null);

    /// <summary>
    /// Asks once more for each tier whose claim got no answer before the player left the guild; whoever called pays the tokens of those
    /// that are granted.
    /// </summary>
    void ClaimLostTiers(Action<long> onGranted);

    void DebugSetProgress(string achievementId, long progress, Action? onSuccess = null, Action? onFailure = null);
    void DebugReset(Action? onSuccess = null, Action? onFailure = null);
    void DebugUnlockAll(Action? onSuccess = null, Action? onFailure = null);

    /// <summary>The day is an English weekday and the hour 0 to 23, both in UTC. A failure hears why.</summary>
    void DebugSetXpConfig(string weeklyResetDay, int weeklyResetHour, Action? onSuccess = null, Action<string>? onFailure = null);
}

/// <summary>The achievements of any guild, to look at.</summary>
public interface IGuildAchievementReadService : IGuildAchievementDataProvider
{
    void Fetch(string guildID, Action? onSuccess = null, Action? onFailure = null);
}
