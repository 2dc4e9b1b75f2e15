/*
 * Checks that settings survive on disk through restarts, broken files and failed writes. Each test
 * works in a fresh temporary folder, and a restart is imitated by creating another
 * `StoredSettings` on that folder, which reads what the previous one left. Disposal deletes the
 * folder.
 */
using Brimvale.Engine.Injection;
using Brimvale.Engine.Storage;
using Brimvale.Engine.Templates;

namespace Brimvale.Engine.Tests.Storage;

public sealed class StoredSettingsTests : IDisposable
{
    readonly DataFolder _folder = new(Directory.CreateTempSubdirectory("brimvale-settings").FullName);
    readonly MemoryLog _log = new();

    string SettingsFile => _folder.PathOf(StoredSettings.FileName);

    public void Dispose() => Directory.Delete(_folder.Path, recursive: true);

    [Fact]
    public void ChangesAreOnTheDiskByTheEndOfTheFrame()
    {
        using var world = new World();
        using var container = ProgramContainer.Create(world, ContentCatalog.Empty, _folder);
        container.Start();
        var settings = container.Resolve<IStoredSettings>();
        settings.SetFloat("volume", 0.35f);
        settings.SetString("since", "2026-01-02T03:04:05Z");
        // No test code calls `Save` here; the step alone must write the file.
        world.Step();

        var restarted = new StoredSettings(_log, _folder);

        Assert.Equal(0.35f, restarted.GetFloat("volume"));
        Assert.Equal("2026-01-02T03:04:05Z", restarted.GetString("since"));
        // The stored value is a string, so reading it as an integer gives the fallback.
        Assert.Equal(4, restarted.GetInt("since", 4));
    }

    /// <summary>
    /// The cases are an empty file, one cut off in the middle, a root that is no object, and a
    /// value of a kind that settings cannot hold.
    /// </summary>
    [Theory]
    [InlineData("")]
    [InlineData("{ \"volume\": \"0.")]
    [InlineData("[1, 2]")]
    [InlineData("{ \"volume\": {} }")]
    public void ABrokenFileIsSetAsideAndReported(string text)
    {
        File.WriteAllText(SettingsFile, text);

        var settings = new StoredSettings(_log, _folder);
        settings.SetInt("fresh", 1);
        settings.Save();

        Assert.Equal(text, File.ReadAllText($"{SettingsFile}.broken-1"));
        Assert.Contains("settings.json(1)", Assert.Single(_log.Warnings));
        // Nothing is kept from the broken file, so the new key is the only one.
        Assert.Equal(["fresh"], new StoredSettings(_log, _folder).Keys);
    }

    [Fact]
    public void AFailedWriteKeepsTheOldFileAndIsMadeUpFor()
    {
        var settings = new StoredSettings(_log, _folder);
        settings.SetInt("level", 1);
        settings.Save();
        // A directory now occupies the path of the `.new` file, to which a save writes first. The
        // write fails before the real file is touched, so level 1 remains readable.
        var obstacle = Directory.CreateDirectory($"{SettingsFile}.new");

        settings.SetInt("level", 2);
        settings.Save();
        Assert.Single(_log.Errors);
        Assert.Equal(1, new StoredSettings(_log, _folder).GetInt("level"));

        obstacle.Delete();
        // No setting changes after the failure, so disposal must still know that level 2 is
        // unsaved and write it.
        settings.Dispose();
        Assert.Equal(2, new StoredSettings(_log, _folder).GetInt("level"));
    }
}
