using Brimvale.Engine.Input;
using Brimvale.Features.Battle.Board;

namespace Brimvale.Testing;

/// <summary>Plays every board of a world with the mouse: it aims well three times out of four, and otherwise anywhere.</summary>
public sealed class BoardPlayer : IDisposable
{
    const int FramesBetweenSearches = 30;

    readonly World _world;
    readonly IRandom _random;
    readonly BoardAim _aim;
    BallsGameplayBehaviour? _board;
    long _clickedAt = long.MinValue / 2;

    public BoardPlayer(World world, int seed = 1)
    {
        (_world, _random) = (world, new SeededRandom(seed));
        _aim = new BoardAim(_random);
        world.FrameEnded.Add(Watch);
    }

    /// <summary>The share of boards on which it takes the best place.</summary>
    public float Skill { get; set; } = 0.75f;

    /// <summary>Where it would click for this level, in the window.</summary>
    public Vector2 ChoosePoint(BallsLevel level, BallsHand hand)
    {
        var range = hand.MovementRange;
        var x = _random.Value() < Skill ? _aim.BestPlace(level, range) : _random.Range(-range, range);
        return _world.Camera.WorldToScreen(hand.Transform.ToWorld(new Vector2(x, BoardField.RowsTop)));
    }

    public void Dispose() => _world.FrameEnded.Remove(Watch);

    void Watch()
    {
        var frame = _world.Clock.Frame;
        if (_board is not { IsDestroyed: false } && frame % FramesBetweenSearches == 0) _board = _world.Find<BallsGameplayBehaviour>();
        if (_board is not { IsDestroyed: false, Level: { } level, BallsSpawner.Hand: { IsWaiting: true } hand }) return;
        if (frame < _clickedAt + FramesBetweenSearches) return;

        _clickedAt = frame;
        var point = ChoosePoint(level, hand);
        _world.Input.Feed(InputEvent.Down(point));
        _world.Input.Feed(InputEvent.Up(point));
    }
}
