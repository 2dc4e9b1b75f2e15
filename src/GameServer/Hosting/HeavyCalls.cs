using System.Threading.RateLimiting;

namespace Brimvale.GameServer;

/// <summary>
/// Keeps those calls within the server's memory that carry more than a save usually has. They count apart while they come, while they are
/// worked on, and while they go: a slow line then keeps only its own kind waiting, and a player only themselves.
/// </summary>
sealed class HeavyCalls
{
    /// <summary>Up to so many bytes a call isn't heavy. That is the largest save of a player of eight weeks.</summary>
    public const int Limit = 64 << 10;

    const int MegabytesOfAPlayer = 8;

    /// <summary>A game on a slow line needs a minute for a full save.</summary>
    public static readonly TimeSpan LongestOnTheLine = TimeSpan.FromMinutes(3);

    /// <summary>To take in 4 MB needs ten times as much, and keeps the store from others.</summary>
    const int ToTakeIn = 4, ToHandOut = 1;

    readonly PartitionedRateLimiter<string> _work = Limiter(ofAPlayer: ToTakeIn, ofAll: 2 * ToTakeIn, waiting: 1000);
    readonly PartitionedRateLimiter<string> _coming = Limiter(MegabytesOfAPlayer, ofAll: 128);
    readonly PartitionedRateLimiter<string> _going = Limiter(MegabytesOfAPlayer, ofAll: 256);

    /// <summary>Waits for those before it.</summary>
    public async Task<IDisposable> Begin(string userId, bool bringsMuch, CancellationToken aborted) =>
        Taken(await _work.AcquireAsync(userId, bringsMuch ? ToTakeIn : ToHandOut, aborted));

    public IDisposable Receive(string userId, long bytes) => Taken(_coming.AttemptAcquire(userId, Megabytes(bytes)));

    public IDisposable Send(string userId, long bytes) => Taken(_going.AttemptAcquire(userId, Megabytes(bytes)));

    static int Megabytes(long bytes) => (int)Math.Min((bytes >> 20) + 1, MegabytesOfAPlayer);

    static IDisposable Taken(RateLimitLease lease) =>
        lease.IsAcquired ? lease : throw Refusal.Unavailable("The server has too much to carry. Try again in a moment.");

    static PartitionedRateLimiter<string> Limiter(int ofAPlayer, int ofAll, int waiting = 0) => PartitionedRateLimiter.CreateChained(
        PartitionedRateLimiter.Create<string, string>(
            userId => RateLimitPartition.GetConcurrencyLimiter(userId, _ => new() { PermitLimit = ofAPlayer, QueueLimit = waiting })),
        PartitionedRateLimiter.Create<string, string>(
            _ => RateLimitPartition.GetConcurrencyLimiter("", _ => new() { PermitLimit = ofAll, QueueLimit = waiting })));
}
