/*
 * Steps an image through a list of drawings on real time, keeping a fractional frame number that
 * wraps at the end. Stopping leaves the current drawing in place.
 */
using Brimvale.Engine.Interface;

namespace Brimvale.UI.Widgets;

/// <summary>Shows drawings in turn, to let a star or a coin spin.</summary>
public sealed class CoinSpriteAnimator : Component
{
    List<string> _frames = [];
    float _framesPerSecond = 16;
    bool _playOnEnable = true;

    /// <summary>So that many of them don't spin in step.</summary>
    bool _randomizeStartFrame = true;

    Image _image;
    float _frame;
    bool _isPlaying;

    public void StartAnimation()
    {
        _isPlaying = _frames.Count > 0;
        // The start depends on the id alone: id 3 with 10 frames gives 0.854 * 10, so frame 8.
        if (_isPlaying) Show(_randomizeStartFrame ? MathF.Floor(Object.Id * 0.618f % 1 * _frames.Count) : 0);
    }

    public void StopAnimation() => _isPlaying = false;

    public void SetSpeed(float framesPerSecond)
    {
        // A negative speed would take the frame number below zero and out of the list.
        if (framesPerSecond > 0) _framesPerSecond = framesPerSecond;
    }

    protected override void OnEnabled()
    {
        if (_playOnEnable) StartAnimation();
    }

    protected override void OnUpdate()
    {
        if (_isPlaying) Show(_frame + Clock.RealDeltaTime * _framesPerSecond);
    }

    void Show(float frame)
    {
        _frame = frame % _frames.Count;
        _image.Sprite = _frames[(int)_frame];
    }
}
