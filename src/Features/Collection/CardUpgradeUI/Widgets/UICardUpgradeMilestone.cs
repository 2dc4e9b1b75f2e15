using System.Numerics;
using Brimvale.Engine.Interface;

namespace Brimvale.UI.CardUpgrades;

/// <summary>A star with the level at which a card earns it. The next one to reach is veiled, and bobs.</summary>
public sealed class UICardUpgradeMilestone : Component
{
    SceneObject _inactiveParent;
    Text _levelText;

    public void DisplayLevel(int level) => _levelText.Value = $"{level + 1}";

    public void SetActive() => _inactiveParent.SetActive(false);

    public void Refresh(bool isNext)
    {
        _inactiveParent.SetActive(isNext);
        if (isNext == World.Tweens.IsTweening(Transform)) return;

        Transform.KillTweens();
        Transform.LocalPosition = Vector2.Zero;
        if (isNext) Transform.MoveLocalTo(new Vector2(0, 5), 0.3f).Eased(Ease.EaseOutSine).Looping(backAndForth: true).InRealTime();
    }
}
