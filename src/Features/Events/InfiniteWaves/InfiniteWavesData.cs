/*
 * Holds the player's saved standing in the wave event: league, best score, the current round's
 * attempt and those left from other rounds. When two copies of a save meet, MergeProgressWith
 * joins them field by field within one round, or takes the later round whole. The repository gives
 * access to the data and saves after each change made through Change.
 */
using System.ComponentModel.DataAnnotations;
using Brimvale.Common.Data;
using Brimvale.Common.InfiniteWaves;
using Brimvale.Common.LiveEvents;
using Brimvale.Common.Time;

namespace Brimvale.Features.Events.InfiniteWaves;

public sealed class InfiniteWavesData : BaseLiveEventData
{
    public InfiniteWavesLeague League = InfiniteWavesLeague.Wood;
    public bool ShouldChangeLeague;
    public long BestScore;

    /// <summary>The last round that was joined, to which the attempt belongs.</summary>
    public string RoundId = "";
    [SavedDate(EClock.Server, NamesWindow = true)] public DateTime RoundStart;
    public PlayingState PlayingState;
    public int SessionLength;
    [Range(0, 999)] public int ReachedWave;

    public string PaidRoundId = "";

    /// <summary>Those of the rounds before it.</summary>
    public List<LeftWavesAttempt> LeftAttempts = [];

    /// <summary>
    /// Returns a new object with the present values, so later changes to the fields don't reach it.
    /// </summary>
    public LeftWavesAttempt GetAttempt() =>
        new() { RoundId = RoundId, PlayingState = PlayingState, SessionLength = SessionLength, ReachedWave = ReachedWave };

    /// <summary>The round itself stays.</summary>
    public void SetAttempt(LeftWavesAttempt attempt) =>
        (PlayingState, SessionLength, ReachedWave) = (attempt.PlayingState, attempt.SessionLength, attempt.ReachedWave);

    /// <summary>The later round holds; within one round, whatever has come further.</summary>
    protected override void MergeProgressWith(BaseLiveEventData data)
    {
        var other = (InfiniteWavesData)data;
        // Gathered from both copies before anything below overwrites the fields. ToList is needed
        // for this: a query run later would find the new values and an emptied LeftAttempts.
        // Attempts that never began are not worth keeping.
        var attempts = new[] { this, other }.SelectMany(copy => copy.LeftAttempts.Append(copy.GetAttempt()))
            .Where(attempt => attempt.PlayingState != PlayingState.NotStarted).ToList();
        if (other.RoundId == RoundId)
        {
            // Of two windows for the same round, the one that ends later is kept.
            if (other.EndTime > EndTime) TakeWindowOf(other);
            (League, BestScore) = ((InfiniteWavesLeague)Math.Max((int)League, (int)other.League), Math.Max(BestScore, other.BestScore));
            ShouldChangeLeague |= other.ShouldChangeLeague;
            // Depends on the order of the PlayingState values, where a greater one means further
            // along. An attempt ended on one device therefore can't be reopened by a copy in which
            // it still runs.
            if (other.PlayingState > PlayingState) PlayingState = other.PlayingState;
            (SessionLength, ReachedWave) = (Math.Max(SessionLength, other.SessionLength), Math.Max(ReachedWave, other.ReachedWave));
            // A payment for this round wins from either side. If the other copy has paid it, its
            // id is taken; if only this one has, its own stays, since it is neither empty nor
            // replaced.
            if (other.PaidRoundId == RoundId || PaidRoundId == "") PaidRoundId = other.PaidRoundId;
        }
        else if (other.RoundStart > RoundStart)
        {
            // Everything comes from the later round, even a lower best score or league, because
            // values of different rounds can't be compared. A copy from an earlier round changes
            // none of these fields.
            TakeWindowOf(other);
            (League, ShouldChangeLeague, BestScore) = (other.League, other.ShouldChangeLeague, other.BestScore);
            (RoundId, RoundStart, PaidRoundId) = (other.RoundId, other.RoundStart, other.PaidRoundId);
            SetAttempt(other.GetAttempt());
        }

        LeftAttempts = [];
        // Whichever round was kept above is left out here, as its attempt lives in the fields. For
        // each other round one attempt remains: the greater PlayingState wins, and only between
        // equals does the higher wave count.
        foreach (var copies in attempts.Where(attempt => attempt.RoundId != RoundId).GroupBy(attempt => attempt.RoundId))
            LeftAttempts.Leave(copies.MaxBy(attempt => (attempt.PlayingState, attempt.ReachedWave))!);
    }
}

/// <summary>The one attempt that a round allows, for a clock that leads back to it.</summary>
public sealed class LeftWavesAttempt
{
    public string RoundId = "";
    public PlayingState PlayingState;
    public int SessionLength;
    [Range(0, 999)] public int ReachedWave;
}

public sealed class InfiniteWavesRepository(IDataHandler handler, InfiniteWavesData data)
    : BaseLiveEventRepository<InfiniteWavesData>(handler, data)
{
    public InfiniteWavesData Data => _data;

    /// <summary>
    /// The change and the save belong together; writing to Data directly leaves the saving to the
    /// caller.
    /// </summary>
    public void Change(Action<InfiniteWavesData> change)
    {
        change(_data);
        Save();
    }
}
