namespace Brimvale.GameServer;

enum RoundStatus { NoEvent, Anticipation, NotJoined, Joined, Finished }

/// <summary>
/// The one round that a player is told about, and what they may do in it: a round whose prize waits, else the running or the next one.
/// </summary>
sealed class RoundVisit
{
    public const int GroupSize = 50;
    const int KeptRounds = 26;

    readonly IStoreTransaction _data;
    readonly string _featureId;
    readonly long _now;
    readonly List<CalendarRun> _open;
    readonly Dictionary<string, long> _endedEarly;
    CalendarRun? _current;

    /// <param name="open">The rounds that have not ended, the running one first.</param>
    public RoundVisit(
        IStoreTransaction data, string featureId, string userId, long now, List<CalendarRun> open, Dictionary<string, long> endedEarly)
    {
        (_data, _featureId, UserId, _now, _open, _endedEarly) = (data, featureId, userId, now, open, endedEarly);
        FindEntry();
    }

    public string UserId { get; }

    /// <summary>The player's, once they have joined.</summary>
    public EventEntry? Entry { get; private set; }

    public string RoundId => Entry?.RoundId ?? _current?.InstanceId ?? "";

    public RoundStatus Status => Entry != null ? (EndOf(Entry) <= _now ? RoundStatus.Finished : RoundStatus.Joined)
        : _current?.StateAt(_now) switch
        {
            FeatureState.RUNNING => RoundStatus.NotJoined,
            FeatureState.ANTICIPATION => RoundStatus.Anticipation,
            _ => RoundStatus.NoEvent,
        };

    /// <summary>Seconds since the start and since the end: the calendar's list has the opposite signs.</summary>
    public TimingData? Timing => Entry != null ? Since(Entry.Start, EndOf(Entry))
        : _current != null ? Since(_current.Start, _current.End)
        : null;

    /// <summary>Puts the player into their league's newest group, for good. In any status but not joined, nothing changes.</summary>
    public void Join(int league = 0)
    {
        if (Status != RoundStatus.NotJoined) return;
        _data.Claim($"{_featureId} {league}");
        _data.DeleteOldRounds(_featureId, KeptRounds);
        var (newest, members) = _data.NewestGroup(RoundId, league);
        var group = newest == 0 || members >= GroupSize ? newest + 1 : newest;
        Put(new EventEntry(RoundId, UserId, _featureId, _current!.Start, _current.End, league, group) { ScoredAt = _now });
    }

    /// <summary>Keeps the higher score; false without an entry in the running round.</summary>
    public bool Submit(long score)
    {
        if (Status != RoundStatus.Joined) return false;
        if (score > Entry!.Score) Put(Entry with { Score = score, ScoredAt = _now });
        return true;
    }

    /// <summary>True exactly once for each entry whose round has ended. The visit then moves on to the next round.</summary>
    public bool Collect()
    {
        if (Status != RoundStatus.Finished) return false;
        _data.PutEntry(Entry! with { IsCollected = true });
        FindEntry();
        return true;
    }

    /// <summary>Everybody in the round with at least that score.</summary>
    public Board<T> World<T>(long leastScore, Func<EventEntry, int, T> row) =>
        new(_data.EventRanking(RoundId, leastScore), Entry?.Score >= leastScore ? Entry : null, row);

    /// <summary>The same of the player's group; none before they have joined.</summary>
    public Board<T>? Group<T>(long leastScore, Func<EventEntry, int, T> row) => Entry == null ? null
        : new(_data.EventRanking(RoundId, leastScore, Entry), Entry.Score >= leastScore ? Entry : null, row);

    /// <summary>A row of a board, with the name and face that the player has now.</summary>
    public PlayerData Show(string userId, long points, int place) => _data.ShowRanked(userId, points, place);

    void FindEntry()
    {
        // A round that has paid stays closed, also to a clock that has been set back into it. One that a clock ahead has led into waits.
        var entries = _data.EntriesOfPlayer(_featureId, UserId);
        _current = _open.Find(run => !entries.Exists(entry => entry.IsCollected && entry.RoundId == run.InstanceId));
        Entry = entries.Find(entry => !entry.IsCollected && EndOf(entry) <= _now)
            ?? entries.Find(entry => !entry.IsCollected && entry.RoundId == _current?.InstanceId && entry.Start <= _now);
    }

    void Put(EventEntry entry) => _data.PutEntry(Entry = entry);
    long EndOf(EventEntry entry) => Math.Min(entry.End, _endedEarly.GetValueOrDefault(entry.RoundId, long.MaxValue));
    TimingData Since(long start, long end) => new() { StartDeltaSeconds = _now - start, EndDeltaSeconds = _now - end };
}
