namespace Brimvale.Common.GameVersion;

/// <summary>Converts a save from before the economy's revamp.</summary>
public interface IRevampMigrationHandler
{
    Task PerformMigration();
}
