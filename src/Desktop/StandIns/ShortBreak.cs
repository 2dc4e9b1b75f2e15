/*
 * Brings the window in, then drives Count from one linear tween in real time, which passes it the
 * share of the break that is over. On completion the end sound plays, the group fades out before
 * the object is destroyed, and onEnd runs without waiting for that fade.
 */
using Brimvale.Common.Audio;
using Brimvale.Engine;
using Brimvale.Engine.Interface;
using Brimvale.UI.Widgets;

namespace Brimvale.Desktop.StandIns;

/// <summary>A few calm seconds in front of everything else, counted down on a bar.</summary>
public sealed class ShortBreak : Component
{
    const float FadeSeconds = 0.15f;

    float _seconds = 3;
    CanvasGroup _group;
    SceneObject _window;
    UIProgressBar _bar;
    string _tickSound;
    string _endSound;

    IAudioService _audio;
    int _secondsLeft;

    void Construct(IAudioService audio) => _audio = audio;

    public void Play(Action onEnd)
    {
        _group.Alpha = 0;
        _group.FadeTo(1, FadeSeconds);
        _window.JLandInScale(0.22f, 0.8f, Ease.EaseOutBack);
        // Fills the bar before the tween's first step; as _secondsLeft starts at 0, this also
        // plays the first tick.
        Count(0);
        World.Tweens.Over(_seconds, Count).Eased(Ease.Linear).InRealTime().BoundTo(this).OnComplete(() =>
        {
            _audio.PlaySfx(_endSound);
            _group.BlocksRaycasts = false;
            _group.FadeTo(0, FadeSeconds).OnComplete(Object.Destroy);
            onEnd();
        });
    }

    void Count(float share)
    {
        _bar.Amount = share;
        // Halfway through 3 seconds, 1.5 are left and show as 2; at the very end the minimum keeps
        // it at 1.
        var secondsLeft = Math.Max(1, (int)MathF.Ceiling(_seconds * (1 - share)));
        if (secondsLeft == _secondsLeft) return;
        _secondsLeft = secondsLeft;
        _bar.Value = secondsLeft.ToString();
        _audio.PlaySfx(_tickSound);
    }
}
