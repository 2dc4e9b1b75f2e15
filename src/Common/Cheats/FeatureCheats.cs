using Brimvale.Common.InfiniteWaves;
using Brimvale.Common.Pantheon;

namespace Brimvale.Common.Cheats;

// What the features themselves offer to the cheat panels.

public interface INotificationCheatService
{
    /// <summary>Reminders come within moments instead of hours.</summary>
    bool CheatNotifEnabled { get; }

    void SetShortNotifEnabled(bool enabled);
}

public interface ICustomizationCheatsService
{
    void SetEverythingUnlocked(bool unlocked);
    void UnlockRandomAvatar();
    void UnlockRandomFrame();
}

public interface IPetsSummonCheatsService
{
    void ResetSummonLevel();
    void LevelUpToMaxPetsSummonLevel();
}

public interface IPetsBuildCheatsService
{
    void ResetBuildLevel();
    void LevelUpToMaxPetsBuildLevel();
}

public interface IGuildEffortCheatsService
{
    void ForceGuildEffortContribution(Action? onSuccess);
    void GuildEffortNextDay();
    string GetCurrentEffortProgressText();
}

public interface IGuildBossRaidCheatsService
{
    void ResetOnboardingPopup();

    /// <summary>-1 for the level that the guild has reached.</summary>
    int GetDebugDifficultyLevel();

    void SetDebugDifficultyLevel(int difficultyLevel);

    /// <summary>-1 for the raid's own boss.</summary>
    int GetDebugBossIndex();

    void SetDebugBossIndex(int bossIndex);
    bool GetBossZeroDamage();
    void SetBossZeroDamage(bool zeroDamage);
    void DebugEndBossRaid();

    void DebugCreateBossRaidEvent(int duration, int startInSecs, int bossCountParam, int initialTickets, int nextFreeTicketIntervalMinutes,
        int purchaseTicketsQuantityParam, int purchasableTicketResetMinutesParam, int maxPurchasesWithinIntervalParam,
        string boostedHeroParam, int maxTickets, int bossID);

    void ResetPurchasedTickets();

    /// <summary>The fight starts at the last wave, with all the hero's cards.</summary>
    bool GetFightBossImmediately();

    void SetFightBossImmediately(bool fightBossImmediately);
}

public interface ITimedEventsCheatsService
{
    void DebugTimedEventEnd();
    bool IsDevServer();
    void SetDevServer(bool enable);

    /// <param name="duration">In minutes.</param>
    void DebugCreateHighscoreEvent(float duration);
}

public interface IInfiniteWavesCheatService
{
    void Debug_AddAttempt();
    void Debug_SetLeague(InfiniteWavesLeague league);
    void Debug_SetNextLeague();
    void Debug_SetPreviousLeague();
    void Debug_SetWave(int wave);

    /// <param name="duration">In minutes.</param>
    /// <param name="league">Counted from 1; -1 keeps the player's.</param>
    void Debug_CreateInfiniteWavesEvent(float duration, int league);

    void Debug_EndInfiniteWavesEvent();
}

/// <summary>The league's switches, and the powers that its battle reports for the cheat panel.</summary>
public interface IPantheonCheatsService
{
    bool UseInPlaceBattleGameSetup { get; set; }
    bool SkipVictoryWaves { get; set; }
    bool IgnoreRemoteBotData { get; set; }
    bool IsLeagueOverrideEnabled { get; }
    bool CanBotTakeAllRv { get; set; }
    bool RankingUpdatesEnabled { get; set; }
    bool SelectSkillsForBotInMainMode { get; set; }
    bool IgnoreVictoryWavesCap { get; set; }
    BigFloat PlayerNetPower { get; set; }
    BigFloat BotNetPower { get; set; }
    BigFloat PlayerOldPower { get; set; }
    BigFloat BotOldPower { get; set; }
    EPantheonLeagueType LeagueOverride { get; }

    void SetLeagueOverride(EPantheonLeagueType league);
    void ClearLeagueOverride();
}

/// <summary>The cheats of one league battle.</summary>
public interface IPantheonBattleLaneCheatsService
{
    event Action<float>? OnFightSpeedChangeRequested;
    event Action? OnLoseChapterRequested;
    event Action? OnKillAllEnemiesRequested;

    bool BattleCheatsActivated { get; }
    float FightSpeed { get; }
    bool AlwaysWinWaveEnabled { get; }
    bool SkipSkillsSelection { get; }

    void SetBattleCheatsActivated(bool active);
    void SetFightSpeed(float speed);
    void LoseChapter();
    void KillAllEnemies();
    void SetAlwaysWinWaveEnabled(bool enabled);
    void SetSkipSkillsSelection(bool enabled);
}
