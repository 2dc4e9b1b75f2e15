/*
 * Plays whole ball runs on a simulated board and checks that the balls credited at the end match
 * what the board should yield. Each test makes its own BoardTable, places a level by name or from
 * written pieces, then plays it. Books keeps a second tally through the events of the effectors
 * and the arena, so it must be made after the level is placed and before the run starts.
 */
using Brimvale.Engine.Input;
using Brimvale.Features.Battle.Board;

namespace Brimvale.Battle.Tests;

public sealed class BallRunTests
{
    public static TheoryData<string> Levels => [.. BoardTable.LevelNames()];

    // The books are kept beside the game's: what was dropped, plus what each gate added, less what a toll took, must arrive.
    [Theory]
    [MemberData(nameof(Levels))]
    public void NoBallIsLostStuckOrCountedTwiceAtAnySpeed(string level)
    {
        using var table = new BoardTable();
        // The pairs range from one ball at normal speed to a thousand at twentyfold, and all share
        // one table, so leftovers of a run would upset the next.
        foreach (var (balls, speed) in (ReadOnlySpan<(int, float)>)[(1, 1), (7, 0.3f), (10, 2.5f), (40, 5), (300, 1), (1000, 20)])
        {
            table.Place(level, balls);
            table.World.Clock.TimeScale = speed;
            var books = new Books(table, balls);

            // Spreads the drops over columns 1 to 5 in half steps: 40 balls give 280 % 9 = 1,
            // hence column 1.5.
            table.Play(column: 1 + balls * 7 % 9 / 2f);

            // A ratio keeps the tolerance relative for huge yields, and the added 1 avoids
            // dividing by zero when tolls take everything.
            Assert.Equal(1, (table.Collected + 1) / (books.Expected + 1), 1e-4);
            Assert.Equal((int)(table.Collected + 1e-3), table.Spawner.Receiver.ReceivedBalls);
            var band = table.Level.GetComponentInChildren<StretchyBallThingy>();
            // Only an unbroken band may keep balls from the tub, and at most one fewer than would
            // break it.
            Assert.InRange(books.Rescued, 0, band is { IsBroken: false } ? band.BallsToBreak - 1 : 0);
            Assert.Equal((0, 0), (table.Spawner.Balls.Length, table.Spawner.RemainingBalls));
            Assert.InRange(books.MostBodies, 0, BallsSpawner.MAX_MULTIPLIED_BALLS + BallsSpawner.MAX_SPAWNABLE_BALLS);
        }
    }

    [Theory]
    [InlineData(0, 0, 0, 0)]
    [InlineData(100, 0, 100, 100)]
    [InlineData(1000, 0, 256, 1000)]
    [InlineData(0, 3, 3, 0)]
    public void ManyBallsFallAsFewerBodiesOfTheSameWorth(int balls, int raceBalls, int bodies, int shown)
    {
        // The case of 1000 balls has 256 bodies carry the whole worth, while race balls count in
        // the total but not in the number shown.
        using var table = new BoardTable();
        table.Place("<Pegs at='3' />", balls);
        table.Spawner.TolvatRaceBalls = raceBalls;

        Assert.Equal(balls + raceBalls, table.Play(3));
        Assert.Equal((bodies, shown), (table.Arena.Statistics.BallsCollected, table.Spawner.Receiver.ReceivedBalls));
    }

    [Fact]
    public void BallsThatLieInAHollowAreCreditedInTheEnd()
    {
        using var table = new BoardTable();
        table.Place("<Wall from='1 1' to='3 3' /><Wall from='5 1' to='3 3' />", balls: 12);

        Assert.Equal(12, table.Play(3));
    }

    [Fact]
    public void TheSameSeedGivesTheSameRuns()
    {
        Assert.Equal(Yields(5), Yields(5));
        Assert.NotEqual(Yields(5), Yields(6));

        static List<double> Yields(int seed)
        {
            using var table = new BoardTable(seed);
            var yields = new List<double>();
            foreach (var level in BoardTable.LevelNames())
            {
                table.Place(level);
                yields.Add(table.Play());
            }
            return yields;
        }
    }

    [Theory]
    [InlineData(300, 300)]
    [InlineData(5, 120)]
    [InlineData(1075, 960)]
    public void TheHandFollowsTheMouseWithoutAPress(float mouse, float hand)
    {
        using var table = new BoardTable();
        table.Place("bl_first");

        // Only a move is fed, never a press; the step lets the world take it in. Mouse positions 5
        // and 1075 end at the limits 120 and 960.
        table.World.Input.Feed(InputEvent.Move(new Vector2(mouse, 1200)));
        table.World.Step();

        Assert.Equal(hand, table.World.Camera.WorldToScreen(new Vector2(table.Spawner.Hand.X, 0)).X, 1f);
    }

    sealed class Books
    {
        public Books(BoardTable table, int balls)
        {
            Expected = balls;
            foreach (var effector in table.Level.Effectors)
            {
                effector.OnTriggered += ball => Expected += Change(effector, ball.GetBallValue());
            }
            table.Arena.Events.OnBallCollected += ball =>
            {
                // Sampled whenever a ball is collected, not on every frame.
                MostBodies = Math.Max(MostBodies, table.Spawner.Balls.Length);
                if (ball.Position.Y > BoardField.TubHeight) Rescued++;
            };
        }

        public double Expected { get; private set; }

        /// <summary>Balls that were credited without reaching the tub.</summary>
        public int Rescued { get; private set; }

        public int MostBodies { get; private set; }

        /// <summary>
        /// A ball worth 2 gains 4 at a gate of 3, and loses only its own 2 at a toll of 5.
        /// </summary>
        static double Change(BallEffector effector, double value) => effector switch
        {
            BallMultiplier gate => value * (gate.GetValue() - 1),
            BallSubtractor toll => -Math.Min(value, toll.Value),
            _ => 0,
        };
    }
}
