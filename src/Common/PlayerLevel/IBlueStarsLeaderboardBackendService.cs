namespace Brimvale.Common.PlayerLevel;

/// <summary>The server's board of blue stars, where the league looks for an opponent. Exactly one of a call's callbacks runs.</summary>
public interface IBlueStarsLeaderboardBackendService
{
    void SubmitScore(long score, Action successCallback, Action failCallback);

    /// <summary>The highest scores of the range, both ends included, and never the player's own.</summary>
    void GetPlayersByScoreRange(
        long minScore, long maxScore, int limit, Action<IReadOnlyList<BlueStarsLeaderboardRecordData>> successCallback,
            Action failCallback);
}
