using Brimvale.Common.Guild;
using Brimvale.Common.Mail;
using Brimvale.Common.Rewards;
using Brimvale.Common.Time;

namespace Brimvale.Features.Guilds;

/// <summary>
/// A week that is over leaves one letter with the tokens that the player has not claimed. The game server hears of it once that is saved.
/// </summary>
public sealed class FinishedQuestWeeks(IGuildService guildService, IGuildQuestBackendService backendService,
    IGuildFeatureInstanceProvider featureInstanceProvider, IGuildQuestAnalyticsService analyticsService, IMailService mailService,
    IRewardsService rewardsService, ILetterTemplateProvider letterTemplates, IGuildQuestMailRepository mailRepository,
    GuildClaims claims, IDataHandler saves, IDateTimeService dateTimeService, ILog log)
{
    /// <summary>Who has left is still owed what the guild had reached by then, but a new player never was in any.</summary>
    public List<string> GetOpen() => mailRepository.IsLoaded() && (guildService.HasGuild() || guildService.FeatureIsUnlocked)
        ? [.. featureInstanceProvider.GetFinishedQuestInstanceIds().Where(id => !mailRepository.WasEnded(id))]
        : [];

    public async Task ProcessAllFinishedInstancesAsync(string guildIdOrEmpty)
    {
        foreach (var instanceId in GetOpen()) await ProcessFinishedInstanceAsync(guildIdOrEmpty, instanceId);
    }

    public async Task ProcessFinishedInstanceAsync(string guildId, string instanceId)
    {
        if (!mailRepository.IsLoaded() || mailRepository.WasEnded(instanceId)) return;
        try
        {
            var result = await backendService.SyncAsync(guildId, instanceId);
            // Anything else says nothing about what the player is owed, as for somebody who was removed during the week.
            if (result.EventStatus != GuildQuestEventStatus.Finished) return;

            List<GuildQuestInfo> completed = [];
            foreach (var quest in result.Quests)
                if (quest.State == GuildQuestState.Completed || await WasTakenUnpaid(guildId, instanceId, quest.QuestId))
                    completed.Add(quest);
            if (!mailRepository.WasProcessed(instanceId))
            {
                SendUnclaimedTokens(instanceId, completed);
                mailRepository.MarkProcessed(instanceId);
                foreach (var quest in result.Quests) claims.Settle(GuildClaims.Of(instanceId, quest.QuestId));
                await SavedLocally();
            }

            var end = await backendService.EndAsync(guildId, instanceId, completed.ConvertAll(quest => quest.QuestId));
            if (end.Success) mailRepository.MarkEnded(instanceId);
            else log.Warning($"[GuildQuestService] The end of {instanceId} was refused, outcome={end.Outcome}");
        }
        catch (Exception failure)
        {
            log.Warning($"[GuildQuestService] ProcessFinishedInstance: {instanceId} failed, will retry on next Fetch: {failure.Message}");
        }
    }

    // The server knows whether it was this device's claim, whose answer was lost, or another's, which was paid.
    async Task<bool> WasTakenUnpaid(string guildId, string instanceId, string questId)
    {
        var claim = GuildClaims.Of(instanceId, questId);
        return claims.IsLost(claim) && (await backendService.ClaimAsync(guildId, instanceId, questId, claims.KeyOf(claim)!)).Success;
    }

    void SendUnclaimedTokens(string instanceId, List<GuildQuestInfo> completed)
    {
        var totalTokens = completed.Sum(quest => quest.TokenReward);
        if (totalTokens <= 0) return;
        if (totalTokens > int.MaxValue) log.Warning($"[GuildQuestService] token sum {totalTokens} exceeds int.MaxValue, clamping");
        mailService.CreateLetter($"guild-quests-ended-{instanceId}", letterTemplates.GetGuildQuestsEndedTemplate(),
            dateTimeService.ServerNow, [rewardsService.CreateGuildTokensReward(int.CreateSaturating(totalTokens))]);
        analyticsService.TrackUnclaimedRewardsSentToMail(instanceId, completed.Count, totalTokens);
    }

    Task SavedLocally()
    {
        var saved = new TaskCompletionSource();
        saves.WhenSavedLocally(saved.SetResult);
        return saved.Task;
    }
}
