/*
 * Calls the endpoints of two timed events, highscore and infinite waves, each time by POST with
 * the request as the body. Both have calls to join, sync and end, and the answers to these bring
 * the event data afresh. They differ in how a score travels: a highscore sync carries it, while
 * infinite waves has a submit call of its own. The debug calls work as a pair, as creating a round
 * returns an event_id and the debug end asks for one.
 */
namespace BackendHttp;

public sealed partial class BackendHttpClient
{
    public Task<TolvatHighscoreDebugCreateRoundResp> TolvatHighscoreDebugCreateRoundAsync(TolvatHighscoreDebugCreateRoundReq request) =>
        Send<TolvatHighscoreDebugCreateRoundResp>(ApiCall.Post("/v2/tolvat_highscore/debug/create_round").WithBody(request));

    public Task<TolvatHighscoreDebugEndResp> TolvatHighscoreDebugEndAsync(TolvatHighscoreDebugEndReq request) =>
        Send<TolvatHighscoreDebugEndResp>(ApiCall.Post("/v2/tolvat_highscore/debug/end").WithBody(request));

    public Task<TolvatHighscoreEndResp> TolvatHighscoreEndAsync(TolvatHighscoreEndReq request) =>
        Send<TolvatHighscoreEndResp>(ApiCall.Post("/v2/tolvat_highscore/end").WithBody(request));

    public Task<TolvatHighscoreJoinResp> TolvatHighscoreJoinAsync(TolvatHighscoreJoinReq request) =>
        Send<TolvatHighscoreJoinResp>(ApiCall.Post("/v2/tolvat_highscore/join").WithBody(request));

    public Task<TolvatHighscoreSyncResp> TolvatHighscoreSyncAsync(TolvatHighscoreSyncReq request) =>
        Send<TolvatHighscoreSyncResp>(ApiCall.Post("/v2/tolvat_highscore/sync").WithBody(request));

    public Task<TolvatInfiniteWavesDebugCreateRoundResp> TolvatInfiniteWavesDebugCreateRoundAsync(
        TolvatInfiniteWavesDebugCreateRoundReq request) =>
        Send<TolvatInfiniteWavesDebugCreateRoundResp>(ApiCall.Post("/v2/tolvat_infinite_waves/debug/create_round").WithBody(request));

    public Task<TolvatInfiniteWavesDebugEndResp> TolvatInfiniteWavesDebugEndAsync(TolvatInfiniteWavesDebugEndReq request) =>
        Send<TolvatInfiniteWavesDebugEndResp>(ApiCall.Post("/v2/tolvat_infinite_waves/debug/end").WithBody(request));

    /// <summary>
    /// Sends no event id, unlike the highscore end, so the request itself does not say which event
    /// it ends.
    /// </summary>
    public Task<TolvatInfiniteWavesEndResp> TolvatInfiniteWavesEndAsync(TolvatInfiniteWavesEndReq request) =>
        Send<TolvatInfiniteWavesEndResp>(ApiCall.Post("/v2/tolvat_infinite_waves/end").WithBody(request));

    public Task<TolvatInfiniteWavesJoinResp> TolvatInfiniteWavesJoinAsync(TolvatInfiniteWavesJoinReq request) =>
        Send<TolvatInfiniteWavesJoinResp>(ApiCall.Post("/v2/tolvat_infinite_waves/join").WithBody(request));

    public Task<TolvatInfiniteWavesScoreSubmitResp> TolvatInfiniteWavesScoreSubmitAsync(TolvatInfiniteWavesScoreSubmitReq request) =>
        Send<TolvatInfiniteWavesScoreSubmitResp>(ApiCall.Post("/v2/tolvat_infinite_waves/score_submit").WithBody(request));

    /// <summary>
    /// Reports no score: the request holds leaderboard limits alone, so a new score must go through
    /// TolvatInfiniteWavesScoreSubmitAsync.
    /// </summary>
    public Task<TolvatInfiniteWavesSyncResp> TolvatInfiniteWavesSyncAsync(TolvatInfiniteWavesSyncReq request) =>
        Send<TolvatInfiniteWavesSyncResp>(ApiCall.Post("/v2/tolvat_infinite_waves/sync").WithBody(request));
}
