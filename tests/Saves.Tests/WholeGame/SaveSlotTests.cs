/*
 * Checks the cheats' save slots and document imports by changing progress, restarting the game and
 * reading what survived. Allow must run before cheats have an effect, and one test leaves it out
 * on purpose. The tests restart through _desk.Start, and Sync brings the server in, so an old
 * server copy would show up in the final amounts.
 */
using Brimvale.Common.Cheats;
using Brimvale.Common.Currencies;
using Brimvale.Common.Heroes;
using Brimvale.Common.PurpleStars;
using Brimvale.Engine.Storage;
using Brimvale.Features.Cheats;

namespace Brimvale.Saves.Tests.WholeGame;

/// <summary>The cheats' save slots, on files and against the real server.</summary>
public sealed class SaveSlotTests(ServerFixture server) : IClassFixture<ServerFixture>, IDisposable
{
    readonly Machine _desk = new Machine(server.Host).Start(chaptersWon: 1);

    /// <summary>
    /// Looked up on each use, so that calls after a restart reach the running game's service.
    /// </summary>
    ICheatsService Cheats => _desk.Get<ICheatsService>();

    public void Dispose() => _desk.Dispose();

    [Fact]
    public void ASlotBringsBackExactlyTheOldProgress()
    {
        Allow();
        Cheats.UpdateCoins(70);
        Cheats.CreateSaveFile("poor");
        Cheats.UpdateCoins(9000);
        _desk.Win(5);
        _desk.Sync();

        _desk.Start();
        // One chapter is won, so the slot is labelled with the next one, 2.
        Assert.StartsWith("poor (Chapter 2, ", Assert.Single(Cheats.GetSaveFileNames()));
        Cheats.LoadSaveFile(0);
        // A coin added after loading must not reach the loaded save: 70 is expected below, not 71
        // or 9001.
        _desk.Coins.AddAmount(1);
        _desk.Start().Sync();
        _desk.Start();

        Assert.Equal((70, 1), ((int)_desk.Coins.GetAmount(), _desk.Chapters.GetTopCompletedChapter()));
        _desk.Game.ThrowOnErrors();
    }

    [Fact]
    public void WhatAnImportLacksIsANewPlayersAndWhatIsNoSaveChangesNothing()
    {
        Allow();
        Cheats.UpdateCoins(70);
        // None of these holds a known document, so the 70 coins must stay.
        foreach (var text in new[] { "", "hello", "{}", """{"Stranger":"{}"}""" }) Cheats.LoadSaveDocument(text);
        Cheats.UpdateDiamonds(5);
        _desk.Start().Sync();
        Assert.Equal((70, 5), ((int)_desk.Coins.GetAmount(), _desk.Get<IDiamondsService>().GetAmount()));

        // Each value is itself JSON in a string. Coins are absent here, so they fall to a new
        // player's 0.
        Cheats.LoadSaveDocument("""{"MainChapterData":"{\"TopCompletedChapterLevel\":3}"}""");
        _desk.Start();
        Assert.Equal((0, 3), ((int)_desk.Coins.GetAmount(), _desk.Chapters.GetTopCompletedChapter()));
    }

    [Fact]
    public void CheatsThatAreOffDoNothingAndUnreadableSlotsAreSetAside()
    {
        // Broken JSON: the list of slots reads as empty, and the text is kept under a second key.
        _desk.Get<IStoredSettings>().SetString("CustomSaveFiles", "[{");
        Cheats.UpdateCoins(70);
        Cheats.UpdatePurpleStars(9);
        Cheats.SetAllHeroesMaxLevel();

        Assert.Equal((0, 0), ((int)_desk.Coins.GetAmount(), _desk.Get<IPurpleStarsDailyPacksService>().GetPendingPurpleStars()));
        Assert.DoesNotContain(_desk.Get<IHeroesService>().GetHeroServiceItems(), hero => hero.IsMaxLevel());
        Assert.Empty(Cheats.GetSaveFileNames());
        Assert.Equal("[{", _desk.Get<IStoredSettings>().GetString("CustomSaveFiles.damaged"));
    }

    void Allow() => _desk.Get<IStoredSettings>().SetInt(CheatsService.CheatsAllowedKey, 1);
}
