/*
 * Works out which runs of timed features to show at a given moment, and which features are
 * permanent. Runs are computed from the rows of the live document, then testers' changes, kept as
 * one JSON setting in the store, are laid over them. Changes are read only where debug calls are
 * allowed, and written by reading, altering and storing the whole object in one transaction.
 */
using Newtonsoft.Json.Linq;

namespace Brimvale.GameServer;

/// <summary>When the server's features run, worked out from the designers' file and the clock whenever somebody asks.</summary>
sealed class Calendar(IGameStore store, GameServerSettings settings)
{
    public const int MostChanges = 100;
    const string ChangesSetting = "calendar-changes";

    /// <summary>
    /// The lambda builds all rows and permanent entries only to discard them, so that a bad value
    /// throws there.
    /// </summary>
    readonly LiveDocument _document = new(settings, "live-calendar.json", document => _ = (RowsOf(document), PermanentOf(document)));

    /// <summary>
    /// Includes the calendar's shift. Moments passed to RunsAround and End have to come from this
    /// clock, or runs would seem to start at other times.
    /// </summary>
    public long Now => settings.Time.Seconds() + (long)settings.CalendarShift().TotalSeconds;
    public List<PermanentInstance> Permanent => PermanentOf(Document);

    public CalendarChanges Changes => settings.AllowsDebugCalls ? store.Transact(ReadChanges) : new();

    JObject Document => settings.LiveFolder == null ? [] : _document.Read();

    /// <summary>Of each feature the finished runs that are kept, the running one and the next, oldest first.</summary>
    public List<CalendarRun> RunsAround(long now)
    {
        var changes = Changes;
        // An early end only ever shortens a run. One from 1000 to 2000 that was ended at 500,
        // before it began, becomes 500 to 500, so it is finished at once and never has a negative
        // length.
        return
        [
            .. RowsOf(Document).SelectMany(row => row.RunsAround(now)).Concat(changes.Added)
                .Select(run => changes.Ended.TryGetValue(run.InstanceId, out var end) && end < run.End
                    ? run with { Start = Math.Min(run.Start, end), End = end }
                    : run)
                .OrderBy(run => run.Start),
        ];
    }

    /// <summary>
    /// Keeps the newest 100 of the earlier runs besides the new one; older ones drop out.
    /// </summary>
    public void Add(CalendarRun run) => Change(changes => changes.Added = [.. changes.Added.TakeLast(MostChanges), run]);

    public void End(string? instanceId, long now)
    {
        var run = RunsAround(now).Find(run => run.InstanceId == instanceId) ?? throw Refusal.NotFound("There is no such run.");
        // TryAdd keeps the first end if the run was ended before.
        Change(changes => changes.Ended.TryAdd(run.InstanceId, now));
    }

    /// <summary>
    /// The delegate alters the object in place. If it throws, PutSetting is not reached.
    /// </summary>
    public void Change(Action<CalendarChanges> change) => store.Transact(data =>
    {
        var changes = ReadChanges(data);
        change(changes);
        data.PutSetting(ChangesSetting, ApiJson.Write(changes));
        return changes;
    });

    static CalendarChanges ReadChanges(IStoreTransaction data) => ApiJson.Read<CalendarChanges>(data.FindSetting(ChangesSetting) ?? "{}")!;

    static List<CalendarRow> RowsOf(JObject document) => document.Records("timed").ConvertAll(row => new CalendarRow(row));

    static List<PermanentInstance> PermanentOf(JObject document) => document.Records("permanent").ConvertAll(row => new PermanentInstance
    {
        FeatureId = row.Word("feature_id"),
        ContainerId = row.Word("container_id"),
        ConfigVersion = row.Word("config_version"),
        Requirements = [],
    });
}
