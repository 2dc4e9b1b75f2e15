namespace Brimvale.Common.GameVersion;

/// <summary>What a save migration may change of the stored versions.</summary>
public interface IGameVersionMigrationTarget
{
    void SetGameVersion(Version version);

    void SetFirstInstalledVersion(Version version);

    bool GetIsRevampMigrationFinished();

    void SetRevampMigrationFinished(bool finished);

    bool IsRepositoryLoaded();
}
