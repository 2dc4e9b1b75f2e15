using Brimvale.Engine.Drawing;
using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.HeroKits.Zoriv;

/// <summary>The heap of bones where a skeleton fell, with the mark over it if it is going to get up.</summary>
public sealed class ZorivFallenSkeletonBehaviour : Component
{
    /// <summary>The skeleton takes about that long to fall apart.</summary>
    const float AppearDelay = 0.4f;

    const float AppearSeconds = 0.2f;
    const float RattleSeconds = 0.75f;
    const float FadeSeconds = 0.1f;

    SpriteRenderer _heap;
    HUDStatusEffectBehaviour _effectIcon;
    string _icon = "zo-status-rise";

    /// <summary>Who gets up from it.</summary>
    public ZorivSkeletonSummoner Kind { get; private set; }

    public int StacksCount { get; private set; }

    public void Show(ZorivSkeletonSummoner kind, int facing, int stacksCount)
    {
        Kind = kind;
        _heap.FlipX = facing < 0;
        SetStatusEffectAmount(stacksCount);
        Transform.LocalScale = Vector2.Zero;
        Transform.ScaleTo(1, AppearSeconds).Eased(Ease.EaseOutBack).After(AppearDelay);
    }

    public void SetStatusEffectAmount(int stacksCount)
    {
        StacksCount = stacksCount;
        _effectIcon.Object.SetActive(stacksCount > 0);
        _effectIcon.Initialize(_icon, stacksCount, EffectPolarity.Positive, isVisible: stacksCount > 1);
    }

    /// <summary>It rattles, fades and is gone.</summary>
    public void PlayReviveAnimation()
    {
        _effectIcon.Object.SetActive(false);
        _heap.Transform.PunchRotation(16, RattleSeconds, vibrato: 18);
        World.Tweens.Between(1, 0, FadeSeconds, alpha => _heap.Alpha = alpha).After(RattleSeconds).BoundTo(this).OnComplete(Object.Destroy);
    }
}
