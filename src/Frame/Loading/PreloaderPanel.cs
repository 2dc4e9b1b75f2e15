/*
 * Shows the progress and the current step, which reach it from WarmupPipeline through
 * LoadingScreenProxy. SetProgress only sets a target, and OnUpdate moves the bar towards it frame
 * by frame, so that jumps look smooth. Complete fills the bar, fades the panel out and destroys
 * it.
 */
using Brimvale.Core.SplashScreen;
using Brimvale.Engine.Interface;
using Brimvale.UI.Widgets;

namespace Brimvale.Features.Loading;

/// <summary>The bar and the step line over the splash screen.</summary>
public sealed class PreloaderPanel : Component
{
    const float FADE_AWAY_DURATION = 0.2f;
    /// <summary>
    /// At this speed an empty bar takes half a second to fill.
    /// </summary>
    const float BarsPerSecond = 2;
    /// <summary>
    /// Sets the final speed to 1 / 0.15, about 6.7 bars per second, so even an empty bar can fill
    /// before the delayed fade begins.
    /// </summary>
    const float LastFillSeconds = 0.15f;

    UIProgressBar _slider;
    Text _preloaderText;
    CanvasGroup _canvasGroup;
    LoadingScreenProxy _loadingScreenProxy;
    SplashScreenDisplay _splashScreen;
    float _displayedProgress;
    float _barsPerSecond = BarsPerSecond;

    void Construct(LoadingScreenProxy loadingScreenProxy, SplashScreenDisplay splashScreen) =>
        (_loadingScreenProxy, _splashScreen) = (loadingScreenProxy, splashScreen);

    /// <summary>
    /// The index counts from zero: 0 of 4 shows as "(1/4)".
    /// </summary>
    public void SetStep(string stepName, int index, int total) =>
        _preloaderText.Value = $"{World.Interface.Texts?.Lookup(stepName) ?? stepName} ({index + 1}/{total})";

    public void SetProgress(float progress) => _displayedProgress = Maths.Clamp01(progress);

    public void Complete() => FadeAway().LogFailure("An exception occured while completing the loading: ");

    // Registers before the scene's services start, or the first step's line would be lost.
    protected override void OnCreated() => _loadingScreenProxy.Register(this);

    protected override void OnUpdate() =>
        _slider.Amount = Maths.MoveTowards(_slider.Amount, _displayedProgress, _barsPerSecond * Clock.RealDeltaTime);

    async Task FadeAway()
    {
        try
        {
            (_displayedProgress, _barsPerSecond) = (1, 1 / LastFillSeconds);
            // From here on, calls through the proxy no longer reach this panel.
            _loadingScreenProxy.Unregister(this);
            _splashScreen.HideAsync().LogFailure();
            await _canvasGroup.Fade(1, 0, FADE_AWAY_DURATION).After(LastFillSeconds).Eased(Ease.Linear);
        }
        finally
        {
            // Runs even if the fade fails, or the panel would stay over the game.
            Object.Destroy();
        }
    }
}
