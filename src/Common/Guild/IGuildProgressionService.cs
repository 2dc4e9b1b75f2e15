namespace Brimvale.Common.Guild;

/// <summary>
/// The experience and level of one guild at a time: the player's own, except while another guild's hall is open.
/// </summary>
public interface IGuildProgressionService
{
    /// <summary>Hears the experience of the guild that is looked at.</summary>
    event Action<long>? OnGuildXpChanged;

    /// <summary>The player's own guild has risen from one level to another.</summary>
    event Action<int, int>? OnGuildLevelUp;

    /// <summary>Looks at that guild from now on. Whoever looks at another one sets it back to the player's.</summary>
    void SetGuildID(string? guildID);

    /// <summary>Asks the game server. <paramref name="persistCache"/> keeps the answer on the device, for the player's own guild.</summary>
    void Fetch(Action? onSuccess = null, Action? onFailure = null, bool persistCache = false);

    long GetCurrentXp();
    int GetCurrentLevel();

    /// <summary>The level of the player's own guild, whichever is looked at; 0 without one.</summary>
    int GetOwnLevel();

    int GetLevelForXp(long xp);
    long GetXpForLevel(int level);
    int GetMaxLevel();

    /// <summary>The experience of the last seven days.</summary>
    long GetWeeklyXp();

    /// <summary>What each member has brought in this week, by user id; empty until it has been fetched.</summary>
    IReadOnlyDictionary<string, long>? GetPlayerWeeklyXp();

    void DebugSetXp(long xp, Action? onSuccess = null, Action? onFailure = null);
    void DebugResetXp(Action? onSuccess = null, Action? onFailure = null);

    /// <summary>The guild has risen since the player last looked; tells the level that they saw then.</summary>
    bool HasUnseenGuildLevelUp(out int previouslySeenLevel);

    void MarkCurrentGuildLevelAsSeen();
}
