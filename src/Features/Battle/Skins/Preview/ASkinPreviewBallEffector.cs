using Brimvale.Engine.Drawing;

namespace Brimvale.Features.Battle.Skins;

/// <summary>Something in the preview that does a thing to the balls that fall through it, and swells at each.</summary>
public abstract class ASkinPreviewBallEffector : Drawable
{
    const float ReturnRate = 10;

    /// <summary>In units.</summary>
    public Vector2 Size = new(2.2f, 0.56f);

    float uiPunchScaleAmount = 0.25f;

    public bool Covers(Vector2 point) => Rect.Around(Transform.LocalPosition, Size).Contains(point);

    public void PunchUIScale(float punch) => Transform.LocalScale = new Vector2(1 + punch);

    public void ApplyEffect(SkinPreviewBallBehaviour ball)
    {
        PunchUIScale(uiPunchScaleAmount);
        ApplyEffectImpl(ball);
    }

    protected abstract void ApplyEffectImpl(SkinPreviewBallBehaviour ball);

    protected override void OnLateUpdate() =>
        Transform.LocalScale = Vector2.Lerp(Transform.LocalScale, Vector2.One, Maths.Clamp01(Clock.DeltaTime * ReturnRate));
}
