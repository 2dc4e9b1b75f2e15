using System.Threading.RateLimiting;

namespace Brimvale.GameServer;

/// <summary>
/// Keeps those calls within the server's memory that carry more than a save usually has. They count apart while they come, while they are
/// worked on, and while they go: a slow line then keeps only its own kind waiting, and a player only themselves.
/// </summary>
sealed class HeavyCalls : IDisposable
{
    /// <summary>Up to so many bytes a call isn't heavy. That is the largest save of a player of eight weeks.</summary>
    public const int Limit = 64 << 10;

    const int MostOfAPlayer = 8 << 20;

    /// <summary>A game on a slow line needs a minute for a full save.</summary>
    static readonly TimeSpan LongestOnTheLine = TimeSpan.FromMinutes(3);

    readonly List<PartitionedRateLimiter<string>> _limiters = [];
    readonly PartitionedRateLimiter<string> _takingIn, _handingOut, _usual;

    public HeavyCalls()
    {
        // To take in 4 MB needs ten times as much memory as to hand it out, and keeps the store from others.
        _takingIn = Chain(ofAPlayer: 1, ofAll: 2, waiting: 250);
        _handingOut = Chain(ofAPlayer: 2, ofAll: 4, waiting: 1000);
        // Whoever makes many usual calls at once has the store no sooner than others.
        _usual = Limiter(userId => userId == "" ? RateLimitPartition.GetNoLimiter("") : Partition(userId, 4, waiting: 250));
    }

    public Lines Coming { get; } = new(128 << 20, MostOfAPlayer, LongestOnTheLine);
    public Lines Going { get; } = new(128 << 20, MostOfAPlayer, LongestOnTheLine);

    /// <summary>Waits for those before it, as the other two do.</summary>
    public Task<IDisposable> TakeIn(string userId, CancellationToken aborted) => Begin(_takingIn, userId, aborted);

    public Task<IDisposable> HandOut(string userId, CancellationToken aborted) => Begin(_handingOut, userId, aborted);

    public Task<IDisposable> DoUsual(string userId, CancellationToken aborted) => Begin(_usual, userId, aborted);

    public void Dispose() => _limiters.ForEach(limiter => limiter.Dispose());

    static async Task<IDisposable> Begin(PartitionedRateLimiter<string> limiter, string userId, CancellationToken aborted) =>
        await limiter.AcquireAsync(userId, 1, aborted) is { IsAcquired: true } lease ? lease : throw Refusal.Busy();

    // A chain leaves its links to others when it is disposed.
    PartitionedRateLimiter<string> Chain(int ofAPlayer, int ofAll, int waiting) => PartitionedRateLimiter.CreateChained(
        Limiter(userId => Partition(userId, ofAPlayer, waiting)), Limiter(_ => Partition("", ofAll, waiting)));

    PartitionedRateLimiter<string> Limiter(Func<string, RateLimitPartition<string>> partition)
    {
        _limiters.Add(PartitionedRateLimiter.Create(partition));
        return _limiters[^1];
    }

    static RateLimitPartition<string> Partition(string name, int atOnce, int waiting) =>
        RateLimitPartition.GetConcurrencyLimiter(name, _ => new() { PermitLimit = atOnce, QueueLimit = waiting });
}
