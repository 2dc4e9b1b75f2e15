/*
 * Starts a server on a one-entry live calendar with its clock stopped at a chosen moment, then
 * checks through the game's client which runs of the event are listed and in which state. The
 * calendar file must be in the live folder before the host starts.
 */
using System.Globalization;
using BackendHttp;

namespace Brimvale.GameServer.Tests;

public sealed class CalendarTests
{
    const string Calendar = """
        { "timed": [{ "feature_id": "race", "container_id": "r", "config_version": "1", "first": "2026-01-12T00:00:00Z",
                      "everyDays": 14, "days": 3, "anticipation_secs": 172800, "keepFinished": 1 }] }
        """;

    /// <summary>
    /// Runs start every 14 days from 12 January and last 3; anticipation begins 172800 seconds, two
    /// days, before a start. On 29 January the run of the 26th has just ended, 259200 seconds after
    /// its start, and keepFinished 1 leaves out that of the 12th.
    /// </summary>
    [Theory]
    [InlineData("2026-01-09T23:59:59", "r-2026-01-12 NOT_STARTED 172801")]
    [InlineData("2026-01-10T00:00:00", "r-2026-01-12 ANTICIPATION 172800")]
    [InlineData("2026-01-12T00:00:00", "r-2026-01-12 RUNNING 0, r-2026-01-26 NOT_STARTED 1209600")]
    [InlineData("2026-01-29T00:00:00", "r-2026-01-26 FINISHED -259200, r-2026-02-09 NOT_STARTED 950400")]
    public async Task PlayersSeeTheRunsAroundNowAndCannotChangeThem(string now, string runs)
    {
        using var folder = new TemporaryFolder();
        Directory.CreateDirectory(folder.Path);
        File.WriteAllText(Path.Combine(folder.Path, "live-calendar.json"), Calendar);
        await using var host = TestStore.Start(new GameServerSettings(folder.Path, GameServerSettings.NewKey())
        {
            LiveFolder = folder.Path,
            Time = new StoppedClock(DateTimeOffset.Parse(now + "Z", CultureInfo.InvariantCulture)),
        });
        using var client = host.NewClient();
        await client.AuthenticateDeviceAsync(new() { Account = new() { Id = Guid.NewGuid().ToString() } });

        var listed = (await client.FeatureInstanceListAsync(new())).Instances!;
        Assert.Equal(runs, string.Join(", ", listed.Select(run => $"{run.InstanceId} {run.State} {run.TimingData!.StartDeltaSeconds}")));
        // The settings above do not turn debug calls on, so ending a listed run must fail.
        await Assert.ThrowsAsync<ApiResponseException>(() =>
            client.FeatureInstanceDebugEndAsync(new() { InstanceId = listed[0].InstanceId }));
    }
}
