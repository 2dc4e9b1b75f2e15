using Brimvale.Engine.Interface;
using Brimvale.UI.Widgets;

namespace Brimvale.UI.Pantheon;

/// <summary>Tells what the new recruit will do. A click anywhere closes it.</summary>
public sealed class UIPantheonArmoryTutorialMessageView : Component
{
    Text _messageText;
    SceneObject _bubble;
    string _messageTemplate = "league.barracks.lesson";

    Action? _onClosed;

    public void Show(string unitName, Action onClosed)
    {
        _onClosed = onClosed;
        _messageText.SetKey(_messageTemplate, unitName);
        Object.SetActive(true);
        _bubble.JShowScalePop();
    }

    void BUTTON_OnCloseClick()
    {
        var onClosed = _onClosed;
        _onClosed = null;
        Object.SetActive(false);
        onClosed?.Invoke();
    }
}
