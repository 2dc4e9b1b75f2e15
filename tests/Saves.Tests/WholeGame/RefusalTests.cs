/*
 * Drives a whole game against a test server and checks the words shown to the player when the
 * server refuses a save or a name. Each test gets its own Machine, while the fixture's server is
 * shared by the class. A test provokes the refusal, then polls the visible texts through Sees.
 */
using BackendHttp;
using Brimvale.Common.Players;
using Zarnok.Backend.Server;

namespace Brimvale.Saves.Tests.WholeGame;

/// <summary>What the server would not take, the game tells its player.</summary>
public sealed class RefusalTests(ServerFixture server) : IClassFixture<ServerFixture>, IDisposable
{
    readonly Machine _machine = new(server.Host);

    public void Dispose() => _machine.Dispose();

    [Fact]
    public void TheAccountIsFull()
    {
        _machine.Start(chaptersWon: 3).Coins.AddAmount(1);
        _machine.Sync();
        var client = _machine.Get<BackendServer>().Client!;
        // With its object gone, the next coin save must create one instead of overwriting.
        _machine.Await(client.DeleteStorageObjectsAsync(new() { ObjectIds = [new() { Collection = "PlayerData", Key = "CoinsData" }] }));
        while (TryFill(client)) { }

        _machine.Coins.AddAmount(1);
        _machine.Until(() => Sees("The server has no more room for your progress."), stepSeconds: 0.1f);
    }

    [Fact]
    public void TheNameIsNotShown()
    {
        // Three characters long, but two are zero-width spaces, so only one counts towards the
        // minimum of 3.
        _machine.Start(chaptersWon: 3).Get<IPlayerInfoService>().SetPlayerName("\u200BR\u200B");
        _machine.Get<IUserInfoService>().UpdateServerPlayerProfile();
        _machine.Until(() => Sees("others still see the old one. A name needs at least 3 characters."), stepSeconds: 0.02f);
    }

    bool Sees(string words) => _machine.Game.Player.VisibleTexts.Any(text => text.Contains(words));

    bool TryFill(BackendHttpClient client)
    {
        var filler = new WriteStorageObject { Collection = "PlayerData", Key = $"{Guid.NewGuid()}", Value = "{}" };
        // A fresh key makes each write a new object; reading the task's status turns a refusal
        // into false, which ends the filling loop.
        var call = client.WriteStorageObjectsAsync(new() { Objects = [filler] });
        _machine.Until(() => call.IsCompleted, stepSeconds: 0);
        return call.IsCompletedSuccessfully;
    }
}
