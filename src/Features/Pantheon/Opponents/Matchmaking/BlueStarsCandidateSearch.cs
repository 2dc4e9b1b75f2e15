/*
 * Asks the server for players in ever wider ranges of blue stars and stops at the first range that
 * holds somebody else. From those it takes the nearest by score or, if the config asks for it, the
 * one in a small pool whose power is closest to the player's. Somebody from the first range is
 * accepted as they are; anybody from a wider one must also pass IsFairMatch. A result with null
 * storage names a player whose saves couldn't be read.
 */
using Brimvale.Common.Pantheon;
using Brimvale.Common.PlayerLevel;
using Brimvale.Common.Players;

namespace Brimvale.Features.Pantheon.Opponents;

/// <summary>Looks for the player whose hero, gear and pets the opponent gets: one with nearly as many blue stars as are wanted.</summary>
public sealed class BlueStarsCandidateSearch(OpponentCalls calls, IUserInfoService users, PantheonBotSnapshotBuilder snapshots,
    IPantheonBotCandidatePowerEvaluator power, IPantheonService pantheon, PantheonBotSnapshotConfig config,
    IPantheonRemoteConfigService tuning, OpponentTrace trace)
{
    const int SCORE_QUERY_LIMIT = 100;

    static readonly string[] Keys = ["BlueStarsData", "HeroesData", "GearData", "PetsData", "PetsBuildData"];

    /// <summary>Nobody, or somebody with their saves, if those could be read.</summary>
    public async Task<(string UserId, Dictionary<string, string>? Storage)?> GetBlueStarsCandidate(
        string opponentHeroId, long targetScore, bool useNetPower)
    {
        var (nearest, areNear) = await FindNearest(targetScore);
        if (nearest.Count == 0) return null;

        // Comparing power reads the saves of everybody in the pool, so it is done only if there
        // are at least two to choose from. Otherwise only the nearest player's saves are read.
        var comparesPower = config is { MatchByEffectivePower: true, PowerMatchCandidatePoolSize: > 1 } && nearest.Count > 1;
        var (userId, storage) = comparesPower
            ? await SelectBestEffectivePowerBlueStarsCandidate(
                nearest[..Math.Min(nearest.Count, config.PowerMatchCandidatePoolSize)], opponentHeroId, targetScore, useNetPower)
            : (nearest[0].UserId, await ReadStorage(nearest[0]));
        // Somebody near skips the power test. If the chosen one fails it, the answer is null and
        // the next nearest isn't tried.
        return areNear || IsFairMatch(opponentHeroId, targetScore, useNetPower, userId, storage) ? (userId, storage) : null;
    }

    async Task<(List<BlueStarsLeaderboardRecordData> Players, bool AreNear)> FindNearest(long targetScore)
    {
        var own = users.GetPlayerUserInfo().UserID;
        foreach (var (index, (min, max)) in ScoreWindow.Widening(targetScore).Index())
        {
            var records = await calls.GetPlayersByScoreRange(min, max, SCORE_QUERY_LIMIT);
            // The player's own record can be among the answers and would be a perfect match, so it
            // is dropped here. The callers rely on the order: they take the first record, or a
            // slice from the front.
            var others = records.Where(record => !string.IsNullOrEmpty(record.UserId) && record.UserId != own)
                .OrderBy(record => Math.Abs(record.Score - targetScore)).ToList();
            if (others.Count > 0) return (others, index == 0);
        }
        return ([], false);
    }

    // Among a few friends one may have played for months and another for days. Then only troops and cards come from them.
    bool IsFairMatch(string opponentHeroId, long targetScore, bool useNetPower, string userId, Dictionary<string, string>? storage)
    {
        // Without a hero of the player's there is no power to compare with, so the candidate
        // passes.
        if (pantheon.GetPlayerHeroDefinition()?.GetDefinitionId() is not { } playerHeroId) return true;
        var theirs = power.ComputeCandidateEffectivePower(opponentHeroId, useNetPower,
            snapshots.BuildSnapshotInstance(opponentHeroId, targetScore, userId, "", storage, null));
        var own = power.ComputeLocalPlayerEffectivePower(playerHeroId, useNetPower);
        var most = tuning.GetOpponentTargetScoreTopAdjustmentFactor();
        // The factor limits the difference both ways: with own power 100 and a factor of 1.5,
        // candidates from about 67 to 150 pass.
        return theirs <= own * most && own <= theirs * most;
    }

    async Task<(string UserId, Dictionary<string, string>? Storage)> SelectBestEffectivePowerBlueStarsCandidate(
        List<BlueStarsLeaderboardRecordData> pool, string opponentHeroId, long targetScore, bool useNetPower)
    {
        trace.Write($"<color=blue>[POWER MATCH] Pool: {pool.Count} blue-stars candidates near target {targetScore}</color>");
        foreach (var (index, record) in pool.Index())
        {
            trace.Write($"<color=blue>[POWER MATCH]   #{index + 1}: {record.UserId} score={record.Score} "
                + $"(diff={Math.Abs(record.Score - targetScore)})</color>");
        }

        var playerHeroId = pantheon.GetPlayerHeroDefinition()?.GetDefinitionId() ?? "";
        var localPower = playerHeroId == "" ? 0 : power.ComputeLocalPlayerEffectivePower(playerHeroId, useNetPower);
        // The nearest stands as the best until somebody has been compared; a null bestDelta means
        // that nobody has.
        var (best, bestStorage, bestDelta) = (pool[0], new Dictionary<string, string>(), (BigFloat?)null);
        // All saves are requested at once, so the evaluations finish in any order and share the
        // three variables above.
        await Task.WhenAll(pool.Select(Evaluate));
        trace.Write($"<color=green>[POWER MATCH] WINNER: {best.UserId} (score {best.Score}) with delta {bestDelta}</color>");
        return (best.UserId, bestStorage);

        async Task Evaluate(BlueStarsLeaderboardRecordData record)
        {
            if (await ReadStorage(record) is not { } storage)
            {
                trace.Write($"<color=red>[POWER MATCH] Failed to read storage for {record.UserId} (score {record.Score})</color>");
                return;
            }
            if (playerHeroId == "") return;

            var trial = snapshots.BuildSnapshotInstance(opponentHeroId, targetScore, record.UserId, "", storage, null);
            var candidatePower = power.ComputeCandidateEffectivePower(opponentHeroId, useNetPower, trial);
            // Only the distance counts, not who is stronger: against a local power of 500, a
            // candidate with 530 beats one with 450.
            var delta = BigFloat.Abs(candidatePower - localPower);
            trace.Write($"<color=blue>[POWER MATCH] {record.UserId} score={record.Score} candidatePower={candidatePower} "
                + $"localPlayerPower={localPower} delta={delta}</color>");
            // Nothing may be awaited between this test and the assignment, or another evaluation
            // could store a smaller delta that is then overwritten. On a tie, the one stored first
            // stays.
            if (bestDelta is { } least && delta >= least) return;
            (best, bestStorage, bestDelta) = (record, storage, delta);
        }
    }

    Task<Dictionary<string, string>?> ReadStorage(BlueStarsLeaderboardRecordData record) => calls.TryReadStorage(record.UserId, Keys);
}
