/*
 * Builds the SDK in a World of its own and takes it down again. Bindings passed by the caller go
 * in first, and the defaults for consent and attribution fill only what is still unbound. The
 * container starts after the installers have run, and Dispose quits the application before it
 * releases services and world.
 */
using Brimvale.Engine;
using Brimvale.Engine.Injection;
using Brimvale.Engine.Storage;
using Zarnok;
using Zarnok.Analytics;
using Zarnok.Privacy;

namespace Brimvale.PublisherSdk.Tests;

/// <summary>The SDK alone in a world. Give two the same folder to play a restart.</summary>
public sealed class SdkScene : IDisposable
{
    /// <param name="bind">Puts something behind the seams.</param>
    public SdkScene(Action<Container>? bind = null, string? dataFolder = null)
    {
        World = new World(Log);
        Services = ProgramContainer.Create(World, dataFolder: dataFolder is null ? null : new DataFolder(dataFolder));
        bind?.Invoke(Services);
        Services.Bind<IConsentPlatform>().To<GivenConsent>().IfNotBound();
        Services.Bind<IAttribution>().FromInstance(Answering.As<IAttribution>((_, _) => null)).IfNotBound();
        Services.Install<AnalyticsInstaller>();
        Services.Install<PemberkitInstaller>();
        Services.Start();
        Get<PemberkitBehaviour>().Start();
    }

    public MemoryLog Log { get; } = new();
    public World World { get; }
    public Container Services { get; }

    public T Get<T>() where T : notnull => Services.Resolve<T>();

    public void Dispose()
    {
        // A test may have opened another scene since, so this world is made current before it
        // quits.
        World.MakeCurrent();
        World.Application.Quit();
        Services.Dispose();
        World.Dispose();
    }

    sealed class GivenConsent : IConsentPlatform
    {
        /// <summary>
        /// Consents at once and in full, so start-up does not wait for a dialog.
        /// </summary>
        public void RequestConsent(Action<GdprConsent> onConsent) => onConsent(new GdprConsent(true, true, true));
        public void ShowSettings(Action? onClosed) => onClosed?.Invoke();
    }
}
