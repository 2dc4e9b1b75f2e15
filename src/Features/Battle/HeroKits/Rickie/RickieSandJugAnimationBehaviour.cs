namespace Brimvale.Features.Battle.HeroKits.Rickie;

/// <summary>The jug's moves: it tumbles when thrown, squashes when sand comes in and stretches when sand goes out.</summary>
public sealed class RickieSandJugAnimationBehaviour : Component
{
    const float MoveSeconds = 0.12f;
    const float ThrowSeconds = 0.5f;
    const float ThrowTilt = 50;
    static readonly Vector2 Squashed = new(1.15f, 0.85f);
    static readonly Vector2 Stretched = new(0.85f, 1.2f);

    /// <summary>Its origin is the jug's foot.</summary>
    Transform _picture;

    /// <summary>Active while the jug is in the air.</summary>
    SceneObject _trail;

    public void PlayJugIdleAnimation()
    {
        _trail.SetActive(false);
        _picture.KillTweens();
        (_picture.LocalScale, _picture.LocalRotation) = (Vector2.One, 0);
    }

    public void PlayJugThrowAnimation(int facing)
    {
        _trail.SetActive(true);
        _picture.PunchRotation(ThrowTilt * facing, ThrowSeconds, vibrato: 1, elasticity: 0);
    }

    public void PlayCollectSandStackAnimation() => Deform(Squashed);

    public void PlayAttackAnimation() => Deform(Stretched);

    void Deform(Vector2 scale)
    {
        PlayJugIdleAnimation();
        _picture.ScaleTo(scale, MoveSeconds).Looping(2, backAndForth: true);
    }
}
