/*
 * Searches the league's leaderboards for a player near the wanted score, in score windows that
 * widen as long as nobody is found. Within each window the current season is tried first, then the
 * one before. The nearest few become candidates; if there are several, their saves are read and
 * the one with the fewest default units in their slots wins. The result is null if no window holds
 * anybody, and a leaderboard that can't be read ends the search with the exception from
 * OpponentCalls.
 */
using Brimvale.Common.Pantheon;
using Brimvale.Common.Players;

namespace Brimvale.Features.Pantheon.Opponents;

/// <param name="Score">Their points in the league.</param>
public sealed record PantheonCandidateData(string UserId, long Score);

/// <summary>Looks for the player of the league whose troops and starting cards the opponent gets.</summary>
public sealed class SeasonCandidateSearch(OpponentCalls calls, IPantheonSeasonService season, IUserInfoService users,
    PantheonBotSnapshotBuilder snapshots, PantheonBotSnapshotConfig config, OpponentTrace trace)
{
    static readonly string[] BarracksKey = ["PantheonUnitsData"];

    readonly HashSet<string> _defaultUnits = [.. config.DefaultUnitDefinitions.Select(unit => unit.GetDefinitionId())];

    /// <summary>A season that has only begun has few players, so the last one is asked too.</summary>
    public async Task<PantheonCandidateData?> GetPantheonCandidate(long targetScore)
    {
        // The season the server names goes first, if it is above 0; otherwise the service's own
        // number is used.
        var seasonId = season.SeasonServerData is { CurrentSeasonId: > 0 and var current } ? current : season.SeasonId;
        // Each season is fetched once per search, since a wider window only filters the same
        // entries differently.
        var leaderboards = new Dictionary<int, IPantheonLeaderboardData>();
        foreach (var window in ScoreWindow.Widening(targetScore))
        {
            // Season 7 is followed by 6, while season 1 has none before it. As this loop is the
            // inner one, a near player of last season goes before a distant one of this season.
            for (var id = seasonId; id > 0 && id >= seasonId - 1; id--)
            {
                if (!leaderboards.TryGetValue(id, out var leaderboard))
                    leaderboards[id] = leaderboard = await calls.GetSeasonLeaderboard(id);
                if (await TryGetPantheonCandidateForSeason(id, leaderboard, window, targetScore) is { } found) return found;
            }
        }
        return null;
    }

    async Task<PantheonCandidateData?> TryGetPantheonCandidateForSeason(
        int seasonId, IPantheonLeaderboardData leaderboard, ScoreWindow window, long targetScore)
    {
        // At least one candidate is wanted even if the config says 0 or less. With diversity off
        // the limit is 1, so the nearest is taken without reading saves.
        var limit = config.BarracksDiversityEnabled ? Math.Max(1, config.BarracksDiversityCandidatesLimit) : 1;
        var candidates = CollectPantheonCandidates(leaderboard, window, targetScore, limit);
        if (candidates.Count == 0)
        {
            trace.Write($"<color=red>[BARRACKS DIVERSITY] Season {seasonId}: no eligible candidates found in score range around "
                + $"{targetScore}</color>");
            return null;
        }

        if (candidates.Count > 1)
        {
            trace.Write($"<color=blue>[BARRACKS DIVERSITY] Season {seasonId}: diversity enabled, checking {candidates.Count} "
                + "candidates...</color>");
            return await SelectBestBarracksCandidate(candidates);
        }

        var reason = config.BarracksDiversityEnabled ? "enabled but only 1 candidate" : "disabled";
        trace.Write($"<color=blue>[BARRACKS DIVERSITY] Season {seasonId}: diversity {reason}. Using closest: {candidates[0].UserId} "
            + $"(score {candidates[0].Score})</color>");
        return candidates[0];
    }

    /// <summary>The nearest first.</summary>
    List<PantheonCandidateData> CollectPantheonCandidates(
        IPantheonLeaderboardData leaderboard, ScoreWindow window, long targetScore, int maxCandidates)
    {
        var own = users.GetPlayerUserInfo().UserID;
        // The top and the neighbours can overlap, so a player in both is counted once. The
        // player's own entry is kept out by its flag as well as by its id, and entries without a
        // user or an id are dropped.
        var eligible = leaderboard.TopLeaderboardItems.Concat(leaderboard.NeighbourLeaderboardItems)
            .Select(item => item.RankedUserInfo)
            .Where(player => player.GetUserInfo() is { IsLocalPlayer: false, UserID: not (null or "") and var id } && id != own)
            .Select(player => new PantheonCandidateData(player.GetUserInfo().UserID, player.GetPoints()))
            .DistinctBy(player => player.UserId)
            .Where(player => window.Contains(player.Score))
            .OrderBy(player => Math.Abs(player.Score - targetScore)).ToList();
        // The list is sorted by now, so the slice holds the nearest. Its length is capped because
        // a range beyond the end would throw: a limit of 5 with 3 eligible players gives 3.
        var picked = eligible[..Math.Min(maxCandidates, eligible.Count)];
        trace.Write($"<color=blue>[BARRACKS DIVERSITY] CollectPantheonCandidates: {eligible.Count} eligible in range "
            + $"[{window.Min}..{window.Max}], picked top {picked.Count} closest to target {targetScore}</color>");
        foreach (var (index, player) in picked.Index())
        {
            trace.Write($"<color=blue>[BARRACKS DIVERSITY]   #{index + 1}: {player.UserId} score={player.Score} "
                + $"(diff={Math.Abs(player.Score - targetScore)})</color>");
        }
        return picked;
    }

    /// <summary>The one with the fewest troops that everybody has.</summary>
    async Task<PantheonCandidateData> SelectBestBarracksCandidate(List<PantheonCandidateData> candidates)
    {
        // Starting at the highest count lets any real count win. If there is none, the first
        // candidate, who is the nearest, remains.
        var (best, bestDefaultCount) = (candidates[0], int.MaxValue);
        await Task.WhenAll(candidates.Select(async candidate =>
        {
            // Saves that can't be read only take this candidate out of the contest; the other
            // reads go on.
            if (await calls.TryReadStorage(candidate.UserId, BarracksKey) is not { } storage)
            {
                trace.Write($"<color=red>[BARRACKS DIVERSITY] Failed to read storage for {candidate.UserId} "
                    + $"(score {candidate.Score})</color>");
                return;
            }

            var barracks = snapshots.DeserializeStorageData<StrangersTroops>(storage, BarracksKey[0]);
            var defaultCount = CountDefaultUnitsInSlots(barracks);
            TraceBarracks(candidate, barracks, defaultCount);
            // The reads finish in any order, so between equal counts the first to arrive wins, not
            // the nearest. Comparison and assignment must stay together without an await between
            // them.
            if (defaultCount < bestDefaultCount) (best, bestDefaultCount) = (candidate, defaultCount);
        }));
        trace.Write($"<color=green>[BARRACKS DIVERSITY] WINNER: {best.UserId} (score {best.Score}) with {bestDefaultCount} "
            + "default units</color>");
        return best;
    }

    /// <summary>
    /// Where nothing can be counted, the result is the highest number, not 0, as 0 would make
    /// unknown troops look like the best. Otherwise each slot counts: slots with A, B and A, where
    /// only A is a default, give 2.
    /// </summary>
    int CountDefaultUnitsInSlots(StrangersTroops? barracks) => barracks == null || _defaultUnits.Count == 0
        ? int.MaxValue
        : barracks.Slots.Count(slot => _defaultUnits.Contains(slot.EquippedUnitDefinitionId));

    void TraceBarracks(PantheonCandidateData candidate, StrangersTroops? barracks, int defaultCount)
    {
        // Write would drop the lines anyway; leaving here saves putting the text together.
        if (!trace.IsOn) return;
        var who = $"[BARRACKS DIVERSITY] Candidate {candidate.UserId} (score {candidate.Score})";
        if (barracks == null)
        {
            trace.Write($"<color=red>{who}: no PantheonUnitsData</color>");
            return;
        }

        var slots = barracks.Slots.Select(slot => $"\n    Slot [{slot.DefinitionId}] -> "
            + (slot.EquippedUnitDefinitionId == "" ? "EMPTY" : slot.EquippedUnitDefinitionId)
            + (_defaultUnits.Contains(slot.EquippedUnitDefinitionId) ? " (DEFAULT)" : ""));
        trace.Write($"<color={(defaultCount == 0 ? "green" : "blue")}>{who}: {defaultCount} default units, {barracks.Slots.Count} slots"
            + $"{string.Concat(slots)}</color>");
    }
}
