/*
 * Runs the jar that a guild fills together: a player adds a turn, and a jar that waits for the
 * player is opened by a claim. The handlers work inside guilds.Visit, take the guild from
 * visit.HomeIf and answer with Show, also on a refusal. The guild holds the current jar and the
 * player holds WaitingJar, which has to be claimed before that player can turn again. Debug routes
 * exist only if the settings allow them.
 */
namespace Brimvale.GameServer;

/// <summary>The guild's jar: everybody turns it once a day, and when it opens it pays each member once.</summary>
sealed class GuildEffortEndpoints(Guilds guilds, GameServerSettings settings)
{
    const string Route = "POST /v2/guild_effort/";
    const int DaySeconds = 86_400;

    public void Map(Api api)
    {
        api.ForVisitors(Route + "sync", request => guilds.Visit(request.UserId, visit =>
        {
            var guild = visit.HomeIf(request.Body<GuildEffortSyncReq>().GuildId);
            return new GuildEffortSyncResp { Success = guild != null, Data = Show(visit, guild) };
        }));
        api.ForVisitors(Route + "contribute", request => Turn(request.UserId, request.Body<GuildEffortContributeReq>()));
        api.ForVisitors(Route + "claim", request => Claim(request.UserId, request.Body<GuildEffortClaimReq>()));
        if (!settings.AllowsDebugCalls) return;

        api.ForVisitors(Route + "debug/contribute", request => DebugTurn(request.UserId, request.Body<DebugGuildEffortContributeReq>()));
        api.ForVisitors(Route + "debug/next_day", request => NextDay(request.UserId, request.Body<DebugGuildEffortNextDayReq>().GuildId));
    }

    // The game takes the price on success, so a repeat must not be one.
    GuildEffortContributeResp Turn(string userId, GuildEffortContributeReq wish) => guilds.Visit(userId, visit =>
    {
        var guild = visit.HomeIf(wish.GuildId);
        // LastTurn is in seconds and Day is a day number. A turn at 172,799 falls on day 1 and one
        // at 172,800 on day 2, so on day 2 just the first of these players may turn again.
        var hasTurned = visit.Me.LastTurn / DaySeconds >= visit.Day;
        // The null check has to stand before JarOf, which needs a guild.
        var turns = guild != null && !hasTurned && visit.Me.WaitingJar == null && !visit.JarOf(guild).IsFull();
        if (turns) visit.TurnJar(guild!, visit.Me, wish.ClaimKey);
        return new GuildEffortContributeResp { Success = turns, Data = Show(visit, guild) };
    });

    GuildEffortClaimResp Claim(string userId, GuildEffortClaimReq wish) => guilds.Visit(userId, visit =>
    {
        var guild = visit.HomeIf(wish.GuildId);
        // The claim must name the very jar that waits, so a late claim for an earlier jar does not
        // open the next one.
        var isWaiting = guild != null && visit.Me.WaitingJar is { } jar && jar.Id == wish.StageId;
        var opens = visit.Grant(wish.ClaimKey, isWaiting, visit.OpenJar);
        return new GuildEffortClaimResp { Success = opens, Data = Show(visit, guild) };
    });

    DebugGuildEffortContributeResp DebugTurn(string userId, DebugGuildEffortContributeReq wish) => guilds.Visit(userId, visit =>
    {
        var guild = visit.HomeIf(wish.GuildId);
        // Turns for the named member, or for the caller if no member has that id. The daily limit
        // and the waiting jar are not looked at, so one player can fill a jar; only a full jar
        // stops it.
        var turner = guild == null ? null : visit.MembersOf(guild).Find(member => member.UserId == wish.UserId) ?? visit.Me;
        var turns = turner != null && !visit.JarOf(guild!).IsFull();
        if (turns) visit.TurnJar(guild!, turner!);
        return new DebugGuildEffortContributeResp { Success = turns, Data = Show(visit, guild) };
    });

    DebugGuildEffortNextDayResp NextDay(string userId, string? guildId) => guilds.Visit(userId, visit =>
    {
        if (visit.HomeIf(guildId) is { } guild)
        {
            // The clock stays as it is and the stored days move back instead. A LastTurn of
            // 172,800 becomes 86,400, which is day 1, so its player may turn again on day 2. It
            // stops at 0.
            guild.Jar.Day--;
            foreach (var member in visit.MembersOf(guild))
            {
                member.LastJarDay--;
                member.LastTurn = Math.Max(0, member.LastTurn - DaySeconds);
            }
        }
        return new DebugGuildEffortNextDayResp();
    });

    /// <summary>A waiting jar comes first, however old. A full one that does not wait for the caller is as good as claimed.</summary>
    static GuildEffortData? Show(GuildVisit visit, StoredGuild? guild)
    {
        if (guild == null) return null;
        var waiting = visit.Me.WaitingJar;
        var jar = waiting ?? visit.JarOf(guild);
        // LastTurn includes visit.Shift, which is taken off for the game and kept from falling
        // below 0. The state is tested in order: a waiting jar is CLAIMABLE even though it may be
        // full, and fullness decides only when none waits.
        return new GuildEffortData
        {
            Config = new GuildEffortConfig { StageTargetContribution = jar.Target },
            Stage = new GuildEffortStageData
            {
                PlayerStageId = jar.Id,
                PlayerLastContributionUnix = Math.Max(0, visit.Me.LastTurn - visit.Shift),
                PlayerLastContributionKey = visit.Me.LastTurnKey,
                Contributors = jar.Turns.ConvertAll(turn => new Contributor { UserId = turn.UserId, ContributionTime = turn.Time }),
                State = waiting != null ? GuildEffortStageDataState.CLAIMABLE
                    : jar.IsFull() ? GuildEffortStageDataState.CLAIMED
                    : GuildEffortStageDataState.ACTIVE,
            },
        };
    }
}
