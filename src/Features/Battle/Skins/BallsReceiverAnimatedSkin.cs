namespace Brimvale.Features.Battle.Skins;

/// <summary>A tub that also squashes under a catch.</summary>
public sealed class BallsReceiverAnimatedSkin : BallReceiverSkin
{
    const float SquashSeconds = 0.15f;

    static readonly Vector2 Squash = new(1.04f, 0.95f);

    float _collectAnimationSpeed = 1;

    /// <summary>Carries the whole tub, and has its origin where the tub stands.</summary>
    Transform _foot;

    float _squashLeft;

    // A squash is played to its end: begun anew at every catch, it would only shiver.
    public override void OnBallCollected()
    {
        base.OnBallCollected();
        if (_squashLeft == 0) _squashLeft = 1;
    }

    protected override void OnUpdate()
    {
        _squashLeft = Maths.MoveTowards(_squashLeft, 0, _collectAnimationSpeed * Clock.RealDeltaTime / SquashSeconds);
        _foot.LocalScale = Vector2.Lerp(Vector2.One, Squash, MathF.Sin(MathF.PI * _squashLeft));
    }
}
