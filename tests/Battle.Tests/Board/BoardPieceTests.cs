/*
 * Tries the pieces of a board one at a time, mostly by dropping a known number of balls and
 * reading from the arriving total which pieces they met. The test framework makes a new instance
 * for each case, so every case has its own table, which Dispose releases. Most layouts are placed
 * as written, because placing otherwise shifts the gate values and would spoil the expected
 * products.
 */
using Brimvale.Features.Battle.Board;

namespace Brimvale.Battle.Tests;

public sealed class BoardPieceTests : IDisposable
{
    /// <summary>
    /// Tells where balls went: ten dropped at the left arrive as 50 if a piece carried them to
    /// columns 3 to 5, and as 10 if not.
    /// </summary>
    const string GateAtTheRight = "<Gate row='4' columns='3-5' value='5' />";

    readonly BoardTable _table = new();

    public void Dispose() => _table.Dispose();

    /// <summary>
    /// Gates of 3 and 4 turn ten balls into 120; after a gate of 3, the toll takes the ten of the
    /// start from 30 and leaves 20. The fan that is almost always off must leave the ten alone.
    /// </summary>
    [Theory]
    [InlineData("<Gate columns='1-5' value='3' /><Gate row='3' columns='1-5' value='4' />", 3, 120, "ball-multiply")]
    [InlineData("<Gate columns='1-5' value='3' /><Toll row='3' columns='1-5' ValueFromStartBalls='1' />", 3, 20, "ball-lost")]
    [InlineData("<Fan row='2' columns='1-2' airSpeed='9' />" + GateAtTheRight, 1.5f, 50, "board-fan")]
    [InlineData("<Magnet row='2' columns='1-5' magnetSide='right' attractionForce='9' />" + GateAtTheRight, 1.5f, 50, "board-magnet")]
    [InlineData("<Fan row='2' columns='1-2' alwaysOn='false' onDuration='0.01' offDuration='99' />" + GateAtTheRight, 1, 10, "hand-drop")]
    [InlineData("<TeleportPair><Teleport columns='1' /><Teleport columns='4' /></TeleportPair>" + GateAtTheRight, 1, 50, "board-teleport")]
    [InlineData("<Wall from='0.5 1' to='3.2 3' />" + GateAtTheRight, 1, 50, "ball-wall")]
    [InlineData("<StretchyBar row='2' columns='2-4' BallsToBreak='6' />", 3, 10, "board-door")]
    public void APieceActsAndSounds(string pieces, float column, int arriving, string sound)
    {
        _table.Place(pieces, balls: 10, asWritten: true);

        Assert.Equal(arriving, _table.Play(column));
        Assert.Contains(sound, _table.Arena.Services.Sounds);
    }

    [Fact]
    public void ABandHoldsTooFewBallsForGoodAndTheyAreCreditedAsTheyLie()
    {
        // Breaking the bar takes 11 balls, one more than are dropped, so the run can end only by
        // crediting those that lie on it.
        _table.Place("<StretchyBar row='2' columns='2-4' BallsToBreak='11' /><Gate row='3' columns='1-5' />", balls: 10, asWritten: true);

        Assert.Equal(10, _table.Play(3));
        Assert.False(_table.Level.GetComponentInChildren<StretchyBallThingy>()!.IsBroken);
    }

    [Theory]
    [InlineData("MovingBallEffector")]
    [InlineData("ScalingBallEffector")]
    public void WallsFollowTheEndsOfAGateInMotion(string motion)
    {
        var level = _table.Place($"<Gate row='2' columns='3'><{motion} /></Gate>", asWritten: true);
        // Stops at a moment when the gate has had time to move, so walls left at the starting
        // place would show.
        _table.World.Run(1.3f);

        var gate = level.GetComponentInChildren<BallMultiplier>()!;
        var walls = gate.GetComponent<PieceMotion>()!.Walls!;
        Assert.Equal(gate.Center.X, (walls.LeftWall.Center.X + walls.RightWall.Center.X) / 2, 0.05f);
        // The wall centres lie half a thickness beyond each end of the gate, which adds one whole
        // thickness to its width.
        Assert.Equal(gate.Width + walls.LeftWall.Thickness, walls.RightWall.Center.X - walls.LeftWall.Center.X, 0.05f);
    }

    [Fact]
    public void ABallOutsideTheFieldIsWorthTheAverageOfThoseBeforeIt()
    {
        _table.Place("<Gate row='3' columns='1-5' value='4' />", balls: 10, asWritten: true);
        var run = _table.Drop(3);
        _table.World.RunUntil(() => _table.Spawner.IsSpawning);
        _table.Spawner.StopMultiplying();
        _table.World.RunUntil(() => _table.Collected > 0);

        var last = _table.Spawner.Balls[^1];
        // The last ball must not have met the gate yet. Its own worth of 1 would make the total
        // 37, while the average of the other nine, 4, makes it 40.
        Assert.Equal(1, last.GetBallValue());
        last.Teleport(new Vector2(BoardField.Width, -3));
        _table.World.RunUntil(() => !last.IsOnBoard, withinSeconds: 0.25f);
        _table.World.RunUntil(() => run.IsDone);
        Assert.Equal((40, 40), (_table.Collected, _table.Spawner.Receiver.ReceivedBalls));
    }

    [Fact]
    public void ABouncerSendsABallThroughTheGatesOnceMore()
    {
        // Two passes through the gate make 40 of the ten. Of the 20 there are after the first
        // pass, each that slips by costs one, so 35 allows five.
        _table.Place("<Gate columns='1-5' value='2' /><Bouncer row='3' columns='1-5' />", balls: 10, asWritten: true);

        // A few may slip between two bumpers.
        Assert.InRange(_table.Play(3), 35, 40);
        Assert.Contains("ball-bouncer", _table.Arena.Services.Sounds);
    }

    [Fact]
    public void GatesStillMultiplyWhenNoMoreBodiesMayBeMade()
    {
        var gates = string.Concat(Enumerable.Range(1, 3).Select(row => $"<Gate row='{row}' columns='1-5' value='9' />"));
        _table.Place(gates, balls: 20, asWritten: true);

        // The product is 14580, far more than the bodies on the board, so the rest has to be
        // carried as worth by the balls there are.
        Assert.Equal(20 * 9 * 9 * 9, _table.Play(3));
    }

    [Fact]
    public void AMovingGateStaysInTheFieldAndStopsAtItsFirstBall()
    {
        var gate = _table.Place("<Gate columns='1-4'><MovingBallEffector MovementDuration='1' /></Gate>").Effectors[0];
        var places = new HashSet<float>();
        // Watches the gate before any ball is dropped, since the first one stops it for good.
        for (var frame = 0; frame < 130; frame++, _table.World.Step()) places.Add(gate.Center.X);
        // Half of the space beside the gate, less one wall: a field of 10, a gate of 6 and a wall
        // of 0.5 would leave 1.5 to either side of the middle.
        var room = (BoardField.Width - gate.Width) / 2 - gate.GetComponent<PieceMotion>()!.Walls!.LeftWall.Thickness;
        Assert.Equal(-room, places.Min(), 0.01f);
        Assert.Equal(room, places.Max(), 0.01f);

        _table.Play(3);
        var caught = gate.Center;
        _table.World.Run(0.7f);

        Assert.Equal(caught, gate.Center);
    }

    [Fact]
    public void ADoorRestsAtBothEndsOfItsSwing()
    {
        var door = _table.Place("<Door />", asWritten: true).GetComponentInChildren<BallLeverDoor>()!;
        var turns = new List<float>();
        // The waits add up, so the door is read at 0.9, 2.5, 3.1 and 5.1 seconds: before it opens,
        // twice while open, and once closed again.
        foreach (var seconds in (float[])[0.9f, 1.6f, 0.6f, 2f])
        {
            _table.World.Run(seconds);
            turns.Add(door.Turn);
        }

        Assert.Equal([0, 40, 40, 0], turns);
    }

    [Fact]
    public void PlacingRaisesTheSmallestGateAndLowersTheNext()
    {
        // Repeated because the raise varies. If the 2 becomes 3, only the 5 must drop to 4; if it
        // becomes 4, the 6 must drop to 5 as well.
        for (var placing = 0; placing < 20; placing++)
        {
            var gates = _table.Place("<Gate value='6' /><Gate value='2' /><Gate value='5' />").GetComponentsInChildren<BallMultiplier>();

            Assert.InRange(gates[1].GetValue(), 3, 4);
            Assert.Equal(4, gates[2].GetValue());
            if (gates[1].GetValue() == 4) Assert.Equal(5, gates[0].GetValue());
        }
    }

    [Fact]
    public void CardsAddABonusGateAndUpgradeTheOthersBeforeTheRun()
    {
        var level = _table.Place("<Gate row='2' columns='1-5' value='2' />", balls: 1, asWritten: true);

        // Has to finish before the drop. A single ball then arrives as 25 only if the new gate is
        // there and the written 2 was raised too.
        _table.Arena.Run(level.InitializeAndAnimateMultipliersCoroutine(true, 2, 2, 5, 1, 1, false));

        Assert.Equal(5 * 5, _table.Play(3));
    }
}
