using Brimvale.Engine.Drawing;

namespace Brimvale.Features.Battle.HeroKits.Cass;

/// <summary>Shows the sprite beside it and lets it fade: once when it is made, and again on demand.</summary>
public sealed class UIUtil_FadeOnEvent : Component
{
    public float FadeDuration = 0.5f;

    SpriteRenderer Image => field ??= GetComponent<SpriteRenderer>()!;

    public void INVOKE()
    {
        World.Tweens.Kill(this);
        World.Tweens.Between(1, 0, FadeDuration, alpha => Image.Alpha = alpha).BoundTo(this);
    }

    protected override void OnCreated() => INVOKE();
}
