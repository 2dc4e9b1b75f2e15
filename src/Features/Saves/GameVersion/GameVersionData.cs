/*
 * Holds the versions that the save knows and whether the migration is done.
 */
using Brimvale.Common.Data;

namespace Brimvale.Features.GameVersion;

public sealed class GameVersionData : BaseData
{
    /// <summary>The version of the game that ran last.</summary>
    public string? GameVersion;

    public string? FirstInstalledVersion;
    public bool RevampMigrationFinished;

    public override void MergeWith(BaseData data)
    {
        if (data is not GameVersionData other) return;
        // The other copy's versions win, even if they are null, but a migration finished in either
        // copy stays finished.
        GameVersion = other.GameVersion;
        FirstInstalledVersion = other.FirstInstalledVersion;
        RevampMigrationFinished |= other.RevampMigrationFinished;
    }
}
