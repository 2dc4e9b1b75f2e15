/*
 * Runs a WarmupPipeline over scripted steps, with the test class itself as the loading screen that
 * records what is shown. Steps set their own Progress, and the pipeline turns it into one overall
 * value by weight.
 */
using Brimvale.Features.Loading;

namespace Brimvale.Frame.Tests;

public sealed class WarmupPipelineTests : ILoadingScreen, IDisposable
{
    readonly World _world = new();
    readonly List<float> _progress = [];
    bool _isComplete;

    public void Dispose() => _world.Dispose();

    [Fact]
    public void TheBarShowsWeightedSharesAndNeverGoesBack()
    {
        // The weights add up to 4. The first step gives 0.8 × 1/4 = 0.2; its 0.3 would be 0.075,
        // so the bar stays; its end gives 0.25. The second adds 0.5 × 3/4 for 0.625, and its 7 is
        // capped at 1.
        Run(new Step(_world, weight: 1, 0.8f, 0.3f), new Step(_world, weight: 3, 0.5f, 7));

        Assert.Equal([0.2f, 0.25f, 0.625f, 1], _progress.Distinct());
        Assert.True(_isComplete);
    }

    [Fact]
    public void AFailingStepStopsTheStart()
    {
        var later = new Step(_world, weight: 1, 1);
        // The step's own exception type has to come through Run and RunUntil, because
        // Assert.Throws accepts no wrapper such as AggregateException.
        Assert.Throws<IOException>(() => Run(new Step(_world, weight: 1) { Fails = true }, later));

        Assert.Equal(0, later.Progress);
        Assert.False(_isComplete);
    }

    void ILoadingScreen.SetStep(string name, int index, int total) { }
    void ILoadingScreen.SetProgress(float progress) => _progress.Add(progress);
    void ILoadingScreen.Complete() => _isComplete = true;

    void Run(params IWarmupStep[] steps) => _world.RunUntil(new WarmupPipeline(steps, this, _world, notice: null!).Run());

    sealed class Step(World world, float weight, params float[] reports) : IWarmupStep, IWeightedWarmupStep
    {
        public string Name => "step";
        public float Weight => weight;
        public float Progress { get; private set; }
        public bool Fails { get; init; }

        public async Task ExecuteAsync()
        {
            if (Fails) throw new IOException();
            foreach (var report in reports)
            {
                Progress = report;
                // Holds each report for a tenth of a second, so that the pipeline can read it
                // before the next one replaces it.
                await world.Scheduler.RealDelay(0.1f);
            }
        }
    }
}
