using System.Numerics;

namespace Brimvale.UI.CardUpgrades;

/// <summary>Lets a card grow out of the place in a list where it was clicked.</summary>
public sealed class UIHeroSkillCardsAnimationParent : Component
{
    float _seconds = 0.25f;
    float _startScale = 0.45f;

    public void PlayAnimation(Vector2 start, Action onComplete)
    {
        World.Interface.UpdateLayout();
        (Transform.Position, Transform.LocalScale) = (start, new Vector2(_startScale));
        Transform.ScaleTo(1, _seconds).Eased(Ease.EaseOutCubic).InRealTime();
        Transform.MoveLocalTo(Vector2.Zero, _seconds).Eased(Ease.EaseOutCubic).InRealTime().OnComplete(onComplete);
    }
}
