/*
 * Shows one picture for a number of seconds and tells the callback given to Play whether it was
 * sat through. Play opens the overlay, then OnUpdate adds up the time until it is over; leaving
 * early or losing the scene answers false. The elapsed time is not reset, so each Play needs a
 * fresh view.
 */
using Brimvale.Common.Audio;
using Brimvale.Engine;
using Brimvale.Engine.Interface;
using Brimvale.UI.Widgets;

namespace Brimvale.Desktop.Outside;

/// <summary>A picture and its caption, counted down on a bar.</summary>
public sealed class ShortBreak : Overlay
{
    Image _picture;
    Text _caption;
    UIProgressBar _bar;

    /// <summary>What is shown only when there is something to earn.</summary>
    List<SceneObject> _rewardParts = [];

    string _tickSound;
    string _endSound;

    IAudioService? _audio;
    Action<bool> _onEnd;
    float _seconds;
    float _elapsed;
    int _secondsLeft;

    void Construct(IAudioService? audio = null) => _audio = audio;

    public void Play(BreakConfig.Picture picture, float seconds, bool hasReward, Action<bool> onEnd)
    {
        (_seconds, _onEnd) = (seconds, onEnd);
        _picture.Sprite = picture.Drawing;
        _caption.SetKey(picture.Caption.Key);
        foreach (var part in _rewardParts) part.SetActive(hasReward);
        Open();
        Count();
    }

    protected override void OnUpdate()
    {
        base.OnUpdate();
        // The base call may just have closed the break through the back button, and time must not
        // run on while it fades.
        if (!IsOpen) return;
        // Real time, since Open holds the game's clock.
        _elapsed += Clock.RealDeltaTime;
        Count();
        if (_elapsed < _seconds) return;
        _audio?.PlaySfx(_endSound);
        End(wasWatched: true);
    }

    protected override void OnBackPressed() => BUTTON_Leave();

    protected override void OnCutShort() => _onEnd(false);

    void BUTTON_Leave() => End(wasWatched: false);

    void End(bool wasWatched)
    {
        // Close is false once the break has closed, so a late click gives no second answer.
        if (Close()) _onEnd(wasWatched);
    }

    void Count()
    {
        _bar.Amount = Math.Min(1, _elapsed / _seconds);
        // Rounded up and kept at 1 or more: of 3 seconds, 0.4 elapsed shows 3, and 3.1 elapsed
        // shows 1, not 0.
        var secondsLeft = Math.Max(1, (int)MathF.Ceiling(_seconds - _elapsed));
        if (secondsLeft == _secondsLeft) return;
        _secondsLeft = secondsLeft;
        _bar.Value = secondsLeft.ToString();
        _audio?.PlaySfx(_tickSound);
    }
}
