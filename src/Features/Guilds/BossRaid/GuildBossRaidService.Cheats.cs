/*
 * Holds the raid service's debug switches and passes debug requests on to the server. The level
 * and boss set here replace the raid's own when NewBalancingServiceItem builds the boss, so their
 * setters rebuild it and raise OnDataChanged. The two flags are merely stored for others to read,
 * and setting them raises no event.
 */
namespace Brimvale.Features.Guilds;

public sealed partial class GuildBossRaidService
{
    /// <summary>
    /// Stands in for the raid's BossMaxHealth while a debug level is set.
    /// </summary>
    const int DebugHealthPrecision = 10000;

    /// <summary>
    /// Below 0 the raid's own level, boss and health apply, and _debugBossIndex has no effect
    /// either.
    /// </summary>
    int _debugDifficultyLevel = -1;
    int _debugBossIndex = -1;
    bool _fightBossImmediately;
    bool _bossZeroDamage;

    /// <summary>
    /// Does nothing while the raid is disabled, as SetOnboardingShownToday returns early then.
    /// </summary>
    public void ResetOnboardingPopup() => SetOnboardingShownToday(false);
    public int GetDebugDifficultyLevel() => _debugDifficultyLevel;
    public int GetDebugBossIndex() => _debugBossIndex;
    public bool GetBossZeroDamage() => _bossZeroDamage;
    public void SetBossZeroDamage(bool zeroDamage) => _bossZeroDamage = zeroDamage;
    public bool GetFightBossImmediately() => _fightBossImmediately;
    public void SetFightBossImmediately(bool fightBossImmediately) => _fightBossImmediately = fightBossImmediately;
    public void DebugEndBossRaid() => _backendService.DebugEndBossRaid(_data.EventID ?? "");
    public void ResetPurchasedTickets() => _backendService.ResetPurchasedTickets();

    public void SetDebugDifficultyLevel(int difficultyLevel)
    {
        _debugDifficultyLevel = difficultyLevel;
        RefreshBalancing();
    }

    public void SetDebugBossIndex(int bossIndex)
    {
        _debugBossIndex = bossIndex;
        RefreshBalancing();
    }

    public void DebugCreateBossRaidEvent(int duration, int startInSecs, int bossCountParam, int initialTickets,
        int nextFreeTicketIntervalMinutes, int purchaseTicketsQuantityParam, int purchasableTicketResetMinutesParam,
        int maxPurchasesWithinIntervalParam, string boostedHeroParam, int maxTickets, int bossID) =>
        _backendService.DebugCreateBossRaidEvent(duration, startInSecs, bossCountParam, initialTickets, nextFreeTicketIntervalMinutes,
            purchaseTicketsQuantityParam, purchasableTicketResetMinutesParam, maxPurchasesWithinIntervalParam, boostedHeroParam, maxTickets,
            bossID);
}
