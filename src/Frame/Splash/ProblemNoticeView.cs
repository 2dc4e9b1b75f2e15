/*
 * Shows a problem's text and detail, with a button to quit and, if the caller gave an action, one
 * to go on. Show can be called again on an open window and sets everything anew.
 */
using Brimvale.Engine.Interface;
using Brimvale.UI.Widgets;

namespace Brimvale.Core.SplashScreen;

/// <summary>The window of a <see cref="ProblemNotice"/>.</summary>
public sealed class ProblemNoticeView : Component
{
    UIWindow _window;
    Text _text;
    Text _detail;
    SceneObject _quitButton;
    UIButton _goOnButton;
    Action? _goOn;

    /// <summary>Good news: there is nothing to quit for.</summary>
    public bool IsSolved
    {
        set
        {
            _window.Title = value ? "problem.solved" : "problem.title";
            _goOnButton.Text = value ? "popup.ok" : "problem.goOn";
            _quitButton.SetActive(!value);
        }
    }

    public void Show(string textKey, string detail, Action? goOn, string goOnKey)
    {
        _text.Key = textKey;
        _detail.Value = detail;
        _detail.Object.SetActive(detail != "");
        _goOn = goOn;
        _goOnButton.Object.SetActive(goOn != null);
        // Has to come before the next line, because this setter writes the button's text too and
        // would overwrite goOnKey.
        IsSolved = false;
        _goOnButton.Text = goOnKey;
    }

    void BUTTON_Quit() => World.Application.Quit();

    void BUTTON_GoOn()
    {
        // Closes before the action runs, so a notice that the action opens isn't closed with it.
        Object.SetActive(false);
        Object.Destroy();
        _goOn?.Invoke();
    }
}
