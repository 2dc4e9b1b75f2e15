/*
 * Carries the raid's state from one screen to another: whether to open it on the main menu,
 * whether the level-up animation is due, which hero is chosen, and a completion source that one
 * caller leaves for another. Each change of the raid's data runs through OnDataChanged, which
 * compares the boss's index with the last one seen and raises the animation flag when it has
 * grown. The level reaches the settings only when that flag is cleared. The service listens to the
 * raid from its construction until Dispose.
 */
using Brimvale.Common.Campaign;
using Brimvale.Common.Cheats;
using Brimvale.Common.Guild;
using Brimvale.Engine.Storage;

namespace Brimvale.Features.Guilds;

public sealed class GuildBossRaidTransitionService : IGuildBossRaidTransitionService, IDisposable
{
    const string LastLevelKey = "ZK_GB_BOSS_LAST";

    readonly IGuildBossRaidService _guildBossRaidService;
    readonly IGuildBossRaidCheatsService _guildBossRaidCheatsService;
    readonly IStoredSettings _settings;
    readonly Lazy<IMainChapterService> _chapters;
    bool _shouldOpenOnMainMenu;
    bool _shouldPlayBossLevelUpAnimation;
    int _lastLevel;     // of the boss, as this player last saw it
    string? _selectedHeroID;
    TaskCompletionSource<bool>? _raidOpenTcs;

    public GuildBossRaidTransitionService(IGuildBossRaidService guildBossRaidService,
        IGuildBossRaidCheatsService guildBossRaidCheatsService, IStoredSettings settings, Lazy<IMainChapterService> chapters)
    {
        (_guildBossRaidService, _guildBossRaidCheatsService) = (guildBossRaidService, guildBossRaidCheatsService);
        (_settings, _chapters, _lastLevel) = (settings, chapters, settings.GetInt(LastLevelKey, 1));
        guildBossRaidService.OnDataChanged += OnDataChanged;
        guildBossRaidService.OnServerFailure += OnServerFailure;
    }

    public bool ShouldOpenOnMainMenu() => _shouldOpenOnMainMenu;
    public void SetShouldOpenOnMainMenu(bool val) => _shouldOpenOnMainMenu = val;
    public bool GetShouldPlayBossLevelUpAnimation() => _shouldPlayBossLevelUpAnimation;

    public void SetShouldPlayBossLevelUpAnimation(bool val)
    {
        _shouldPlayBossLevelUpAnimation = val;
        // Not stored while the animation is still due, so a new session finds the level-up again:
        // with 3 stored and the boss at 5, the flag is raised anew.
        if (!val) _settings.SetInt(LastLevelKey, _lastLevel);
    }

    /// <summary>Until one has been chosen, the campaign's.</summary>
    public string GetSelectedHeroID() => _selectedHeroID ?? _chapters.Value.GetEquippedHeroId();

    public void SetSelectedHeroID(string heroID) => _selectedHeroID = heroID;
    public void SetRaidOpenCompletionSource(TaskCompletionSource<bool> tcs) => _raidOpenTcs = tcs;

    /// <summary>
    /// Hands the source out once; a second call gets null until another has been set.
    /// </summary>
    public TaskCompletionSource<bool>? ConsumeRaidOpenCompletionSource()
    {
        var source = _raidOpenTcs;
        _raidOpenTcs = null;
        return source;
    }

    public void Dispose()
    {
        _guildBossRaidService.OnDataChanged -= OnDataChanged;
        _guildBossRaidService.OnServerFailure -= OnServerFailure;
    }

    void OnDataChanged()
    {
        var raid = _guildBossRaidService.GetBossRaidData();
        if (raid.State != EGuildBossRaidState.OnGoing)
        {
            // Must come before the flag is cleared, because clearing it stores this level. The
            // next raid is then compared with 1.
            _lastLevel = 1;
            SetShouldPlayBossLevelUpAnimation(false);
            return;
        }
        // Compares before the level is overwritten below. The flag is only raised here, so later
        // news at the same level doesn't drop an animation that is still due.
        if (_lastLevel >= 0 && _lastLevel < raid.CurrentBossData.Index) _shouldPlayBossLevelUpAnimation = true;
        _lastLevel = raid.CurrentBossData.Index;
    }

    // The player stays where the trouble is told.
    void OnServerFailure()
    {
        if (_guildBossRaidCheatsService.GetDebugDifficultyLevel() < 0) _shouldOpenOnMainMenu = false;
    }
}
