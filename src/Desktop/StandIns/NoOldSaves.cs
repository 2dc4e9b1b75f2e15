using Brimvale.Common.GameVersion;

namespace Brimvale.Desktop.StandIns;

/// <summary>No version from before the revamp was ever released here, so there is nothing to convert.</summary>
sealed class NoOldSaves : IRevampMigrationHandler
{
    public Task PerformMigration() => Task.CompletedTask;
}
