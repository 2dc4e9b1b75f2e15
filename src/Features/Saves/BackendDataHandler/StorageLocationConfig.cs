using Brimvale.Common.Data;
using Brimvale.Engine.Definitions;

namespace Brimvale.Features.Saves;

/// <summary>By default, everything is stored locally and on the server; the overrides say what isn't.</summary>
public sealed class StorageLocationConfig : Definition
{
    /// <summary>Names of save-data classes with their place; of a repeated name the first counts.</summary>
    public List<StorageLocationEntry> StorageLocationOverrides = [];

    public EDataStorageLocation GetStorageLocation(string key) =>
        StorageLocationOverrides.Find(entry => entry.Key == key)?.Value ?? EDataStorageLocation.LocalAndCloud;
}

public sealed class StorageLocationEntry
{
    public string Key = "";
    public EDataStorageLocation Value;
}
