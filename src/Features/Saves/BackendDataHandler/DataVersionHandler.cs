using System.Security.Cryptography;
using System.Text;
using Brimvale.Engine.Storage;

namespace Brimvale.Features.Saves;

/// <summary>What this device knows of the server's copy of each document, kept in the stored settings.</summary>
sealed class DataVersionHandler(IStoredSettings settings, string deviceId)
{
    const string LastSeenDataVersionsPrefix = "BackendLastSeenCloudVersions_";

    /// <summary>The fingerprint of the copy that has the last-seen version.</summary>
    const string LastSeenContentPrefix = "BackendLastSeenCloudContent_";

    /// <summary>The account in which that copy was seen.</summary>
    const string LastSeenAccountPrefix = "BackendLastSeenAccount_";
    /// <summary>Fingerprints of what was sent since; the server may have taken one and its answer been lost.</summary>
    const string UnansweredPrefix = "BackendUnansweredWrites_";

    /// <summary>Set while the file can't be written, so that the server's copy may be the newer one.</summary>
    const string FileBehindPrefix = "BackendFileBehind_";

    const int MostUnanswered = 16;

    static readonly string[] Prefixes =
        [LastSeenDataVersionsPrefix, LastSeenContentPrefix, LastSeenAccountPrefix, UnansweredPrefix, FileBehindPrefix];

    readonly HashSet<string> _dataKeys = [];

    public string GetLastSeenVersion(string key) => settings.GetString(Name(LastSeenDataVersionsPrefix, key));

    public bool IsLastSeenContent(string key, string json) => settings.GetString(Name(LastSeenContentPrefix, key)) == Fingerprint(json);
    public bool IsLastSeenAccount(string key, string userId) => settings.GetString(Name(LastSeenAccountPrefix, key)) == userId;

    public void UpdateLastSeenVersion(string key, JsonWithVersion copy)
    {
        settings.SetString(Name(LastSeenDataVersionsPrefix, key), copy.Version);
        settings.SetString(Name(LastSeenContentPrefix, key), Fingerprint(copy.Json));
        settings.SetString(Name(LastSeenAccountPrefix, key), copy.UserId);
        settings.DeleteKey(Name(UnansweredPrefix, key));
    }

    public void NoteSent(string key, string json)
    {
        var unanswered = Unanswered(key).Union([Fingerprint(json)]).TakeLast(MostUnanswered);
        settings.SetString(Name(UnansweredPrefix, key), string.Join(' ', unanswered));
    }

    public bool WasSentFromHere(string key, string json) => Unanswered(key).Contains(Fingerprint(json));

    public bool IsFileBehind(string key) => settings.HasKey(Name(FileBehindPrefix, key));

    public void SetFileBehind(string key, bool isBehind)
    {
        if (isBehind) settings.SetBool(Name(FileBehindPrefix, key), true);
        else settings.DeleteKey(Name(FileBehindPrefix, key));
    }

    /// <summary>From now on the server's copy counts as a stranger's, which is merged and never written over.</summary>
    public void Forget(string key)
    {
        foreach (var prefix in Prefixes) settings.DeleteKey(Name(prefix, key));
    }

    public void ClearLastSeenVersions()
    {
        foreach (var key in _dataKeys.ToList()) Forget(key);
        _dataKeys.Clear();
    }

    static string Fingerprint(string json) => Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes(json)), 0, 12);

    string[] Unanswered(string key) => settings.GetString(Name(UnansweredPrefix, key)).Split(' ', StringSplitOptions.RemoveEmptyEntries);

    string Name(string prefix, string key)
    {
        _dataKeys.Add(key);
        return $"{prefix}{key}_{deviceId}";
    }
}
