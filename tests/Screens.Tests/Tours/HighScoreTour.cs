/*
 * Follows a high score round from its rules, through a forming and a full group, to the payout.
 * HighScoreRound stands in for the server; the stops change its status and rivals and then sync
 * the client.
 */
using Brimvale.Common.Cheats;
using Brimvale.Common.LiveEvents;
using Brimvale.Common.Players;
using Brimvale.Common.PurpleStars;
using Brimvale.Engine.Injection;
using Brimvale.Features.Events.HighScore;

namespace Brimvale.Screens.Tests.Tours;

public sealed class HighScoreTour : Tour
{
    public override Stop[] Stops =>
    [
        new("record-rules", "TolvatHighScore", Unlock),
        new("record-alone", "join"),
        new("record-no-world", "world"),
        new("record-forming", "group", game => FormGroup(game, LiveEventState.ActiveMatchmaking)),
        new("record-group", Before: Compete),
        new("record-over", "world", game => game.Get<ITimedEventsCheatsService>().DebugTimedEventEnd()),
        new("record-paid", "claim", Seconds: 2),
    ];

    protected override int ChaptersWon => 12;

    protected override void Bind(Container services) => HighScoreRound.Bind(services);

    /// <summary>
    /// Sets the count of opened daily packs and the player name before the event is pressed.
    /// </summary>
    static void Unlock(TestGame game)
    {
        game.Get<IPurpleStarsDailyPacksService>().SetTotalDailyPackOpened(24);
        game.Get<IPlayerInfoService>().SetPlayerName("R0");
    }

    /// <summary>
    /// Changes the bound server first and then waits for the sync, so the client reads the new
    /// state. Called without rivals, it leaves an empty group. The cast relies on Bind having
    /// installed HighScoreRound.
    /// </summary>
    static void FormGroup(TestGame game, LiveEventState state, params long[] rivals)
    {
        var server = (HighScoreRound)game.Get<ITolvatHighScoreBackendService>();
        (server.Status, server.Rivals) = (state, rivals);
        game.World.RunUntil(game.Get<ITolvatHighScoreService>().SyncWithBackend());
    }

    /// <summary>
    /// With 702 points the player comes after 2480, 911 and 804 and before 640, which is fourth.
    /// The score is sent to the server as well.
    /// </summary>
    static void Compete(TestGame game)
    {
        FormGroup(game, LiveEventState.ActiveJoined, 2480, 911, 804, 640, 455, 431, 390, 212, 80, 0);
        game.Get<ITolvatHighScoreService>().SetLocalScore(702, syncServer: true);
    }
}
