/*
 * Turns one answer of the server into the raid's record. The constructor stops early if there is
 * no data, if the raid is disabled, or if the boss or the player is missing; the current boss,
 * tickets and lists then keep blank values instead of null. Later, OnSecondTick moves the state
 * along and hands out free tickets, while Reserve and Release lock a hero and hold a ticket for a
 * fight.
 */
using BackendHttp;
using Brimvale.Common.Guild;
using Brimvale.Common.Heroes;
using Brimvale.Common.Server;
using Brimvale.Common.Time;

namespace Brimvale.Features.Guilds;

public sealed class GuildBossRaidData : IGuildBossRaidData
{
    readonly IDateTimeService _dateTimeService;
    readonly GuildBossRaidTicketsData _tickets;
    readonly int _owedBossCount;

    /// <param name="data">None for the blank record.</param>
    public GuildBossRaidData(IDateTimeService dateTimeService, IHeroDefinitionProvider heroes, IServerService serverService,
        BossRaidEventData? data = null)
    {
        _dateTimeService = dateTimeService;
        _tickets = new GuildBossRaidTicketsData(dateTimeService);
        TicketsData = _tickets;
        if (data == null) return;

        State = (EGuildBossRaidState)data.State;
        // The last definition is the fallback; a known champion named by the server replaces it
        // below.
        BoostedHeroID = heroes.GetDefinitions()[^1].GetDefinitionId();
        if (State == EGuildBossRaidState.Disabled || data is not { BossData.CurrentBossData: { } boss, PlayerData: { } player })
        {
            // Keeps OnSecondTick from ever finishing a record that has no times.
            EndTime = DateTime.MaxValue;
            return;
        }

        // Both must be the same object: Reserve, Release and the tick change _tickets, while
        // readers look at TicketsData.
        TicketsData = _tickets = new GuildBossRaidTicketsData(dateTimeService, player, data.MaxTickets, data.NextFreeTicketIntervalMinutes);

        var epoch = DateTime.UnixEpoch + dateTimeService.DevelopersShift;
        // The deltas count from the Unix epoch, moved by the developers' shift, and not from now.
        // Start, end and the history's times share this base, so they can be compared.
        StartTime = epoch.AddSeconds(data.TimingData?.StartDeltaSeconds ?? 0);
        EndTime = epoch.AddSeconds(data.TimingData?.EndDeltaSeconds ?? 0);
        (BossCount, BossMaxHealth, CurrentBossData) = (boss.MaxIndex, boss.MaxHealth, new GuildBossRaidProgressData(boss));
        _owedBossCount = player.OwedLevels;
        BossID = int.TryParse(data.BossId, out var id) ? id : 0;
        EventID = data.RoundId;
        if (data.BoostedHero is { Length: > 0 } champion && heroes.GetDefinition(champion) != null) BoostedHeroID = champion;
        HistoryData = [.. (data.BossData.BossesHistory ?? []).Select(level => new GuildBossRaidHistoryData(level, epoch))];
        LeaderboardData = new GuildBossRaidLeaderboardData(data.LeaderboardData);
        // Heroes whom this player has used against the bosses in the history. The champion is left
        // out and so can fight again, which is why BoostedHeroID and HistoryData must be set
        // first.
        LockedHeroIds =
        [
            .. HistoryData.SelectMany(level => level.HeroUsedByPlayer.GetValueOrDefault(serverService.GetUserId()) ?? [])
                .Where(hero => hero != BoostedHeroID),
        ];
    }

    public IGuildBossRaidTicketsData TicketsData { get; }
    public DateTime StartTime { get; }
    public DateTime EndTime { get; }
    public EGuildBossRaidState State { get; private set; }
    public int BossCount { get; }
    public int BossMaxHealth { get; }
    public IGuildBossRaidProgressData CurrentBossData { get; } = new GuildBossRaidProgressData(null);
    public List<IGuildBossRaidHistoryData> HistoryData { get; } = [];
    public IGuildBossRaidLeaderboardData? LeaderboardData { get; }
    public string? BoostedHeroID { get; }
    public string? EventID { get; }
    public List<string> LockedHeroIds { get; } = [];
    public int BossID { get; }

    /// <summary>
    /// Only the last entry can be a boss still alive, recognised by an end that isn't after its
    /// start. Three entries with the last one unkilled give 2.
    /// </summary>
    public int GetDefeatedBossCount() =>
        HistoryData is [.., var last] ? HistoryData.Count - (last.StartTime < last.EndTime ? 0 : 1) : 0;

    /// <summary>
    /// Takes the larger count: 3 owed levels and 2 defeated bosses give 3.
    /// </summary>
    public int GetPaidBossCount() => Math.Max(_owedBossCount, GetDefeatedBossCount());

    /// <summary>
    /// Counts over the raid's whole length, not the time left: 24 hours with a ticket every 480
    /// minutes give 3 + 1 = 4.
    /// </summary>
    public int GetAvailableTicketsInEvent() => TicketsData.AvailableTicketsInDuration(EndTime - StartTime);

    public void Reserve(string heroID)
    {
        LockedHeroIds.Add(heroID);
        _tickets.Hold(1);
    }

    /// <summary>
    /// Undoes one Reserve. Only one entry of the hero is removed, so one who is also locked by the
    /// history stays locked.
    /// </summary>
    public void Release(string heroID)
    {
        LockedHeroIds.Remove(heroID);
        _tickets.Hold(-1);
    }

    public void OnSecondTick()
    {
        var now = _dateTimeService.ServerNow;
        // One tick makes one step at most, so a raid that is already over passes from Preview to
        // OnGoing now and to Finished on the next tick.
        if (State == EGuildBossRaidState.Preview && now > StartTime) State = EGuildBossRaidState.OnGoing;
        else if (State == EGuildBossRaidState.OnGoing)
        {
            _tickets.OnSecondTick();
            if (now > EndTime) State = EGuildBossRaidState.Finished;
        }
    }
}
