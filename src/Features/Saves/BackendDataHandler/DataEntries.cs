using Brimvale.Common.Data;

namespace Brimvale.Features.Saves;

/// <summary>A document to load: its class, whose name is its key, and where it lives.</summary>
sealed record ReadRequestDataEntry(Type Type, EDataStorageLocation StorageLocation)
{
    public string Key => Type.Name;
}

/// <summary>The copy of a document that the game goes on with; no JSON means that there is none.</summary>
/// <param name="IsAheadOfCloud">It holds changes that the server has not got.</param>
sealed record ReadResponseDataEntry(string Key, string? Json, bool IsAheadOfCloud = false);

/// <summary>The server's copy of a document.</summary>
/// <param name="UserId">The account that it belongs to; every server has accounts of its own.</param>
sealed record JsonWithVersion(string Json, string Version, string UserId);
