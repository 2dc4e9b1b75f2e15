namespace Brimvale.GameServer.Tests;

/// <summary>Calls that carry much keep others neither from the store nor from the line.</summary>
public sealed class HeavyCallTests
{
    /// <summary>How a call begins, how many of one player are worked on at once, and how many of twenty players.</summary>
    public static TheoryData<string, int, int> Kinds => new()
    {
        { nameof(HeavyCalls.TakeIn), 1, 2 },
        { nameof(HeavyCalls.HandOut), 2, 4 },
        { nameof(HeavyCalls.DoUsual), 4, 20 },
    };

    [Theory]
    [MemberData(nameof(Kinds))]
    public async Task CallsTakeTurns(string kind, int ofAPlayer, int ofAll)
    {
        using var heavy = new HeavyCalls();
        Func<string, CancellationToken, Task<IDisposable>> begin = kind switch
        {
            nameof(HeavyCalls.TakeIn) => heavy.TakeIn,
            nameof(HeavyCalls.HandOut) => heavy.HandOut,
            _ => heavy.DoUsual,
        };
        var own = Enumerable.Range(0, 20).Select(_ => begin("ann", default)).ToList();
        Assert.Equal(ofAPlayer, own.Count(call => call.IsCompleted));
        foreach (var call in own) (await call).Dispose();

        var all = Enumerable.Range(0, 20).Select(number => begin($"player {number}", default)).ToList();
        Assert.Equal(ofAll, all.Count(call => call.IsCompleted));
        foreach (var call in all) (await call).Dispose();
    }

    [Fact]
    public async Task ALineThatNeverEndsIsClosed()
    {
        var closed = new TaskCompletionSource();
        using var line = new Lines(mostBytes: 100, mostOfAPlayer: 100, longest: TimeSpan.Zero).Open("ann", 1, closed.SetResult);
        await closed.Task.WaitAsync(TimeSpan.FromMinutes(1));
    }
}
