using System.Collections.Concurrent;
using System.Diagnostics;
using BackendHttp;

namespace Brimvale.Crowd;

/// <summary>How long calls took, and which of them got no answer.</summary>
sealed class Meter
{
    readonly ConcurrentQueue<(string Kind, double Milliseconds, string? Failure)> _calls = [];
    readonly Stopwatch _running = Stopwatch.StartNew();

    /// <summary>Answers null when the call failed: it may have counted all the same.</summary>
    public async Task<T?> Time<T>(string kind, Task<T> call) where T : class
    {
        var began = Stopwatch.GetTimestamp();
        string? failure = null;
        try
        {
            return await call;
        }
        catch (Exception error)
        {
            failure = error is ApiResponseException refusal ? $"{refusal.StatusCode} {refusal.Message}" : error.GetType().Name;
            return null;
        }
        finally
        {
            _calls.Enqueue((kind, Stopwatch.GetElapsedTime(began).TotalMilliseconds, failure));
        }
    }

    /// <summary>Forgets what was before.</summary>
    public void Restart()
    {
        _calls.Clear();
        _running.Restart();
    }

    /// <summary>Of all that was timed since the last restart.</summary>
    public Figures Read()
    {
        var seconds = _running.Elapsed.TotalSeconds;
        var calls = _calls.ToList();
        return new Figures(
            [
                .. calls.GroupBy(call => call.Kind).Select(group => Row(group.Key, [.. group], seconds))
                    .OrderByDescending(row => row.Calls),
                Row("all", calls, seconds),
            ],
            [.. calls.Where(call => call.Failure != null).CountBy(call => $"{call.Kind}: {call.Failure}")]);
    }

    static FigureRow Row(string kind, List<(string Kind, double Milliseconds, string? Failure)> calls, double seconds)
    {
        var times = calls.Select(call => call.Milliseconds).Order().ToList();
        return new(kind, calls.Count, calls.Count / seconds, At(0.5), At(0.99), calls.Count(call => call.Failure != null));

        double At(double share) => times.Count == 0 ? 0 : times[(int)((times.Count - 1) * share)];
    }
}

/// <param name="Rows">The most frequent kind first, and all together last.</param>
/// <param name="Failures">With how often each came.</param>
sealed record Figures(List<FigureRow> Rows, List<KeyValuePair<string, int>> Failures)
{
    public FigureRow All => Rows[^1];

    public void Print()
    {
        Console.WriteLine($"{"",-18}{"calls",9}{"a second",10}{"50% ms",9}{"99% ms",9}{"errors",8}");
        foreach (var row in Rows)
            Console.WriteLine($"{row.Kind,-18}{row.Calls,9:N0}{row.ASecond,10:N0}{row.Middle,9:N1}{row.Slowest,9:N1}{row.Errors,8:N0}");
        foreach (var (failure, count) in Failures.OrderByDescending(failure => failure.Value).Take(10))
            Console.WriteLine($"  {count:N0} x {failure}");
    }
}

/// <param name="Middle">Half of the calls were quicker, in milliseconds.</param>
/// <param name="Slowest">99 of 100 calls were quicker.</param>
sealed record FigureRow(string Kind, int Calls, double ASecond, double Middle, double Slowest, int Errors);
