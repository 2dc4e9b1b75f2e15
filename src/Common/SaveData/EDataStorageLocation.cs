namespace Brimvale.Common.Data;

/// <summary>Where a save-data class is kept.</summary>
public enum EDataStorageLocation
{
    LocalAndCloud = 0,
    LocalOnly = 1,
}
