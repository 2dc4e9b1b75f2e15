/*
 * PerformMigration waits until the saves, the tutorial and the recount are ready, and then settles
 * on an outcome. Finished means that the save was converted, needed no conversion or fitted no
 * bucket; Postponed, that this version of the game has failed before; Undone, that the conversion
 * threw and the exported save was loaded back. RevampProgress converts first, RevampEntitlements
 * second.
 */
using Brimvale.Common.Campaign;
using Brimvale.Common.Currencies;
using Brimvale.Common.Data;
using Brimvale.Common.GameVersion;
using Brimvale.Common.Time;
using Brimvale.Common.Tutorial;
using Brimvale.Engine.Storage;

namespace Brimvale.Features.Migration;

/// <summary>Decides whether a save is an old one, and converts it wholly or not at all.</summary>
public sealed class RevampMigrationHandler(
    MigrationConfig config, Lazy<RevampProgress> progress, RevampEntitlements entitlements, IDataHandler saves, ITutorialService tutorial,
    IGameVersionService gameVersion, IMainChapterService chapters, IYellowStarsMigrationService recount, IDateTimeService dateTime,
    IStoredSettings settings, World world) : IRevampMigrationHandler
{
    /// <summary>The version of the game in which it last failed. Tried again at once, it would restart the game for ever.</summary>
    public const string FailedInKey = "migration.failed_in";

    const float ServerTimeWaitSeconds = 2;

    bool IsReady => saves.IsAllDataLoaded() && tutorial.IsInitialized && recount.IsReady;

    public async Task<EMigrationOutcome> PerformMigration()
    {
        if (!IsReady) await world.Scheduler.Until(() => IsReady);
        // Either sign is enough to leave the save alone. With a cut-off of 3.0.6, a save first
        // played in 3.0.6 is not converted, and one from 3.0.5 is, unless its jokers lesson is
        // done.
        if (tutorial.GetIsJokersCompleted() || gameVersion.GetFirstInstalledVersion() >= config.RevampMigrationConfig.CutOffVersion)
        {
            world.Log.Info("Revamp migration canceled");
            world.Log.Guard(entitlements.RunMinimalCheck);
            return EMigrationOutcome.Finished;
        }
        // After an update the versions differ, and the conversion is tried again.
        if (settings.GetString(FailedInKey) == world.Application.Version) return EMigrationOutcome.Postponed;

        // Only the reset of events needs the server's time, so a player without a connection is
        // held up for about two seconds and then converted without it.
        var deadline = world.Clock.RealTime + ServerTimeWaitSeconds;
        await world.Scheduler.Until(() => dateTime.ServerTimeAvailable || world.Clock.RealTime >= deadline);
        // Buckets go by the next chapter: with 11 completed, the one for 12 is sought.
        return GetCorrectBucket(chapters.GetTopCompletedChapter() + 1) is { } bucket ? Convert(bucket) : EMigrationOutcome.Finished;
    }

    /// <summary>
    /// Both bounds are inclusive, and null means that no bucket fits. Where buckets overlap, their
    /// order in the config decides.
    /// </summary>
    public RevampBucketConfig? GetCorrectBucket(int controlLevel) => config.RevampMigrationConfig.Buckets
        .FirstOrDefault(bucket => bucket.Minlevel <= controlLevel && (bucket.Maxlevel == -1 || bucket.Maxlevel >= controlLevel));

    // Within one frame, so that nothing half done reaches the disk.
    EMigrationOutcome Convert(RevampBucketConfig bucket)
    {
        // Must be taken before the first change, since the catch puts the save back from it.
        var export = saves.SerializeDataToJson();
        try
        {
            progress.Value.Convert(bucket);
            entitlements.Convert(bucket);
            world.Log.Warning("Revamp migration completed");
            return EMigrationOutcome.Finished;
        }
        catch (Exception failure)
        {
            world.Log.Error($"Migration failed {failure}");
            // Kept in the settings and not in a document, which the export would overwrite.
            settings.SetString(FailedInKey, world.Application.Version);
            saves.LoadDataFromJson(export);
            return EMigrationOutcome.Undone;
        }
    }
}
