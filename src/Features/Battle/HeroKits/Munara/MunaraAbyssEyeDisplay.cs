using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.HeroKits.Munara;

/// <summary>The Eye as it is seen: as large as its charges, with their number under it.</summary>
public sealed class MunaraAbyssEyeDisplay : Component
{
    const float ResizeSeconds = 0.5f;
    const float CloseSeconds = 0.25f;

    /// <summary>The part that grows; at a scale of zero the eye is gone.</summary>
    Transform _abyssEyeScalable;

    UnitNumber _textAmount;

    /// <summary>From the middle of the eye to its lower lid, at a scale of one.</summary>
    float _halfHeight;

    /// <summary>From the lid to the middle of the number.</summary>
    float _textGap;

    bool _isHidden;

    public float Size => _abyssEyeScalable.LocalScale.X;
    public string Text => _textAmount.Text;

    /// <summary>Opens it, whatever shrinking was under way.</summary>
    public void Show(int charges, int most)
    {
        _isHidden = false;
        UpdateTextAmount(charges, most);
        ScaleAccordingToAbsorb(charges, delay: 0);
    }

    /// <summary>Shrinks it away between two fights; it keeps its charges.</summary>
    public void Hide()
    {
        _isHidden = true;
        _textAmount.Text = "";
        Resize(0, ResizeSeconds).Eased(Ease.EaseInOutBack);
    }

    public void UpdateTextAmount(int charges, int most) => _textAmount.Text = charges > 0 && !_isHidden ? $"{charges}/{most}" : "";

    public void ScaleAccordingToAbsorb(int charges, float delay)
    {
        if (charges < 1) Resize(0, CloseSeconds).Eased(Ease.EaseInBack).After(delay);
        else Resize(Math.Min(0.85f + 0.3f * (charges - 1), 2.35f), ResizeSeconds).Eased(Ease.EaseInOutQuart).After(delay);
    }

    protected override void OnLateUpdate() => _textAmount.Transform.LocalPosition = new Vector2(0, -Size * _halfHeight - _textGap);

    Tween Resize(float size, float seconds)
    {
        World.Tweens.Kill(this);
        return World.Tweens.To(() => Size, value => _abyssEyeScalable.LocalScale = new Vector2(MathF.Max(value, 0)), size, seconds)
            .BoundTo(this);
    }
}
