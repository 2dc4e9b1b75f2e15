using Brimvale.Engine.Effects;

namespace Brimvale.UI.Widgets;

/// <summary>A number that counts from the value it shows to its new one.</summary>
public abstract class UIAnimatedValueDisplayBase : Component
{
    protected const float CountSeconds = 0.5f;

    public ParticleEmitter? IncreaseParticles;
    public ParticleEmitter? DecreaseParticles;

    protected BigFloat _currentDisplayValue;
    Tween? _tweener;

    public virtual void UpdateAndAnimate()
    {
        var (from, to) = (_currentDisplayValue, GetCurrentValue());

        // Also when the value is back at what is shown: the running count would carry it away again.
        _tweener?.Kill();
        if (to == from) return;
        _tweener = World.Tweens.Over(CountSeconds, share => Show(share >= 1 ? to : BigFloat.Lerp(from, to, share)))
            .InRealTime()
            .BoundTo(this);
        (to > from ? IncreaseParticles : DecreaseParticles)?.Play();
        OnCountStarted();
    }

    public void UpdateImmediately()
    {
        _tweener?.Kill();
        Show(GetCurrentValue());
    }

    /// <summary>The value that the widget should show now.</summary>
    protected abstract BigFloat GetCurrentValue();

    /// <summary>Writes <see cref="_currentDisplayValue"/> to the screen.</summary>
    protected abstract void DisplayCurrentDisplayValue();

    protected virtual void OnCountStarted() { }

    void Show(BigFloat value)
    {
        _currentDisplayValue = value;
        DisplayCurrentDisplayValue();
    }
}
