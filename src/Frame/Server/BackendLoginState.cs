using Brimvale.Engine.Storage;
using Newtonsoft.Json;

namespace Zarnok.Backend.Server;

/// <summary>This device's id, which signs the player in and names the folder of the saves.</summary>
public sealed class BackendLoginState(IStoredSettings settings, BackendLog log, DataFolder? folder = null)
{
    public const string SaveFolderPrefix = "BackendLocal_";
    const string LoginStateKey = "backend.login_state";
    const string SignedOutKey = "backend.signed_out";

    string? _deviceId;

    public string DeviceID => _deviceId ??= Load() ?? Keep(FindOrphanedSaves() ?? Guid.NewGuid().ToString());

    /// <summary>From now on this is a new device.</summary>
    public void Forget()
    {
        _deviceId = null;
        settings.DeleteKey(LoginStateKey);
        settings.SetBool(SignedOutKey, true);
    }

    // The id becomes part of a path, so nothing but a GUID is taken.
    static bool IsDeviceId(string? text) => Guid.TryParseExact(text, "D", out _);

    string? Load()
    {
        try
        {
            var id = JsonConvert.DeserializeObject<Stored>(settings.GetString(LoginStateKey))?.DeviceID;
            return IsDeviceId(id) ? id : null;
        }
        catch (JsonException)
        {
            log.Warning("The stored device id can't be read.");
            return null;
        }
    }

    // When the stored settings were lost, a new id would hide the player's saves and their account for good.
    string? FindOrphanedSaves()
    {
        if (settings.GetBool(SignedOutKey) || !Directory.Exists(folder?.Path)) return null;
        var id = new DirectoryInfo(folder.Path)
            .EnumerateDirectories(SaveFolderPrefix + "*", new EnumerationOptions())
            .OrderByDescending(saves => saves.LastWriteTimeUtc)
            .Select(saves => saves.Name[SaveFolderPrefix.Length..])
            .FirstOrDefault(IsDeviceId);
        if (id != null) log.Warning("The device id was missing from the stored settings; it was taken from the newest saves.");
        return id;
    }

    string Keep(string deviceId)
    {
        settings.SetString(LoginStateKey, JsonConvert.SerializeObject(new Stored(deviceId)));
        settings.DeleteKey(SignedOutKey);
        settings.Save();
        return deviceId;
    }

    sealed record Stored([property: JsonProperty("_deviceID")] string? DeviceID);
}
