/*
 * Polls the running step every frame for its name and progress and passes both to the loading
 * screen. The overall value is the weight of the finished steps plus the running step's share,
 * divided by the total weight. A step that throws ends the run before Complete is called, and the
 * task given to the notice fails.
 */
using Brimvale.Core.SplashScreen;
using Brimvale.Engine.Injection;

namespace Brimvale.Features.Loading;

/// <summary>Runs the start-up's steps one after another and shows their weighted progress, which never goes backwards.</summary>
public sealed class WarmupPipeline(IReadOnlyList<IWarmupStep> steps, ILoadingScreen loadingScreen, World world, ProblemNotice notice)
    : IInitializable
{
    const float DEFAULT_WEIGHT = 1;

    public void Initialize() => notice.Watch(Run());

    public async Task Run()
    {
        // A sum of zero, as with an empty list, becomes 1 to keep the division valid.
        var totalWeight = steps.Sum(GetWeight) is > 0 and var sum ? sum : 1;
        var completedWeight = 0f;
        var lastGlobalProgress = 0f;
        foreach (var (i, step) in steps.Index())
        {
            var name = step.Name;
            loadingScreen.SetStep(name, i, steps.Count);
            Log($"Execute loading step={name}");
            var startedAt = world.Clock.RealTime;

            // A step may do all its work in one go: let its name be drawn first.
            await world.Scheduler.NextFrame();
            var task = step.ExecuteAsync();
            while (!task.IsCompleted)
            {
                if (step.Name != name) loadingScreen.SetStep(name = step.Name, i, steps.Count);
                // With weights 0.15, 0.1, 0.25 and 0.6 the total is 1.1, so the third step at half
                // gives (0.25 + 0.125) / 1.1, about 0.34.
                Report(completedWeight + Maths.Clamp01(step.Progress) * GetWeight(step));
                await world.Scheduler.NextFrame();
            }
            // The task is already finished; awaiting it rethrows the step's failure.
            await task;
            Report(completedWeight += GetWeight(step));
            Log($"Loading step={step.GetType().Name} ({step.Name}) finished in {(float)(world.Clock.RealTime - startedAt)}");
        }
        loadingScreen.Complete();

        void Report(float weight) => loadingScreen.SetProgress(lastGlobalProgress = MathF.Max(lastGlobalProgress, weight / totalWeight));
    }

    static float GetWeight(IWarmupStep step) => (step as IWeightedWarmupStep)?.Weight ?? DEFAULT_WEIGHT;

    void Log(string message) => world.Log.Info($"<color=#ee6002>[<b>WarmupPipeline</b>] {message}</color>");
}
