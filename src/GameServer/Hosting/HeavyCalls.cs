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

    const int MostOfAPlayer = 8 << 20;

    /// <summary>A game on a slow line needs a minute for a full save.</summary>
    static readonly TimeSpan LongestOnTheLine = TimeSpan.FromMinutes(3);

    // To take in 4 MB needs ten times as much memory as to hand it out, and keeps the store from others.
    readonly PartitionedRateLimiter<string> _takingIn = Limiter(ofAPlayer: 1, ofAll: 2, waiting: 250);
    readonly PartitionedRateLimiter<string> _handingOut = Limiter(ofAPlayer: 2, ofAll: 4, waiting: 1000);

    /// <summary>Whoever makes many usual calls at once has the store no sooner than others.</summary>
    readonly PartitionedRateLimiter<string> _usual = PartitionedRateLimiter.Create<string, string>(userId => userId == ""
        ? RateLimitPartition.GetNoLimiter("")
        : Partition(userId, 4, waiting: 250));

    public Lines Coming { get; } = new(128 << 20, MostOfAPlayer, LongestOnTheLine);
    public Lines Going { get; } = new(128 << 20, MostOfAPlayer, LongestOnTheLine);

    /// <summary>Waits for those before it, as the other two do.</summary>
    public Task<IDisposable> TakeIn(string userId, CancellationToken aborted) => Begin(_takingIn, userId, aborted);

    public Task<IDisposable> HandOut(string userId, CancellationToken aborted) => Begin(_handingOut, userId, aborted);

    public Task<IDisposable> DoUsual(string userId, CancellationToken aborted) => Begin(_usual, userId, aborted);

    static async Task<IDisposable> Begin(PartitionedRateLimiter<string> limiter, string userId, CancellationToken aborted) =>
        await limiter.AcquireAsync(userId, 1, aborted) is { IsAcquired: true } lease ? lease : throw Refusal.Busy();

    static PartitionedRateLimiter<string> Limiter(int ofAPlayer, int ofAll, int waiting) => PartitionedRateLimiter.CreateChained(
        PartitionedRateLimiter.Create<string, string>(userId => Partition(userId, ofAPlayer, waiting)),
        PartitionedRateLimiter.Create<string, string>(_ => Partition("", ofAll, waiting)));

    static RateLimitPartition<string> Partition(string name, int atOnce, int waiting) =>
        RateLimitPartition.GetConcurrencyLimiter(name, _ => new() { PermitLimit = atOnce, QueueLimit = waiting });
}
