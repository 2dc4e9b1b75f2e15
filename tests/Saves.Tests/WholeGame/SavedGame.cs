using System.Text;
using Brimvale.Engine.Storage;
using Newtonsoft.Json.Linq;
using Zarnok.Backend.Server;

namespace Brimvale.Saves.Tests.WholeGame;

/// <summary>A data folder that holds the given documents.</summary>
sealed class SavedGame : IDisposable
{
    const string DeviceId = "5c0ffee0-0000-4000-8000-000000000001";

    readonly TemporaryFolder _folder = new();

    public SavedGame(JObject documents)
    {
        using (var settings = new StoredSettings(new MemoryLog(), new DataFolder(_folder.Path)))
            settings.SetString("backend.login_state", $$"""{"_deviceID":"{{DeviceId}}"}""");
        var saves = Directory.CreateDirectory(Path.Combine(_folder.Path, BackendLoginState.SaveFolderPrefix + DeviceId)).FullName;
        foreach (var (key, document) in documents)
            File.WriteAllText(Path.Combine(saves, $"{key}.data"), Convert.ToBase64String(Encoding.UTF8.GetBytes($"{document}")));
    }

    /// <summary>What version 1.0.0 saved for a player who won four chapters and left in the fifth's third wave. Never edit it.</summary>
    public static JObject FirstVersion() =>
        JObject.Parse(File.ReadAllText(Path.Combine(AppContext.BaseDirectory, "WholeGame", "first-version-save.json")));

    public TestGame Start() => new(dataFolder: _folder.Path);

    public void Dispose() => _folder.Dispose();
}
