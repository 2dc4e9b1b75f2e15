/*
 * Stores the player's record together with the round it belongs to and the round whose prize was
 * paid. MergeProgressWith joins two copies of that data, and the repository is what the service
 * reads and changes it through.
 */
using Brimvale.Common.Data;
using Brimvale.Common.LiveEvents;
using Brimvale.Common.Time;

namespace Brimvale.Features.Events.HighScore;

public sealed class TolvatHighScoreData : BaseLiveEventData
{
    /// <summary>The server refuses more.</summary>
    public const long HighestScore = 1_000_000_000_000_000;

    public long Score;

    /// <summary>The last round that was joined, to which the score belongs.</summary>
    public string RoundId = "";

    /// <summary>
    /// Decides which of two different rounds is the later one when copies are merged.
    /// </summary>
    [SavedDate(EClock.Server, NamesWindow = true)] public DateTime RoundStart;
    public string PaidRoundId = "";

    /// <summary>The later round holds; within one round, the higher score.</summary>
    protected override void MergeProgressWith(BaseLiveEventData data)
    {
        var other = (TolvatHighScoreData)data;
        if (other.RoundId == RoundId)
        {
            if (other.EndTime > EndTime) TakeWindowOf(other);
            Score = Math.Max(Score, other.Score);
            // A payment of this round noted in either copy is kept, so the merge does not make it
            // look unpaid.
            if (other.PaidRoundId == RoundId || PaidRoundId == "") PaidRoundId = other.PaidRoundId;
        }
        else if (other.RoundStart > RoundStart)
        {
            // Everything is taken together, since a score means nothing without its round: 300
            // points from a later round replace 700 from an earlier one.
            TakeWindowOf(other);
            (Score, RoundId, RoundStart, PaidRoundId) = (other.Score, other.RoundId, other.RoundStart, other.PaidRoundId);
        }
    }
}

public sealed class TolvatHighScoreRepository(IDataHandler handler, TolvatHighScoreData data)
    : BaseLiveEventRepository<TolvatHighScoreData>(handler, data)
{
    public string RoundId => _data.RoundId;

    public string PaidRoundId
    {
        get => _data.PaidRoundId;
        set => Change(ref _data.PaidRoundId, value);
    }

    /// <summary>
    /// The limits apply on reading; SetScores passes on what it is given.
    /// </summary>
    public long GetScore() => Math.Clamp(_data.Score, 0, TolvatHighScoreData.HighestScore);
    public void SetScores(long score) => Change(ref _data.Score, score);

    /// <summary>
    /// Resets the score in the same save as the new id, so an old record is not stored under the
    /// new round. PaidRoundId is left as it was.
    /// </summary>
    public void BeginRound(string id, DateTime start)
    {
        (_data.RoundId, _data.RoundStart, _data.Score) = (id, start, 0);
        Save();
    }
}
