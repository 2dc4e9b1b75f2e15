namespace Brimvale.Common.GameVersion;

public enum EMigrationOutcome
{
    /// <summary>Converted, or found to need no conversion.</summary>
    Finished,

    /// <summary>A step failed and the stored save is the old one again; the game must restart.</summary>
    Undone,

    /// <summary>It has failed in this version of the game before, and waits for the next.</summary>
    Postponed,
}

/// <summary>Converts a save from before the economy's revamp.</summary>
public interface IRevampMigrationHandler
{
    Task<EMigrationOutcome> PerformMigration();
}
