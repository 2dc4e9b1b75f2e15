/*
 * Fetches the calendar of live features from the game server and maps the answer to the game's own
 * types. FetchInstancesAsync sends the targeting data, reads the server clock once the answer is
 * in, and maps timed runs and permanent containers separately. Missing lists and ids become empty
 * ones. A failure is logged and thrown on, so the caller can keep what it had.
 */
using System.Runtime.InteropServices;
using BackendHttp;
using Brimvale.Common.LiveEvents;
using Brimvale.Common.Time;
using Brimvale.Engine.Platform;
using Zarnok.Backend.Server;
using Zarnok.Privacy;

namespace Brimvale.Features.BackendCalendar;

public interface IBackendCalendarBackendService
{
    bool IsSignedIn { get; }

    Task<(List<BackendCalendarInstance> Timed, List<BackendCalendarContainer> Permanent)> FetchInstancesAsync();
}

/// <summary>Asks for the calendar, and turns its seconds from now into dates on the server's clock.</summary>
public sealed class BackendCalendarBackendService(
    BackendServer server, IDateTimeService dateTime, Application application, PrivacyManager privacy, ILog log)
    : IBackendCalendarBackendService
{
    public bool IsSignedIn => server.IsOnline;

    public async Task<(List<BackendCalendarInstance> Timed, List<BackendCalendarContainer> Permanent)> FetchInstancesAsync()
    {
        try
        {
            var answer = await server.Client!.FeatureInstanceListAsync(new FeatureInstanceListReq { DwParams = Targeting() });
            // Taken after the answer and shared by its runs, so equal offsets give equal dates. At
            // 12:00, a start of -3600 and an end of 7200 become 11:00 and 14:00.
            var now = dateTime.ServerNow;
            return ((answer.Instances ?? []).ConvertAll(run => Map(run, now)), (answer.PermanentInstances ?? []).ConvertAll(Map));
        }
        catch (Exception failure)
        {
            log.Warning($"[BackendCalendar] HTTP request failed: {failure.Message}");
            throw;
        }
    }

    static BackendCalendarContainer Map(PermanentInstance one) => new(one.FeatureId ?? "", one.ContainerId ?? "", one.ConfigVersion ?? "");

    DWParams Targeting() => new()
    {
        Platform = "android",
        AppVersion = application.Version,
        BundleId = application.Identifier,
        UserId = privacy.MayDescribePlayer ? server.UserId : null,
        DeviceModel = privacy.MayDescribePlayer ? RuntimeInformation.OSArchitecture.ToString() : null,
        DeviceManufacturer = privacy.MayDescribePlayer ? application.SystemName : null,
    };

    BackendCalendarInstance Map(FeatureInstance run, DateTime now)
    {
        // A state that this build doesn't know must not lose the run, so it is logged and treated
        // as not started. Known ones are cast by number, so both enums must number their states
        // alike.
        var isKnown = Enum.IsDefined(run.State);
        if (!isKnown) log.Warning($"[BackendCalendar] Unknown FeatureState value: {run.State}, defaulting to NotStarted");
        // Thrown inside the fetch's try block, so one run without times fails the whole answer.
        var timing = run.TimingData ?? throw new InvalidDataException("A run has no times.");
        return new BackendCalendarInstance(run.FeatureId ?? "", run.InstanceId ?? "", run.ContainerId ?? "", run.ParentContainerId ?? "",
            run.ConfigVersion ?? "", isKnown ? (BackendCalendarFeatureState)run.State : BackendCalendarFeatureState.NotStarted,
            now.AddSeconds(timing.StartDeltaSeconds), now.AddSeconds(timing.EndDeltaSeconds), run.AnticipationSecs);
    }
}
