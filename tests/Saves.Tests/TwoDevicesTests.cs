/*
 * Checks how saves of one account are reconciled when two devices, or two servers, hold different
 * copies. The constructor gives each test a running desk whose find "axe" was synced, and a laptop
 * made from it that tests start themselves. The tests then order finds, syncs, restarts and line
 * failures, and compare the finds in the game with those on the server. TreasureData merges as a
 * sorted union, so a merge can bring back a spent find, while a copy taken as it is cannot.
 */
using Brimvale.Common.Data;

namespace Brimvale.Saves.Tests;

public sealed class TwoDevicesTests : IClassFixture<ServerFixture>, IDisposable
{
    readonly Device _desk;
    readonly Device _laptop;

    public TwoDevicesTests(ServerFixture server)
    {
        _desk = new Device(server.Host).Start();
        _desk.Find("axe");
        _desk.Sync();
        _laptop = _desk.Sibling();
    }

    public void Dispose()
    {
        _laptop.Dispose();
        _desk.Dispose();
    }

    [Fact]
    public void AClashMergesIntoTheRunningGame()
    {
        _laptop.Start().Find("bow");
        _laptop.Sync();
        var reloads = 0;
        // The subscription comes after the laptop's sync, so the count covers just the reload that
        // the desk's own clash causes.
        _desk.Treasure.OnRepositoryDataLoaded += () => reloads++;
        _desk.Find("cup");
        _desk.Sync();

        // The desk holds "axe cup" and the server "axe bow"; their union, sorted, is "axe bow
        // cup".
        Assert.Equal(("axe bow cup", 1), (_desk.Treasure.Finds, reloads));
        Assert.Equal("axe bow cup", _laptop.Start().Treasure.Finds);
    }

    [Fact]
    public void WhatWaitedToBeSentBeforeAReloadDoesNotReplaceTheServersCopy()
    {
        _laptop.Start().Find("bow");
        _laptop.Find("cup");
        _laptop.Sync();
        _desk.Find("cup");
        // The forced load runs while "axe cup" still waits to be sent. Were that sent afterwards
        // unchanged, the server would lose "bow".
        _desk.Await(_desk.Handler.LoadAllData(forceLoad: true));
        _desk.Sync();

        Assert.Equal("axe bow cup", _desk.Treasure.Finds);
        Assert.Equal("axe bow cup", _desk.FindsOnServer());
    }

    [Fact]
    public void ProgressThatNeverReachedTheServerIsMergedAtTheNextStart()
    {
        _desk.Line.State = ELine.Gone;
        _desk.Find("cup");
        // Closing while the line is gone leaves "cup" on the desk alone, so only a merge at the
        // next start can join it with the laptop's "bow".
        _desk.Close();
        _laptop.Start().Find("bow");
        _laptop.Sync();

        _desk.Line.State = ELine.Sound;
        _desk.Start().Sync();
        Assert.Equal("axe bow cup", _desk.Treasure.Finds);
        Assert.Equal("axe bow cup", _desk.FindsOnServer());
    }

    [Fact]
    public void ADeviceWithoutChangesTakesTheServersCopyAsItIs()
    {
        _laptop.Start().Treasure.Spend("axe");
        _laptop.Sync();
        // Merging would bring "axe" back from the desk's older copy. The empty result shows that
        // the server's copy replaced it.
        Assert.Equal("", _desk.Start().Treasure.Finds);
    }

    [Fact]
    public void ADeviceThatFirstStartedOfflineDoesNotWipeTheAccount()
    {
        _laptop.Line.State = ELine.Gone;
        _laptop.Start().Find("bow");
        _laptop.Line.State = ELine.Sound;
        _laptop.Sync();
        // The laptop started without seeing "axe", so sending its copy unmerged would leave just
        // "bow" on the server.
        Assert.Equal("axe bow", _desk.FindsOnServer());
    }

    [Fact]
    public void AnOlderCopyTakenForADamagedFileDoesNotReplaceTheServers()
    {
        _desk.Find("cup");
        _desk.Sync();
        _desk.Close();
        File.WriteAllText(_desk.TreasureFile, "?");
        Assert.Equal("axe cup", _desk.Start().Treasure.Finds);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void WhatABuildCannotLoadStaysOnTheServerForOneThatCan(bool isOfflineAtFirst)
    {
        // OnDataFound throws for this find unless BearsCurses is set, so from the next start on,
        // the saved document is valid but cannot be loaded.
        _desk.Find(TreasureRepository.Curse);
        _desk.Find("crown");
        _desk.Sync();
        _desk.Start().Find("cup");
        _desk.Sync();

        _desk.Line.State = isOfflineAtFirst ? ELine.Gone : ELine.Sound;
        _desk.Start();
        _desk.Line.State = ELine.Sound;
        foreach (var find in (string[])["egg", "fig"])
        {
            _desk.Find(find);
            _desk.Sync();
        }

        // The build that cannot load starts over and sees just its own three finds. With
        // BearsCurses set, the union also holds "axe crown curse", so nothing was written over.
        Assert.Equal("cup egg fig", _desk.Start().Treasure.Finds);
        _desk.BearsCurses = true;
        Assert.Equal("axe crown cup curse egg fig", _desk.Start().Treasure.Finds);
    }

    [Fact]
    public void ANewerGamesCopyOnTheServerIsNeitherUsedNorWrittenOver()
    {
        const string newer = """{"$format":3,"Finds":["wand"]}""";
        _desk.Await(_desk.Session.Client!.WriteStorageObjectsAsync(
            new() { Objects = [new() { Collection = "PlayerData", Key = "TreasureData", Value = newer }] }));

        _desk.Start().Find("cup");
        _desk.Sync();
        var read = _desk.Session.Client!.ReadStorageObjectsAsync(
            new() { ObjectIds = [new() { Collection = "PlayerData", Key = "TreasureData" }] });
        _desk.Await(read);
        // "wand" is missing from the desk's finds, so the copy was not merged, and the server's
        // text is compared whole, so any rewriting would show.
        Assert.Equal(("axe cup", newer), (_desk.Treasure.Finds, Single(read)));

        static string? Single(Task<BackendHttp.StorageObjects> done) => done.Result.Objects!.Single().Value;
    }

    [Fact]
    public void ComingBackFromAnotherServerKeepsWhatWasFoundThere()
    {
        // The second server is not the class fixture, so the test has to initialize and dispose it
        // itself.
        var (home, elsewhere) = (_desk.Server, new ServerFixture());
        _desk.Await(elsewhere.InitializeAsync().AsTask());
        _desk.Sync();
        _desk.Server = elsewhere.Host;
        _desk.Start().Find("shell");
        _desk.Sync();
        var finds = _desk.Treasure.Finds;

        _desk.Server = home;
        _desk.Session.DEBUG_ClearTokenKey();
        _desk.Start();

        Assert.Equal(finds, _desk.Treasure.Finds);
        _desk.Await(elsewhere.DisposeAsync().AsTask());
    }

    [Fact]
    public void ALocalOnlyDocumentStaysOnItsDevice()
    {
        _laptop.Locations.StorageLocationOverrides.Add(new() { Key = "TreasureData", Value = EDataStorageLocation.LocalOnly });
        _laptop.Start().Find("bow");
        _laptop.Sync();
        // The laptop lacks "axe" and the server lacks "bow", so the document travelled in neither
        // direction.
        Assert.Equal(("bow", "axe"), (_laptop.Start().Treasure.Finds, _desk.FindsOnServer()));
    }
}
