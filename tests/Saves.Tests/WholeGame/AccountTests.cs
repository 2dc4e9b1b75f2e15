/*
 * Plays whole games through logging in, choosing between two journeys, logging out, deleting an
 * account and changing its password, all against one server shared by the class. A random address
 * and a new Machine per test keep the accounts apart. Press and Submit work the visible buttons
 * and fields, while LogIn calls the account service directly on whichever machine it is given. To
 * show that progress reached the server, tests sync, then restart or log in on another machine,
 * and compare chapters won and currencies.
 */
using Brimvale.Common.Accounts;
using Brimvale.Common.Costs;
using Brimvale.Common.Currencies;
using Brimvale.Common.Data;
using Brimvale.Common.Purchases;
using Brimvale.Common.Time;
using Brimvale.Core.Constants;
using Brimvale.Desktop.Outside;
using Brimvale.Engine.Input;
using Zarnok.Backend.Server;

namespace Brimvale.Saves.Tests.WholeGame;

/// <summary>Signing in and out through the settings, on the game's own server and without a network.</summary>
public sealed class AccountTests(ServerFixture server) : IClassFixture<ServerFixture>, IDisposable
{
    const string Password = "correct horse";

    /// <summary>
    /// xUnit constructs the class anew for each test case, so every case gets an address that the
    /// shared server has not seen.
    /// </summary>
    readonly string _address = $"{Guid.NewGuid():N}@vale.example";
    readonly Machine _machine = new(server.Host);

    /// <summary>
    /// Resolved at each use instead of kept in a field, because tests restart the game between
    /// uses.
    /// </summary>
    IAccountService Account => _machine.Get<IAccountService>();
    int ChaptersWon => _machine.Chapters.GetTopCompletedChapter();

    public void Dispose() => _machine.Dispose();

    /// <summary>
    /// The saved journey ends with six chapters won and the new one with two, so the expected
    /// number tells which of them survived.
    /// </summary>
    [Theory]
    [InlineData("keepHere", 2)]
    [InlineData("keepSaved", 6)]
    public void TwoJourneysEndAsThePlayerChooses(string choice, int chaptersWon)
    {
        _machine.Start(chaptersWon: 5).Game.World.Device.IsOnline = false;
        Press("menu", "settings", "signIn");
        Submit(Password, until: () => Account.IsLoggedIn());
        _machine.Win(6);
        Press("logOut", "confirm");
        _machine.Until(() => !Account.IsLoggedIn(), stepSeconds: 0);
        // Tuple elements are evaluated from left to right, so the login state is read after the
        // reboot.
        Assert.Equal((0, false), (_machine.AwaitReboot().Chapters.GetTopCompletedChapter(), Account.IsLoggedIn()));

        _machine.Chapters.SetIsChapterLevelInProgress(false);
        _machine.Start(chaptersWon: 2).Game.World.Device.IsOnline = false;
        Press("menu", "settings", "signIn");
        Submit("a wrong one", until: () => Sees("That address is known, but the password doesn't fit."));
        // Six chapters won are shown as "Chapter 7", the next one to play.
        Submit(Password, until: () => Sees("Chapter 7"));
        Press("close");
        // Closing the question must change nothing: the two chapters stay and nobody is logged in.
        Assert.Equal((2, false), (ChaptersWon, Account.IsLoggedIn()));

        Submit(Password, until: () => Sees("Chapter 7"));
        Press(choice);
        _machine.Game.Player.Press("confirm");
        _machine.Until(Account.IsLoggedIn, stepSeconds: 0);
        // These coins arrive after the login but, with "keepSaved", before the reboot. They must
        // go with the abandoned journey there, and stay with "keepHere".
        _machine.Coins.AddAmount(777);
        if (choice == "keepSaved") _machine.AwaitReboot();
        Assert.Equal((chaptersWon, true), (ChaptersWon, Account.IsLoggedIn()));
        Assert.Equal(choice == "keepHere" ? 777 : 0, _machine.Coins.GetAmount());
        Assert.DoesNotContain(_machine.Game.Log.Messages, line => line.Contains(Password) || line.Contains(_address));
        _machine.Game.ThrowOnErrors();

        _machine.Sync();
        // A second machine has no files of the first, so the chapters it shows after logging in
        // and restarting come from the server.
        using var other = new Machine(server.Host).Start();
        Assert.True(LogIn(other).Success);
        Assert.Equal(chaptersWon, other.Start().Chapters.GetTopCompletedChapter());
    }

    /// <summary>
    /// Under each kind of trouble the game must keep waiting; starting with an empty save could
    /// later replace the account's progress.
    /// </summary>
    [Theory]
    [InlineData(ELine.Busy), InlineData(ELine.Gone), InlineData(ELine.Slow), InlineData(ELine.LateReads), InlineData(ELine.EmptyAnswers)]
    public void ANewMachineWaitsForTheSavesOfItsAccount(ELine trouble)
    {
        using var owner = new Machine(server.Host).Start(chaptersWon: 5);
        owner.Get<IDiamondsService>().AddAmount(461);
        LogIn(owner);
        owner.Sync();

        LogIn(_machine.Start());
        _machine.Line.State = trouble;
        // Killed while it waits, also after midnight, it waits again.
        for (var start = 1; start <= 2; start++)
        {
            _machine.Begin();
            _machine.Until(() => Sees("Fetching your progress... (3/4)"), stepSeconds: 0.05f);
            ((SteppedTimeProvider)_machine.Get<TimeProvider>()).Skip(TimeSpan.FromDays(1));
            // Neither the skipped day nor this long run may let the game past loading while the
            // saves are missing.
            _machine.Game.World.Run(60);
            Assert.False(_machine.Get<IDataHandler>().IsAllDataLoaded());
        }

        _machine.Line.State = ELine.Sound;
        // The condition also acts: it presses the retry button whenever that is offered, until the
        // game has left the bootstrap scene.
        _machine.Until(() =>
        {
            if (Sees("TRY AGAIN") && _machine.Game.Player.CanPress("goOn")) _machine.Game.Player.Press("goOn");
            return _machine.Game.Scene != ScenesNames.BOOTSTRAP;
        }, stepSeconds: 0.05f);
        Assert.Equal(5, ChaptersWon);
        _machine.Get<IDiamondsService>().AddAmount(80);
        _machine.Sync();
        // 461 diamonds from the owner plus 80 added here make 541, which shows that the amount was
        // added to the fetched save and not to an empty one.
        Assert.Equal(541, owner.Start().Get<IDiamondsService>().GetAmount());
        _machine.Game.ThrowOnErrors();
    }

    [Fact]
    public void APlayerWhoHasOnlyBoughtSomethingIsAsked()
    {
        SaveAnAccount(chaptersWon: 3);
        // No chapter is won on this machine, so the purchase is the one thing that can make the
        // game ask.
        _machine.Start().Get<IIAPService>().ForceSetProductIDPurchased("diamonds_1");
        Account.SetEmailCredentials(_address, Password);
        var signingIn = Account.LogIn(ELoginType.Email);
        // The wait ends on either outcome, a finished login or the question about the saved
        // journey, so that the assertion can tell them apart.
        _machine.Until(() => signingIn.IsCompleted || Sees("Chapter 4"), stepSeconds: 0.02f);
        Assert.False(signingIn.IsCompleted);
    }

    [Fact]
    public void AnAccountWhoseSavesCannotBeReadIsLeftAlone()
    {
        using var owner = new Machine(server.Host).Start(chaptersWon: 3);
        LogIn(owner);
        owner.Sync();
        var client = owner.Get<BackendServer>().Client!;
        // Puts a text where a number belongs, so the account exists and can be reached, but its
        // campaign cannot be read.
        owner.Await(client.WriteStorageObjectsAsync(new()
        {
            Objects = [new() { Collection = "PlayerData", Key = "MainChapterData", Value = """{"TopCompletedChapterLevel":"many"}""" }],
        }));

        Assert.Equal(new(false, "That didn't work. Nothing has changed."), LogIn(_machine.Start(chaptersWon: 1)));
        // LogIn has made the other machine's world current, so the owner's has to be made current
        // again before its client is used.
        owner.Game.World.MakeCurrent();
        Assert.Equal(_address, owner.Await(client.GetAccountAsync()).Email);
    }

    [Fact]
    public void LoggingOutIsRefusedWhileTheServerLacksProgress()
    {
        LogIn(_machine.Start(chaptersWon: 1));
        _machine.Line.State = ELine.Gone;
        _machine.Win(2);
        // The second chapter is won while the line is gone, so the server lacks it. Logging out,
        // logging in again and deleting must all be refused.
        Assert.StartsWith("Your latest progress", _machine.Await(Account.LogOut()).Message);
        Assert.False(LogIn(_machine).Success);
        Assert.False(_machine.Await(Account.DeleteAccount()).Success);

        _machine.Line.State = ELine.Sound;
        _machine.Sync();
        Assert.Equal((2, true), (_machine.Start().Chapters.GetTopCompletedChapter(), Account.IsLoggedIn()));
    }

    [Fact]
    public void AnAccountThatHasLostItsAddressIsNotLoggedOutOf()
    {
        LogIn(_machine.Start(chaptersWon: 1));
        // Removes the address behind the game's back, through the client and not the account
        // service.
        _machine.Await(_machine.Get<BackendServer>().Client!.UnlinkEmailAsync(new() { Email = _address }));
        Assert.False(_machine.Await(Account.LogOut()).Success);
        // The chapter is still there after a restart, so the refused logout has not cleared the
        // device.
        Assert.Equal((1, false), (_machine.Start().Chapters.GetTopCompletedChapter(), Account.IsLoggedIn()));
    }

    [Fact]
    public void ADeviceWhoseAccountWasDeletedElsewhereSendsItsWholeSaveBeforeItLogsOut()
    {
        LogIn(_machine.Start(chaptersWon: 4));
        _machine.Sync();
        // The old id is noted before the deletion, so that the wait below can tell when the device
        // has been given another account.
        var (backend, deleted) = (_machine.Get<BackendServer>(), Account.GetUserId());
        _machine.Await(backend.Client!.DeleteAccountAsync(new()));
        _machine.Coins.AddAmount(5);
        _machine.Until(() => backend.IsOnline && backend.UserId != deleted, stepSeconds: 0.5f);

        Assert.True(LogIn(_machine).Success);
        Assert.True(_machine.Await(Account.LogOut()).Success);
        Assert.True(LogIn(_machine.Start()).Success);
        // Logging out and in again means the four chapters come from the server. Had just the
        // changed coins been sent to the new account, they would be missing.
        Assert.Equal(4, _machine.Start().Chapters.GetTopCompletedChapter());
    }

    [Fact]
    public void ANewPasswordOnOneDeviceIsAskedForOnTheOthers()
    {
        LogIn(_machine.Start(chaptersWon: 3));
        using var laptop = _machine.Sibling().Start();
        // Linking the same address with another password changes the password for both devices.
        laptop.Await(laptop.Get<BackendServer>().Client!.LinkEmailAsync(new() { Email = _address, Password = "battery staple" }));

        // The laptop ran last, so this machine's world is made current before the test goes on
        // with it.
        _machine.Game.World.MakeCurrent();
        _machine.Coins.AddAmount(5);
        _machine.Until(
            () => _machine.Game.Player.VisibleTexts.Any(text => text.StartsWith("This computer is no longer signed in")),
            stepSeconds: 0.1f);
        // Being signed out this way must not cost the device its chapters.
        Assert.Equal((3, false), (ChaptersWon, Account.IsLoggedIn()));
    }

    [Fact]
    public void WhatArrivesWhileLoggingOutIsSentToo()
    {
        LogIn(_machine.Start(chaptersWon: 1));
        _machine.Sync();
        var leaving = Account.LogOut();
        // The logout is deliberately not awaited yet, so the coins arrive while it is under way.
        _machine.Coins.AddAmount(5);
        Assert.True(_machine.Await(leaving).Success);

        LogIn(_machine.Start());
        _machine.Start().Sync();
        Assert.Equal(5, _machine.Coins.GetAmount());
    }

    [Fact]
    public void AMergeWhoseAnswerIsLostStillGivesUpTheSavesOfThisDevice()
    {
        SaveAnAccount(chaptersWon: 3);
        _machine.Start().Coins.AddAmount(777);
        // In this state the answer to the merge is lost, so the login must still end with the
        // account's save: three chapters, and none of the 777 coins.
        _machine.Line.State = ELine.LosesMergeAnswers;

        Assert.True(LogIn(_machine).Success);
        Assert.Equal((3, 0), (_machine.Start().Chapters.GetTopCompletedChapter(), (int)_machine.Coins.GetAmount()));
    }

    [Fact]
    public void UnlinkingNeedsNoPassword()
    {
        LogIn(_machine.Start());
        Assert.True(_machine.Await(_machine.Get<BackendServer>().UnlinkProvider<EmailPasswordAuthProvider>()));
        Assert.False(Account.IsLoggedIn());
    }

    [Fact]
    public void ADeletedAccountIsGoneButForWhatTheStoreRestores()
    {
        LogIn(_machine.Start(chaptersWon: 4));
        foreach (var product in new[] { "quiet", "diamonds_1" })
        {
            _machine.Get<PlainGoods>().Buy(product);
            Press("pay");
            _machine.Until(() => _machine.Get<IIAPService>().IsPurchased(product), stepSeconds: 0.02f);
            // Each purchase is written to disk before the next begins, as the game is restarted
            // after both.
            _machine.WaitForFiles();
            _machine.Game.World.Run(1);
        }
        _machine.Start();
        Press("menu", "settings", "delete");
        _machine.Game.Player.PressWhenReady("confirm");
        _machine.Until(() => !Account.IsLoggedIn(), stepSeconds: 0);
        // A different password succeeds for the same address, which shows that the old account no
        // longer holds it.
        Assert.True(LogIn(_machine.AwaitReboot(), "another password").Success);
        Assert.Equal(0, _machine.Start().Chapters.GetTopCompletedChapter());

        var (purchases, hasRestored) = (_machine.Get<IIAPService>(), false);
        Assert.False(purchases.IsAnyProductPurchased());
        // Purchases are checked only after the callback has run. Of the two bought, "quiet" comes
        // back and "diamonds_1" does not.
        _machine.Get<IIAPRestoreService>().RestorePurchases(_ => hasRestored = true);
        _machine.Until(() => hasRestored, stepSeconds: 0.02f);
        Assert.Equal((true, false), (purchases.IsPurchased("quiet"), purchases.IsPurchased("diamonds_1")));
    }

    [Fact]
    public void TheSixthPasswordInAMinuteIsNotTried()
    {
        SaveAnAccount(chaptersWon: 1);
        _machine.Start();
        for (var i = 0; i < 5; i++) Assert.Contains("doesn't fit", LogIn(_machine, $"guess number {i}").Message);
        // The sixth try uses the right password and is still refused, so the limit applies before
        // the password is compared.
        Assert.Equal(new(false, "Too many tries. Wait a minute."), LogIn(_machine));
    }

    /// <summary>
    /// The owner syncs before the using statement disposes it, so the account is complete on the
    /// server when the test's own machine logs in.
    /// </summary>
    void SaveAnAccount(int chaptersWon)
    {
        using var owner = new Machine(server.Host).Start(chaptersWon);
        Assert.True(LogIn(owner).Success);
        owner.Sync();
    }

    /// <summary>
    /// Makes the machine's world current first, because a test may have run another machine in
    /// between.
    /// </summary>
    RequestResult LogIn(Machine machine, string password = Password)
    {
        machine.Game.World.MakeCurrent();
        machine.Get<IAccountService>().SetEmailCredentials(_address, password);
        return machine.Await(machine.Get<IAccountService>().LogIn(ELoginType.Email));
    }

    /// <summary>
    /// Compares whole texts, ignoring case; part of a text does not match.
    /// </summary>
    bool Sees(string words) => _machine.Game.Player.VisibleTexts.Contains(words, StringComparer.OrdinalIgnoreCase);

    void Press(params string[] buttons)
    {
        foreach (var button in buttons)
        {
            _machine.Game.Player.PressWhenReady(button);
            // No time is run after "confirm", so that callers can watch for its effect from the
            // very first frame.
            if (button != "confirm") _machine.Game.World.Run(0.6f);
        }
    }

    void Submit(string password, Func<bool> until)
    {
        var player = _machine.Game.Player;
        player.Press("email");
        // Selecting everything lets the typed address replace one left from an earlier try, since
        // a test may submit several times.
        player.Send(InputEvent.Pressed(Key.SelectAll));
        player.Type(_address);
        player.Send(InputEvent.Pressed(Key.Tab));
        player.Type(password);
        player.Send(InputEvent.Pressed(Key.Enter));
        _machine.Until(until, stepSeconds: 0.01f);
        _machine.Game.World.Run(0.6f);
    }
}
