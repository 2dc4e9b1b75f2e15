/*
 * Plays attack animations at random intervals on a displayed troop. StartLoop replaces any running
 * routine, which waits, may strike once as an introduction, and then rolls for a strike after each
 * idle cycle until it is stopped or the component is disabled. All waits are in real seconds.
 */
using System.Collections;
using System.Numerics;
using Brimvale.UI.Units;

namespace Brimvale.UI.Pantheon;

/// <summary>Lets a troop on show strike now and then.</summary>
public sealed class UIPantheonUnitIdleAttackLoop : Component
{
    const float ShortestCycle = 0.1f;

    UIUnitDisplayBase _unitDisplay;
    Vector2 _introDelayRange = new(2, 3);
    float _postIntroDelay = 2;
    Vector2 _idleCycleDurationRange = new(1.5f, 2);
    int _minIdleCyclesBeforeAttack = 4;
    float _attackChancePerCycle = 0.1f;

    Routine? _loop;

    /// <param name="playIntroAttack">It strikes once, soon.</param>
    /// <param name="withoutIntroDelay">From now on it begins at once.</param>
    public void StartLoop(bool playIntroAttack, bool withoutIntroDelay)
    {
        StopLoop();
        // This overwrites the range itself, so later starts on this component also skip the
        // opening wait, even when they pass false.
        if (withoutIntroDelay) _introDelayRange = Vector2.Zero;
        _loop = StartRoutine(Loop(playIntroAttack));
    }

    public void StopLoop()
    {
        _loop?.Stop();
        _loop = null;
    }

    protected override void OnDisabled() => StopLoop();

    IEnumerator Loop(bool playIntroAttack)
    {
        yield return Wait.RealSeconds(SecondsIn(_introDelayRange));
        if (playIntroAttack) _unitDisplay.PlayAttackAnimation();
        yield return Wait.RealSeconds(_postIntroDelay);
        for (var cycles = 1; ; cycles++)
        {
            // The lower bound keeps the endless loop waiting between rolls even if the range is
            // set to zero.
            yield return Wait.RealSeconds(Math.Max(ShortestCycle, SecondsIn(_idleCycleDurationRange)));
            // With a minimum of 4, cycles 1 to 3 never strike; from the fourth on, each has a 0.1
            // chance. At 1.5 seconds a cycle, the earliest strike comes after 6 seconds.
            if (cycles < _minIdleCyclesBeforeAttack || World.Random.Range(0f, 1f) >= _attackChancePerCycle) continue;
            _unitDisplay.PlayAttackAnimation();
            // The loop's increment turns this into 1, so the full minimum applies again after each
            // strike.
            cycles = 0;
        }
    }

    /// <summary>
    /// An empty or reversed range gives its Y without a roll: (0, 0) gives 0 and (3, 2) gives 2.
    /// </summary>
    float SecondsIn(Vector2 range) => range.Y > range.X ? World.Random.Range(range.X, range.Y) : range.Y;
}
