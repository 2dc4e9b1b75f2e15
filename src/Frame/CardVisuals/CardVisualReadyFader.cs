using Brimvale.Engine.Interface;
using Brimvale.UI.Widgets;

namespace Brimvale.UI.Cards;

/// <summary>Keeps a card out of sight while it is put together, and fades it in when it is whole.</summary>
public sealed class CardVisualReadyFader : Component
{
    float _fadeDurationSeconds = 0.25f;
    float _hiddenAlpha;

    /// <summary>Fades in whenever the object is switched on, ready or not.</summary>
    bool _showOnEnable;

    bool _isReady;

    CanvasGroup Group => Object.GetOrAddComponent<CanvasGroup>();

    public void MarkLoading()
    {
        _isReady = false;
        SetHiddenImmediate();
    }

    public void Reveal()
    {
        _isReady = true;
        if (_fadeDurationSeconds > 0) Group.FadeTo(1, _fadeDurationSeconds);
        else SetAlpha(1);
    }

    public void SetReadyImmediate()
    {
        _isReady = true;
        SetAlpha(1);
    }

    public void SetHiddenImmediate() => SetAlpha(_hiddenAlpha);

    protected override void OnEnabled()
    {
        if (_showOnEnable) Reveal();
        else if (!_isReady) SetHiddenImmediate();
    }

    void SetAlpha(float alpha)
    {
        World.Tweens.Kill(Group);
        Group.Alpha = alpha;
    }
}
