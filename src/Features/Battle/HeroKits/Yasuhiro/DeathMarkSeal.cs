using Brimvale.Engine.Drawing;

namespace Brimvale.Features.Battle.HeroKits.Yasuhiro;

/// <summary>The seal over a marked enemy: it is stamped on, sways, and throbs at every hit.</summary>
public sealed class DeathMarkSeal : Component
{
    const float StampSeconds = 0.15f;
    const float ThrobSeconds = 0.25f;
    const float SwayDegrees = 7;
    const float SwaySeconds = 0.7f;

    SpriteRenderer _picture;

    /// <summary>The size from which it comes down.</summary>
    float _awakeDeathMarkScale = 1.3f;

    /// <summary>Shown when it is stamped on and when it doubles a hit.</summary>
    string _flareEffect;

    public void Throb(bool flares)
    {
        if (!IsActiveAndEnabled) return;

        Transform.KillTweens(complete: true);
        Transform.PunchScale(new Vector2(flares ? 0.9f : 0.3f), ThrobSeconds, vibrato: 1, elasticity: 0);
        if (flares) Flare();
    }

    protected override void OnCreated()
    {
        Transform.LocalScale = new Vector2(_awakeDeathMarkScale);
        Transform.ScaleTo(1, StampSeconds).Eased(Ease.EaseInQuad).OnComplete(Flare);
        _picture.Transform.LocalRotation = -SwayDegrees;
        _picture.Transform.RotateLocalTo(SwayDegrees, SwaySeconds).Eased(Ease.EaseInOutSine).Looping(backAndForth: true);
    }

    void Flare() => World.Effects.Play(_flareEffect, Transform);
}
