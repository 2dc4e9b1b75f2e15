/*
 * Queues the player's deeds, sends them to the server and reports the outcome to analytics.
 * HandleContribution only adds to the queue; ContributeAsync sends one deed, and its answer tells
 * whether that deed is done with. An accepted result replaces the known achievements, after which
 * TrackProgress compares the old and new state. TrackClaim does the reporting for a claimed tier.
 */
using Brimvale.Common.Guild;

namespace Brimvale.Features.Guilds;

// What the player does anywhere in the game goes to the achievement that counts it, and what comes of it to the play log.
public sealed partial class GuildAchievementService
{
    void HandleContribution(GuildTriggerType type, long amount)
    {
        // Without a guild, or with a trigger that no achievement counts, nothing is queued.
        if (GuildID is { Length: > 0 } guildID && _config.TryGetAchievementId(type, out _)) _contributionQueue.Add(guildID, type, amount);
    }

    /// <summary>Answers whether the server has answered.</summary>
    async Task<bool> ContributeAsync(ContributionRequest deed)
    {
        var (guildID, trigger, amount, key) = deed;
        // True means that there is nothing left to send, not that the deed was counted.
        if (!_config.TryGetAchievementId(trigger, out var achievementId)) return true;
        // Without a container the deed is dropped if the provider already knows its answer, and
        // kept for another try if it does not.
        if (_featureInstanceProvider.GetAchievementContainerId() is not { } containerID) return _featureInstanceProvider.IsKnown;
        // Taken before the call, since Accept below brings in the new achievements and the old
        // state is needed to see which tiers are new.
        var before = Find(achievementId);
        GuildAchievementMutationResult result;
        try
        {
            result = await _backendService.ContributeAsync(guildID, containerID, achievementId, amount, key);
        }
        catch (Exception failure)
        {
            _log.Warning($"[GuildAchievementService] Contribute transport failure (will retry): achievement={achievementId}, " +
                $"error={failure.Message}");
            // Only an exception leads to another try, and the deed keeps its key for it. A refusal
            // by the server is final and answers true.
            return false;
        }

        if (!result.Success)
        {
            _log.Warning($"[GuildAchievementService] Contribute rejected by server: achievement={achievementId}, " +
                $"trigger={trigger}, amount={amount}");
            return true;
        }
        if (!Accept(result.Achievements, guildID)) return true;
        TrackProgress(guildID, before, Find(achievementId));
        OnAchievementsChanged?.Invoke();
        return true;
    }

    IGuildAchievementInfo? Find(string achievementId) => _achievements.FirstOrDefault(each => each.AchievementId == achievementId);

    void TrackProgress(string guildID, IGuildAchievementInfo? before, IGuildAchievementInfo? now)
    {
        if (now == null) return;
        var (id, name, level) = (now.AchievementId, NameOf(now.AchievementId), _progressionService.GetOwnLevel());
        // The active tier is the first locked one: with tiers 0 and 1 reached it is tier 2. When
        // all are reached it is the last, and without tiers the index is 0.
        var active = now.Tiers.FirstOrDefault(tier => tier.Status == GuildAchievementTierStatus.Locked) ?? now.Tiers.LastOrDefault();
        var activeTier = active?.TierIndex ?? 0;
        _analyticsService.TrackAchievementProgress(
            guildID, level, id, name, activeTier, now.Progress, GetTier(id, activeTier)?.Threshold ?? 0);

        // With no earlier state to compare, each reached tier would look new and be reported as
        // just unlocked.
        if (before == null) return;
        // Claimed tiers count as reached too, so claiming is no new unlock. With tier 0 reached
        // before and tiers 0 and 1 now, only 1 is reported.
        var reached = Reached(now).Except(Reached(before)).ToList();
        foreach (var tier in reached) _analyticsService.TrackAchievementTierUnlock(guildID, level, id, name, tier);
        // The guild has its experience at once; only the tokens wait to be claimed.
        if (reached.Count > 0) _progressionService.Fetch(persistCache: true);

        static IEnumerable<int> Reached(IGuildAchievementInfo achievement) =>
            achievement.Tiers.Where(tier => tier.Status != GuildAchievementTierStatus.Locked).Select(tier => tier.TierIndex);
    }

    void TrackClaim(string guildID, string achievementId, int tierIndex)
    {
        var level = _progressionService.GetOwnLevel();
        // Without a config for the tier both rewards are logged as 0, and no gain of experience is
        // reported.
        var (xp, coins) = GetTier(achievementId, tierIndex) is { } tier ? (tier.XpReward, tier.CoinReward) : (0, 0);
        _analyticsService.TrackAchievementTierClaim(guildID, level, achievementId, NameOf(achievementId), tierIndex,
            $$"""{"guild_coins_distributed":{{coins}},"guild_xp_distributed":{{xp}}}""");
        if (xp > 0) _analyticsService.TrackGuildXpGain(guildID, level, xp, xp + _progressionService.GetCurrentXp());
    }

    string NameOf(string achievementId) =>
        _config.TryGetEntryById(achievementId, out var entry) ? entry.DisplayName?.DefaultValue ?? "" : "";

    /// <summary>
    /// Finds the tier by its position, so the config's tiers must stand in the order of their
    /// indexes. An index outside the list does not throw.
    /// </summary>
    GuildAchievementTierServerConfig? GetTier(string achievementId, int tierIndex) =>
        _serverConfigs?.Achievements.GetValueOrDefault(achievementId)?.Tiers.ElementAtOrDefault(tierIndex);
}
