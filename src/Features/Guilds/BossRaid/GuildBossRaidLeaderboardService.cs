/*
 * Keeps the places of guilds and of the player's guild members for the raid now to be shown.
 * Changes of the raid, of the previous raid or of the guild all lead to Refresh, which rebuilds
 * the lists from the raid's history and the boss's health at each level. Other code, such as the
 * pay for a finished raid, reads the lists and takes a position in them as the rank, so their
 * order matters.
 */
using Brimvale.Common.Guild;
using Brimvale.Common.Server;

namespace Brimvale.Features.Guilds;

public sealed class GuildBossRaidLeaderboardService : IGuildBossRaidLeaderboardService, IDisposable
{
    readonly IGuildBossRaidService _guildBossRaidService;
    readonly IGuildService _guildService;
    readonly IGuildBossRaidBossStatsProvider _guildBossRaidBossStatsProvider;
    readonly IServerService _serverService;

    public GuildBossRaidLeaderboardService(IGuildBossRaidService guildBossRaidService, IGuildService guildService,
        IGuildBossRaidBossStatsProvider guildBossRaidBossStatsProvider, IServerService serverService)
    {
        (_guildBossRaidService, _guildService) = (guildBossRaidService, guildService);
        (_guildBossRaidBossStatsProvider, _serverService) = (guildBossRaidBossStatsProvider, serverService);
        guildBossRaidService.OnDataChanged += Refresh;
        guildBossRaidService.OnPreviousDataChanged += Refresh;
        guildService.OnGuildChanged += Refresh;     // the members may come after the raid
        // The first fill comes last, when the fields it reads are set. Later ones wait for an
        // event.
        Refresh();
    }

    public List<IGuildBossRaidLeaderboardItemData> GlobalLeaderboardItems { get; private set; } = [];
    public List<IGuildMemberWithBossScore> LocalLeaderboardItems { get; private set; } = [];
    public IGuildBossRaidLeaderboardItemData? PlayerGuildLeaderboardItem { get; private set; }

    /// <summary>
    /// The current raid goes before the previous one, and either counts only while ongoing or
    /// finished. If neither does, this is null: Refresh then leaves the old lists standing and
    /// nobody has participated.
    /// </summary>
    IGuildBossRaidData? Shown => new[] { _guildBossRaidService.GetBossRaidData(), _guildBossRaidService.GetPreviousBossRaidData() }
        .FirstOrDefault(raid => raid.State is EGuildBossRaidState.OnGoing or EGuildBossRaidState.Finished);

    public bool HasLocalPlayerParticipated() =>
        Shown?.HistoryData.Exists(level => level.DamageByPlayer.GetValueOrDefault(_serverService.GetUserId()) > 0) == true;

    /// <summary>
    /// Each subscription of the constructor has to be undone here, or the services would go on
    /// calling Refresh and keep this object alive.
    /// </summary>
    public void Dispose()
    {
        _guildBossRaidService.OnDataChanged -= Refresh;
        _guildBossRaidService.OnPreviousDataChanged -= Refresh;
        _guildService.OnGuildChanged -= Refresh;
    }

    void Refresh()
    {
        if (Shown is not { } raid) return;
        GlobalLeaderboardItems = raid.LeaderboardData?.TopLeaderboardItems ?? [];
        PlayerGuildLeaderboardItem = raid.LeaderboardData?.PlayerGuildLeaderboardItem;
        // The guilds' places are already set by now, so a player without a guild still sees them,
        // while the members' list stays as it was.
        if (_guildService.GetPlayerGuildHandler() is not { } guild) return;

        var damages = GetDamageByPlayer(raid);
        LocalLeaderboardItems =
        [
            .. guild.GetGuild().GetMembers().Where(member => damages.ContainsKey(IdOf(member)))
                .Select(member => new GuildMemberWithBossScore(member, damages[IdOf(member)]))
                .OrderByDescending(member => member.Score),
        ];
        // Ranks count from 1, unlike positions in the list. The list must be filled before this,
        // because a query not yet run would make new items without a rank.
        for (var i = 0; i < LocalLeaderboardItems.Count; i++) LocalLeaderboardItems[i].SetRank(i + 1);
    }

    static string IdOf(IGuildMember member) => member.GetProfile().GetUserInfo().UserID;

    /// <summary>In points of health, which are worth the same at every level.</summary>
    Dictionary<string, BigFloat> GetDamageByPlayer(IGuildBossRaidData raid)
    {
        var damages = new Dictionary<string, BigFloat>();
        foreach (var (index, level) in raid.HistoryData.Index())
        {
            var boss = _guildBossRaidService.Config.GetBossDefinition(raid.BossID, index + 1);
            var health = _guildBossRaidBossStatsProvider.GetBossMaxHealth(boss, index + 1);
            // Damage counts in parts of BossMaxHealth and is turned into the health of that level.
            // With a BossMaxHealth of 1000, damage of 200 is worth 1000 points at a health of 5000
            // and 1600 at 8000, together 2600. The first history entry is level 1. Math.Max
            // prevents a division by zero.
            foreach (var (player, damage) in level.DamageByPlayer)
                damages[player] = damages.GetValueOrDefault(player, 0) + health * damage / Math.Max(raid.BossMaxHealth, 1);
        }
        return damages;
    }
}

/// <summary>
/// The score is fixed on creation, but the rank stays 0 until the sorted list hands it out.
/// </summary>
public sealed class GuildMemberWithBossScore(IGuildMember guildMember, BigFloat score) : IGuildMemberWithBossScore
{
    public BigFloat Score => score;
    public int Rank { get; private set; }
    public IGuildMember GuildMember => guildMember;

    public void SetRank(int rank) => Rank = rank;
}
