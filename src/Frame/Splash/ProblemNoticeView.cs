using Brimvale.Engine.Interface;

namespace Brimvale.Core.SplashScreen;

/// <summary>The window of a <see cref="ProblemNotice"/>.</summary>
public sealed class ProblemNoticeView : Component
{
    Text _text;
    Text _detail;
    SceneObject _goOnButton;
    Action? _goOn;

    public void Show(string textKey, string detail, Action? goOn)
    {
        _text.Key = textKey;
        _detail.Value = detail;
        _goOn = goOn;
        _goOnButton.SetActive(goOn != null);
    }

    void BUTTON_Quit() => World.Application.Quit();

    void BUTTON_GoOn()
    {
        Object.SetActive(false);
        Object.Destroy();
        _goOn?.Invoke();
    }
}
