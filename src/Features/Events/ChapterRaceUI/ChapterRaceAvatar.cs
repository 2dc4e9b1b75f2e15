/*
 * Takes one runner along a list of waypoints, hop by hop. SetData comes first, since landing needs
 * both the player and the camera; MoveBetweenWaypoints then sets the start and runs Travel, which
 * waits for each Jump to end. A jump animates only _lift and _root and counts _share up, while the
 * position on the ground comes from KeepFooting, which the scene calls each frame. Leave and Land
 * tell the stones who stands on them.
 */
using System.Collections;
using System.Numerics;
using Brimvale.Common.Audio;
using Brimvale.Common.LiveEvents;
using Brimvale.UI.Customization;

namespace Brimvale.UI.Events.ChapterRace;

/// <summary>A face on two legs. Its own box stays on the ground, so that the view doesn't bob with the jumps.</summary>
public sealed class ChapterRaceAvatar : Component
{
    const float Crouch = 0.375f, Rise = 0.3f, Fall = 0.15f, Squash = 0.075f, Recovery = 0.375f;

    UIPlayerAvatarWithFrame _avatarWithFrame;
    List<SceneObject> _playerMarks = [];

    /// <summary>What leaves the ground, and within it what squashes and stretches.</summary>
    Transform _lift, _root;
    float _jumpHeight = 150, _playerScale = 1.25f;
    string _landVfx = "lava-land", _jumpSound = "lava-hop", _landSound = "lava-land", _rivalSound = "lava-patter";

    IAudioService _audio;
    ChapterRaceLavaSceneCameraController _camera;
    Tween? _jumpSequence;
    /// <summary>
    /// Both are the same waypoint while the runner stands, and differ only during a hop.
    /// </summary>
    LavaWaypoint _from, _to;
    /// <summary>
    /// How much of the way from _from to _to is done, from 0 to 1.
    /// </summary>
    float _share;

    public ChapterRacePlayerInfo Player { get; private set; }
    public bool IsTravelling { get; private set; }
    public bool Jumping => _jumpSequence is { IsActive: true };
    public bool IsVisible => _camera.Sees(Transform.Position);

    /// <summary>Where it stands or last stood; none on the bank.</summary>
    public ChapterRaceSteppingStone? Stone => _from.Stone;

    void Construct(IAudioService audio) => _audio = audio;

    public void SetData(ChapterRacePlayerInfo player, ChapterRaceLavaSceneCameraController camera)
    {
        (Player, _camera) = (player, camera);
        _avatarWithFrame.ShowPlayer(player);
        _playerMarks.ForEach(mark => mark.SetActive(player.IsLocalPlayer));
        _lift.LocalScale = new Vector2(player.IsLocalPlayer ? _playerScale : 1);
    }

    /// <summary>Stands on the first at once, and hops over the others after half of the delay.</summary>
    public void MoveBetweenWaypoints(List<LavaWaypoint> waypoints, float delay)
    {
        // Set before Stone is used, which reads _from. With a single waypoint the runner just
        // stands there and no routine starts.
        _from = _to = waypoints[0];
        Stone?.OnAvatarLanded(this, animate: false);
        IsTravelling = waypoints.Count > 1;
        if (IsTravelling) StartRoutine(Travel(waypoints[1..], delay / 2));
    }

    /// <summary>
    /// _from and _to are equal after the journey, so the runner jumps on the spot, and the empty
    /// callbacks keep the stone from hearing of it.
    /// </summary>
    public void Celebrate() => Jump(onStartJump: () => { }, onLand: () => { });

    /// <summary>Follows its stones, which move.</summary>
    public void KeepFooting() => Transform.Position = Vector2.Lerp(_from.Slot.Position, _to.Slot.Position, _share);

    /// <summary>
    /// The camera and the end of the race wait for this flag to clear, so a runner that is switched
    /// off halfway must not leave it set.
    /// </summary>
    protected override void OnDisabled() => IsTravelling = false;

    IEnumerator Travel(List<LavaWaypoint> waypoints, float seconds)
    {
        yield return Wait.RealSeconds(seconds);
        // Land has made _from equal to _to by the next turn, so setting _share back to 0 doesn't
        // move the runner.
        foreach (var waypoint in waypoints)
        {
            (_to, _share) = (waypoint, 0);
            yield return Jump(Leave, Land);
        }

        IsTravelling = false;
    }

    /// <summary>
    /// One hop lasts 0.375 + 0.3 + 0.15 + 0.075 + 0.375 = 1.275 seconds. _share runs evenly over
    /// the 0.45 seconds in the air, so two thirds of the way are done at the highest point, and
    /// onLand comes at 0.825 seconds.
    /// </summary>
    Tween Jump(Action onStartJump, Action onLand) => _jumpSequence = World.Tweens.Sequence()
        .Then(Stretch(0.5f, Crouch, Ease.EaseOutQuad))
        .Call(onStartJump)
        .Then(Stretch(1.5f, Rise, Ease.EaseOutQuint))
        .With(_lift.MoveLocalTo(new Vector2(0, -_jumpHeight), Rise).Eased(Ease.EaseOutQuint))
        .Then(Stretch(1, Fall, Ease.EaseInQuad))
        .With(_lift.MoveLocalTo(Vector2.Zero, Fall).Eased(Ease.EaseInQuad))
        .At(Crouch, World.Tweens.Over(Rise + Fall, share => _share = share).Eased(Ease.Linear))
        .Call(onLand)
        .Then(Stretch(0.5f, Squash, Ease.EaseOutQuad))
        .Then(Stretch(1, Recovery, Ease.EaseOutBounce))
        .InRealTime().BoundTo(this);

    Tween Stretch(float height, float seconds, Ease ease) => _root.ScaleTo(new Vector2(1, height), seconds).Eased(ease);

    void Leave()
    {
        Stone?.OnAvatarLeaving(this);
        if (Player.IsLocalPlayer) _audio.PlaySfx(_jumpSound);
    }

    void Land()
    {
        _from = _to;
        Stone?.OnAvatarLanded(this, animate: true);
        // The stone has to hear of a landing out of view too, so this check comes after it. A
        // rival is heard only on a stone that is still up: its sinking has just begun for the
        // first to land, while later ones find it down.
        if (!IsVisible) return;

        World.Effects.Play(_landVfx, Transform);
        if (Player.IsLocalPlayer) _audio.PlaySfx(_landSound);
        else if (Stone is { IsSunk: false }) _audio.PlaySfx(_rivalSound);
    }
}
