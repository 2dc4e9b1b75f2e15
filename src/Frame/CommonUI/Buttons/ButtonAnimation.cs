using Brimvale.Engine.Interface;

namespace Brimvale.UI.Widgets;

/// <summary>Scales further objects while a button is pressed, and lets code play a press.</summary>
public sealed class ButtonAnimation : Component, IPressListener
{
    /// <summary>The button on the same object unless set.</summary>
    Button? _button;

    bool _scaleSelf = true;
    List<SceneObject> _additionalObjects = [];
    float _scaleIn = 0.94f;
    float _scaleInDuration = 0.06f;
    Ease _scaleInEase = Ease.EaseOutQuad;
    float _scaleOutDuration = 0.14f;
    Ease _scaleOutEase = Ease.EaseOutBack;
    TweenSequence? _running;
    bool _isDown;

    public void PlayAnimation() => Scale(_scaleIn, _scaleInDuration, _scaleInEase).OnComplete(ScaleOut);

    public TweenSequence Scale(float targetScale, float duration, Ease ease)
    {
        _running?.Kill();
        _running = World.Tweens.Sequence();
        _running.InRealTime().BoundTo(this);
        foreach (var target in _scaleSelf ? _additionalObjects.Prepend(Object) : _additionalObjects)
        {
            target.Transform.KillTweens(complete: true);
            _running.At(0, target.Transform.ScaleTo(targetScale, duration).Eased(ease));
        }

        return _running;
    }

    void IPressListener.OnPressed(PointerState pointer)
    {
        _isDown = _button is { AcceptsInput: true };
        if (_isDown) Scale(_scaleIn, _scaleInDuration, _scaleInEase);
    }

    // Also when the button was switched off under the finger: it would stay small.
    void IPressListener.OnPressEnded(PointerState pointer)
    {
        if (_isDown) ScaleOut();
        _isDown = false;
    }

    protected override void OnCreated()
    {
        _button ??= GetComponent<Button>();
        if (_scaleSelf && _button is UIButton dressed) dressed.Springs = false;
    }

    void ScaleOut() => Scale(1, _scaleOutDuration, _scaleOutEase);
}
