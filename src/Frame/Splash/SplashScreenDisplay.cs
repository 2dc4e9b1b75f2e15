/*
 * Fades a full-screen splash in and out and animates its emblem and name once at the start.
 * ShowAsync and HideAsync may overlap: they share the group's BlocksRaycasts, which also records
 * which of them was called last.
 */
using Brimvale.Engine.Interface;
using Brimvale.UI.Widgets;

namespace Brimvale.Core.SplashScreen;

/// <summary>Covers the screen while the game starts or reboots. The program holds the only one, above all scenes.</summary>
public sealed class SplashScreenDisplay : Component
{
    const float FADE_IN_DURATION = 0.5f;
    const float FADE_AWAY_DURATION = 0.4f;
    const int DEFAULT_SORT_ORDER = 29999;
    const int REBOOT_SORT_ORDER = 28999;

    Canvas _canvas;
    CanvasGroup _canvasGroup;
    SceneObject _emblem;
    SceneObject _name;

    public bool IsShown => Object.ActiveSelf;

    public void SetDefaultSortOrder() => _canvas.SortingOrder = DEFAULT_SORT_ORDER;

    /// <summary>Puts the splash under the scene transitions' overlays.</summary>
    public void SetRebootSortOrder() => _canvas.SortingOrder = REBOOT_SORT_ORDER;

    public async Task ShowAsync()
    {
        Object.SetActive(true);
        _canvasGroup.BlocksRaycasts = true;
        await _canvasGroup.Fade(0, 1, FADE_IN_DURATION).Eased(Ease.Linear);
    }

    public async Task HideAsync()
    {
        _canvasGroup.BlocksRaycasts = false;
        await _canvasGroup.Fade(1, 0, FADE_AWAY_DURATION).Eased(Ease.Linear);
        // If ShowAsync ran during the fade, the flag is true again and the splash has to stay
        // active.
        if (!_canvasGroup.BlocksRaycasts) Object.SetActive(false);
    }

    protected override void OnStarted()
    {
        // The emblem's place in the template is where it ends: it starts 60 away in Y and bounces
        // back within 0.45 seconds. The name's punch overlaps it, from 0.15 to 0.55 seconds.
        var rest = _emblem.Transform.LocalPosition;
        _emblem.Transform.LocalPosition = rest with { Y = rest.Y - 60 };
        World.Tweens.Sequence()
            .Then(_emblem.Transform.MoveLocalTo(rest, 0.45f).Eased(Ease.EaseOutBounce))
            .At(0.15f, _name.Transform.PunchScale(new(0.08f), 0.4f, vibrato: 1))
            .InRealTime();
    }
}
