/*
 * Shows an amount of sand as an icon and a number within one group. UpdateSandStackAmount sets the
 * number, fades the icon and enlarges both, and OnUpdate shrinks them back frame by frame.
 * ToggleUI fades the whole group independently, so a hidden counter still keeps its amount up to
 * date.
 */
using Brimvale.Engine.Drawing;
using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.HeroKits.Rickie;

/// <summary>A heap of sand and its number; both pop at every change, and go when there is no sand.</summary>
public sealed class RickieSandJugUI : Component
{
    const float IconFadeSeconds = 0.2f;
    const float GroupFadeSeconds = 0.15f;

    SpriteRenderer _sandStackIcon;
    SortingGroup _canvasGroup;
    UnitNumber _text;

    /// <summary>How fast a pop shrinks back.</summary>
    float _downScaleSpeed = 4;

    /// <summary>
    /// Differs from 0, so that a first update with no sand still gets past the equality check and
    /// clears the text and icon.
    /// </summary>
    int _currentStacksAmount = -1;

    /// <summary>The number that the player sees here; empty for none.</summary>
    public string Shown => _canvasGroup.Alpha > 0 && Object.ActiveInHierarchy ? _text.Text : "";

    public void UpdateSandStackAmount(int stackAmount)
    {
        if (stackAmount == _currentStacksAmount) return;

        var isGain = stackAmount > _currentStacksAmount;
        _currentStacksAmount = stackAmount;
        _text.Text = stackAmount < 1 ? "" : $"{stackAmount}";
        ToggleSandStacksImage(stackAmount > 0);
        // At zero the number is emptied at once while the icon fades out, so there is nothing to
        // pop.
        if (stackAmount < 1) return;

        _sandStackIcon.Transform.LocalScale = new Vector2(isGain ? 1.35f : 1.5f);
        _text.Transform.LocalScale = new Vector2(isGain ? 1.6f : 2);
    }

    public void ToggleUI(bool active)
    {
        World.Tweens.Kill(this);
        World.Tweens.To(() => _canvasGroup.Alpha, alpha => _canvasGroup.Alpha = alpha, active ? 1 : 0, GroupFadeSeconds).BoundTo(this);
    }

    protected override void OnUpdate()
    {
        // The share of the remaining way covered in this frame. At speed 4 and 0.05 seconds it is
        // 0.2, which takes a scale of 2 to 1.8. The clamp keeps a frame longer than 0.25 seconds
        // from overshooting the normal size.
        var share = Maths.Clamp01(Clock.DeltaTime * _downScaleSpeed);
        _sandStackIcon.Transform.LocalScale = Vector2.Lerp(_sandStackIcon.Transform.LocalScale, Vector2.One, share);
        _text.Transform.LocalScale = Vector2.Lerp(_text.Transform.LocalScale, Vector2.One, share);
    }

    void ToggleSandStacksImage(bool active)
    {
        // Bound to the icon and not to this component, so that ToggleUI, which kills the tweens of
        // this component, leaves the icon's fade running.
        World.Tweens.Kill(_sandStackIcon);
        World.Tweens.To(() => _sandStackIcon.Alpha, alpha => _sandStackIcon.Alpha = alpha, active ? 1 : 0, IconFadeSeconds)
            .BoundTo(_sandStackIcon);
    }
}
