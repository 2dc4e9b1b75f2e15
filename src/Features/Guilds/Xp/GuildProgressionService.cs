/*
 * Holds the experience, level and weekly figures of the guild being looked at, next to a separate
 * record of the player's own guild that supplies a total until the server answers. SetGuildID
 * changes the guild and Fetch asks about it; Receive files the answer under the own guild, the
 * viewed one or both, and then raises the events. The debug calls fetch again once they succeed. A
 * stored last seen level lets HasUnseenGuildLevelUp notice a rise that happened while nobody was
 * looking.
 */
using Brimvale.Common.Guild;
using Brimvale.Engine.Storage;

namespace Brimvale.Features.Guilds;

public sealed class GuildProgressionService : IGuildProgressionService
{
    const string XP_CACHE_PREF = "TOLVAT_GUILD_XP_CACHE";
    const string LAST_SEEN_LEVEL_PREF = "TOLVAT_GUILD_LAST_SEEN_LEVEL";

    readonly IGuildProgressionBackendService _guildProgressionBackendService;
    readonly IGuildProgressionConfig _guildProgressionConfig;
    readonly IUserGuildInfoProvider _player;
    readonly StoredRecord<GuildXpCacheEntry> _xpCache;
    readonly StoredRecord<LastSeenLevelEntry> _lastSeenLevel;
    readonly Dictionary<string, long> _playerWeeklyXp = [];

    /// <summary>The guild that is looked at, which is the player's own nearly always.</summary>
    string _currentGuildID;
    /// <summary>
    /// Not below zero, as both XpHeardOf and Receive raise negative totals to 0.
    /// </summary>
    long _currentGuildXp;
    long _weeklyXp;

    /// <summary>What was last heard of the player's own guild, whichever is looked at.</summary>
    GuildXpCacheEntry _own;

    public GuildProgressionService(IGuildProgressionBackendService guildProgressionBackendService,
        IGuildProgressionConfig guildProgressionConfig, IUserGuildInfoProvider player, IStoredSettings settings, ILog log)
    {
        (_guildProgressionBackendService, _guildProgressionConfig, _player) =
            (guildProgressionBackendService, guildProgressionConfig, player);
        (_xpCache, _lastSeenLevel) = (new(settings, XP_CACHE_PREF, log), new(settings, LAST_SEEN_LEVEL_PREF, log));
        // Loaded first because the next two lines read _own. With a cache of 500 for guild A, a
        // player whose guild ID is still empty starts on A with 500, while a member of B starts on
        // B with 0.
        _own = _xpCache.Load() ?? new("", 0);
        _currentGuildID = OwnGuildID is { Length: > 0 } id ? id : _own.GuildID;
        _currentGuildXp = XpHeardOf(_currentGuildID);
    }

    /// <summary>
    /// Raised for each answer about the viewed guild, even if the total is the same as before.
    /// </summary>
    public event Action<long>? OnGuildXpChanged;
    public event Action<int, int>? OnGuildLevelUp;

    string OwnGuildID => _player.GetUserGuildInfo().GetID();

    public long GetCurrentXp() => _currentGuildXp;
    public int GetCurrentLevel() => _currentGuildID == "" ? 0 : GetLevelForXp(_currentGuildXp);
    public int GetOwnLevel() => OwnGuildID is { Length: > 0 } id ? GetLevelForXp(XpHeardOf(id)) : 0;
    public int GetLevelForXp(long xp) => _guildProgressionConfig.GetLevelForXp(xp);
    public long GetXpForLevel(int level) => _guildProgressionConfig.GetXpForLevel(level);
    public int GetMaxLevel() => _guildProgressionConfig.GetMaxLevel();
    public long GetWeeklyXp() => _weeklyXp;
    public IReadOnlyDictionary<string, long> GetPlayerWeeklyXp() => _playerWeeklyXp;

    public void SetGuildID(string? guildID)
    {
        guildID ??= "";
        // Setting the same guild again must not wipe its weekly figures, which come back only with
        // the next answer.
        if (guildID == _currentGuildID) return;
        _currentGuildID = guildID;
        _weeklyXp = 0;
        _playerWeeklyXp.Clear();
        // Leaving also deletes the stored record, or the next start could fall back on the guild
        // that was left.
        if (guildID == "")
        {
            _own = new("", 0);
            _xpCache.Delete();
        }
        _currentGuildXp = XpHeardOf(guildID);
    }

    public void Fetch(Action? onSuccess = null, Action? onFailure = null, bool persistCache = false)
    {
        // Without a guild neither callback runs, whereas the debug methods call onFailure. The ID
        // is captured here because the viewed guild may change before the answer comes.
        if (_currentGuildID is not { Length: > 0 } asked) return;
        _guildProgressionBackendService.FetchActivity(asked, activity =>
        {
            Receive(asked, activity, persistCache);
            onSuccess?.Invoke();
        }, onFailure);
    }

    public void DebugSetXp(long xp, Action? onSuccess = null, Action? onFailure = null)
    {
        if (_currentGuildID == "") onFailure?.Invoke();
        else _guildProgressionBackendService.DebugSetXp(_currentGuildID, xp, FetchAgain(onSuccess, onFailure), onFailure);
    }

    public void DebugResetXp(Action? onSuccess = null, Action? onFailure = null)
    {
        if (_currentGuildID == "") onFailure?.Invoke();
        else _guildProgressionBackendService.DebugResetXp(_currentGuildID, FetchAgain(onSuccess, onFailure), onFailure);
    }

    public bool HasUnseenGuildLevelUp(out int previouslySeenLevel)
    {
        previouslySeenLevel = 0;
        // Before the first answer the level is a guess, and another guild's is nothing to celebrate.
        if (_currentGuildID == "" || _currentGuildID != _own.GuildID) return false;
        var level = GetCurrentLevel();
        // With no stored level for this guild there is nothing to compare, so the current level
        // becomes the baseline and no rise is reported.
        if (_lastSeenLevel.Load() is not { } seen || seen.GuildID != _currentGuildID)
        {
            MarkCurrentGuildLevelAsSeen();
            return false;
        }
        // Seen 3 and now 5 returns true with 3, and does so on each call until the level is marked
        // as seen.
        if (seen.Level >= level) return false;
        previouslySeenLevel = seen.Level;
        return true;
    }

    public void MarkCurrentGuildLevelAsSeen()
    {
        if (_currentGuildID != "") _lastSeenLevel.Save(new(_currentGuildID, GetCurrentLevel()));
    }

    Action FetchAgain(Action? onSuccess, Action? onFailure) => () => Fetch(onSuccess, onFailure, persistCache: true);

    long XpHeardOf(string guildID) => guildID == _own.GuildID ? Math.Max(_own.Xp, 0) : 0;

    /// <summary>The answer belongs to the guild that was asked about, also when another is looked at by now.</summary>
    void Receive(string guildID, GuildXpActivityResult activity, bool persistCache)
    {
        var xp = Math.Max(activity.GuildXp, 0);
        // Has to be read before _own is replaced, or the old and new level would be the same.
        var before = GetOwnLevel();
        if (guildID == OwnGuildID)
        {
            _own = new(guildID, xp);
            if (persistCache) _xpCache.Save(_own);
        }

        if (guildID == _currentGuildID)
        {
            _weeklyXp = activity.GuildWeeklyXp;
            _playerWeeklyXp.Clear();
            foreach (var (player, weekly) in activity.PlayerWeeklyXp) _playerWeeklyXp[player] = weekly;
            _currentGuildXp = xp;
        }

        // Rising from 2 to 4 raises one event with 2 and 4. An answer about another guild leaves
        // _own alone, so the levels match and nothing is raised.
        if (before > 0 && before < GetOwnLevel()) OnGuildLevelUp?.Invoke(before, GetOwnLevel());
        if (guildID == _currentGuildID) OnGuildXpChanged?.Invoke(xp);
    }
}

public sealed record GuildXpCacheEntry(string GuildID, long Xp);

public sealed record LastSeenLevelEntry(string GuildID, int Level);
