/*
 * Serves the guild achievements: the tables of tiers, the progress of guilds, contributions to it
 * and the payment of tiers. Configs needs just the tables and the calendar, while the other
 * handlers run inside guilds.Visit, whose visit gives them the caller, the guild and the counts of
 * the day. They find the guild first, change it if the wish holds, and then build the answer from
 * the changed state with Show. Progress and reached tiers are kept with the guild in Awards, but
 * paid tiers with the player, so a claim has to look at both.
 */
namespace Brimvale.GameServer;

/// <summary>The achievements, which a guild never loses. Each tier pays an account once, whatever guilds it goes through.</summary>
sealed class GuildAchievementEndpoints(Guilds guilds, Calendar calendar, GameServerSettings settings)
{
    const string Route = "POST /v2/tolvat_guild_achievements/";
    /// <summary>
    /// Get looks up this many different ids at most and drops the rest without an error. Ids that
    /// lead to no guild use up places too, because the cut comes before the lookup.
    /// </summary>
    const int MostGuilds = 10;

    public void Map(Api api)
    {
        api.ForPlayers(Route + "configs", request => Configs(request.Body<TolvatGuildAchievementsGetConfigsReq>().ContainerId));
        api.ForVisitors(Route + "get", request => Get(request.UserId, request.Body<TolvatGuildAchievementsGetReq>()));
        api.ForVisitors(Route + "sync", request => Sync(request.UserId, request.Body<TolvatGuildAchievementsSyncReq>()));
        api.ForVisitors(
            Route + "contribute", request => Contribute(request.UserId, request.Body<TolvatGuildAchievementsContributeReq>()));
        api.ForVisitors(Route + "claim_tier", request => Claim(request.UserId, request.Body<TolvatGuildAchievementsClaimTierReq>()));
        if (!settings.AllowsDebugCalls) return;

        const string debug = Route + "debug/";
        api.ForVisitors(debug + "reset", request => Reset(request.UserId, request.Body<DebugTolvatGuildAchievementsResetReq>()));
        api.ForVisitors(
            debug + "set_progress", request => SetProgress(request.UserId, request.Body<DebugTolvatGuildAchievementsSetProgressReq>()));
        api.ForVisitors(
            debug + "unlock_all", request => UnlockAll(request.UserId, request.Body<DebugTolvatGuildAchievementsUnlockAllReq>()));
    }

    /// <summary>
    /// An unknown container gets an empty table, not an error. Rewards are matched to thresholds by
    /// position, so XpRewards and CoinRewards need an entry for each threshold, or the indexing
    /// throws.
    /// </summary>
    TolvatGuildAchievementsGetConfigsResp Configs(string? containerId) => new()
    {
        Config = new TolvatGuildAchievementsConfig
        {
            Achievements = !IsKnown(containerId) ? [] : guilds.Tables.Achievements.ToDictionary(
                row => row.Key,
                row => new TolvatGuildAchievementConfig
                {
                    Tiers =
                    [
                        .. row.Value.Thresholds.Select((threshold, tier) => new TolvatGuildAchievementTierConfig
                        {
                            Threshold = threshold,
                            XpReward = row.Value.XpRewards[tier],
                            CoinReward = row.Value.CoinRewards[tier],
                        }),
                    ],
                }),
        },
    };

    /// <summary>
    /// A caller without a matching guild gets an empty list here, where Contribute answers with
    /// null data.
    /// </summary>
    TolvatGuildAchievementsSyncResp Sync(string userId, TolvatGuildAchievementsSyncReq wish) => guilds.Visit(userId, visit =>
    {
        var guild = HomeFor(visit, wish.GuildId, wish.ContainerId);
        return new TolvatGuildAchievementsSyncResp { Data = Show(visit, guild) ?? new() { Achievements = [] } };
    });

    /// <summary>Any guild's, to anybody.</summary>
    TolvatGuildAchievementsGetResp Get(string userId, TolvatGuildAchievementsGetReq wish) => guilds.Visit(userId, visit =>
    {
        // Distinct also keeps ToDictionary below from failing on an id that was sent twice. Guilds
        // that are not found come out as null and are dropped by OfType.
        var asked = IsKnown(wish.ContainerId) ? (wish.GuildId ?? []).Distinct().Take(MostGuilds).Select(visit.FindGuild) : [];
        // The statuses here leave the caller out: a tier is COMPLETED or LOCKED, and whether it
        // was paid or can be claimed is not told.
        return new TolvatGuildAchievementsGetResp
        {
            Data = asked.OfType<StoredGuild>().ToDictionary(
                guild => guild.Id,
                guild => Show(guild, (_, _, isReached) =>
                    isReached ? TolvatGuildAchievementTierStatus.COMPLETED : TolvatGuildAchievementTierStatus.LOCKED)),
        };
    });

    TolvatGuildAchievementsContributeResp Contribute(
        string userId, TolvatGuildAchievementsContributeReq wish) => guilds.Visit(userId, visit =>
    {
        var guild = HomeFor(visit, wish.GuildId, wish.ContainerId);
        // Success rests on this alone. A repeated key, or a day whose allowance is used up, still
        // answers with success though nothing is added.
        var counts = guild != null && wish.Amount > 0 && guilds.Tables.Achievements.ContainsKey(wish.AchievementId ?? "");
        if (counts && !visit.HasCounted(wish.ContributionKey))
        {
            var (id, today) = (wish.AchievementId!, visit.Today.Additions);
            var added = today.GetValueOrDefault(id);
            // The daily allowance is per player and achievement. With MostADay 50, 45 added today
            // and a wish for 20, Clamp(5, 0, 20) gives 5; if 50 or more were added, it gives 0.
            // The check for a positive Amount above matters here, since Clamp throws when its
            // upper bound is below 0.
            var amount = Math.Clamp(guilds.Tables.Achievements[id].MostADay - added, 0, wish.Amount);
            today[id] = added + amount;
            visit.AddToAward(guild!, id, amount);
            // Noted after the progress is added, so that the HasCounted check above stops the same
            // contribution from counting twice.
            visit.NoteDeed(wish.ContributionKey);
        }
        return new TolvatGuildAchievementsContributeResp { Success = counts, Data = Show(visit, guild) };
    });

    TolvatGuildAchievementsClaimTierResp Claim(string userId, TolvatGuildAchievementsClaimTierReq wish) => guilds.Visit(userId, visit =>
    {
        var guild = HomeFor(visit, wish.GuildId, wish.ContainerId);
        var (id, tier) = (wish.AchievementId ?? "", wish.TierIndex);
        // A missing guild or award becomes an empty list, so the range check below refuses each
        // tier and needs no null checks of its own.
        var reached = guild?.Awards.GetValueOrDefault(id)?.Reached ?? [];
        var isReached = tier >= 0 && tier < reached.Count;
        // The range check must come first, because reached[tier] throws for an index outside the
        // list. The value stored for the tier takes part in deciding whether this player is owed
        // it.
        var isOwed = isReached && visit.Me.IsOwedTier(id, tier, reached[tier]);
        // The answer follows what Grant returns, not isOwed, since Grant also weighs the claim
        // key. TakeTier is handed over as an action, for Grant to run.
        var pays = visit.Grant(wish.ClaimKey, isOwed, () => visit.Me.TakeTier(id, tier));
        // The game takes an answer without data for a refusal, also when it asks once more after its player has left the guild.
        return new TolvatGuildAchievementsClaimTierResp { Success = pays, Data = Show(visit, guild) ?? (pays ? new() : null) };
    });

    /// <summary>
    /// Clears the paid tiers of the present members along with the awards; otherwise they would
    /// show as CLAIMED once reached again. Players who have left the guild keep theirs.
    /// </summary>
    DebugTolvatGuildAchievementsResetResp Reset(string userId, DebugTolvatGuildAchievementsResetReq wish) => guilds.Visit(userId, visit =>
    {
        if (visit.HomeIf(wish.GuildId) is { } guild)
        {
            guild.Awards = [];
            visit.MembersOf(guild).ForEach(member => member.PaidTiers = []);
        }
        return new DebugTolvatGuildAchievementsResetResp();
    });

    DebugTolvatGuildAchievementsSetProgressResp SetProgress(string userId, DebugTolvatGuildAchievementsSetProgressReq wish) =>
        guilds.Visit(userId, visit =>
        {
            var (guild, id) = (HomeFor(visit, wish.GuildId, wish.ContainerId), wish.AchievementId ?? "");
            // AddToAward takes a difference, so the present progress is subtracted from the wanted
            // one. From 50 to 30 it adds -20; a negative wish counts as 0.
            if (guild != null && guilds.Tables.Achievements.ContainsKey(id))
                visit.AddToAward(guild, id, Math.Max(0, wish.Progress) - visit.AwardOf(guild, id).Progress);
            return new DebugTolvatGuildAchievementsSetProgressResp();
        });

    DebugTolvatGuildAchievementsUnlockAllResp UnlockAll(string userId, DebugTolvatGuildAchievementsUnlockAllReq wish) =>
        guilds.Visit(userId, visit =>
        {
            if (HomeFor(visit, wish.GuildId, wish.ContainerId) is { } guild)
            {
                // Lifts each achievement to its last threshold, which has to be the highest for
                // this to reach all tiers. Progress already beyond it stays: at 120 of 100 the
                // difference of -20 becomes 0.
                foreach (var (id, rules) in guilds.Tables.Achievements)
                    visit.AddToAward(guild, id, Math.Max(0, rules.Thresholds[^1] - visit.AwardOf(guild, id).Progress));
            }
            return new DebugTolvatGuildAchievementsUnlockAllResp();
        });

    /// <summary>
    /// For reached tiers only. The order matters: paid comes first, then owed, and what is left was
    /// reached by the guild but is not owed to this player.
    /// </summary>
    static TolvatGuildAchievementTierStatus StatusFor(GuildPlayer player, string achievementId, int tier, long reached) =>
        player.WasPaidTier(achievementId, tier) ? TolvatGuildAchievementTierStatus.CLAIMED
        : player.IsOwedTier(achievementId, tier, reached) ? TolvatGuildAchievementTierStatus.CLAIMABLE
        : TolvatGuildAchievementTierStatus.COMPLETED;

    bool IsKnown(string? containerId) =>
        calendar.Permanent.Exists(feature => feature.FeatureId == Guilds.AchievementsFeature && feature.ContainerId == containerId);

    /// <summary>
    /// Null stands both for an unknown container and for a guild that HomeIf does not give, so the
    /// handlers treat the two alike.
    /// </summary>
    StoredGuild? HomeFor(GuildVisit visit, string? guildId, string? containerId) =>
        IsKnown(containerId) ? visit.HomeIf(guildId) : null;

    /// <summary>
    /// Awards[id] is read only when isReached holds. For a guild that has no award for the
    /// achievement yet, the lookup would throw.
    /// </summary>
    TolvatGuildAchievementsData? Show(GuildVisit visit, StoredGuild? guild) => guild == null ? null : Show(guild, (id, tier, isReached) =>
        isReached ? StatusFor(visit.Me, id, tier, guild.Awards[id].Reached[tier]) : TolvatGuildAchievementTierStatus.LOCKED);

    // All of them, those at 0 too: the game shows only what is listed.
    TolvatGuildAchievementsData Show(StoredGuild guild, Func<string, int, bool, TolvatGuildAchievementTierStatus> status) => new()
    {
        Achievements =
        [
            .. guilds.Tables.Achievements.Select(row =>
            {
                var award = guild.Awards.GetValueOrDefault(row.Key) ?? new GuildAward();
                return new TolvatGuildAchievement
                {
                    AchievementId = row.Key,
                    Progress = award.Progress,
                    Tiers =
                    [
                        .. row.Value.Thresholds.Select((_, tier) => new TolvatGuildAchievementTier
                        {
                            TierIndex = tier,
                            Status = status(row.Key, tier, tier < award.Reached.Count),
                        }),
                    ],
                };
            }),
        ],
    };
}
