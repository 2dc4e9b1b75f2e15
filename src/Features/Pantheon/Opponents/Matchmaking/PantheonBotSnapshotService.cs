using Brimvale.Common.Pantheon;

namespace Brimvale.Features.Pantheon.Opponents;

/// <summary>
/// An opponent is made of two players: one gives hero, gear and pets, the other troops and starting cards. Where nobody is found, or
/// their saves can't be read, the player's own take that place.
/// </summary>
public sealed class PantheonBotSnapshotService(BlueStarsCandidateSearch blueStars, SeasonCandidateSearch season, OpponentCalls calls,
    PantheonBotSnapshotBuilder snapshots, OpponentTrace trace, ILog log) : IPantheonBotSnapshotService
{
    static readonly string[] SeasonKeys = ["PantheonHeroSelectedCardsData", "PantheonUnitsData"];

    PantheonBotSnapshot? _currentSnapshot;

    /// <summary>Stands for the latest fetch while it runs. Only that one may leave its result.</summary>
    object? _fetch;

    public bool IsFetchInProgress => _fetch != null;
    public bool HasSnapshot => _currentSnapshot != null;
    public IPantheonBotSnapshot? CurrentSnapshot => _currentSnapshot;

    public void ClearSnapshot() => (_currentSnapshot, _fetch) = (null, null);

    public void FetchSnapshotForOpponentHero(
        string? opponentHeroDefinitionId, long targetScore, bool useNetPower, Action<EPantheonBotSnapshotFetchResult> onCompleted)
    {
        _currentSnapshot = null;
        if (string.IsNullOrEmpty(opponentHeroDefinitionId)) onCompleted(EPantheonBotSnapshotFetchResult.ServerError);
        else Fetch(opponentHeroDefinitionId, targetScore, useNetPower, onCompleted).LogFailure();
    }

    async Task Fetch(string opponentHeroId, long targetScore, bool useNetPower, Action<EPantheonBotSnapshotFetchResult> onCompleted)
    {
        var fetch = _fetch = new object();
        var found = await TryFindOpponent(opponentHeroId, targetScore, useNetPower);

        // The search was called off, or another has begun.
        var isWanted = _fetch == fetch;
        if (isWanted) (_currentSnapshot, _fetch) = (found, null);
        onCompleted(isWanted && found != null ? EPantheonBotSnapshotFetchResult.Success : EPantheonBotSnapshotFetchResult.ServerError);
    }

    async Task<PantheonBotSnapshot?> TryFindOpponent(string opponentHeroId, long targetScore, bool useNetPower)
    {
        try
        {
            var fighter = await blueStars.GetBlueStarsCandidate(opponentHeroId, targetScore, useNetPower);
            var captain = await season.GetPantheonCandidate(targetScore);
            var captainStorage = captain == null ? null : await calls.TryReadStorage(captain.UserId, SeasonKeys);
            TraceMissing(fighter?.UserId, fighter?.Storage);
            TraceMissing(captain?.UserId, captainStorage);
            var snapshot = snapshots.BuildSnapshotInstance(
                opponentHeroId, targetScore, fighter?.UserId ?? "", captain?.UserId ?? "", fighter?.Storage, captainStorage);
            return snapshot with { Glory = captain?.Score };
        }
        catch (NoAnswerException)
        {
            return null;
        }
        catch (Exception failure)
        {
            // The player's own build is always a fair match.
            log.Error($"An opponent could not be made from other players: {failure}");
            return snapshots.BuildSnapshotInstance(opponentHeroId, targetScore, "", "", null, null);
        }
    }

    void TraceMissing(string? userId, Dictionary<string, string>? storage)
    {
        if (userId == null || storage != null) return;
        trace.Write($"[BOT BUILDING] Storage read failed for {userId}; falling back to no-remote-data for this section.");
    }
}
