using Brimvale.Desktop;
using Brimvale.Engine.Definitions;
using Zarnok.Live;
using Zarnok.Live.Offers;
using Zarnok.Live.Sample;

namespace Brimvale.Screens.Tests.Sample;

/// <summary>The publisher's sample, started as with its switch, on a Monday at noon. Two with one folder play a restart.</summary>
sealed class SampleRun : IDisposable
{
    /// <param name="offers">In place of the sample's own document.</param>
    public SampleRun(string? folder = null, int seed = 1, string? offers = null)
    {
        Game = new TestGame(seed, folder, services =>
        {
            services.BindInstance(LaunchOptions.Read(["--sample"], isDevelopmentBuild: true));
            if (offers != null) services.Resolve<DefinitionLibrary>().Get<OffersConfigSO>("live-sample-offers").CacheOffersData(offers);
        }).Loaded();
        Game.RunUntil(() => Kestrova.IsInitialized);
        Run(0.2f);
    }

    public TestGame Game { get; }

    public Kestrova Kestrova => Game.Get<Kestrova>();

    public InventorySystem Inventory => Game.Get<InventorySystem>();

    public List<string> Texts => Game.Player.VisibleTexts;

    public int Has(string item) => Inventory.GetItemAmount(item);

    public T Feature<T>(string id) where T : IFeature => (T)Kestrova.FeatureClient.GetFeatureById(id)!;

    public bool Sees(string name) => Game.Player.Sees(name);

    public void Press(params string[] names)
    {
        foreach (var name in names)
        {
            Game.Player.PressWhenReady(name, withinSeconds: 10);
            Run(1.1f);
        }
    }

    public void Run(float seconds)
    {
        Game.World.Run(seconds);
        Game.ThrowOnErrors();
    }

    /// <summary>The ad network answers from another thread, so this is bounded by the wall clock.</summary>
    public void WatchBreak(string button)
    {
        Game.World.RunUntil(Game.World.Scheduler.Until(() => Game.Get<Zarnok.Pemberkit>().IsRewardedVideoAvailable(showLogs: false)));
        Press(button);
        Game.World.RunUntil(Game.World.Scheduler.Until(() => !Sees("loading")));
        Run(1.1f);
    }

    public void Look(string name)
    {
        Game.World.Snap($"sample-{name}");
        Assert.Empty(Game.Player.OverflowingTexts);
    }

    public void Dispose() => Game.Dispose();
}
