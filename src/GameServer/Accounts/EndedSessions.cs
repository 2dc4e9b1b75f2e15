using System.Collections.Concurrent;
using System.Globalization;

namespace Brimvale.GameServer;

/// <summary>A new password: it ended the account's sessions that were opened before it, but the one that set it.</summary>
/// <param name="Number">Each has a higher one than those before; a token names the last one before it.</param>
sealed record SessionEnd(long Number, string UserId, string KeptSession, long Time);

/// <summary>
/// Every call asks for these, so each server remembers those of the last weeks, beyond which no token lasts. What another server
/// adds, it hears of within a second.
/// </summary>
sealed class EndedSessions(IGameStore store, TimeProvider time)
{
    const string Counter = "session-ends";
    const int KeptSeconds = 31 * 24 * 3600;
    const int DeafMilliseconds = 1000;

    readonly ConcurrentDictionary<string, SessionEnd> _ends = [];
    readonly Lock _reading = new();
    long _last;
    long _read = long.MinValue;

    /// <summary>
    /// The number that tokens get from now on. Ask before the sign-in is checked, or a password that was good then would last.
    /// </summary>
    public long Latest() => store.Ask(LatestIn);

    public bool Include(TokenClaims claims, string session)
    {
        Listen();
        return _ends.TryGetValue(claims.UserId!, out var end) && claims.SessionEnd < end.Number && session != end.KeptSession;
    }

    /// <summary>All but the one named. Call <see cref="ListenAgain"/> when the transaction is over.</summary>
    public void Add(IStoreTransaction data, string userId, string keptSession)
    {
        // Not only counted: in a restored store, tokens from after the backup would be ahead of the next.
        var number = Math.Max(LatestIn(data) + 1, time.GetUtcNow().ToUnixTimeMilliseconds());
        data.PutSetting(Counter, number.ToString(CultureInfo.InvariantCulture));
        data.AddSessionEnd(new(number, userId, keptSession, time.Seconds()));
    }

    public void ListenAgain()
    {
        lock (_reading) Volatile.Write(ref _read, long.MinValue);
    }

    static long LatestIn(IStoreTransaction data) => long.Parse(data.FindSetting(Counter) ?? "0", CultureInfo.InvariantCulture);

    void Listen()
    {
        if (IsUpToDate) return;
        lock (_reading)
        {
            if (IsUpToDate) return;
            // What is added while the store is read is for the next time.
            var now = Environment.TickCount64;
            var since = time.Seconds() - KeptSeconds;
            foreach (var end in store.Ask(data => data.SessionEndsAfter(_last, since)))
                (_ends[end.UserId], _last) = (end, Math.Max(_last, end.Number));
            Volatile.Write(ref _read, now);
        }
    }

    bool IsUpToDate => Volatile.Read(ref _read) is var read && read != long.MinValue && Environment.TickCount64 - read < DeafMilliseconds;
}
