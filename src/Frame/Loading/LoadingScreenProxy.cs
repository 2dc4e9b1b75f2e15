namespace Brimvale.Features.Loading;

/// <summary>Stands between the pipeline and the loading screen, which comes and goes; calls without a screen are dropped.</summary>
public sealed class LoadingScreenProxy : ILoadingScreen
{
    PreloaderPanel? _current;

    public void Register(PreloaderPanel screen) => _current = screen;

    public void Unregister(PreloaderPanel screen)
    {
        if (_current == screen) _current = null;
    }

    public void SetStep(string name, int index, int total) => _current?.SetStep(name, index, total);
    public void SetProgress(float progress) => _current?.SetProgress(progress);
    public void Complete() => _current?.Complete();
}
