namespace Brimvale.Features.Battle.Skins;

/// <summary>An ornament that waits off the field and comes in for the board. Its two marks share its parent.</summary>
public sealed class BallsLevelParallaxItem : Component
{
    public Transform Target;
    public Transform From;
    public Transform To;

    public Tween Animate(bool forward, float duration, Ease ease)
    {
        Target.KillTweens();
        Target.LocalPosition = (forward ? From : To).LocalPosition;
        return Target.MoveLocalTo((forward ? To : From).LocalPosition, duration).Eased(ease);
    }

    protected override void OnCreated() => Target.LocalPosition = From.LocalPosition;
}
