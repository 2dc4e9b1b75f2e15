/*
 * Carries the guild effort's calls to the game server and turns the answers into stages for the
 * game. The public methods hand the base class's Call a request, a handler for the answer, a text
 * for the log or player and the failure callback. Except for the skip to the next day, answers go
 * through Answer, which first raises the progress event and then runs the callback for success or
 * refusal. Nothing is stored here, so listeners must keep the stage they are given.
 */
using BackendHttp;
using Brimvale.Common.Guild;
using Brimvale.Common.Time;
using Zarnok.Backend.Server;

namespace Brimvale.Features.Guilds;

public interface IGuildEffortBackendService
{
    event Action<IGuildEffortStage>? OnGuildEffortEventProgressReceived;

    void Fetch(string guildID, Action? onSuccess, Action? onFailure, bool displayErrors);

    /// <param name="key">The claim's own, which makes sending it twice harmless.</param>
    /// <param name="onRefused">The server has answered, and said no.</param>
    void Claim(string guildID, int stageID, string key, Action? onSuccess, Action? onRefused, Action? onFailure, bool displayErrors);

    /// <param name="key">Comes back as that of the player's last turn.</param>
    void Contribute(string guildID, int stageID, string key, Action? onSuccess, Action? onRefused, Action? onFailure, bool displayErrors);
    bool IsInitialized();
    void DebugForcedContribution(string guildID, int stageID, Action? onSuccess, Action? onFailure, bool displayErrors);
    void DebugSkipToNextDay(string guildID, int stageID, Action? onSuccess, Action? onFailure, bool displayErrors);
}

public sealed class GuildEffortBackendService(IGuildErrorsService guildErrorsService, IDateTimeService dateTimeService,
    TimeProvider deviceTime, BackendServer? backendServer = null)
    : GuildServerCalls(guildErrorsService, backendServer), IGuildEffortBackendService
{
    public event Action<IGuildEffortStage>? OnGuildEffortEventProgressReceived;

    public bool IsInitialized() => IsServed;

    /// <summary>
    /// There is no callback for a refusal here, so a refusal ends in onFailure, just as a failed
    /// call does.
    /// </summary>
    public void Fetch(string guildID, Action? onSuccess, Action? onFailure, bool displayErrors) => Call(
        client => client.GuildEffortSyncAsync(new() { GuildId = guildID }),
        answer => Answer(guildID, answer.Data, answer.Success, onSuccess, Refusal(onFailure, displayErrors)),
        "Failed to fetch guild effort data", onFailure, displayErrors);

    /// <summary>
    /// A refusal goes straight to onRefused without an error message, even with displayErrors, so
    /// the caller has to tell the player if need be.
    /// </summary>
    public void Claim(
        string guildID, int stageID, string key, Action? onSuccess, Action? onRefused, Action? onFailure, bool displayErrors) => Call(
        client => client.GuildEffortClaimAsync(new() { GuildId = guildID, StageId = stageID, ClaimKey = key }),
        answer => Answer(guildID, answer.Data, answer.Success, onSuccess, onRefused),
        "Failed to claim to guild effort", onFailure, displayErrors);

    /// <summary>
    /// Unlike in Claim, a refusal shows an error message if displayErrors is set.
    /// </summary>
    public void Contribute(
        string guildID, int stageID, string key, Action? onSuccess, Action? onRefused, Action? onFailure, bool displayErrors) => Call(
        client => client.GuildEffortContributeAsync(new() { GuildId = guildID, StageId = stageID, ClaimKey = key }),
        answer => Answer(guildID, answer.Data, answer.Success, onSuccess, Refusal(onRefused, displayErrors)),
        "Failed to contribute to guild effort", onFailure, displayErrors);

    public void DebugForcedContribution(string guildID, int stageID, Action? onSuccess, Action? onFailure, bool displayErrors) => Call(
        client => client.DebugGuildEffortContributeAsync(new() { UserId = client.Session?.UserId, GuildId = guildID, StageId = stageID }),
        answer => Answer(guildID, answer.Data, answer.Success, onSuccess, Refusal(onFailure, displayErrors)),
        "Failed to force contribution", onFailure, displayErrors);

    /// <summary>
    /// The answer's content is not read, so no progress event is raised. Listeners see the new day
    /// only after another call, such as Fetch.
    /// </summary>
    public void DebugSkipToNextDay(string guildID, int stageID, Action? onSuccess, Action? onFailure, bool displayErrors) => Call(
        client => client.DebugGuildEffortNextDayAsync(new() { GuildId = guildID, StageId = stageID }),
        _ => onSuccess?.Invoke(), "Failed to skip to the next day", onFailure, displayErrors);

    // A refusal brings the jar as it is now too, since somebody may just have filled it.
    void Answer(string guildID, GuildEffortData? data, bool success, Action? onSuccess, Action? onRefused)
    {
        // Comes before the callbacks, so that listeners have the new stage by the time onSuccess
        // or onRefused runs.
        TriggerGuildEffortReceived(guildID, data);
        if (success) onSuccess?.Invoke();
        else onRefused?.Invoke();
    }

    /// <summary>
    /// Wraps onFailure so that the errors service gets it together with the general failure code.
    /// Without displayErrors it is returned as it is, and may be null.
    /// </summary>
    Action? Refusal(Action? onFailure, bool displayErrors) =>
        displayErrors ? () => GuildErrorsService.FailWithErrorMessage(onFailure, GuildErrorCodes.FAILURE) : onFailure;

    void TriggerGuildEffortReceived(string guildID, GuildEffortData? data)
    {
        // Without a stage, or with a target that is missing or not above 0, there is no progress
        // to show and no event. The callbacks still run.
        if (data is not { Stage: { } stage, Config.StageTargetContribution: > 0 and var target }) return;

        // The developers' shift is cut to whole seconds and added to the player's last
        // contribution, to match a game clock that was moved: a shift of one day adds 86400.
        var (zone, shift) = (deviceTime.GetLocalNow().Offset, (long)dateTimeService.DevelopersShift.TotalSeconds);
        // Contribution times are seconds since the Unix epoch. Adding the device's present offset
        // makes them local wall time: 3600 at an offset of two hours becomes 03:00 on the first
        // day. They must not be converted to local time again.
        var contributors = (stage.Contributors ?? []).ConvertAll(each => new GuildEffortStage.ContributorInfo(
            each.UserId ?? "", DateTime.UnixEpoch + zone + TimeSpan.FromSeconds(each.ContributionTime)));
        // The guild is the one that was asked about, not one read from the answer, so a listener
        // can recognise a late answer for a guild the player has left.
        OnGuildEffortEventProgressReceived?.Invoke(new GuildEffortStage(guildID, stage.PlayerStageId, target,
            stage.State == GuildEffortStageDataState.CLAIMABLE, stage.State == GuildEffortStageDataState.CLAIMED, contributors,
            stage.PlayerLastContributionUnix + shift, stage.PlayerLastContributionKey));
    }
}
