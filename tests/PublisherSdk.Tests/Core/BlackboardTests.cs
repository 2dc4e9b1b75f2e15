/*
 * Exercises what the SDK keeps in files and stored settings: which values return after a restart,
 * and how damage, clearing and names that point outside the folder are handled. Scenes opened one
 * after the other on the same folder stand for separate runs, and disposing the first must leave
 * its persistent values written.
 */
using Brimvale.Engine.Storage;
using Zarnok;

namespace Brimvale.PublisherSdk.Tests.Core;

public sealed class BlackboardTests : IDisposable
{
    readonly TemporaryFolder _folder = new();

    public void Dispose() => _folder.Dispose();

    [Fact]
    public void OnlyPersistentValuesOutlastTheRunEvenIfItEndsInTheSameFrame()
    {
        var changes = 0;
        using (var first = new SdkScene(dataFolder: _folder.Path))
        {
            var board = first.Get<Blackboard>();
            board.Subscribe<bool>("passing", _ => changes++);
            board.Set("passing", true);
            board.Set("passing", true);
            // No world step follows, so disposing the scene has to write all three values.
            foreach (var number in new[] { 1, 2, 3 }) board.SetPersistent($"kept{number}", number);
        }

        using var second = new SdkScene(dataFolder: _folder.Path);
        // Setting an equal value again notifies nobody, hence one change.
        Assert.Equal(1, changes);
        Assert.False(second.Get<Blackboard>().Get("passing", false));
        Assert.Equal([1, 2, 3], new[] { "kept1", "kept2", "kept3" }.Select(key => second.Get<Blackboard>().Get(key, 0)));
    }

    [Fact]
    public void ADamagedFileIsSetAsideAndStopsNothing()
    {
        // The cut-off JSON must exist before the scene starts; its text is then found unchanged
        // under the .broken-1 name.
        new PublisherFiles(new DataFolder(_folder.Path)).Write("blackboardData.json", "[1, 2");
        using var sdk = new SdkScene(dataFolder: _folder.Path);

        Assert.False(sdk.Get<Pemberkit>().IsPremium());
        Assert.Equal("[1, 2", sdk.Get<PublisherFiles>().Read("blackboardData.json.broken-1"));
    }

    [Fact]
    public void ClearingTheCacheLeavesTheGamesOwnSettings()
    {
        using var sdk = new SdkScene();
        var stored = sdk.Get<IStoredSettings>();
        stored.SetString("backend.token", "kept");
        stored.SetInt("Pemberkit_GameCount", 3);
        sdk.Get<Blackboard>().ClearPersistentCache();

        Assert.True(stored.HasKey("backend.token"));
        Assert.False(stored.HasKey("Pemberkit_GameCount"));
    }

    [Theory]
    [InlineData("../settings.json")]
    [InlineData("..")]
    [InlineData("a\\b")]
    public void NoNameLeadsOutOfThePublishersFolder(string name)
    {
        var files = new PublisherFiles(new DataFolder(_folder.Path));

        Assert.Throws<ArgumentException>(() => files.Write(name, ""));
        // The same names become 64 lower-case hex digits, which hold no separator or dot.
        Assert.Matches("^[0-9a-f]{64}$", PublisherFiles.SafeName(name));
    }
}
