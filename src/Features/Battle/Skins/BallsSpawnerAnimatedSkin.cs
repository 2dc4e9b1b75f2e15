/*
 * Adds a steady sway and a short twitch to the hand. OnBallSpawned starts the twitch, OnUpdate
 * lets it fade, and the base class reads it through Spread when it poses the fingers.
 */
namespace Brimvale.Features.Battle.Skins;

/// <summary>A hand that sways while it waits, and twitches at each ball.</summary>
public sealed class BallsSpawnerAnimatedSkin : BallSpawnerSkin
{
    const float SwayDegrees = 1.5f;
    const float SwaySeconds = 2;
    const float TwitchSeconds = 1f / 12;

    float _spawnAnimationSpeed = 1;
    float _twitch;

    protected override float Spread => Openness + _twitch / 2;

    public override void OnBallSpawned() => _twitch = 1;

    protected override void OnUpdate()
    {
        // At speed 1 a twitch is over after a twelfth of a second.
        _twitch = Maths.MoveTowards(_twitch, 0, _spawnAnimationSpeed * Clock.DeltaTime / TwitchSeconds);
        Transform.LocalRotation = SwayDegrees * (float)Math.Sin(Math.Tau * Clock.RealTime / SwaySeconds);
    }
}
