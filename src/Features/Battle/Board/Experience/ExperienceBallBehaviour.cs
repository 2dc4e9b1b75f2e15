using System.Collections;
using Brimvale.Engine.Drawing;
using Brimvale.Features.Battle.Skins;

namespace Brimvale.Features.Battle.Board;

/// <summary>A ball that a unit has dropped: it bounces three times and lies there until the fight is over.</summary>
public sealed class ExperienceBallBehaviour : Component
{
    const int Jumps = 3;
    const float FirstJump = 0.5f;

    /// <summary>How far from its mark it may land, so that several balls can be told apart.</summary>
    Vector2 _scatter;

    /// <summary>The heights between which it lands: further back it would seem to hang in the air.</summary>
    Vector2 _road;

    SpriteRenderer _sprite;
    string _ballDrawing;
    string _raceBallDrawing;

    BallsLevelBallSkinSetter? _skinSetter;
    IExperienceBallsOnFloorTracker? _experienceBallsOnFloorTracker;

    public bool IsTolvatRaceBall { get; private set; }

    public string Drawing => IsTolvatRaceBall ? _raceBallDrawing : _skinSetter?.Skin.BallDrawing ?? _ballDrawing;

    void Construct(BallsLevelBallSkinSetter? skinSetter = null) => _skinSetter = skinSetter;

    public void Initialize(IExperienceBallsOnFloorTracker tracker, bool isTolvatRaceBall, Transform? target)
    {
        (_experienceBallsOnFloorTracker, IsTolvatRaceBall) = (tracker, isTolvatRaceBall);
        _sprite.Drawing = Drawing;
        tracker.Register(this);
        var mark = (target ?? Transform).Position;
        mark.Y = Math.Clamp(mark.Y, _road.X, _road.Y);
        StartRoutine(JumpCoroutine(mark + World.Random.InsideUnitCircle() * _scatter));
    }

    protected override void OnDisabled()
    {
        Transform.KillTweens();
        _experienceBallsOnFloorTracker?.Unregister(this);
    }

    IEnumerator JumpCoroutine(Vector2 end)
    {
        for (var (jump, power) = (0, FirstJump); jump < Jumps; jump++, power /= 2) yield return Transform.JumpTo(end, power, power);
    }
}
