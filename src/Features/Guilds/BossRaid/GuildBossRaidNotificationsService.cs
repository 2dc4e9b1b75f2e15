/*
 * Decides when the guild raid should call for the player's attention and when its onboarding
 * should open. Both answers are worked out afresh from the raid, guild and hero services on each
 * call, so no result is kept here. A change of raid data is passed on through OnDataChanged as the
 * sign to ask again; a change of guild or heroes raises nothing here.
 */
using Brimvale.Common.Guild;
using Brimvale.Common.Heroes;

namespace Brimvale.Features.Guilds;

public sealed class GuildBossRaidNotificationsService : IGuildBossRaidNotificationsService, IDisposable
{
    const int MinHeroLevel = 8;
    const int MinHeroes = 4;

    readonly IGuildBossRaidService _guildBossRaidService;
    readonly IUserGuildInfoProvider _userGuildInfoProvider;
    readonly IHeroesService _heroesService;

    public GuildBossRaidNotificationsService(IGuildBossRaidService guildBossRaidService, IUserGuildInfoProvider userGuildInfoProvider,
        IHeroesService heroesService)
    {
        (_guildBossRaidService, _userGuildInfoProvider, _heroesService) = (guildBossRaidService, userGuildInfoProvider, heroesService);
        guildBossRaidService.OnDataChanged += RaiseDataChanged;
    }

    public event Action? OnDataChanged;

    IGuildBossRaidData Raid => _guildBossRaidService.GetBossRaidData();
    bool HasGuild => _userGuildInfoProvider.GetUserGuildInfo().GetID() != "";

    /// <summary>
    /// The same hero must pass all three tests: unlocked, level 8 or more, and not tired.
    /// </summary>
    bool CanFight => Raid is { State: EGuildBossRaidState.OnGoing, IsBeaten: false, TicketsData.AvailableTickets: > 0 }
        && _heroesService.GetHeroServiceItems().Any(hero => hero.IsUnlocked() && hero.GetLevel() >= MinHeroLevel
            && !_guildBossRaidService.GetTiredHeroIds().Contains(hero.GetDefinitionId()));

    bool IsGoodEnough => _heroesService.UnlockedHeroesCount >= MinHeroes
        && _heroesService.GetHeroServiceItems().Any(hero => hero.GetLevel() >= MinHeroLevel);

    public bool ShouldNotify() => HasGuild && (Raid.State == EGuildBossRaidState.Finished || CanFight);

    /// <summary>
    /// CanFight has already found a hero of level 8, so IsGoodEnough adds the count: with 3
    /// unlocked heroes ShouldNotify may be true while this stays false.
    /// </summary>
    public bool ShouldTriggerOnboarding() => HasGuild && CanFight && !_guildBossRaidService.GetOnboardingShownToday() && IsGoodEnough;

    public void Dispose() => _guildBossRaidService.OnDataChanged -= RaiseDataChanged;

    void RaiseDataChanged() => OnDataChanged?.Invoke();
}
