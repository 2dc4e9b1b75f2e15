/*
 * Runs the week's guild quests for the game: showing them, adding to them, claiming a reached one
 * and closing a week that is over. Contributions raise the progress stored with the guild; once a
 * quest reaches its target, GuildVisit notes a reward for each member, and Claim or End marks the
 * caller's own as taken. A handler decides on its result first, changes something only if that
 * allows it, and builds the data afterwards, so that the answer shows the new state. Repeated
 * calls are expected, and are recognised by their keys or by what is already taken.
 */
namespace Brimvale.GameServer;

/// <summary>The week's quests. Their progress is the guild's; each member claims alone.</summary>
sealed class GuildQuestEndpoints(Guilds guilds, GameServerSettings settings)
{
    const string Route = "POST /v2/tolvat_guild_quests/";

    public void Map(Api api)
    {
        api.ForVisitors(Route + "sync", request => Sync(request.UserId, request.Body<TolvatGuildQuestsSyncReq>().InstanceId));
        api.ForVisitors(Route + "contribute", request => Contribute(request.UserId, request.Body<TolvatGuildQuestsContributeReq>()));
        api.ForVisitors(Route + "claim", request => Claim(request.UserId, request.Body<TolvatGuildQuestsClaimQuestReq>()));
        api.ForVisitors(Route + "end", request => End(request.UserId, request.Body<TolvatGuildQuestsEndReq>().InstanceId));
        // The debug route is not even registered unless the settings allow it, so SetProgress
        // itself checks nothing of the kind.
        if (!settings.AllowsDebugCalls) return;

        api.ForVisitors(
            Route + "debug/set_progress", request => SetProgress(request.UserId, request.Body<DebugTolvatGuildQuestsSetProgressReq>()));
    }

    /// <summary>
    /// The result tells only whether the calendar lists the week. One that has yet to begin is OK
    /// here, with the state DISABLED in its data.
    /// </summary>
    TolvatGuildQuestsSyncResp Sync(string userId, string? instanceId) => guilds.Visit(userId, visit => new TolvatGuildQuestsSyncResp
    {
        Result = visit.FindWeek(instanceId) == null ? SyncResult.STALE_INSTANCE : SyncResult.OK,
        Data = Show(visit, instanceId),
    });

    TolvatGuildQuestsContributeResp Contribute(string userId, TolvatGuildQuestsContributeReq wish) => guilds.Visit(userId, visit =>
    {
        var (week, guild) = (BegunWeek(visit, wish.InstanceId), visit.HomeIf(wish.GuildId));
        // Looked up only while the week runs, because QuestsOf is no mere read: it chooses and
        // stores quests for a week that the guild has none for, and may drop its oldest week to do
        // so.
        var quest = guild == null || week == null || week.End <= visit.Now ? null
            : visit.QuestsOf(guild, week).Find(quest => quest.Id == wish.QuestId);
        // A known key is OK before anything else is looked at, so a repeat is still confirmed
        // after the week has ended or the caller has left the guild.
        var isKnown = visit.HasCounted(wish.ContributionKey);
        var result = isKnown ? ContributeResult.OK
            : week == null ? ContributeResult.STALE_INSTANCE
            : week.End <= visit.Now ? ContributeResult.EVENT_OVER
            : guild == null ? ContributeResult.NOT_IN_GUILD
            : quest == null ? ContributeResult.QUEST_NOT_FOUND
            : wish.Amount < 1 ? ContributeResult.INVALID_AMOUNT
            : ContributeResult.OK;
        if (result == ContributeResult.OK && !isKnown)
        {
            // Adds no more than is missing: at 95 of 100, an amount of 20 adds 5. A quest that is
            // already reached takes nothing, yet the answer is OK and the key is noted, so the
            // game can stop sending.
            visit.AddToQuest(guild!, week!, quest!, wish.Amount);
            visit.NoteDeed(wish.ContributionKey);
        }
        return new TolvatGuildQuestsContributeResp
        {
            Result = result,
            Success = result == ContributeResult.OK,
            Data = Show(visit, wish.InstanceId),
        };
    });

    TolvatGuildQuestsClaimQuestResp Claim(string userId, TolvatGuildQuestsClaimQuestReq wish) => guilds.Visit(userId, visit =>
    {
        var (week, guild) = (BegunWeek(visit, wish.InstanceId), visit.HomeIf(wish.GuildId));
        var runs = week != null && week.End > visit.Now;
        // This must come before OwedOf. QuestsOf may lower a target to what has been done already,
        // say from 100 to 90 at a progress of 90, and it then enters the reward that the next line
        // looks for.
        var isKnown = guild != null && runs && visit.QuestsOf(guild, week!).Exists(quest => quest.Id == wish.QuestId);
        var owed = isKnown ? visit.OwedOf(visit.Me, week!.InstanceId).GetValueOrDefault(wish.QuestId!) : null;
        // The order matters: a later case may rely on the earlier ones having been ruled out. A
        // null in owed means an unreached quest only once the quest is known to exist.
        var result = week == null ? ClaimQuestResult.STALE_INSTANCE
            : !runs ? ClaimQuestResult.EVENT_OVER
            : guild == null ? ClaimQuestResult.NOT_IN_GUILD
            : !isKnown ? ClaimQuestResult.QUEST_NOT_FOUND
            : owed == null ? ClaimQuestResult.PROGRESS_INSUFFICIENT
            : owed.IsTaken ? ClaimQuestResult.ALREADY_CLAIMED
            : ClaimQuestResult.OK;
        // Grant also says yes to a key that it granted before, which turns ALREADY_CLAIMED into OK
        // for a repeated request. TakeQuest runs only if the result was OK to begin with, so week
        // and QuestId are not null there.
        if (visit.Grant(wish.ClaimKey, result == ClaimQuestResult.OK, () => visit.TakeQuest(week!.InstanceId, wish.QuestId!)))
            result = ClaimQuestResult.OK;
        return new TolvatGuildQuestsClaimQuestResp
        {
            Result = result,
            Success = result == ClaimQuestResult.OK,
            Data = Show(visit, wish.InstanceId),
        };
    });

    // The game has put the tokens in a letter, and asks until it hears a yes: also a second time, or for a week that it never saw.
    TolvatGuildQuestsEndResp End(string userId, string? instanceId) => guilds.Visit(userId, visit =>
    {
        var week = visit.FindWeek(instanceId);
        var result = week == null ? EndResult.STALE_INSTANCE : week.End > visit.Now ? EndResult.EVENT_NOT_OVER : EndResult.OK;
        if (result == EndResult.OK)
        {
            var owed = visit.OwedOf(visit.Me, week!.InstanceId);
            // ToList fixes the ids before TakeQuest writes to the same dictionary. Rewards taken
            // earlier are passed over, so a second call brings the guild no experience again and
            // is still answered with OK.
            foreach (var id in owed.Keys.Where(id => !owed[id].IsTaken).ToList()) visit.TakeQuest(week.InstanceId, id);
        }
        return new TolvatGuildQuestsEndResp { Result = result, Success = result == EndResult.OK };
    });

    DebugTolvatGuildQuestsSetProgressResp SetProgress(
        string userId, DebugTolvatGuildQuestsSetProgressReq wish) => guilds.Visit(userId, visit =>
    {
        var week = BegunWeek(visit, wish.InstanceId);
        var quests = visit.Home is { } guild && week?.End > visit.Now ? visit.QuestsOf(guild, week) : [];
        var quest = quests.Find(quest => quest.Id == wish.QuestId);
        // A reached quest is left as it is, because its rewards have been handed out to the
        // members. Others start again from 0 and go through AddToQuest, so 150 on a target of 100
        // stops at 100 and reaches the quest as play would.
        if (quest is { IsReached: false })
        {
            quest.Progress = 0;
            visit.AddToQuest(visit.Home!, week!, quest, Math.Max(0, wish.Progress));
        }
        return new DebugTolvatGuildQuestsSetProgressResp { Success = quest != null, Data = Show(visit, wish.InstanceId) };
    });

    /// <summary>
    /// Null both for an unlisted week and for one that has yet to start. A week that is over is
    /// still returned, so callers must compare its End themselves.
    /// </summary>
    static CalendarRun? BegunWeek(GuildVisit visit, string? instanceId) =>
        visit.FindWeek(instanceId) is { } week && week.Start <= visit.Now ? week : null;

    static TolvatGuildQuestsEventData Show(GuildVisit visit, string? instanceId)
    {
        var week = visit.FindWeek(instanceId);
        // A finished week is shown from the account's own rewards and needs no guild, so that
        // whoever has left still sees theirs. A running week without a guild falls to DISABLED, as
        // does an unknown one.
        var (state, quests) = week?.StateAt(visit.Now) switch
        {
            FeatureState.FINISHED => (EventState.FINISHED, Reached(visit, week)),
            FeatureState.RUNNING when visit.Home is { } guild => (EventState.ONGOING, Running(visit, guild, week)),
            _ => (EventState.DISABLED, []),
        };
        // For a week that began an hour ago and has two hours left, the deltas are 3600 and -7200.
        return new TolvatGuildQuestsEventData
        {
            State = state,
            PlayerData = new TolvatGuildQuestsPlayerData { Quests = quests },
            // Seconds since; the calendar's own list has the opposite signs.
            TimingData = new TimingData
            {
                StartDeltaSeconds = week == null ? 0 : visit.Now - week.Start,
                EndDeltaSeconds = week == null ? 0 : visit.Now - week.End,
            },
        };
    }

    static List<TolvatGuildQuestData> Running(GuildVisit visit, StoredGuild guild, CalendarRun week)
    {
        var quests = visit.QuestsOf(guild, week);
        var owed = visit.OwedOf(visit.Me, week.InstanceId);
        // The account's own reward goes before the guild's progress. Whoever reached the quest
        // with another guild this week sees it as completed or claimed here, even if this guild is
        // still at work on it.
        return quests.ConvertAll(quest => owed.TryGetValue(quest.Id, out var reward)
            ? Show(quest.Id, reward)
            : Show(quest.Id, quest.Target, quest.Progress, visit.XpOf(guild, quest.Rules), quest.Rules.CoinReward, QuestState.INCOMPLETE));
    }

    // What was taken is there too, because the game may never have heard that it was.
    static List<TolvatGuildQuestData> Reached(GuildVisit visit, CalendarRun week) =>
        [.. visit.OwedOf(visit.Me, week.InstanceId).Select(owed => Show(owed.Key, owed.Value))];

    /// <summary>
    /// A reward exists only for a reached quest, so the target also serves as the progress.
    /// </summary>
    static TolvatGuildQuestData Show(string id, OwedQuest owed) =>
        Show(id, owed.Target, owed.Target, owed.Xp, owed.Coins, owed.IsTaken ? QuestState.CLAIMED : QuestState.COMPLETED);

    static TolvatGuildQuestData Show(string id, long target, long progress, long xp, long coins, QuestState state) => new()
    {
        QuestId = id,
        Progress = progress,
        State = state,
        QuestConfig = new TolvatGuildQuestConfig { Requirement = id, Target = target, XpReward = xp, CoinReward = coins },
    };
}
