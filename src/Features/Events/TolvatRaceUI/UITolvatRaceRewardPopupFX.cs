using System.Numerics;
using Brimvale.Engine.Interface;

namespace Brimvale.UI.Events.TolvatRace;

/// <summary>What a runner has added to the pot, rising at the lane's end. The next runner's takes its place.</summary>
public sealed class UITolvatRaceRewardPopupFX : Component
{
    const float Rise = 25;

    Text _valueText;
    CanvasGroup _canvasGroup;

    public void Show(string value)
    {
        World.Tweens.Kill(this);
        _valueText.Value = value;
        (_canvasGroup.Alpha, Transform.LocalPosition) = (1, Vector2.Zero);
        Transform.LocalScale = new Vector2(Transform.LocalScale.X < 1 ? Transform.LocalScale.X : 0.6f);
        World.Tweens.Sequence()
            .At(0, Transform.ScaleTo(1, 0.5f))
            .At(0, Transform.MoveLocalTo(new Vector2(0, -Rise), 1).Eased(Ease.EaseOutSine))
            .At(0.8f, World.Tweens.Between(1, 0, 0.1f, alpha => _canvasGroup.Alpha = alpha))
            .InRealTime().BoundTo(this);
    }
}
