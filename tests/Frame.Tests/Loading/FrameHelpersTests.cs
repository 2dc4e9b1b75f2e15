/*
 * Checks small helpers: version comparison, repeated warnings during a wait, object pooling, the
 * build history of a save and the sequence queue. xUnit makes a new instance for each test case
 * and disposes it afterwards, so no case sees another's _world. Tests that need time to pass
 * advance that world themselves with RunUntil, Run or Step.
 */
using Brimvale.Common.Data;
using Brimvale.Common.Utilities;
using Brimvale.Engine.Injection;
using Brimvale.Features.BuildInfo;
using Brimvale.Features.Pooling;
using Brimvale.Features.Sequence;
using Brimvale.Launcher.GameFlow.Signals;
using Brimvale.Launcher.GameFlow.UI;
using static Brimvale.Common.Utilities.VersionUtils.VersionComparisonResult;

namespace Brimvale.Frame.Tests;

public sealed class FrameHelpersTests : IDisposable
{
    readonly World _world = new();

    public void Dispose() => _world.Dispose();

    /// <summary>
    /// Parts compare as numbers, so 10 beats 2 in "1.10.0" against "1.2.9", and a missing fourth
    /// part counts as 0. Two parts, a leading blank or a part too large for an int are parsing
    /// errors, and A is reported first when both are bad.
    /// </summary>
    [Theory]
    [InlineData("1.3.0", "1.2.9", Higher)]
    [InlineData("1.2.9", "1.10.0", Lower)]
    [InlineData("1.2.3.4", "1.2.3", Higher)]
    [InlineData("1.2.3", "1.2.3.0", Equal)]
    [InlineData("1.2", "1.2.3", ParsingErrorOnVersionA)]
    [InlineData("", "x", ParsingErrorOnVersionA)]
    [InlineData("1.2.3", " 1.2.3", ParsingErrorOnVersionB)]
    [InlineData("1.2.3", "1.2.99999999999", ParsingErrorOnVersionB)]
    public void VersionsCompareByNumberAndOnlyWhenStrictlyWritten(string a, string b, VersionUtils.VersionComparisonResult expected) =>
        Assert.Equal(expected, VersionUtils.IsHigherVersionThan(a, b));

    [Fact]
    public void ALongWaitRepeatsItsWarning()
    {
        var tasks = new TasksUtilities(_world, new ThreadingUtilities());
        // With a limit of 1 second and a wait of 2.5, warnings fall due at about 1 and 2 seconds;
        // the wait ends before a third.
        _world.RunUntil(tasks.WarningWhile(() => _world.Clock.RealTime < 2.5, "slow", timeout: 1));
        Assert.Equal(["slow", "slow"], ((MemoryLog)_world.Log).Warnings);
    }

    [Fact]
    public void APoolReusesWhatCameBackOnceAndSkipsWhatWasDestroyed()
    {
        var catalog = ContentCatalog.Empty.With("templates/spark.xml", "<Object />");
        using var services = ProgramContainer.Create(_world, catalog);
        var (pool, spark) = (services.Create<SimplePool>(), catalog.Template("spark"));
        var (kept, lost) = (pool.Spawn(spark), pool.Spawn(spark));
        pool.Despawn(kept);
        // The second return must not put the same object into the pool twice, or both spawns below
        // would hand out kept.
        pool.Despawn(kept);
        pool.Despawn(lost);
        lost.Destroy();

        Assert.Same(kept, pool.Spawn(spark));
        Assert.DoesNotContain(pool.Spawn(spark), new[] { kept, lost });
    }

    [Fact]
    public void ASaveRemembersItsLastTenBuilds()
    {
        var data = new BuildInfoData();
        var repository = new BuildInfoRepository(InMemoryDataHandler.Create(), data);
        // Twelve updates, 1 to 11 and then 11 again: the repeat adds nothing and 1 drops out,
        // which leaves 2 to 11, oldest first.
        foreach (var build in Enumerable.Range(1, 11).Append(11)) repository.UpdateBuildData($"{build}");
        Assert.Equal(Enumerable.Range(2, 10).Select(build => $"{build}"), data.LastBuildHashes);
    }

    [Fact]
    public void AQueueSkipsFeaturesWithoutAHandlerWaitsForTheOthersAndCanBeBrokenOff()
    {
        var bus = new SignalBus();
        using var handler = new ResumeHandler(bus);
        handler.Initialize();
        var runner = new SequenceRunner();
        // No handler answers the offers trigger, so the queue has to pass over it to reach the
        // first resume trigger.
        runner.Add(new OpenOffersSequenceTrigger(bus));
        runner.AddRange([new OpenResumeBattleSequenceTrigger(bus), new OpenResumeBattleSequenceTrigger(bus)]);

        var queue = _world.Scheduler.Start(runner.Run());
        _world.Run(1);
        Assert.False(queue.IsDone);

        // The break is requested before the step completes, so the queue ends within one frame and
        // the second resume trigger never reaches the handler.
        handler.Runs[0].SetShouldBreakAfterComplete(true);
        handler.Runs[0].OnCompleted();
        _world.Step();
        Assert.True(queue.IsDone);
        Assert.Single(handler.Runs);
    }

    /// <summary>
    /// Records each run without completing it, which leaves the test to decide when a step ends.
    /// </summary>
    sealed class ResumeHandler(SignalBus bus)
        : SequenceSignalHandler<QueryOpenResumeBattleSequenceSignal, RunOpenResumeBattleSequenceSignal>(bus)
    {
        public List<RunOpenResumeBattleSequenceSignal> Runs { get; } = [];

        protected override bool ShouldRun => true;

        protected override void Run(RunOpenResumeBattleSequenceSignal signal) => Runs.Add(signal);
    }
}
