/*
 * Checks that made-up leaderboard players are taken only where the server allows debug calls and a
 * round is running. Each case starts a server and a game with the same setting, makes a round if
 * debug calls are allowed, and compares the progress reports.
 */
using BackendHttp;
using Brimvale.Common.Cheats;
using Brimvale.GameServer;
using Zarnok.Backend.Server;

namespace Brimvale.Saves.Tests.WholeGame;

public sealed class MadeUpPlayersTests : IDisposable
{
    readonly TemporaryFolder _folder = new();

    public void Dispose() => _folder.Dispose();

    [Theory]
    [InlineData(true, 0, "1/2 2/2 2/2!")]
    [InlineData(true, 300, "0/2!")]
    [InlineData(false, 0, "0/2!")]
    public async Task OnlyATestersServerWithARunningRoundTakesMadeUpPlayers(bool takesDebugCalls, int secondsToRound, string reports)
    {
        var settings = new GameServerSettings(_folder.Path, GameServerSettings.NewKey()) { AllowsDebugCalls = takesDebugCalls };
        await using var host = GameServerHost.Start(settings);
        using var desk = new Machine(host) { TakesDebugCalls = takesDebugCalls }.Start(chaptersWon: 9);
        // A round that starts in 300 seconds is not running yet, so that case must end like the
        // one without debug calls.
        if (takesDebugCalls)
        {
            desk.Await(desk.Get<BackendServer>().Client!.TolvatHighscoreDebugCreateRoundAsync(
                new TolvatHighscoreDebugCreateRoundReq { StartInSeconds = secondsToRound, DurationSeconds = 600 }));
        }

        // Two accepted players give 1/2 2/2 2/2!, where the mark stands for the finishing report;
        // a refusal gives 0/2! alone.
        var heard = new List<string>();
        var run = desk.Get<IDebugLeaderboardPopulatorService>().PopulateHighscoreLeaderboardAsync(
            2, (current, total, finished) => heard.Add($"{current}/{total}{(finished ? "!" : "")}"));
        desk.Until(() => run.IsCompleted, stepSeconds: 0.05f);

        Assert.Equal(reports, string.Join(' ', heard));
    }
}
