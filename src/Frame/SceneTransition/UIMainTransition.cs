using Brimvale.Engine.Animation;
using Brimvale.Engine.Interface;

namespace Brimvale.Features.SceneTransition;

/// <summary>The usual overlay: a coloured screen across which a few figures run while the scenes change.</summary>
public sealed class UIMainTransition : Component, ISceneTransitionOverlay
{
    const float BLACK_FADE_IN_DELAY = 0.1f;
    const float BLACK_FADING_DURATION = 0.1f;
    const float SKELETONS_FADING_DURATION = 0.25f;

    CanvasGroup _blackScreen;
    CanvasGroup _figures;
    float _runOffDistance = 700;    // how far the figures get while they leave
    float _endDuration = 0.35f;

    public async Task<bool> ShowAsync()
    {
        Object.SetActive(true);
        World.Tweens.Kill(this);
        _blackScreen.BlocksRaycasts = true;
        _blackScreen.Alpha = _figures.Alpha = 0;
        foreach (var figure in GetComponentsInChildren<Character>()) figure.Play(ClipNames.Run);

        _ = Animate(BLACK_FADING_DURATION, Ease.Linear, share => _blackScreen.Alpha = share).After(BLACK_FADE_IN_DELAY);
        await Animate(SKELETONS_FADING_DURATION, Ease.EaseInCubic, share => ShowFigures(share, offset: (share - 1) * 80));
        return true;
    }

    public async Task HideAsync()
    {
        World.Tweens.Kill(this);

        // The frame after a scene's load is a long one, and would swallow the animation.
        await World.Scheduler.NextFrame(Lifetime);
        await World.Scheduler.NextFrame(Lifetime);
        _blackScreen.BlocksRaycasts = false;
        _ = Animate(_endDuration, Ease.EaseInCubic, share =>
        {
            _blackScreen.Alpha = 1 - share;
            ShowFigures(1 - share, share * _runOffDistance);
        }).OnComplete(() => Object.SetActive(false));
    }

    void ShowFigures(float alpha, float offset)
    {
        _figures.Alpha = alpha;
        _figures.Transform.LocalPosition = new(offset, 0);
    }

    Tween Animate(float seconds, Ease ease, Action<float> apply) =>
        World.Tweens.Over(seconds, apply).Eased(ease).InRealTime().BoundTo(this);
}
