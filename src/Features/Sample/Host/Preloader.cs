/*
 * Subscribes to the SDK's init event on start. When it fires, the scene named in _nextScene is
 * loaded and then the splash screen is hidden, so the splash covers the whole load.
 */
using Brimvale.Core.SplashScreen;
using Brimvale.Engine.Scenes;

namespace Zarnok.Live.Sample;

/// <summary>Waits for the publisher's SDK, and then loads the sample's scene.</summary>
public sealed class Preloader : Component
{
    string _nextScene;

    Pemberkit _pemberkit;
    SceneLoader _scenes;
    SplashScreenDisplay _splash;
    ProblemNotice _notice;

    protected override void OnStarted() => _pemberkit.SubscribeOnInitFinishedEvent(OnPemberkitInitialized);

    void Construct(Pemberkit pemberkit, SceneLoader scenes, SplashScreenDisplay splash, ProblemNotice notice) =>
        (_pemberkit, _scenes, _splash, _notice) = (pemberkit, scenes, splash, notice);

    /// <summary>
    /// The scene is loaded whatever the result says, and the running task goes to the notice
    /// because a callback can't await it.
    /// </summary>
    void OnPemberkitInitialized(PemberkitInitCallbackResult result) => _notice.Watch(LoadNextScene());

    async Task LoadNextScene()
    {
        await _scenes.LoadAsync(_nextScene);
        await _splash.HideAsync();
    }
}
