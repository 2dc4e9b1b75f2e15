namespace Brimvale.Features.Battle.Board;

/// <summary>The two posts on the ends of an effector that travels or breathes. They follow it and keep what it has caught.</summary>
public sealed class EffectorWalls
{
    readonly BallEffector _effector;
    readonly float _length;

    internal EffectorWalls(BallEffector effector, float length)
    {
        (_effector, _length) = (effector, length);
        (LeftWall, RightWall) = (Build(), Build());
        Follow();
        LeftWall.LayOut(effector.Level);
        RightWall.LayOut(effector.Level);
    }

    public LevelWallBuilder LeftWall { get; }
    public LevelWallBuilder RightWall { get; }

    internal void Follow()
    {
        LeftWall.Stand(Foot(-1), _length);
        RightWall.Stand(Foot(1), _length);
    }

    Vector2 Foot(int side) => _effector.Center + new Vector2(side * (_effector.Width + LeftWall.Thickness) / 2, 0);

    LevelWallBuilder Build() =>
        _effector.World.CreateObject("wall", _effector.Object).AddComponent(new LevelWallBuilder { Order = _effector.Order + 1 });
}
