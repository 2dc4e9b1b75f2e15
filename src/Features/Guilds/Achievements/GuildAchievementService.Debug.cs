/*
 * Runs cheat calls against the guild's achievements on the server. The public methods pass their
 * call as a lambda to Debug, which awaits it and then runs the normal Fetch, so the list and its
 * listeners follow the server. The callbacks therefore report on both steps: onFailure also comes
 * when the cheat worked but the fetch after it did not.
 */
namespace Brimvale.Features.Guilds;

// For the cheats' pages.
public sealed partial class GuildAchievementService
{
    public void DebugSetProgress(string achievementId, long progress, Action? onSuccess = null, Action? onFailure = null) =>
        Debug(() => _backendService.DebugSetProgressAsync(GuildID, achievementId, progress, RequireContainer()), onSuccess, onFailure)
            .LogFailure();

    public void DebugReset(Action? onSuccess = null, Action? onFailure = null) =>
        Debug(() => _backendService.DebugResetAsync(GuildID), onSuccess, onFailure).LogFailure();

    public void DebugUnlockAll(Action? onSuccess = null, Action? onFailure = null) =>
        Debug(() => _backendService.DebugUnlockAllAsync(GuildID, RequireContainer()), onSuccess, onFailure).LogFailure();

    public void DebugSetXpConfig(string weeklyResetDay, int weeklyResetHour, Action? onSuccess = null, Action<string>? onFailure = null)
    {
        // Stays as it is if the call succeeds and only the later fetch fails. A refusal "bad day"
        // is thrown, caught below and handed on, so onFailure gets "bad day".
        var error = "fetch failed";
        Debug(async () =>
        {
            try
            {
                if (await _backendService.DebugSetXpConfigAsync(weeklyResetDay, weeklyResetHour) is { Length: > 0 } refusal)
                    throw new ArgumentException(refusal);
            }
            catch (Exception failure)
            {
                error = failure.Message;
                throw;
            }
        }, onSuccess, () => onFailure?.Invoke(error)).LogFailure();
    }

    /// <summary>
    /// Called inside the lambdas, so its exception lands in Debug's catch and ends in onFailure,
    /// not at the caller.
    /// </summary>
    string RequireContainer() =>
        _featureInstanceProvider.GetAchievementContainerId() ?? throw new InvalidOperationException("the calendar has no achievements");

    async Task Debug(Func<Task> work, Action? onSuccess, Action? onFailure)
    {
        try
        {
            await work();
        }
        catch (Exception failure)
        {
            _log.Warning($"[GuildAchievementService] The cheat failed: {failure.Message}");
            onFailure?.Invoke();
            return;
        }
        Fetch(onSuccess, onFailure);
    }
}
