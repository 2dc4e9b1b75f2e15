/*
 * Estimates the best drop position by simulating trial balls on copies of a level's obstacles.
 * BestPlace starts several trials at each of a row of places, moves them all with the solver, and
 * lets Follow apply the effectors they touch to a running value. The place whose trials add up to
 * the most wins. Trials scatter through the injected random source, so the answer depends on its
 * state.
 */
using Brimvale.Engine.Physics;
using Brimvale.Features.Battle.Board;

namespace Brimvale.Testing;

/// <summary>
/// Judges where to drop as a practised player does: by following a few balls down in the mind, past the numbers that show.
/// </summary>
public sealed class BoardAim(IRandom random)
{
    const int Places = 9;
    const int TrialsAtAPlace = 4;
    /// <summary>
    /// With StepSeconds this follows 2.5 simulated seconds; a ball still falling then counts with
    /// the value it has.
    /// </summary>
    const int MostSteps = 100;
    const float StepSeconds = 0.025f;

    readonly DiscSolver _solver = new(BoardField.Box, BoardField.BallRadius) { Shoves = false };

    public float BestPlace(BallsLevel level, float range)
    {
        var trials = new List<Trial>();
        // Makes 36 trials, four per place. The remainder runs from 0 to 8, so with a range of 2
        // the places are -2, -1.5 and so on up to 2.
        for (var i = 0; i < Places * TrialsAtAPlace; i++) trials.Add(Start(float.Lerp(-range, range, i % Places / (Places - 1f))));

        // Copies, since a step of the solver also moves the obstacles' clocks on.
        var obstacles = Array.ConvertAll(level.Obstacles.ToArray(), Copy);
        var falling = trials.ToArray();
        for (var step = 0; step < MostSteps; step++)
        {
            _solver.Step<Trial>(falling, obstacles, StepSeconds);
            foreach (var trial in falling) Follow(trial, level);
        }
        // Grouping by a float works because trials of one place compute it from the same
        // remainder. On a tie the leftmost place wins.
        return trials.GroupBy(trial => trial.Place).MaxBy(place => place.Sum(trial => trial.Value))!.Key;
    }

    static Obstacle Copy(Obstacle obstacle)
    {
        var copy = new Obstacle(obstacle.Radius, obstacle.Bounce);
        copy.MoveTo(obstacle.From, obstacle.To);
        return copy;
    }

    Trial Start(float x) =>
        new(x) { Position = new Vector2(x + random.Range(-0.2f, 0.2f), BoardField.DropHeight), Velocity = new(0, -2.5f) };

    void Follow(Trial trial, BallsLevel level)
    {
        // Once below the rows a trial stays held, and its value no longer changes.
        trial.IsHeld |= trial.Position.Y < BoardField.RowsBottom;
        if (trial.IsHeld) return;
        foreach (var effector in level.Effectors)
        {
            // Add is false for an effector already met, so each acts at most once on a trial,
            // however many steps the ball spends inside it.
            if (effector.Covers(trial.Position) && trial.Met.Add(effector)) Meet(trial, effector);
        }
    }

    void Meet(Trial trial, BallEffector effector)
    {
        switch (effector)
        {
            case BallMultiplier gate:
                // A hidden gate counts as 3, since a player could not read its real value.
                trial.Value *= gate.IsHiddenRuntime ? 3 : gate.GetValue();
                trial.Velocity = Maths.MoveTowards(Vector2.Zero, trial.Velocity, 2) + new Vector2(random.Range(-1f, 1f), 0);
                break;
            case BallBouncer:
                // Squares the value: 3 becomes 9, while 1 stays 1, so the order in which effectors
                // are met matters.
                trial.Value *= trial.Value;
                break;
            case BallSubtractor:
                trial.Value = MathF.Max(0, trial.Value - 1);
                break;
            case SidewaysEffector { IsOn: true } blower:
                trial.Velocity = blower.Push;
                break;
            case BallTeleport { Twin: { } twin } portal:
                // The twin is marked as met before the move, or the ball would be sent straight
                // back on arrival.
                trial.Met.Add(twin);
                trial.PlaceAt(portal.ExitFor(trial.Position));
                break;
        }
    }

    sealed class Trial(float place) : Disc
    {
        public float Place => place;
        public float Value { get; set; } = 1;
        public HashSet<BallEffector> Met { get; } = [];
    }
}
