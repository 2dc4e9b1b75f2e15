using BenchmarkDotNet.Attributes;
using Brimvale.Testing;

namespace Brimvale.Benchmarks;

/// <summary>A drawn frame of the full board in each skin. The aim is the same as for the plain one: half a frame.</summary>
public class SkinBenchmarks
{
    readonly BoardBenchmarks _board = new() { GameSpeed = 1 };

    public static IEnumerable<string> Skins => BoardTable.SkinNames();

    [ParamsSource(nameof(Skins))]
    public string Skin { get; set; }

    [GlobalSetup]
    public void Open() => _board.Open();

    [IterationSetup]
    public void Fill() => _board.Fill(Skin);

    [Benchmark(OperationsPerInvoke = BoardBenchmarks.Frames)]
    public void FullBoardDrawn() => _board.FullBoardDrawn();

    [IterationCleanup]
    public void Clear() => _board.Clear();

    [GlobalCleanup]
    public void Close() => _board.Close();
}
