/*
 * Shows a lesson's message after a short delay and calls back when the player closes it. Show
 * keeps the callback and schedules the fade and the bubble's pop; the close button takes effect
 * only when the bubble is there.
 */
using Brimvale.Engine.Interface;
using Brimvale.UI.Widgets;

namespace Brimvale.UI.Pantheon;

/// <summary>Tells what the new recruit will do. A click anywhere closes it.</summary>
public sealed class UIPantheonArmoryTutorialMessageView : Component
{
    Text _messageText;
    SceneObject _bubble;
    string _messageTemplate = "league.barracks.lesson";

    /// <summary>The recruit lands on its plinth first.</summary>
    float _delay = 0.8f;

    Action? _onClosed;

    public void Show(string unitName, Action onClosed)
    {
        _onClosed = onClosed;
        _messageText.SetKey(_messageTemplate, unitName);
        _bubble.SetActive(false);
        var group = Object.EnsureCanvasGroup();
        group.Alpha = 0;
        group.FadeTo(1, seconds: 0.2f).After(_delay);
        World.Tweens.Call(_delay, () => _bubble.JShowScalePop()).InRealTime().BoundTo(this);
    }

    void BUTTON_OnCloseClick()
    {
        // An inactive bubble means the message has not appeared yet, so an early click cannot
        // close it unread.
        if (!_bubble.ActiveSelf) return;
        var onClosed = _onClosed;
        // Cleared before the call, so one Show gives at most one callback, and a new one stored by
        // the callback itself is not wiped.
        _onClosed = null;
        Object.SetActive(false);
        onClosed?.Invoke();
    }
}
