using System.Threading.RateLimiting;

namespace Brimvale.GameServer;

/// <summary>
/// Keeps those calls within the server's memory that carry more than a save usually has. They count apart while they come, while they are
/// worked on, and while they go: a slow line then keeps only its own kind waiting.
/// </summary>
sealed class HeavyCalls
{
    /// <summary>Up to so many bytes a call isn't heavy. The largest save of a player of eight weeks has half of that.</summary>
    public const int Limit = 128 << 10;

    /// <summary>Unpacked, read and written out, 4 MB take about 60 MB.</summary>
    const int WorkedOnAtOnce = 4, MostWaiting = 500;

    const int MegabytesOfAPlayer = 8, MegabytesComing = 128, MegabytesGoing = 256;

    /// <summary>A game on a slow line needs a minute for a full save.</summary>
    public static readonly TimeSpan LongestOnTheLine = TimeSpan.FromMinutes(3);

    readonly ConcurrencyLimiter _work = new(new() { PermitLimit = WorkedOnAtOnce, QueueLimit = MostWaiting });
    readonly PartitionedRateLimiter<string> _coming = Lines(MegabytesComing), _going = Lines(MegabytesGoing);

    /// <summary>Waits for those before it.</summary>
    public async Task<IDisposable> Begin(CancellationToken aborted) => Taken(await _work.AcquireAsync(1, aborted));

    public IDisposable Receive(string userId, long bytes) => Taken(_coming.AttemptAcquire(userId, Megabytes(bytes)));

    public IDisposable Send(string userId, long bytes) => Taken(_going.AttemptAcquire(userId, Megabytes(bytes)));

    static int Megabytes(long bytes) => (int)Math.Min((bytes >> 20) + 1, MegabytesOfAPlayer);

    static IDisposable Taken(RateLimitLease lease) =>
        lease.IsAcquired ? lease : throw Refusal.Unavailable("The server has too much to carry. Try again in a moment.");

    static PartitionedRateLimiter<string> Lines(int megabytes) => PartitionedRateLimiter.CreateChained(
        PartitionedRateLimiter.Create<string, string>(
            userId => RateLimitPartition.GetConcurrencyLimiter(userId, _ => new() { PermitLimit = MegabytesOfAPlayer })),
        PartitionedRateLimiter.Create<string, string>(
            _ => RateLimitPartition.GetConcurrencyLimiter("", _ => new() { PermitLimit = megabytes })));
}
