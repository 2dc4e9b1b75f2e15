/*
 * Offers the version data as properties, each of which saves as soon as it is set.
 */
using Brimvale.Common.Data;

namespace Brimvale.Features.GameVersion;

public sealed class GameVersionRepository(IDataHandler dataHandler, GameVersionData data)
    : DataRepository<GameVersionData>(dataHandler, data)
{
    public string? GameVersion { get => _data.GameVersion; set => Set(out _data.GameVersion, value); }
    public string? FirstInstalledVersion { get => _data.FirstInstalledVersion; set => Set(out _data.FirstInstalledVersion, value); }
    public bool RevampMigrationFinished { get => _data.RevampMigrationFinished; set => Set(out _data.RevampMigrationFinished, value); }

    /// <summary>
    /// Takes the field itself by reference, so that one method serves them all. It saves even when
    /// the value is the same as before.
    /// </summary>
    void Set<TValue>(out TValue member, TValue value)
    {
        member = value;
        Save();
    }
}
