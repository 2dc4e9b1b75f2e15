/*
 * Runs the cheats against the quest backend: setting progress, scheduling weeks and ending them.
 * The public methods return at once, while Debug awaits the work, logs a failure and calls the
 * callback that fits. Only DebugSetProgress takes the server's answer into the service's state;
 * the rest change the server, and the calendar has to bring the result.
 */
namespace Brimvale.Features.Guilds;

// For the cheats' pages.
public sealed partial class GuildQuestService
{
    public void DebugSetProgress(string questId, long progress, Action? onSuccess = null, Action? onFailure = null) =>
        Debug(async () =>
        {
            // Without a running week RequireInstance throws inside the work, so that Debug catches
            // it and calls onFailure.
            var (guildID, instanceID) = (GuildID, RequireInstance());
            var result = await _backendService.DebugSetProgressAsync(guildID, instanceID, questId, progress);
            if (!result.Success) throw new InvalidOperationException($"rejected by server: quest={questId}, progress={progress}");
            Accept(result.EventStatus, result.TimingData, result.Quests, guildID, instanceID);
            OnQuestsChanged?.Invoke();
        }, onSuccess, onFailure).LogFailure();

    public void DebugEndFeatureInstance(Action? onSuccess = null, Action? onFailure = null) =>
        Debug(() => _backendService.DebugEndFeatureInstanceAsync(RequireInstance()), onSuccess, onFailure).LogFailure();

    public void DebugScheduleEvent(int startInSecs, int durationSecs, string configId, string filterId, string requirementId,
        Action? onSuccess = null, Action? onFailure = null) =>
        Debug(() => Schedule(startInSecs, durationSecs, configId, filterId, requirementId), onSuccess, onFailure).LogFailure();

    public void DebugScheduleEvents(int count, int durationSecs, string configId, string filterId, string requirementId,
        Action? onSuccess = null, Action? onFailure = null) =>
        Debug(async () =>
        {
            // The weeks follow each other without a gap: three of 600 seconds start after 0, 600
            // and 1200 seconds. A failure stops the loop and leaves the earlier ones scheduled.
            for (var i = 0; i < count; i++) await Schedule(i * durationSecs, durationSecs, configId, filterId, requirementId);
            await WaitForCalendarUpdateAsync();
        }, onSuccess, onFailure).LogFailure();

    public void DebugEndAllInstances(Action? onSuccess = null, Action? onFailure = null) =>
        Debug(async () =>
        {
            foreach (var id in _featureInstanceProvider.GetAllQuestInstanceIds()) await _backendService.DebugEndFeatureInstanceAsync(id);
        }, onSuccess, onFailure).LogFailure();

    string RequireInstance() => GetQuestInstanceId() ?? throw new InvalidOperationException("no quests are running");

    Task Schedule(int startInSecs, int durationSecs, string configId, string filterId, string requirementId) =>
        _backendService.DebugScheduleEventAsync(
            GuildCalendarProvider.GUILD_QUESTS_FEATURE_ID, startInSecs, durationSecs, configId, filterId, requirementId);

    async Task Debug(Func<Task> work, Action? onSuccess, Action? onFailure)
    {
        try
        {
            await work();
        }
        catch (Exception failure)
        {
            _log.Warning($"[GuildQuestService] The cheat failed: {failure.Message}");
            onFailure?.Invoke();
            return;
        }
        // Outside the try, so that an exception from the callback isn't taken for a failed cheat
        // and onFailure isn't called as well.
        onSuccess?.Invoke();
    }
}
