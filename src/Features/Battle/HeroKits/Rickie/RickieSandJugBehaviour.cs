/*
 * Holds what others need of the jug on the ground, its animation and its counter, and fades the
 * shadow by tweens bound to this component, so that a new fade replaces the running one.
 */
using Brimvale.Engine.Drawing;

namespace Brimvale.Features.Battle.HeroKits.Rickie;

/// <summary>The jug while it is off Rickie's back.</summary>
public sealed class RickieSandJugBehaviour : Component
{
    public RickieSandJugAnimationBehaviour SandJugAnimationBehaviour;
    public RickieSandJugUI SandJugUI;

    SpriteRenderer _shadowRenderer;

    public void DisableShadow() => FadeShadow(0, 0.125f);

    public void EnableShadow() => FadeShadow(0.5f, 0.325f);

    void FadeShadow(float alpha, float seconds)
    {
        World.Tweens.Kill(this);
        World.Tweens.To(() => _shadowRenderer.Alpha, value => _shadowRenderer.Alpha = value, alpha, seconds).BoundTo(this);
    }
}
