using System.Numerics;
using Brimvale.Engine.Interface;
using Brimvale.UI.Widgets;

namespace Brimvale.UI.FightPanel;

/// <summary>The small menu that grows out of the header's button and goes at Escape or any press beside it.</summary>
public sealed class UISettingsMenu : Component
{
    const float FadeSeconds = 0.15f;
    const float GrowSeconds = 0.3f;

    CanvasGroup _menu;
    Box _button;
    Action? _settingsClick, _mailClick, _profileClick;

    bool _isShown;

    protected override void OnCreated()
    {
        _menu.Alpha = 0;
        _menu.BlocksRaycasts = false;
        _menu.Transform.LocalScale = Vector2.Zero;
    }

    protected override void OnUpdate()
    {
        if (_isShown && World.Input.WasBackPressed) Show(false);
        if (!_isShown || !World.Input.WasPressed) return;

        // A press on the button is left to the button, or the menu would close and open again.
        var press = World.Input.PointerPosition;
        if (!_menu.GetComponent<Box>()!.ScreenRect.Contains(press) && !_button.ScreenRect.Contains(press)) Show(false);
    }

    void BUTTON_OnClick() => Show(!_isShown);

    void BUTTON_OnSettings() => Choose(_settingsClick);

    void BUTTON_OnMail() => Choose(_mailClick);

    void BUTTON_OnProfile() => Choose(_profileClick);

    void Choose(Action? entry)
    {
        Show(false);
        entry?.Invoke();
    }

    void Show(bool isShown)
    {
        _isShown = _menu.BlocksRaycasts = isShown;

        // While it grows, its rows slide under the pointer, and a click could meet the wrong one.
        _menu.Interactable = false;
        _menu.FadeTo(isShown ? 1 : 0, FadeSeconds);
        _menu.Transform.KillTweens();
        _menu.Transform.ScaleTo(isShown ? 1 : 0, isShown ? GrowSeconds : FadeSeconds)
            .Eased(isShown ? Ease.EaseOutBack : Ease.EaseInBack).InRealTime().OnComplete(() => _menu.Interactable = isShown);
    }
}
