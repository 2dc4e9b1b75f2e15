/*
 * Checks what the game leaves on disk and what it loads after a file was damaged, lost or blocked.
 * Most tests go through a Device: Find adds a treasure and waits until it is written, Close stops
 * the game so that its files can be changed, and the next Start reads them in a new game. In a
 * data folder a document is stored as the Base64 of its JSON, so expected contents go through the
 * Base64 helper. A fallback copy is one write older than the file, which is why several tests need
 * two Finds.
 */
using System.Text;
using Brimvale.Common.Data;
using Brimvale.Common.Utilities;
using Brimvale.Engine.Injection;
using Brimvale.Engine.Storage;
using Brimvale.Features.Saves;

namespace Brimvale.Saves.Tests;

public sealed class SaveFileTests : IDisposable
{
    readonly Device _device = new Device().Start();

    /// <summary>
    /// Each pair holds the word expected in the name of the file set aside, then the content that
    /// earns it. JSON that breaks off or has a number for Finds is damaged, JSON without Finds is
    /// foreign, and a $format of 3 counts as newer.
    /// </summary>
    public static TheoryData<string, string> BadFiles => new()
    {
        { "empty", "" },
        { "damaged", "\0\0\0 not Base64 at all" },
        { "damaged", Base64("""{"Finds":["cup","cro""") },
        { "damaged", Base64("""{"Finds":7}""") },
        { "foreign", Base64("""{"Highscore":12}""") },
        { "foreign", Base64("[1,2]") },
        { "newer", Base64("""{"$format":3,"Finds":{"cup":1}}""") },
    };

    public void Dispose() => _device.Dispose();

    static string Base64(string json) => Convert.ToBase64String(Encoding.UTF8.GetBytes(json));

    [Fact]
    public void QuittingWritesTheLastFramesSavesAndThoseAskedForWhileQuitting()
    {
        // No step lies between this Add and Quit, so quitting itself has to write the cup. The
        // crown comes after Quit and is also read back without a step.
        _device.Treasure.Add("cup");
        _device.World.Application.Quit();
        Assert.Equal(Base64("""{"Finds":["cup"]}"""), File.ReadAllText(_device.TreasureFile));
        _device.Treasure.Add("crown");
        Assert.Equal(Base64("""{"Finds":["cup","crown"]}"""), File.ReadAllText(_device.TreasureFile));
    }

    [Fact]
    public void TheSessionLogTellsWhenADocumentWasQueuedAndWritten()
    {
        var sessionLog = _device.Get<FileLogger>();
        sessionLog.IsEnabled = true;
        sessionLog.ClearLog();
        _device.Find("cup");
        // Collection wants exactly two matching lines in this order, so a second write of the
        // document would fail the test.
        Assert.Collection(sessionLog.GetLog().Split('\n').Where(line => line.Contains("TreasureData")),
            line => Assert.Contains("[DataWriter] Adding data to local pending write: ", line),
            line => Assert.Contains("[DataWriter] Writing to local: ", line));
    }

    [Fact]
    public void AReloadKeepsWhatTheSameFrameHasChanged()
    {
        _device.Find("cup");
        _device.Treasure.Add("crown");
        // No step has followed the second Add, so the crown is only in memory. A reload that
        // simply took over the file would leave "cup".
        _device.Await(_device.Handler.LoadAllData(forceLoad: true));
        Assert.Equal("cup crown", _device.Treasure.Finds);
    }

    [Theory, MemberData(nameof(BadFiles))]
    public void ABadFileIsSetAsideAndTheLastGoodCopyUsed(string kind, string content)
    {
        _device.Find("cup");
        _device.Find("crown");
        _device.Close();
        File.WriteAllText(_device.TreasureFile, content);

        // The bad content replaced the state with both finds, so the copy one write older, with
        // the cup alone, is loaded.
        Assert.Equal("cup", _device.Start().Treasure.Finds);
        Assert.Equal(content, File.ReadAllText($"{_device.TreasureFile}.{kind}-1"));
        Assert.Contains(_device.Log.Errors, line => line.Contains($"set aside as TreasureData.data.{kind}-1"));
        // This start has a log of its own. No errors in it means that the bad file was dealt with
        // once and is not met again.
        Assert.Equal("cup", _device.Start().Treasure.Finds);
        Assert.Empty(_device.Log.Errors);
    }

    [Theory]
    [InlineData("cup", "cup")]
    [InlineData(TreasureRepository.Curse, "")]
    public void AFileWhoseLoadingThrowsIsSetAsideLikeADamagedOne(string earlierFind, string left)
    {
        // With the cup first, the older copy still loads. With the Curse first, both copies throw
        // and the treasure starts empty.
        _device.Find(earlierFind);
        _device.Find(TreasureRepository.Curse);

        Assert.Equal(left, _device.Start().Treasure.Finds);
        Assert.True(File.Exists($"{_device.TreasureFile}.damaged-1"));
        Assert.Equal(left, _device.Start().Treasure.Finds);
        Assert.Empty(_device.Log.Errors);
    }

    [Fact]
    public void AFileThatWasMovedAwayBeforeItsSuccessorCameGoesOnAsThat()
    {
        _device.Find("cup");
        _device.Find("crown");
        _device.Close();
        // Leaves the newest state under the .temp name only. A result of "cup" would mean that the
        // older copy was preferred to it.
        File.Move(_device.TreasureFile, _device.TreasureFile + ".temp");

        Assert.Equal("cup crown", _device.Start().Treasure.Finds);
        Assert.Empty(_device.Log.Errors);
    }

    [Fact]
    public void OnlyWithoutAnyGoodCopyIsItANewGame()
    {
        _device.Find("cup");
        _device.Find("crown");
        _device.Close();
        foreach (var file in new[] { _device.TreasureFile, _device.TreasureFile + ".previous" }) File.WriteAllText(file, "?");

        var isNewGame = false;
        // The callback is registered after loading has ended and checked without a step, so it has
        // to run at once.
        _device.Start().Treasure.WhenRepositoryCreated(() => isNewGame = true);
        Assert.True(isNewGame);
        Assert.Equal(2, Directory.GetFiles(Path.GetDirectoryName(_device.TreasureFile)!, "*.damaged-1").Length);
    }

    [Fact]
    public void ADiskThatRefusesKeepsTheOldFileAndGetsTheSaveLater()
    {
        _device.Find("cup");
        // A folder that bears the name of the temporary file keeps a file from being written
        // there.
        var obstacle = Directory.CreateDirectory(_device.TreasureFile + ".temp");
        _device.Treasure.Add("crown");
        // Goes on until the clock is past 30 seconds, so that the single error below also shows
        // that a lasting obstacle is not reported again and again.
        _device.Until(() => _device.World.Clock.RealTime > 30 && _device.Log.Errors.Count > 0, stepSeconds: 1);
        Assert.Equal(Base64("""{"Finds":["cup"]}"""), File.ReadAllText(_device.TreasureFile));
        Assert.Single(_device.Log.Errors);

        obstacle.Delete();
        _device.Until(() => _device.Handler.IsSavedLocally, stepSeconds: 1);
        Assert.Equal(Base64("""{"Finds":["cup","crown"]}"""), File.ReadAllText(_device.TreasureFile));
    }

    [Fact]
    public void LostSettingsDoNotLoseTheSavesButSigningOutDoes()
    {
        _device.Find("cup");
        _device.Close();
        // The saves' folder is named after the device id, so the game must find the same folder
        // again although its settings are unreadable.
        File.WriteAllText(Path.Combine(_device.Folder, StoredSettings.FileName), "{ broken");
        Assert.Equal("cup", _device.Start().Treasure.Finds);

        _device.Session.ClearUserData();
        Assert.Equal("", _device.Start().Treasure.Finds);
    }

    [Fact]
    public void AnExportComesBackAfterClearingAndCannotLeaveTheFolder()
    {
        _device.Find("cup");
        var export = _device.Handler.SerializeDataToJson();
        _device.Handler.ClearData();
        Assert.Equal("", _device.Start().Treasure.Finds);

        // The keys of an export are document names that lead to files, so a name that climbs out
        // of the folder must be refused.
        Assert.Throws<ArgumentException>(() => _device.Handler.LoadDataFromJson("""{"../escape":"{}"}"""));
        _device.Handler.LoadDataFromJson(export);
        Assert.Equal("cup", _device.Start().Treasure.Finds);
    }

    [Fact]
    public void WithoutADataFolderSavesLiveInTheStoredSettings()
    {
        using var world = new World();
        using var container = ProgramContainer.Create(world);
        container.Install<SavesInstaller>();
        container.Start();
        var (handler, settings) = (container.Resolve<IDataHandler>(), container.Resolve<IStoredSettings>());
        var treasure = new TreasureRepository(handler);
        settings.SetString("TreasureData", "{ broken");

        Assert.True(handler.LoadAllData().IsCompletedSuccessfully);
        treasure.Add("cup");
        world.Step();
        // Without a folder the document is plain JSON, not Base64, and unreadable text moves to a
        // key ending in .damaged, without a number.
        Assert.Equal("""{"Finds":["cup"]}""", settings.GetString("TreasureData"));
        Assert.Equal("{ broken", settings.GetString("TreasureData.damaged"));
    }
}
