/*
 * Settles quest weeks that are over: it asks the server what was completed but not claimed, mails
 * those tokens and reports the week as ended. Two marks in the mail repository guide a retry. The
 * processed mark is saved along with the letter before the server is told, so a later run skips
 * the letter and only repeats the report. The ended mark follows the server's consent and takes
 * the week off the list.
 */
using Brimvale.Common.Guild;

namespace Brimvale.Features.Guilds;

// A week that is over leaves one letter with the tokens that the player has not claimed. The server hears of it once that is saved.
public sealed partial class GuildQuestService
{
    const float CalendarPatienceSeconds = 10;

    /// <summary>Who has left is still owed what the guild had reached by then.</summary>
    List<string> GetInstancesToEnd() => _mailRepository.IsLoaded() && (_guildService.HasGuild() || _guildService.FeatureIsUnlocked)
        ? [.. _featureInstanceProvider.GetFinishedQuestInstanceIds().Where(id => !_mailRepository.WasEnded(id))]
        : [];

    async Task ProcessAllFinishedInstancesAsync(string guildIdOrEmpty)
    {
        // The list is a copy, so marking a week as ended doesn't disturb the loop. Each week
        // catches its own failure, and the next one still gets its turn.
        foreach (var instanceId in GetInstancesToEnd()) await ProcessFinishedInstanceAsync(guildIdOrEmpty, instanceId);
    }

    async Task ProcessFinishedInstanceAsync(string guildId, string instanceId)
    {
        if (!_mailRepository.IsLoaded() || _mailRepository.WasEnded(instanceId)) return;
        try
        {
            var result = await _backendService.SyncAsync(guildId, instanceId);
            // Anything else says nothing about what the player is owed, as for somebody who was removed during the week.
            if (result.EventStatus != GuildQuestEventStatus.Finished) return;

            // Claimed quests are left out because they have been dealt with, and unfinished ones
            // earn nothing.
            var completed = result.Quests.FindAll(quest => quest.State == GuildQuestState.Completed);
            if (!_mailRepository.WasProcessed(instanceId))
            {
                SendUnclaimedTokens(instanceId, completed);
                _mailRepository.MarkProcessed(instanceId);
                // If the game stopped after the server had ended the week but before this save,
                // the letter would be lost with no retry to replace it.
                await SavedLocally();
            }
            // On a retry the IDs come from the fresh sync, so they are sent even if the letter was
            // made in an earlier run.
            if (await EndAsyncBestEffort(guildId, instanceId, completed.ConvertAll(quest => quest.QuestId))) _mailRepository.MarkEnded(instanceId);
        }
        catch (Exception failure)
        {
            _log.Warning($"[GuildQuestService] ProcessFinishedInstance: {instanceId} failed, will retry on next Fetch: {failure.Message}");
        }
    }

    void SendUnclaimedTokens(string instanceId, List<GuildQuestInfo> completed)
    {
        var totalTokens = completed.Sum(quest => quest.TokenReward);
        // Nothing owed means no letter, but the caller still marks the week and ends it.
        if (totalTokens <= 0) return;
        if (totalTokens > int.MaxValue)
            _log.Warning($"[GuildQuestService] ProcessFinishedInstance: token sum {totalTokens} exceeds int.MaxValue, clamping");
        // The reward takes an int, so a sum of 3,000,000,000 is paid as 2,147,483,647, while the
        // analytics get the full sum.
        _mailService.CreateLetter($"guild-quests-ended-{instanceId}", _letterTemplates.GetGuildQuestsEndedTemplate(),
            _dateTimeService.ServerNow, [_rewardsService.CreateGuildTokensReward(int.CreateSaturating(totalTokens))]);
        _analyticsService.TrackUnclaimedRewardsSentToMail(instanceId, completed.Count, totalTokens);
    }

    async Task<bool> EndAsyncBestEffort(string guildId, string instanceId, List<string> completedUnclaimedQuestIds)
    {
        // A refusal answers false and an exception goes on to the caller's catch; either way the
        // week isn't marked as ended.
        var result = await _backendService.EndAsync(guildId, instanceId, completedUnclaimedQuestIds);
        if (!result.Success)
            _log.Warning($"[GuildQuestService] ProcessFinishedInstance: the end of {instanceId} was refused, outcome={result.Outcome}");
        return result.Success;
    }

    /// <summary>Until the calendar has been fetched anew, well or not.</summary>
    async Task WaitForCalendarUpdateAsync()
    {
        var update = new TaskCompletionSource();
        _refreshesAwaited++;
        _calendarService.OnInstancesUpdated += End;
        _calendarService.OnFetchFailed += End;
        try
        {
            _calendarService.RequestRefresh();
            await Task.WhenAny(update.Task, _scheduler.RealDelay(CalendarPatienceSeconds));
        }
        finally
        {
            _calendarService.OnInstancesUpdated -= End;
            _calendarService.OnFetchFailed -= End;
            _refreshesAwaited--;
        }

        // Both events may come before the handlers are removed, and TrySetResult ignores the
        // second where SetResult would throw.
        void End() => update.TrySetResult();
    }

    Task SavedLocally()
    {
        var saved = new TaskCompletionSource();
        // Relies on a single call back, because SetResult throws if it is called again.
        _saves.WhenSavedLocally(saved.SetResult);
        return saved.Task;
    }
}
