namespace Brimvale.Features.Battle.Skins;

/// <summary>Slides a gate from side to side without end.</summary>
public sealed class SkinPreviewBallMultiplierMovement : Component
{
    /// <summary>Units from the middle. It starts on the left, or with a negative range on the right.</summary>
    public float Range = 3;

    /// <summary>Seconds for one way.</summary>
    public float Duration = 2;

    public Ease Ease = Ease.EaseInOutQuad;

    protected override void OnStarted()
    {
        Transform.LocalPosition = Transform.LocalPosition with { X = -Range };
        Transform.MoveLocalTo(Transform.LocalPosition with { X = Range }, Duration).Eased(Ease).Looping(backAndForth: true);
    }
}
