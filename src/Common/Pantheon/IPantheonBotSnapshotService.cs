namespace Brimvale.Common.Pantheon;

public enum EPantheonBotSnapshotFetchResult { Success, NoCandidate, ServerError }

/// <summary>Finds the league's opponent among other players, and keeps what is known of them for the match.</summary>
public interface IPantheonBotSnapshotService
{
    bool IsFetchInProgress { get; }
    bool HasSnapshot { get; }
    IPantheonBotSnapshot? CurrentSnapshot { get; }

    /// <summary>Answers once, with <c>Success</c> or <c>ServerError</c>. Where nobody is found the snapshot holds no remote data.</summary>
    /// <param name="targetScore">The blue stars that the opponent should have.</param>
    void FetchSnapshotForOpponentHero(
        string? opponentHeroDefinitionId, long targetScore, bool useNetPower, Action<EPantheonBotSnapshotFetchResult> onCompleted);

    /// <summary>Also drops what a running fetch will find.</summary>
    void ClearSnapshot();
}
