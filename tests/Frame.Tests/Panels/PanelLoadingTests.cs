/*
 * Covers the time before a panel is visible: reading it ahead, and the spinner shown while it
 * loads. The second test swaps the asset service for SlowDisk, which keeps a panel loading until
 * the test lets it succeed or fail.
 */
using Brimvale.Common.Addressable;
using Brimvale.Engine.Injection;
using Brimvale.UI.Widgets;

namespace Brimvale.Frame.Tests.Panels;

public sealed class PanelLoadingTests
{
    [Fact]
    public void APanelThatIsReadAheadHearsOfItAndLeavesNothingBehind()
    {
        using var scene = new PanelWorld();
        scene.World.RunUntil(scene.Panels.WarmupAsync(scene.Container.Resolve<ContentCatalog>().Template("TrialBank")));
        scene.Settle();

        // No show or hide hook may appear, since warming up must not open the panel.
        Assert.Equal(["Bank prewarmed"], scene.Hooks);
        Assert.Empty(scene.World.FindAll<TrialBank>(includeInactive: true));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void TheWaiterTurnsWhileAPanelLoadsAndGoesHoweverThatEnds(bool fails)
    {
        var disk = new SlowDisk();
        using var scene = new PanelWorld(container => container.Rebind<IAddressableService>().FromInstance(disk));
        // Not waited for here: the task stays pending until Done is set, and Settle gives the
        // spinner time to appear.
        var opening = scene.Panels.OpenAsync<TrialBank>();
        scene.Settle();
        Assert.NotNull(scene.World.Find<UISpinner>());

        if (fails) disk.Done.SetException(new IOException());
        else disk.Done.SetResult();
        scene.World.RunUntil(() => opening.IsCompleted);

        Assert.Null(scene.World.Find<UISpinner>());
        // A failure must reach the caller through the task alone, for PanelWorld fails the test on
        // disposal if an error was logged.
        Assert.Equal((fails, !fails), (opening.Exception != null, scene.Panels.IsOpen<TrialBank>()));
    }

    /// <summary>
    /// Only instantiation waits for Done; loading a prefab answers at once with the template it was
    /// given.
    /// </summary>
    sealed class SlowDisk : IAddressableService
    {
        public TaskCompletionSource Done { get; } = new();

        public async Task<T?> InstantiateAsync<T>(IInstantiator instantiator, Template reference, SceneObject? parent = null)
            where T : class
        {
            await Done.Task;
            return instantiator.Instantiate<T>(reference, parent);
        }

        public Task<Template> LoadPrefabAsync(Template reference) => Task.FromResult(reference);

        public void Release(Template reference) { }
    }
}
